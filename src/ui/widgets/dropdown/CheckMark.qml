import QtQuick
import Norvane

Item {
    width: 44
    height: 44

    Rectangle {
        x: 0
        y: 24
        width: 22
        height: 9
        radius: 4
        rotation: 45
        color: Theme.good
        antialiasing: true
    }

    Rectangle {
        x: 9
        y: 18
        width: 38
        height: 9
        radius: 4
        rotation: -50
        color: Theme.good
        antialiasing: true
    }
}
