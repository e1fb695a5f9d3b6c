import Norvane

Bonuses {
    firstTab: 1
}
