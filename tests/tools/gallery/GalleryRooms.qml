import QtQuick
import Norvane

Art { kind: "room/beginners" }
