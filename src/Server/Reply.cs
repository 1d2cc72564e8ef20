namespace Server;

/// <param name="Status">As in HTTP. What the rules of the game refuse is a reply like any other.</param>
/// <param name="File">What to send instead of the data: content is large, and nobody should hold all of it for each reader.</param>
public sealed record Reply(int Status, byte[] Data, string? File = null)
{
    public static Reply None(int status) => new(status, []);
}
