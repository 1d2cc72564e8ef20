/*
 * Tries the bubble and the page of a tour by themselves, without the tour around them, and then
 * tours whose steps can't be shown. The tests write their own rows into the loaded tables under
 * ROW, create a part from its template and start it with SetStoryIndex. The part reports its end
 * through the callback, which adds to answers, so the length of that list tells whether it ended
 * once.
 */
using Game.Tools;

namespace Tests.Game.Story;

/// <summary>The bubble and the page that tours put into their windows.</summary>
public sealed class TourPartTests : AppTest
{
    private const int ROW = 99;

    private readonly List<bool> answers = [];

    public TourPartTests() => LoadedGame.Prepare();

    [Fact]
    public void ABubbleSaysLineAfterLine()
    {
        UITutorialStory bubble = Create<UITutorialStory>("parts/tour_bubble");
        bubble.mDirectObject = new Node("hand", bubble.Node);
        int written = 0;
        // Counts the texts that have written themselves out to the end.
        bubble.SetAutoTyperEndCallback(() => written++);
        GameTableManager.Instance.FindTable<TutorialStoryTable>()![ROW] = new() { index = ROW, stringArray = [5100001, 5100002], emotion = [5, 6] };

        bubble.SetStoryIndex(ROW, answers.Add);
        app.StepFor(0.1f);
        Assert.True(bubble.mLabel!.LettersShown is > 0 and < 10);
        // The first tap completes line one and the second begins line two. Neither counts as
        // written, so the callback isn't called for the line that was skipped.
        bubble.OnTypeerSkip();
        bubble.OnTypeerSkip();
        Assert.Equal((GameTableManager.GetText(5100002), 0), (bubble.mLabel.Text, written));
        app.StepFor(10);
        // The last line has written itself out, but the bubble waits for a tap, and the hand stays
        // hidden until then.
        Assert.Equal((1, 0, false), (written, answers.Count, bubble.mDirectObject.Active));

        bubble.OnTypeerSkip();
        Assert.Equal([false], answers);
        Assert.True(bubble.mDirectObject.Active);
        // A tap too many must not answer again.
        bubble.OnTypeerSkip();
        Assert.Single(answers);
    }

    [Fact]
    public void PicturesOfPagesAreDrawnInTheirSize()
    {
        var pictures = GameTableManager.Instance.FindTable<TutorialPageTable>()!.Values.SelectMany(page => page.fileName ?? []).Distinct();

        Assert.All(pictures, name =>
        {
            SpriteInfo picture = app.Assets.Sprite(name)!;
            Assert.InRange(picture.Size.X, 60, 800);
            Assert.InRange(Math.Max(picture.Size.X, picture.Size.Y), 300, 800);
            // The picture in the file needs at least 70% of the width it is drawn at: one drawn
            // 400 wide needs 280.
            Assert.True(picture.Rect.Width >= 0.7f * picture.Size.X, "It would be blurred.");
        });
    }

    /// <summary>
    /// A turn of half a second fits these cases: 0.6 is in the second turn and shows blue, 1.6 is
    /// in the fourth and begins again with red. A single picture just stays.
    /// </summary>
    [Theory]
    [InlineData("piece_red", 0.6f, "piece_red")]
    [InlineData("piece_red piece_blue piece_green", 0.6f, "piece_blue")]
    [InlineData("piece_red piece_blue piece_green", 1.6f, "piece_red")]
    public void PicturesTakeTurns(string files, float after, string shown)
    {
        UITutorialPopupStory page = Create<UITutorialPopupStory>("parts/tour_page");
        GameTableManager.Instance.FindTable<TutorialPageTable>()![ROW] = new() { index = ROW, desc = 5110001, fileName = files.Split(' ') };

        page.SetStoryIndex(ROW, answers.Add);
        // Meant for what lay here before.
        page.OnConfirmClick();
        app.StepFor(after);
        Assert.Equal(shown, page.mTexturex!.Image);

        // Now the page can be left. The second press must neither answer again nor bring the
        // picture back.
        page.OnConfirmClick();
        page.OnConfirmClick();
        Assert.Equal(("", 1), (page.mTexturex.Image, answers.Count));
    }

    [Fact]
    public void WhatIsNotThereEndsAtOnce()
    {
        // No row has this index, and the answer must come within the call, without a step of the
        // game.
        Create<UITutorialStory>("parts/tour_bubble").SetStoryIndex(-1, answers.Add);
        Create<UITutorialPopupStory>("parts/tour_page").SetStoryIndex(-1, answers.Add);
        Assert.Equal([false, false], answers);
    }

    [Theory]
    [InlineData("a type that nobody knows", 9, 1)]
    [InlineData("a scene without a number", 1, 0)]
    [InlineData("a page where a bubble lies", 3, 1)]
    public void WhatATourCanNotShowIsPassedOver(string what, short type, int dialogue)
    {
        // No row is added under this number, so the tour has to get past a step that isn't there
        // before it comes to the one in question.
        const int MISSING = 98;
        GameTableManager.Instance.FindTable<TutorialStepTable>()![ROW] = new() { index = ROW, type = type, dialogue = dialogue };
        GameTableManager.Instance.FindTable<TutorialTable>()![ROW] =
            new() { index = ROW, end = 1, className = nameof(TutorialStep24), step = [MISSING, ROW] };

        TutorialManager.Instance.RunStep(ROW, checkComplete: true);
        app.Step();

        // Passed over means done: the tour is marked, and it doesn't block the next one.
        Assert.True(TutorialManager.Instance.IsCompleteStep(ROW), what);
        Assert.False(TutorialManager.Instance.IsTutorialPlay());
    }

    private T Create<T>(string template) where T : Component => app.Service<TemplateLibrary>().Get(template)!.Create().Get<T>()!;
}
