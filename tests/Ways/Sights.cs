using System.Text.RegularExpressions;

namespace Ways;

/// <summary>Looks over a window for what would bother a player.</summary>
public static partial class Sights
{
    /// <summary>A label makes a long text smaller, but below this share of its size it looks wrong beside the others.</summary>
    private const float SMALLEST = 0.7f;

    public static bool IsTight(Label label) => label.Text != "" && (label.Fit == TextFit.Shrink
        ? label.DrawnFontSize < label.FontSize * SMALLEST
        : label.Size.X > Screen.DESIGN_WIDTH);

    public static IEnumerable<string> Flaws(UIBaseWindow window)
    {
        foreach (Label label in window.Node.GetAll<Label>())
        {
            if (IsTight(label))
                yield return $"{Buttons.PathOf(label.Node, window.Node)} squeezes \"{label.Text}\"";
            else if (label.Text.Contains("{0}") || Thousands().IsMatch(label.Text))
                yield return $"{Buttons.PathOf(label.Node, window.Node)} says \"{label.Text}\"";
        }
        foreach (Sprite sprite in window.Node.GetAll<Sprite>().Where(sprite => sprite.Image != "" && sprite.Info == null))
            yield return $"{Buttons.PathOf(sprite.Node, window.Node)} has no picture \"{sprite.Image}\"";
        // While the town shows a repair, a touch anywhere goes on.
        if (Visit.Open<UIWindowLobbyBG>()?.mSkip.Active == true)
            yield break;
        // What lies in a list or below something of the same window is meant to.
        foreach (Button button in window.Node.GetAll<Button>().Where(button => button.Enabled && button.Node.Get<ScrollView>(Search.Above) == null))
        {
            if (Touch.Find(button.Middle)?.Node.IsBelow(window.Node) != true && Buttons.Hindrance(button) is not "" and var hindrance)
                yield return $"{Buttons.PathOf(button.Node, window.Node)} {hindrance}";
        }
    }

    /// <summary>A number whose thousands bear no mark. In the ID of a player, digits stand among capitals.</summary>
    [GeneratedRegex("(?<![A-Z0-9])[0-9]{4,}(?![A-Z0-9])")]
    private static partial Regex Thousands();
}
