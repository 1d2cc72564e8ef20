namespace Shared.Packets;

/// <summary>What the server tells about itself before anything else is asked of it. Times are in seconds since 1970.</summary>
public sealed class DomainInfo
{
    /// <summary>
    /// Where the town is. No such place exists on the net: whoever starts the game says who answers there, a world within
    /// the program or a server elsewhere, by whatever name it is known.
    /// </summary>
    public const string HOME = "http://pundlewick.invalid";

    /// <summary>0 while the server is being looked after.</summary>
    public int state;

    /// <summary>Seconds after which a request is given up.</summary>
    public int timeout;
    public long beginDown;
    public long endDown;

    /// <summary>Where the game's requests go.</summary>
    public string service = "";
    public string apk = "";

    /// <summary>Where content lies that all versions share.</summary>
    public string resource = "";
    public Version[] versions = [];
    public short lastStage;
}
