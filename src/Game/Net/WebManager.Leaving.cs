namespace Game.Net;

// What was asked for a player ends with him, however far it has come.
public sealed partial class WebManager
{
    /// <summary>How often everything was dropped. What was asked before that is nobody's any more.</summary>
    private int drops;

    /// <summary>Forgets all that was asked. Unlike after a failure, nobody hears of it.</summary>
    public void DropAll()
    {
        drops++;
        CallOff(nameof(LONGEST_LOGIN));
        (mInProcess, mBackupQueue, renewed) = (null, null, null);
        mWebReqQueue.Clear();
        missed.Clear();
        repeats.Initialize();
        (unheard, IsElsewhere) = (0, false);
        UIIndicator.Instance.StopIndicator();
    }
}
