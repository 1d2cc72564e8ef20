namespace Game.Net;

// The start of a stage. Without a server nobody refuses one.
public sealed partial class WebManager
{
    /// <summary>Starts the running stage over.</summary>
    public void RequestReStageStart(StageModeType mode, short stageIndex, short specialDay, Action<RSCallBackData> callback) =>
        callback(new RSCallBackData(code: 0, success: true));
}
