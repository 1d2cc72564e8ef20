namespace Game.Guilds;

/// <summary>Asks before big steps in a guild.</summary>
[Window(30076)]
public sealed class UIWindowGuildDialogCommon : UIWindowDialogCommon
{
    /// <param name="agreed">Comes only if the player confirms.</param>
    public static void Ask([TextId] int question, Action agreed) =>
        Open<UIWindowGuildDialogCommon>(DialogButtonOptionType.EdgeAndButtonTwo, GameTableManager.GetText(question), answer =>
        {
            if (answer == DialogButtonClickType.Confirm)
                agreed();
        });
}
