namespace Game.Account;

/// <summary>The channels on which news reach a device. Desktops have no such service, so the diary notes what one would be told.</summary>
public sealed class PushService
{
    /// <summary>The address of a device that can't be reached.</summary>
    public const string TOKEN = "desktop";

    private const string UNIVERSAL = "universal";
    private const string TOPIC_AOS = "miravo_aos";
    private const string TOPIC_IOS = "miravo_ios";

    private readonly SortedSet<string> topics = new(StringComparer.Ordinal);

    public IReadOnlyCollection<string> Topics => topics;

    /// <summary>What may have been joined at any time, in any language.</summary>
    public static IEnumerable<string> AllTopics =>
    [
        .. from domain in (DomainType[])[DomainType.Dev, DomainType.Qa, DomainType.Production]
           from language in LocailManager.Codes.Prepend(UNIVERSAL)
           select TopicOf(domain, language),
        TOPIC_AOS,
        TOPIC_IOS,
    ];

    /// <summary>Two languages have news of their own; all others hear the common ones as well.</summary>
    public static IEnumerable<string> TopicsOf(DomainType domain, string language) => language is "kr" or "jp"
        ? [TopicOf(domain, language), TOPIC_AOS]
        : [TopicOf(domain, language), TopicOf(domain, UNIVERSAL), TOPIC_AOS];

    public void Subscribe(string topic)
    {
        if (topics.Add(topic))
            Log.Info($"Notices: joins {topic}");
    }

    public void Unsubscribe(string topic)
    {
        if (topics.Remove(topic))
            Log.Info($"Notices: leaves {topic}");
    }

    private static string TopicOf(DomainType domain, string language)
    {
        string server = domain == DomainType.Dev ? "develop" : $"{domain}".ToLowerInvariant();
        return $"{server}_lang_{language}";
    }
}
