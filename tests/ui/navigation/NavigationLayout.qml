import QtQuick
import Norvane

NavigationTestView {
    id: view

    enterAnimations: FadeIn {
        target: panel
    }
    exitAnimations: FadeOut {
        target: panel
    }

    Item {
        id: panel
    }
}
