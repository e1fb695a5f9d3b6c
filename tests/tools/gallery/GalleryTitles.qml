import QtQuick
import Norvane

Item {
    Art { anchors.fill: parent; kind: "room/lobby" }

    Column {
        x: 60
        y: 60
        spacing: 60

        ShapedTitle { width: 960; height: 220; text: inArabic ? "البيت يبتسم دائماً" : "The house always smiles"; radius: 700; size: 80 }
        ShapedTitle { width: 960; height: 260; label: "PROFILE/REPORT_PROFILE"; radius: 900 }
        ShapedTitle { width: 960; height: 260; text: inArabic ? "الدومينو\nالكبير" : "BIG\nDOMINO"; radius: 500; spacing: 0.1; size: 90; color: Theme.brass }
        ShapedTitle { width: 960; height: 130; text: inArabic ? "الطاولة العليا" : "HIGH TABLE."; effectType: TmpUtils.Skew; skewRightAmount: 0.6; size: 110 }
        ShapedTitle { width: 960; height: 130; text: "القاعة الكبرى"; radius: 500; size: 80 }
        ShapedTitle { width: 300; height: 130; text: inArabic ? "أكثر مما يتسع له هذا المكان" : "More than fits into this place"; radius: 600 }
    }
}
