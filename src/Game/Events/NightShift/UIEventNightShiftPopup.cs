/*
 * Shows the night shift and asks for its gifts. Refresh fills the task cells and the track of
 * point gifts from Record, and hands each its click method. Both requests end in OnTaken, which
 * reloads the record before the prize is shown.
 */
namespace Game.Events.NightShift;

/// <summary>A little factory that runs at night, as long as somebody does its three tasks.</summary>
[Window(30086)]
public sealed class UIEventNightShiftPopup : UIEventPopup
{
    [SoundId] private const int LAMP_SOUND = 2220;

    /// <summary>Sleeps until all is done: a parameter "reward".</summary>
    public Animator mCharAni = null!;
    public Label mRewardCount = null!;
    public UIEventNightShift_BlockReward[] mBlockCollectMission = [];
    public UIEventNightShift_AddReward[] mRewardArray = [];

    public void OnClickQuestReward(int index)
    {
        Renew();
        if (Record.Tasks != null)
            WebManager.Instance.RequestEventNightShiftQuestReward((short)index, OnTaken);
    }

    public void OnClickReward(EventNightShiftTable gift)
    {
        Renew();
        WebManager.Instance.RequestEventNightShiftReward((short)gift.index, reply =>
        {
            if (reply.success)
                AttributionManager.Instance.SendEvent($"nightshift_{gift.requireCount}", $"{Master.id}");
            OnTaken(reply);
        });
    }

    protected override void Refresh()
    {
        List<EventNightShiftTable> gifts = GameTableManager.Instance.mLightShiftAddRewardTabls;
        // The last row gives the goal of the whole track, so the table has to be sorted by rising
        // requireCount.
        mRewardCount.Text = UIUtils.GetProgress(Record.Points, gifts.LastOrDefault().requireCount);
        for (int i = 0; i < mBlockCollectMission.Length; i++)
            mBlockCollectMission[i].SetInfo(Record, i, OnClickQuestReward);
        // Must follow the loop, since SetInfo sets what GetRewarded returns. A cell without a task
        // returns false and keeps him asleep.
        mCharAni.SetBoolEvent("reward", mBlockCollectMission.All(task => task.GetRewarded()));
        UIEventGift.ShowTrack(mRewardArray, gifts, gift => gift.requireCount, (place, gift, from) => place.SetInfo(gift, Record, from, OnClickReward));
    }

    private void OnTaken(RSCallBackData reply)
    {
        // A reply with nothing received ends here too, without sound or reload.
        if (!CheckReply(reply) || reply.body is not RSEventGiftPacketBody { received: { Length: > 0 } received })
            return;
        SoundManager.Instance.PlaySound(LAMP_SOUND);
        Reload();
        ShowPrize(received);
    }
}
