using System.Globalization;

namespace Game.Tools;

/// <summary>What a command line says as --key value.</summary>
public sealed class Options(string[] arguments)
{
    public string? this[string key]
    {
        get
        {
            int at = Array.IndexOf(arguments, "--" + key);
            return at >= 0 && at + 1 < arguments.Length ? arguments[at + 1] : null;
        }
    }

    /// <summary>Of --size, such as 1080x1920.</summary>
    public (int Width, int Height) Size
    {
        get
        {
            string[] parts = (this["size"] ?? "1080x1920").Split('x');
            return parts.Length == 2 && Whole(parts[0]) is > 0 and var width && Whole(parts[1]) is > 0 and var height
                ? (width, height)
                : throw new ArgumentException("Write the size as 1080x1920");
        }
    }

    public ulong Seed => ulong.TryParse(this["seed"], CultureInfo.InvariantCulture, out ulong seed) ? seed : 0;

    public float Number(string key, float otherwise) =>
        float.TryParse(this[key], CultureInfo.InvariantCulture, out float number) ? number : otherwise;

    public bool Has(string key) => arguments.Contains("--" + key);

    private static int Whole(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
