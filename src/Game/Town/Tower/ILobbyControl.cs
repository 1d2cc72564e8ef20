namespace Game.Town.Tower;

/// <summary>Marks windows that lie around the town. They go while the player only wants to look at it.</summary>
public interface ILobbyControl;
