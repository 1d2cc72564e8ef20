using System.Text;
using System.Text.RegularExpressions;
using Game.Sounds;
using Game.Tables;

namespace Content.Checks;

/// <summary>Knows which sounds something names, and so which nobody will ever hear.</summary>
internal sealed partial class NamedSounds
{
    /// <summary>People have three voices each, whatever they come to say.</summary>
    private const int VOICES = 30000;

    private readonly HashSet<int> named = [];

    /// <summary>False when there is no such sound.</summary>
    public bool Note(int sound)
    {
        named.Add(sound);
        return sound >= SoundManager.mBultInSound
            ? GameTableManager.Instance.ContainsKey<ResourceSoundData>(sound)
            : GameTableManager.Instance.ContainsKey<SoundData>(sound);
    }

    /// <summary>Sounds that were made for nothing. Called once all else was checked.</summary>
    public IEnumerable<ContentProblem> FindSilent(IReadOnlyCollection<ContentItem> items)
    {
        foreach (ContentItem animator in items.Where(item => item.Name.Contains("animators/")))
            named.UnionWith(PlayedByClip().Matches(Encoding.UTF8.GetString(animator.Bytes)).Select(played => int.Parse(played.Groups[1].Value)));
        string source = items.FirstOrDefault(item => item.Bundle != ContentFiles.BUILT_IN && item.Name.EndsWith("/sound.csv", StringComparison.Ordinal))?.Source ?? "";
        return GameTableManager.Instance.Rows<SoundData>().Where(sound => sound.index < VOICES && !named.Contains(sound.index))
            .Select(sound => new ContentProblem(source, 0, $"nothing plays {sound.index}, {sound.name}"));
    }

    [GeneratedRegex(@"call=""PlaySound"" value=""(\d+)""")]
    private static partial Regex PlayedByClip();
}
