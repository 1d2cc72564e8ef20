namespace Game.Story.Tours;

/// <summary>Leads home, where new doors have opened.</summary>
[Window(50005)]
public sealed class TutorialStep5 : TutorialStep2;
