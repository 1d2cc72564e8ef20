namespace Game.UI;

// What failed requests tell the player.
public static partial class UIUtils
{
    private const int TEXT_STAGE_ERROR = 100000144;

    /// <summary>A stage could not be started, ended or left. The answer usually leads to the lobby.</summary>
    public static void StageErrorPopup(int code, Action<DialogButtonClickType>? callback = null) =>
        UIWindowDialogCommon.Open(
            DialogButtonOptionType.ButtonOne, $"{GameTableManager.GetText(TEXT_STAGE_ERROR)}[{code}]", callback);
}
