/*
 * Shows how many moves are left, takes the skills and items off the screen, and closes itself
 * after 2 seconds; PuzzleStageManager hands in StartAward as closeCallback, so the award begins
 * only when the notice is gone.
 */
namespace Game.Stage.Popups;

/// <summary>Announces that the moves left over become special blocks.</summary>
[Window(40007)]
public sealed class UIStageAwardPopup : UIBasePopup
{
    private const int SOUND_READY = 800;
    private const float TIME = 2;

    public Label? mCount;

    public override void OpenPopup(Action? closeCallback)
    {
        base.OpenPopup(closeCallback);
        mCount.SetText($"{PuzzleStageManager.Instance.CurrentLimit}");
        UIEvent.SendExpression(ExpressionAni.PROGRESS);
        UIWindowStageScreen.SkillShow(false);
        UIWindowStageScreen.SkillItemShow(false);
        SoundManager.Instance.PlaySound(SOUND_READY);
        SoundManager.Instance.PlaySound(SoundManager.mAwardBgmSound);
        After(TIME, ClosePopup, nameof(ClosePopup));
    }
}
