namespace Game.Stage.Popups;

/// <summary>Explains the game. The lessons with their pictures are still to come; until then it is told in a few words.</summary>
public static class UITutorialList
{
    private const int TEXT_HOW_TO_PLAY = 1290031;

    public static void Open() => UIWindowDialogCommon.Open(DialogButtonOptionType.ButtonOne, TEXT_HOW_TO_PLAY);
}
