using System.Security.Cryptography;
using System.Text;

namespace Game.Account.Platforms;

/// <param name="UserId">Under which the server knows the player.</param>
/// <param name="IdToken">Proves it to the server.</param>
public sealed record Identity(string UserId, string IdToken);

/// <summary>Turns what a platform gave into something that the server understands.</summary>
public interface IIdentityService
{
    /// <summary>Answers once, from whatever thread; with none when the token is worth nothing.</summary>
    void SignIn(LoginType loginType, string token, Action<Identity?> callback);

    void SignOut();
}

/// <summary>Works it out by itself, in the way that the server checks.</summary>
public sealed class LocalIdentityService : IIdentityService
{
    public void SignIn(LoginType loginType, string token, Action<Identity?> callback)
    {
        // A device's token comes from the server and begins with the id; any other is only known to its owner.
        string userId = loginType is LoginType.DeviceID or LoginType.Tester
            ? token.Split('.')[0]
            : Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(token)));
        callback(token == "" ? null : new Identity(userId, token));
    }

    public void SignOut() { }
}
