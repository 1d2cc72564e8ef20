/*
 * Plays short scenes in UIWindowStoryLobby, built from copies of one template line, and checks how
 * they begin, change and end. Play stores the lines as a group, opens the window and takes one
 * step; the tests then tap, skip or let time pass. Two lists filled by callbacks record the
 * outcome: answers holds what the scene reports when it is over, and lobby holds the values of
 * EventStoryShow, false at the start of a scene and true at its end.
 */
using Game.Tools;

namespace Tests.Game.Story;

/// <summary>Scenes of a few lines, by people who exist.</summary>
public sealed class StoryWindowTests : AppTest
{
    private const int GROUP = 99;
    private const int FOX = 100;
    private const int BAKER = 301;
    private const int NOBODY = 999;
    private const int LINE = 5000101;

    /// <summary>
    /// The fox on the left speaks to the baker. Tests change single fields with "with", so a new
    /// value here reaches all the scenes.
    /// </summary>
    private static readonly StoryTable Line = new()
    { direction = Direction.Left, leftChar = FOX, rightChar = BAKER, leftEmotion = Emotion.Idle, rightEmotion = Emotion.Idle, script = LINE };

    private readonly List<bool> answers = [];
    private readonly List<bool> lobby = [];

    public StoryWindowTests()
    {
        LoadedGame.Prepare();
        UIEvent.AddEvent<EventStoryShow>(shown => lobby.Add(((BoolEventData)shown!).mValue));
    }

    /// <summary>
    /// Looked up with active: false, because it is also read after the scene has closed it.
    /// </summary>
    private static UIWindowStoryLobby Window => UIManager.Instance.FindUIWindow<UIWindowStoryLobby>(active: false)!;
    private static StoryCharacterBase[] Figures => [.. Window.mCharParent.SelectMany(side => side.GetAll<StoryCharacterBase>())];

    /// <summary>
    /// The seconds choose the moment of the scene at which the action comes. The actions look the
    /// window up when they run, since it doesn't exist yet when this list is made.
    /// </summary>
    public static TheoryData<string, float, Action> Ways => new()
    {
        { "he listens to it all", 0, () => { } },
        { "he skips the fade", 0.1f, () => Window.OnSkip() },
        { "he leaves while the narrator fades in", 0.1f, () => Window.OnKeyEscapeExcute() },
        { "he skips the narrator", 1, () => Window.OnSkip() },
        { "he skips while they enter", 4.9f, () => Window.OnSkip() },
        { "he skips twice", 7, () => { Window.OnSkip(); Window.OnSkip(); } },
        { "he taps wildly", 7, () => { for (int i = 0; i < 9; i++) Window.OnTypeerSkip(); } },
    };

    [Theory]
    [MemberData(nameof(Ways))]
    public void EverySceneEndsOnce(string how, float after, Action act)
    {
        Play(
            Line with { title = 1, fade = Fade.InOut, fadeTime = 0.6f, direction = Direction.None, leftChar = 0, rightChar = 0 },
            Line with { title = 2, fade = Fade.InOut, fadeTime = 0.6f, inActing = 1 },
            Line with { direction = Direction.Right },
            Line with { inActing = 2 },
            Line);
        app.StepFor(after);
        act();
        // One tap a second carries the scene to its end. A scene that hangs leaves after 60 rounds
        // with no answer and fails below.
        for (int i = 0; i < 60 && answers.Count == 0; i++)
        {
            app.StepFor(1);
            Window.OnTypeerSkip();
        }
        // Time for a second answer or event to come, which the exact lists below would reveal.
        app.StepFor(5);

        Assert.True(answers is [false], how);
        Assert.Equal([false, true], lobby);
        Assert.False(Window.Node.Active);
        Assert.Empty(Figures);
    }

    [Fact]
    public void WhoStaysIsNotReplaced()
    {
        // The second line lets the baker speak and shocks the fox; the third puts somebody unknown
        // in the fox's place.
        Play(Line, Line with { direction = Direction.Right, leftEmotion = Emotion.Shock }, Line with { leftChar = NOBODY, direction = Direction.Right });
        StoryCharacterBase fox = Window.mCharParent[0].Get<StoryCharacterBase>(Search.Below)!;
        StoryCharacterBase baker = Window.mCharParent[1].Get<StoryCharacterBase>(Search.Below)!;
        // Whoever speaks stands at full size and the listener at 0.95, which is how the order of
        // the two is told below.
        Assert.Equal((1, 0.95f), (fox.Node.Scale.X, baker.Node.Scale.X));
        Assert.Equal(GameTableManager.GetText(FOX), Window.mName!.Text);

        GoOn();
        Assert.Equal([baker, fox], Figures.OrderByDescending(figure => figure.Node.Scale.X));
        Assert.Equal("Shock", fox.mAni!.State);

        GoOn();
        // The fox leaves and nobody takes his place, yet the line is still written.
        Assert.Equal([baker], Figures);
        Assert.Equal(UIWindowStoryLobby.StoryState.Typer, Window.mState);
    }

    [Fact]
    public void TheNarratorGoesOnByHimself()
    {
        Play(Line with { title = 1 }, Line);
        Window.OnTypeerSkip();
        Assert.DoesNotContain(Window.mBalloon, balloon => balloon.Active);
        // The tap writes the text out at once. After 2.9 seconds the first line is still there,
        // and at 3.1 the next has come without another tap.
        app.StepFor(2.9f);
        Assert.Equal(0, Window.mIndex);
        app.StepFor(0.2f);
        Assert.Equal(1, Window.mIndex);
    }

    /// <summary>The street ends where it begins.</summary>
    [Fact]
    public void InTheStreetTheCounterStandsFromTheFirstPicture()
    {
        Play(Line with { title = 2, fade = Fade.InOut, fadeTime = 0.6f, inActing = 1 });
        // Stops at the first step that shows the place, so a counter that still had to slide there
        // would be caught.
        Assert.True(app.StepUntil(() => Window.mPlaces[2].Active, 1));
        Assert.Equal(0, Window.mCounter!.Node.Position.Y);
    }

    [Fact]
    public void WithoutLinesThereIsNoScene()
    {
        Play();
        Assert.Equal([false], answers);
        Assert.Equal([false, true], lobby);
    }

    private void Play(params StoryTable[] lines)
    {
        GameTableManager.Instance.StoryGroupTable[GROUP] = [.. lines];
        UIManager.Instance.OpenModalWindow<UIWindowStoryLobby>()!.SetStoryIndex(GROUP, answers.Add);
        app.Step();
    }

    /// <summary>
    /// The first tap finishes the line that is being written and the second turns to the next; the
    /// figures then get a moment to change.
    /// </summary>
    private void GoOn()
    {
        Window.OnTypeerSkip();
        Window.OnTypeerSkip();
        app.StepFor(0.2f);
    }
}
