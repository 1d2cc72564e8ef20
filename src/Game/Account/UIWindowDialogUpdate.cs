namespace Game.Account;

public sealed class UIWindowDialogUpdateData : IUIInfoData
{
    public DialogButtonOptionType mButtonOption;

    /// <summary>The text that says what there is.</summary>
    public int mDescriptionTarget;

    /// <summary>Megabytes.</summary>
    public float mMbSize;
    public string? mVersion;
    public Action<DialogButtonClickType>? mCallBack;
}

/// <summary>Says how large a download is, and asks before it begins.</summary>
[Window(20004)]
public sealed class UIWindowDialogUpdate : UIBaseDialogWindow
{
    private const int TEXT_SIZE = 100000092;

    public Label? mDescriptionTarget;

    [Required]
    public Label? mDescription;
    public Label? mVersion;

    private Action<DialogButtonClickType>? mCallBack;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        if (data is not UIWindowDialogUpdateData info)
        {
            Close();
            return;
        }
        mCallBack = info.mCallBack;
        ButtonOption(info.mButtonOption);
        mDescriptionTarget.SetText(GameTableManager.GetText(info.mDescriptionTarget));
        mVersion.SetText(info.mVersion);
        mDescription.SetText(UIUtils.StringFormat(TEXT_SIZE, UIUtils.GetDecimal(info.mMbSize, "0.##")));
    }

    public override bool IsKeyEscapeExcute() => true;

    public override void OnConfirmClick()
    {
        mCallBack?.Invoke(DialogButtonClickType.Confirm);
        base.OnConfirmClick();
    }

    public override void OnClose()
    {
        mCallBack?.Invoke(DialogButtonClickType.Cancel);
        base.OnClose();
    }
}
