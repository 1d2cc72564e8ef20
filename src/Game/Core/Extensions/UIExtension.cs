namespace Game.Core.Extensions;

/// <summary>Fills widgets that a template may have left out.</summary>
public static class UIExtension
{
    private const float SCROLL_STRENGTH = 10;
    private static readonly Color DisabledTint = new(0.5f, 0.5f, 0.5f);

    /// <summary>Letters are white on every button. Their rims go with its ground, as in the parts "text_honey" and so on.</summary>
    private static readonly Dictionary<string, Color> LetterRims = new()
    {
        ["button_coral"] = Color.Parse("#8c2036"),
        ["button_disabled"] = Color.Parse("#5a4a52"),
        ["button_green"] = Color.Parse("#1c5a34"),
        ["button_honey"] = Color.Parse("#94500f"),
    };

    public static void SetText(this Label? label, string? text) => label?.Text = text ?? "";

    /// <summary>Shows a level, or in its place the sign for the highest one.</summary>
    /// <param name="text">How the level is written, if not as a number alone.</param>
    public static void ShowLevel(this Label? label, Node? highest, int level, int most, string? text = null)
    {
        label.SetText(text ?? $"{level}");
        label.SetActiveSelf(level < most);
        highest.SetActiveSelf(level >= most);
    }

    /// <summary>Some dots behind a text. It keeps room for the most of them, and so stands still while they change.</summary>
    public static void SetDots(this Label? label, string text, int dots, int most)
    {
        label?.Text = text + new string('.', most);
        label?.LettersShown = label.LetterCount - most + dots;
    }

    /// <summary>With snap, the widget takes the size of its sprite.</summary>
    public static void SetSprite(this Sprite? sprite, string? name, bool snap = false)
    {
        sprite?.Image = name ?? "";
        if (snap)
            sprite?.Snap();
    }

    public static void SetColor(this Widget? sprite, Color color) => sprite?.Tint = color;
    public static void SetTexture(this Picture? uITexture, Page? texture) => uITexture?.Page = texture;
    public static void SetValue(this Slider? slider, float value) => slider?.Value = Math.Clamp(value, 0, 1);

    /// <summary>Replaces the handler that an earlier call gave to the object.</summary>
    public static void SetOnClickEvent(this Node? obj, Action? callback) =>
        obj?.GetOrAddComponent<ClickListener>().onClick = callback;

    /// <summary>
    /// Opens or closes a button. Closing greys the sprites on it, except for those named; opening brings back
    /// its ground only, since the others may have tints of their own.
    /// </summary>
    public static void SetButtonEnable(
        this Button? button, bool enable, IReadOnlyCollection<string>? notApplySprites = null, bool isOnlyCol = false)
    {
        if (button == null)
            return;
        button.Enabled = enable;
        if (enable)
            button.Face?.Tint = Color.White;
        else if (!isOnlyCol)
        {
            foreach (Sprite sprite in button.Node.GetAll<Sprite>(Search.BelowWithHidden))
            {
                if (notApplySprites?.Contains(sprite.Image) != true)
                    sprite.Tint = DisabledTint;
            }
        }
    }

    public static void SetButtonEnable(
        this Node? obj, bool enable, IReadOnlyCollection<string>? notApplySprites = null, bool isOnlyCol = false) =>
        obj?.Get<Button>().SetButtonEnable(enable, notApplySprites, isOnlyCol);

    /// <summary>Opens or closes a button that has a picture for either.</summary>
    public static void SetButtonEnable_image(
        this Button? button, bool enable, string active = "btn_common_check_00", string deactive = "btn_common_cancel_00")
    {
        if (button == null)
            return;
        button.Enabled = enable;
        string ground = enable ? active : deactive;
        button.Face.SetSprite(ground);
        button.Face.SetColor(Color.White);
        if (!LetterRims.TryGetValue(ground, out Color rim))
            return;
        foreach (Label label in button.Node.GetAll<Label>(Search.BelowWithHidden))
            label.Outline = rim;
    }

    /// <summary>Brings a place of the world to the middle of the view, as far as the content reaches.</summary>
    public static void ScrollToTarget(
        this ScrollView? scrollView, Vector2 target, bool isImmediately = false, Action? onFinished = null)
    {
        if (scrollView?.Panel is not { } panel)
            return;
        scrollView.InvalidateBounds();
        Vector2 way = panel.ClipArea.Center - scrollView.Node.ToLocal(target);
        way += scrollView.Overshoot(way);
        if (isImmediately)
        {
            scrollView.MoveBy(way);
            onFinished?.Invoke();
        }
        else
        {
            scrollView.SpringTo(scrollView.Node.Position + way, SCROLL_STRENGTH, onFinished);
        }
    }

    /// <summary>One of the pieces of music of a stage; 0 when it has none.</summary>
    public static int GetBgmSound(this StageTableBase? table) => table?.bgmSound.GetRandomItem() ?? 0;
}
