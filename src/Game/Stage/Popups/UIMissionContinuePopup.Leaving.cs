using Game.Events.Bombs;
using Game.Events.Boosters;

namespace Game.Stage.Popups;

// Giving up, going home, and trying again.
public sealed partial class UIMissionContinuePopup
{
    private const string PACK_SHOWN = "PREFS_DO_NOT_GIVE_UP_VIEW";

    /// <summary>Gives up while there are offers, and goes home after the last.</summary>
    public void OnClickNoEvent()
    {
        if (isLeaving || mIsClose || mIsSendContinuePacket)
            return;
        if (!IsContinue)
            OpenFailResultPopup(isGoLobby: true);
        else if (LocalModeManager.IsLocal || (!ShowDoNotGiveUpPackage()
            && !UIUtils.BoosterCheck(mMode, mStageIndex, GiveUp) && !UIUtils.BombCheck(mMode, GiveUp)))
            OpenFailResultPopup(isGoLobby: false);

        void GiveUp(DialogButtonClickType answer)
        {
            if (answer == DialogButtonClickType.Confirm)
                OpenFailResultPopup(isGoLobby: false);
        }
    }

    public void OnStageRestart()
    {
        if (isLeaving || mIsClose || mIsSendContinuePacket)
            return;
        if (mMode != StageModeType.Special)
            OpenFailResultPopup(isGoLobby: false);
        else if (DailyStage.CanRestart() && (!IsContinue || !UIUtils.BombCheck(mMode, Restart)))
            SpecialStageRestart();

        void Restart(DialogButtonClickType answer)
        {
            if (answer == DialogButtonClickType.Confirm && DailyStage.CanRestart())
                SpecialStageRestart();
        }
    }

    /// <summary>Offers a pack to go on with, now and then, but never to a beginner. True when the player has to answer.</summary>
    private bool ShowDoNotGiveUpPackage()
    {
        long now = User.GetCurrentServerTimeLong();
        if (!User.IsShowEventNotice() || User.IsOpenedEvent(LimitedEvent.DONOTGIVEUP) == 0
            || User.GetEventMasterData(LimitedEvent.DONOTGIVEUP) is not { rewardItem.Length: > 0 } master
            || !User.IsDoNotGiveUpActive(master) || LocalPrefs.GetLongFromKey(PACK_SHOWN, 0) >= now)
            return false;
        LocalPrefs.SetLongFromKey(PACK_SHOWN, now + master.param1);
        return UIUtils.CreatePackageUI(master, () => OpenFailResultPopup(isGoLobby: true)) != null;
    }

    private void OpenFailResultPopup(bool isGoLobby)
    {
        if (isLeaving)
            return;
        isLeaving = true;
        if (User.GetPlayPassStageData(mMode, mStageIndex) is { } plays)
            User.SetPlayPassStageData(mMode, mStageIndex, Math.Max(plays.cnt - 1, 1));
        Stage.OpenResultPopup(isGoLobby, StageEndData.LOST, ClosePopup);
    }

    private void SpecialStageRestart()
    {
        isLeaving = true;
        WebManager.Instance.RequestReStageStart(mMode, Stage.LastSelectedStage, User.GetLastSelectStageDay(), reply =>
        {
            if (!reply.success)
            {
                isLeaving = false;
                UIUtils.SpecialStageStartErrorPopup(reply.code, SpecialStageRestart);
                return;
            }
            UIFade.FadeOut(() =>
            {
                ClosePopup();
                UIManager.Instance.InActiveWindowSubTopLayer();
                Stage.RestartGame();
            }, FADE_TIME, BEFORE_FADE);
        });
    }
}
