namespace Game.Analytics;

/// <summary>Somebody who is told how the game is played.</summary>
public interface ILogSender
{
    void Send(string eventName, IReadOnlyDictionary<string, LogData> parameters);
}
