import Norvane

Splash {}
