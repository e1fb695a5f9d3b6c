import Norvane

// Holds the lobby and the matches, which lie over it.
MainView {}
