import Norvane

FailingTestView {}
