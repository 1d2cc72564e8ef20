using System.Collections;
using System.Numerics;
using System.Reflection;
using Game.Locale;
using Game.Tables;
using Game.Tools;

namespace Content.Checks;

/// <summary>Whether texts have room where they are shown, in every language and its own font.</summary>
internal static class RoomCheck
{
    private sealed record Place(int Text, FitsIntoAttribute Room);

    public static List<ContentProblem> Run(IReadOnlyCollection<ContentItem> items)
    {
        Place[] places = [.. TableFiles.Bundle.SelectMany(file => file.Row.GetFields()).SelectMany(PlacesOf).Distinct()];
        if (places.Length == 0)
            return [];
        List<ContentProblem> problems = [];
        Label paper = new Node("paper").Add<Label>();
        paper.Fit = TextFit.Wrap;
        foreach (string language in LocailManager.Codes)
        {
            if (items.FirstOrDefault(item => item.Name.EndsWith($"/text_{language}.csv", StringComparison.Ordinal)) is not { } file)
                continue;
            LoadedGame.Speak(language);
            TableText texts = new(file);
            problems.AddRange(places.Where(place => !HasRoom(paper, place)).Select(place => texts.Wrong(
                texts.Rows.Find(row => row.Cells[0] == $"{place.Text}").Line,
                $"is too long for {place.Room.Lines} lines of {place.Room.Width}, with letters of {place.Room.Size}")));
        }
        paper.Node.Destroy();
        return problems;
    }

    private static IEnumerable<Place> PlacesOf(FieldInfo field)
    {
        if (field.GetCustomAttribute<FitsIntoAttribute>() is not { } room
            || GameTableManager.Instance.mTableMap.GetValueOrDefault(field.DeclaringType!) is not IDictionary table)
            return [];
        return table.Values.Cast<object>()
            .SelectMany(row => field.GetValue(row) switch { int[] several => several, int one => [one], _ => [] })
            .Select(text => new Place(text, room));
    }

    private static bool HasRoom(Label paper, Place place)
    {
        paper.FontSize = place.Room.Size;
        paper.Size = new Vector2(place.Room.Width, 0);
        paper.Text = GameTableManager.GetText(place.Text);
        return paper.LineCount <= place.Room.Lines;
    }
}
