/*
 * Plays conversations chosen by a group number and leads one of them from its first line to an
 * early end. Buttons and steps both go through Play, which opens the window and has it report its
 * end in isOver. The steps follow the window's state through Shown, so each tap waits for the
 * state that the check before it has seen.
 */
using Game.Tools;

namespace Scenes;

/// <summary>People who talk: at home, in the street, in a storm and at night.</summary>
public sealed class StoryScene : VisualScene
{
    private const int AWNING = 90110;
    private const int FIRST_FROG = 10003;
    private const int LONELY_RAIN = 10044;
    private const int LOST_VOTE = 10101;

    private bool isOver;

    protected override void Build(Node root)
    {
        LoadedGame.Prepare(App.Fonts.Language);
        Parts.Ground(root, "#7cc4e8");
        Parts.Button(root, "green", "At home", 0, 600, 500, 150).Clicked.Add(() => Play(AWNING));
        Parts.Button(root, "honey", "In the street", 0, 0, 500, 150).Clicked.Add(() => Play(FIRST_FROG));
        Parts.Button(root, "blue", "In a storm", 0, 400, 500, 150).Clicked.Add(() => Play(LONELY_RAIN));
        Parts.Button(root, "plum", "At night", 0, 200, 500, 150).Clicked.Add(() => Play(LOST_VOTE));
    }

    public override IEnumerable<SceneStep> Steps()
    {
        yield return Do("begin", () => Play(AWNING));
        yield return Check("the baker speaks", () => Shown is { mState: UIWindowStoryLobby.StoryState.Typer });
        yield return Wait(1);
        // The same tap means two things: while the line is being typed it completes it, and once
        // mState is TyperEnd it goes on to the next line.
        yield return Do("hurry her", () => Touch.Tap(Vector2.Zero));
        yield return Check("she has said it", () => Shown is { mState: UIWindowStoryLobby.StoryState.TyperEnd });
        yield return Wait(0.5f);
        yield return Do("read on", () => Touch.Tap(Vector2.Zero));
        yield return Check("somebody answers", () => Shown is { mIndex: 1 });
        yield return Wait(1);
        yield return Do("leave them", () => Touch.Click(Shown!.Node.FindDeep("skip")!));
        // Both are needed: the callback must have come and the window must be gone.
        yield return Check("they leave, too", () => isOver && Shown == null);
    }

    /// <summary>
    /// Looked up at each use, and null when no such window is active; the patterns in the checks
    /// take null as a failure.
    /// </summary>
    private static UIWindowStoryLobby? Shown => UIManager.Instance.FindUIWindow<UIWindowStoryLobby>(active: true);

    private void Play(int group)
    {
        // Cleared before the window opens, or the end of an earlier conversation would count for
        // this one.
        isOver = false;
        UIManager.Instance.OpenModalWindow<UIWindowStoryLobby>()?.SetStoryIndex(group, _ => isOver = true);
    }
}
