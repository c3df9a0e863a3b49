namespace Velmora.Game.Profile.Store;

/// <summary>The store's sections from top to bottom: gold and gem packs, animals, skins, emotes.</summary>
public enum StoreTabType { Vivore, Zovozud, Preys, Predators, PreySkins, PredatorSkins, Emotes }
