import Norvane

// The table lies below, with all that there is to see.
DominoView {
}
