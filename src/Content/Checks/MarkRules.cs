using Game.Core.Paths;
using Game.Tables;

namespace Content.Checks;

/// <summary>What the marks of table rows and windows ask of the content.</summary>
internal static class MarkRules
{
    public static void Register() => ContentRuleAttribute.AddRule<ContentMarkAttribute>(Problem);

    private static string? Problem(ContentMarkAttribute mark, object value) => mark switch
    {
        SoundIdAttribute or RefersToAttribute<SoundData> => Convert.ToInt32(value) is > 0 and var sound && !App.Current.Service<NamedSounds>().Note(sound)
            ? $"there is no sound {sound}"
            : null,
        RefersToAttribute refersTo => Convert.ToInt32(value) is >= 1 and var key && !GameTableManager.Instance.ContainsKey(refersTo.Row, key)
            ? $"{refersTo.Row.Name} has no row {key}"
            : null,
        TextIdAttribute => Convert.ToInt32(value) is > 0 and var id && !HasText(id) ? $"there is no text {id}" : null,
        GachaGroupAttribute => Convert.ToInt32(value) is >= 1 and var draw && !HasLots(draw) ? $"no row of gacha.csv has the type {draw}" : null,
        LevelIdAttribute => Has(ResourceUtils.GetLevelDataPath($"{value}.json")) ? null : $"there is no level {value}",
        TemplatePathAttribute { Folder: var folder } when value is not "" =>
            TemplateProblem(folder == "" ? (string)value : $"{folder}/{value}"),
        PictureAttribute => SpriteNameAttribute.Problem((string)value),
        _ => null,
    };

    private static bool HasLots(int draw) => GameTableManager.Instance.Rows<GachaTable>().Any(lot => lot.type == draw);

    private static string? TemplateProblem(string path) => Has(path) ? null : $"there is no template '{path}'";

    private static bool HasText(int id)
    {
        GameTableManager tables = GameTableManager.Instance;
        return tables.ContainsKey<TextTable>(id) || tables.ContainsKey<ResourceTextTable>(id);
    }

    private static bool Has(string path) => App.Current.Assets.Has(path);
}
