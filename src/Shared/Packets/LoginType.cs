namespace Shared.Packets;

/// <summary>By what a player shows who he is.</summary>
public enum LoginType
{
    None = -1,

    /// <summary>A player ID that was typed.</summary>
    ID = 0,
    DeviceID = 1,
    Facebook = 2,
    GooglePlay = 3,
    AppleLogin = 4,
    GameCenter = 5,
    Guest = 9,
    Tester = 10,
}
