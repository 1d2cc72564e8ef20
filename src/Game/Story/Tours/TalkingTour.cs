namespace Game.Story.Tours;

/// <summary>Only talks: scenes and bubbles, one after the other.</summary>
public abstract class TalkingTour : TutorialStepBase
{
    protected override void PreRunNextStepAction() => mTypingEndCallback = RunNextStep;
}

/// <summary>Plays a scene, or tells why an account should be linked.</summary>
[Window(50014)]
public sealed class TutorialStep14 : TalkingTour;

/// <summary>How furniture is chosen.</summary>
[Window(50008)]
public sealed class TutorialStep8 : TalkingTour;

/// <summary>What the stages of the day are.</summary>
[Window(50022)]
public sealed class TutorialStep22 : TalkingTour
{
    public override void Play(TutorialTable table, Action<int> closeCallBack)
    {
        // An errand may run against the clock.
        SetUseStagePause();
        base.Play(table, closeCallBack);
    }
}

/// <summary>How to join a guild.</summary>
[Window(50025)]
public sealed class TutorialStep25 : TalkingTour;

/// <summary>What an advert brings into a stage.</summary>
[Window(50026)]
public sealed class TutorialStep26 : TalkingTour;
