namespace Game.Core.States;

public interface IListener
{
    bool WasDestroyed { get; }
}
