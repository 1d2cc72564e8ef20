/*
 * Wins the third stage, then taps the place of the home button until the story is on top; a tap
 * that still reaches the button fails the test.
 */
using Tests.Game.Stage;

namespace Tests.Game.Story;

public sealed class StoryAfterStageTests
{
    private const int FIRST_STARS = 500002;

    /// <summary>Whoever wants to go home finds either his way or the story, but never the same buttons once more.</summary>
    [Fact]
    public void NoButtonCanBePressedThatAStoryIsAboutToCover()
    {
        using StageGame game = new(3);
        game.Enter();
        game.PlayUntil(() => StageGame.Stage is { HasResult: true, LastSelectedStage: 10003 }, "the third stage");
        // Marked before tours are switched on, so that this lesson doesn't come instead of the
        // story.
        TutorialManager.Instance.AddCompleteIndex([FIRST_STARS]);
        TutorialManager.Instance.IsOff = false;
        game.WaitFor(() => StageGame.Open<UIWindowGameResult>() != null, "the result");
        TouchArea home = StageGame.Open<UIWindowGameResult>()!.Node.FindDeep("home")!.Get<TouchArea>()!;
        home.Clicked.Add(() => Assert.Fail("The story comes all the same."));
        game.WaitFor(() =>
        {
            // Taps a place and not the button, so whatever covers it gets the tap.
            Touch.Tap(home.Middle);
            return UIManager.Instance.GetTopUI()?.Node.Name == "story";
        }, "the story");
    }
}
