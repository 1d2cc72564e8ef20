namespace Server;

/// <param name="Status">As in HTTP. What the rules of the game refuse is a reply like any other.</param>
public sealed record Reply(int Status, byte[] Data)
{
    public static Reply None(int status) => new(status, []);
}
