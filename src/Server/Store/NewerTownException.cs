namespace Server.Store;

/// <summary>The town was opened by a newer version of the game, which this one doesn't understand.</summary>
internal sealed class NewerTownException()
    : Exception("The town was last opened by a newer version of the game. Please close this one and start that.");
