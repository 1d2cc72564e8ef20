namespace Game.Guilds;

/// <summary>Asks before big steps in a guild.</summary>
[Window(30076)]
public sealed class UIWindowGuildDialogCommon : UIWindowDialogCommon
{
    /// <param name="agreed">Comes only if the player confirms.</param>
    /// <param name="about">Fills the places of the question.</param>
    public static void Ask([TextId] int question, Action agreed, params object[] about) =>
        Open<UIWindowGuildDialogCommon>(DialogButtonOptionType.EdgeAndButtonTwo, UIUtils.StringFormat(question, about), answer =>
        {
            if (answer == DialogButtonClickType.Confirm)
                agreed();
        });
}
