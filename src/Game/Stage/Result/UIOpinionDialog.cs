namespace Game.Stage.Result;

/// <summary>Asks for the player's opinion. Whoever tries to get away with the back key isn't asked again, but has to answer this once.</summary>
public abstract class UIOpinionDialog : UIBaseWindow
{
    private Action<DialogButtonClickType>? mCallBack;

    public void SetCallBack(Action<DialogButtonClickType> callback) => mCallBack = callback;

    public void OnConfirmClick() => Answer(DialogButtonClickType.Confirm);
    public void OnClose() => Answer(DialogButtonClickType.Cancel);

    public override bool OnKeyEscapeExcute()
    {
        Remember();
        return true;
    }

    public override bool IsKeyEscapeExcute() => true;

    /// <summary>The player has answered, and needn't be asked again.</summary>
    protected static void Remember() => LocalPrefs.SetIntFromKey(LocalPrefs.PREFS_SETTING_APPRAISE, 1);

    private void Answer(DialogButtonClickType answer)
    {
        Once.Call(ref mCallBack, answer);
        Close();
    }
}
