namespace Shared.Rows;

/// <summary>A guided tour, a page of help or a scene, and when it plays.</summary>
public struct TutorialTable : IFaulty
{
    /// <summary>The windows that play tours. A table can't make the game create anything else.</summary>
    public static readonly IReadOnlySet<string> Classes = new HashSet<string>
    {
        "TutorialInGame", "TutorialStep1", "TutorialStep2", "TutorialStep3", "TutorialStep4", "TutorialStep5", "TutorialStep6",
        "TutorialStep8", "TutorialStep12", "TutorialStep13", "TutorialStep14", "TutorialStep15", "TutorialStep21",
        "TutorialStep22", "TutorialStep23", "TutorialStep24", "TutorialStep25", "TutorialStep26",
    };

    /// <summary>1 lets the player pass it over.</summary>
    public short skip;

    /// <summary>1 leaves it out while the server can't be reached.</summary>
    public short skipOffline;

    /// <summary>1: seen once it closes; 0: once its stage is won.</summary>
    public short end;

    /// <summary>The stage at whose start it plays; 0 for none.</summary>
    [RefersTo<NormalStageTable>] public short tutorialStart;

    /// <summary>The stage after which it plays; 0 for none. A start counts first.</summary>
    [RefersTo<NormalStageTable>] public short tutorialEnd;
    public int index;

    /// <summary>What it shows, one after the other; 0 is a thing to touch.</summary>
    [RefersTo<TutorialStepTable>] public int[]? step;

    /// <summary>Its picture among the help pages.</summary>
    [Picture] public string iconimg;

    /// <summary>The window that plays it.</summary>
    public string className;

    public readonly string? Fault => Classes.Contains(className ?? "") ? null : $"className: there is no tour '{className}'";
}
