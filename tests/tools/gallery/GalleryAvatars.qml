import QtQuick
import Norvane

Item {
    Art { anchors.fill: parent; kind: "room/lobby" }

    Grid {
        x: 60
        y: 60
        columns: 3
        spacing: 60

        PlayerAvatar { objectName: "plain"; width: 280 }
        PlayerAvatar { objectName: "vip"; width: 280 }
        PlayerAvatar { objectName: "unknown"; width: 280 }
        PlayerAvatar { objectName: "long"; width: 280 }
        PlayerAvatar { objectName: "arabic"; width: 280 }
        OthersAvatar { objectName: "playing"; width: 280 }
        HouseAvatar { width: 280; height: 280 }
        PlayerAvatar { width: 280 }
        LoaderRing { isShowOnAwake: true; width: 200; height: 200 }
    }

    Row {
        x: 60
        y: 1290
        spacing: 40

        PlayerAvatar { objectName: "plain"; width: 150; hasLevel: false }
        PlayerAvatar { objectName: "vip"; width: 110; hasName: false }
        PlayerAvatar { objectName: "vip"; width: 80; hasName: false; hasLevel: false; hasStatus: false }
    }

    Row {
        x: 60
        y: 1540
        spacing: 60

        RawImage { objectName: "blurred"; width: 320; height: 320 }
        RawImage { objectName: "rounded"; width: 320; height: 320 }
    }
}
