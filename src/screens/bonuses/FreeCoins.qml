import Norvane

Bonuses {
    firstTab: 0
}
