namespace Shared.Packets;

/// <summary>What the server keeps ready for one version of the game.</summary>
public sealed class Version
{
    /// <summary>1 while a store examines this version.</summary>
    public short isReview;
    public string version = "";

    /// <summary>Where the content of this version lies.</summary>
    public string resource = "";
}
