using Game.Puzzle.Boosters;

namespace Game.Stage.Popups;

/// <summary>Brings the gift of a running event to the board before play begins.</summary>
[Window(40013)]
public sealed class UIStageEventBoosterPopup : UIBasePopup
{
    private const int TEXT_STEP = 1019040;
    private const int SOUND = 600;
    private const float PLACE_AFTER = 0.5f;
    private const float LEAST_TIME = 2.5f;

    /// <summary>What flies in, for each step.</summary>
    public Node[] mReplaceFxObjects = [];
    public Label? mStep;

    /// <summary>Lies where the first bomb will be.</summary>
    public Node? mReplaceGroup;

    private readonly ReplaceBoosterEvent mReplaceBoosterEvent = new();
    private bool mEndReplace;
    private bool mEndAction;

    /// <param name="step">How far the player is in the event, from 1.</param>
    /// <param name="closeCallback">Called in any case, at once when there is nothing to bring.</param>
    public static void OpenPopup(int step, Action? closeCallback)
    {
        if (UIManager.Instance.OpenModalWindow<UIStageEventBoosterPopup>() is { } popup)
            popup.Open(step, closeCallback);
        else
            closeCallback?.Invoke();
    }

    public void Open(int step, Action? closeCallback)
    {
        OpenPopup(closeCallback);
        mEndReplace = mEndAction = false;
        if (PuzzleStageManager.Instance.CurrentPhaseBoard is not { } board
            || mReplaceBoosterEvent.StartBoosterEvent(board, step) is not [var first, ..])
        {
            ClosePopup();
            return;
        }
        SoundManager.Instance.PlaySound(SOUND);
        for (int i = 0; i < mReplaceFxObjects.Length; i++)
            mReplaceFxObjects[i].Active = step == i + 1;
        mStep.SetText(UIUtils.StringFormat(TEXT_STEP, step));
        mReplaceGroup.SetActiveSelf(true);
        mReplaceGroup?.WorldPosition = first;
        After(PLACE_AFTER, () => mReplaceBoosterEvent.Resolve(board, ReplaceEndCallBack), nameof(PLACE_AFTER));
        After(LEAST_TIME, BoosterEnd, nameof(BoosterEnd));
    }

    // The gift must have arrived before play begins.
    public override bool OnKeyEscapeExcute() => true;

    public void BackGroundDisable() => mReplaceGroup.SetActiveSelf(false);

    public void ReplaceEndCallBack()
    {
        // The player shall see what was brought.
        BackGroundDisable();
        mEndReplace = true;
        CallBackInvoke();
    }

    public void BoosterEnd()
    {
        mEndAction = true;
        CallBackInvoke();
    }

    private void CallBackInvoke()
    {
        if (mEndReplace && mEndAction)
            ClosePopup();
    }
}
