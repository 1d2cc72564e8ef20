namespace Shared.Packets;

/// <summary>A text in other languages, as translation services on the web answer. It travels as JSON.</summary>
public sealed class TranslationResult
{
    public DetectedLanguage? DetectedLanguage { get; set; }
    public Translation[] Translations { get; set; } = [];
}

public sealed class DetectedLanguage
{
    public string Language { get; set; } = "";

    /// <summary>How sure that is, up to 1.</summary>
    public float Score { get; set; }
}

public sealed class Translation
{
    public string Text { get; set; } = "";

    /// <summary>The language.</summary>
    public string To { get; set; } = "";
}
