using System.Text;
using System.Web;

namespace Game.UI;

// Texts with something put into them, and texts for machines.
public static partial class UIUtils
{
    private const int TEXT_PERCENT = 1004001;
    private const int TEXT_STAGE = 1290001;
    private const int TEXT_STEP = 1019010;

    /// <summary>A text with its places filled. One whose places are broken is shown as it stands.</summary>
    /// <param name="arg">Numbers are counts, and written as such. A year or an ID comes as text.</param>
    public static string StringFormat([TextId] int stringIndex, params object[] arg)
    {
        string text = GameTableManager.GetText(stringIndex);
        try
        {
            return string.Format(text, Array.ConvertAll(arg, Write));
        }
        catch (FormatException)
        {
            GameTableManager.Instance.ComplainOnce($"Text {stringIndex} can't be filled: {text}");
            return text;
        }
    }

    /// <summary>What players call a stage. The challenge has steps.</summary>
    public static string GetStageName(StageModeType mode, int number) =>
        StringFormat(mode == StageModeType.Challenge ? TEXT_STEP : TEXT_STAGE, number);

    public static string GetCountPersent(long value) => StringFormat(TEXT_PERCENT, value);

    public static string GetQuantityForX(int name, long quantity) => $"{GameTableManager.GetText(name)} x{GetCountComma(quantity)}";

    /// <summary>A sentence with something behind it.</summary>
    internal static string GoOn([TextId] int text, string more)
    {
        string said = GameTableManager.GetText(text);
        // Wide signs have their room inside.
        return said is [.., '。' or '！' or '？'] ? said + more : $"{said} {more}";
    }

    /// <summary>The signature of a request, in Base64.</summary>
    public static string GetHmacSHA256(string key, string data) => Signature.Of(data, key);

    /// <summary>Base64 of the text as it would stand in an address.</summary>
    public static string GetURLEncoding(string? encodingString) => encodingString.IsNullOrEmpty()
        ? ""
        : Convert.ToBase64String(Encoding.UTF8.GetBytes(HttpUtility.UrlEncode(encodingString)));

    private static object Write(object filling) => filling is int or long or short ? GetCountComma(Convert.ToInt64(filling)) : filling;
}
