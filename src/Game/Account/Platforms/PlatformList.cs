namespace Game.Account.Platforms;

/// <summary>Who can be asked who the player is. The device needs nobody, and whoever isn't listed can't be reached.</summary>
public sealed class PlatformList
{
    private const int TEXT_WRONG_PIN = 100000108;
    private const int TEXT_NO_FACEBOOK = 4800109;

    private readonly Dictionary<LoginType, IPlatform> platforms = new()
    {
        [LoginType.GooglePlay] = new ComputerAccount(Path.Combine(App.Current.Storage.Persistent, "computer.id")),
        [LoginType.Facebook] = new AbsentPlatform(TEXT_NO_FACEBOOK),
        [LoginType.Tester] = new AbsentPlatform(TEXT_WRONG_PIN),
    };

    public IIdentityService Identity { get; set; } = new LocalIdentityService();

    public IPlatform this[LoginType loginType]
    {
        get => platforms.GetValueOrDefault(loginType) ?? new AbsentPlatform();
        set => platforms[loginType] = value;
    }
}
