namespace Tests.Game.Account;

public sealed class TitleTests : WorldTest
{
    /// <summary>The curtain falls over the title when the town has answered. A press then left him in the dark for good.</summary>
    [Theory]
    [InlineData("play")]
    [InlineData("facebook")]
    public void ASecondPressNeverEndsInTheDark(string second)
    {
        const int LATEST = 12;
        for (int frames = 0; frames < LATEST; frames++)
        {
            using Visit visit = new(world, Path.Combine(folder, $"{frames}"));
            visit.WaitFor(() => visit.Title != null, "the title");
            UIWindowLogin title = visit.Title!;
            Vector2 place = title.Node.FindChildRecursively(second)!.GetAll<TouchArea>().First().Middle;
            visit.Click(title, "play");
            visit.App.Step(frames);
            Touch.Tap(place);
            visit.App.StepFor(5);
            visit.WaitFor(() => !UIUtils.IsCurtainDown, $"light after a press {frames} frames later");
        }
    }
}
