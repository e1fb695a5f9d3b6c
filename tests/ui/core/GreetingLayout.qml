import QtQuick
import Norvane

GreetingWidget {
    property string inner: nested.text

    width: 300

    GreetingWidget {
        id: nested
    }
}
