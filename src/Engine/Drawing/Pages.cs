namespace Engine.Drawing;

/// <summary>Finds the pictures that things are drawn from.</summary>
public sealed class Pages
{
    private readonly Assets assets = App.Current.Assets;
    private readonly Dictionary<string, Page> expected = [];
    private readonly List<Page> preparing = [];

    /// <summary>Those that the present scene asked for before it stood. What its windows show later comes and goes with them.</summary>
    private readonly HashSet<Page> awaited = [];
    private bool isStanding;
    private Page? white;

    /// <summary>Asks whoever holds a copy of a page to let go of it.</summary>
    internal event Action<Page>? Dropping;

    internal event Action? Settling;

    /// <summary>A plain white picture for rectangles of one colour.</summary>
    public Page White => white ??= Page.OfOneColor();

    /// <summary>The page of a picture file; none, with one line in the log, when it can't be read.</summary>
    public Page? Find(string path) => path == "" ? null : assets.Load<Page>(path);

    /// <summary>Ends a page that was made at run time. What still shows it stays empty.</summary>
    public void Drop(Page page)
    {
        Dropping?.Invoke(page);
        page.Drop();
    }

    /// <summary>A scene ends. From now on, another one says what it will draw, until it stands.</summary>
    public void AwaitOthers()
    {
        awaited.Clear();
        isStanding = false;
    }

    /// <summary>
    /// Tells that a new scene stands and will do so for a while. What only the last one showed is let go of, once the
    /// new one has been drawn.
    /// </summary>
    public void Settle()
    {
        isStanding = true;
        Settling?.Invoke();
    }

    /// <summary>Lets go of all that isn't in the next picture, even if it was expected. What comes into sight again is read anew.</summary>
    public void KeepShown()
    {
        awaited.Clear();
        Settle();
    }

    /// <summary>
    /// Tells that a sprite may soon be drawn. Its page is unpacked aside, since that takes longer than a frame:
    /// the first explosion would make the game stumble.
    /// </summary>
    public void Expect(SpriteInfo? sprite)
    {
        if (sprite == null)
            return;
        bool isKnown = expected.TryGetValue(sprite.Page, out Page? page);
        page ??= Find(sprite.Page);
        if (page == null)
            return;
        if (!isStanding)
            awaited.Add(page);
        if (isKnown)
            return;
        expected[sprite.Page] = page;
        page.Density = sprite.Rect.Width / sprite.Size.X;
        page.Prepare();
        preparing.Add(page);
    }

    /// <summary>Hands out a page that was expected and is ready, each once.</summary>
    internal Page? TakePrepared()
    {
        for (int i = 0; i < preparing.Count; i++)
        {
            Page page = preparing[i];
            if (page.IsPreparing)
                continue;
            preparing.RemoveAt(i);
            return page;
        }
        return null;
    }

    /// <summary>Whether the present scene may soon draw it.</summary>
    internal bool IsAwaited(Page page) => awaited.Contains(page);

    /// <summary>Pages that were let go of are unpacked anew when they are expected again.</summary>
    internal void ForgetExpected(Predicate<Page> isGone)
    {
        foreach ((string path, Page page) in expected)
        {
            if (isGone(page))
                expected.Remove(path);
        }
    }
}
