namespace Server.Contents;

/// <summary>What a game asks before anything else: whether the town is open, and where.</summary>
internal static class ServerInfo
{
    private const int SECONDS_TO_WAIT = 10;

    /// <summary>Games of each stage of making ask under a name of their own.</summary>
    private static readonly string[] Names = ["/develop", "/alpha", "/beta", "/qa", "/production"];

    public static Reply? TryAnswer(Uri address, string path)
    {
        if (!Names.Contains(path))
            return null;
        string here = address.GetLeftPart(UriPartial.Authority);
        string content = here + ContentShelf.PATH;
        return new Reply(200, PacketCodec.Write(new DomainInfo
        {
            state = 1,
            timeout = SECONDS_TO_WAIT,
            service = here,
            resource = content,
            versions = [new Shared.Packets.Version { version = World.Version, resource = content }],
        }));
    }
}
