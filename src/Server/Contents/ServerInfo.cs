namespace Server.Contents;

/// <summary>What a game asks before anything else: whether the town is open, and where.</summary>
internal static class ServerInfo
{
    private const int SECONDS_TO_WAIT = 10;

    /// <summary>Games of each stage of making ask under a name of their own.</summary>
    private static readonly string[] Names = ["/develop", "/alpha", "/beta", "/qa", "/production"];

    public static Reply? TryAnswer(string path)
    {
        if (!Names.Contains(path))
            return null;
        const string CONTENT = DomainInfo.HOME + ContentShelf.PATH;
        return new Reply(200, PacketCodec.Write(new DomainInfo
        {
            state = 1,
            timeout = SECONDS_TO_WAIT,
            service = DomainInfo.HOME,
            resource = CONTENT,
            versions = [new Shared.Packets.Version { version = World.Version, resource = CONTENT }],
        }));
    }
}
