import Norvane

Widget {
}
