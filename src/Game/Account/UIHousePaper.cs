/*
 * Shows one long text under a title in a modal window. Callers use the static Open, which fills
 * both labels from text ids and returns the window, or null when none was opened. The constants
 * are the ids for its second argument, and the caller brings the title.
 */
namespace Game.Account;

/// <summary>A longer text of the house to read: terms, privacy, rules.</summary>
[Window(20009)]
public sealed class UIHousePaper : UIClosableWindow
{
    [TextId] public const int TERMS = 4800260;
    [TextId] public const int PRIVACY = 4800261;
    [TextId] public const int RULES = 4800262;
    [TextId] public const int PAYMENT_LAW = 4800263;
    [TextId] public const int COMMERCE_LAW = 4800264;
    [TextId] public const int PAID_GEMS = 4800265;

    public Label? mTitle;

    [Required]
    public Label? mText;

    [Required]
    public ScrollView? mScrollView;

    public static UIHousePaper? Open([TextId] int title, [TextId] int text)
    {
        if (UIManager.Instance.OpenModalWindow<UIHousePaper>() is not { } paper)
            return null;
        paper.mTitle.SetText(GameTableManager.GetText(title));
        paper.mText.SetText(GameTableManager.GetText(text));
        // Comes after the new text, whose length decides how far the view can scroll.
        paper.mScrollView!.Restrict();
        return paper;
    }

    public override bool IsKeyEscapeExcute() => true;
}
