import QtQuick
import Norvane

View {}
