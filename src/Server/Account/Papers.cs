using Server.Store;

namespace Server.Account;

/// <summary>Where a player comes from, and what he agreed to.</summary>
[Section("papers")]
public sealed class Papers
{
    public long joined;
    public string country = "";
    public string language = "";

    /// <summary>When he asked to be forgotten; 0 if he didn't.</summary>
    public long withdrawn;

    // When he agreed to notices: all, at night, of his guild's raids. 0 if he didn't.
    public long push;
    public long nightPush;
    public long raidPush;
    public string pushToken = "";
}
