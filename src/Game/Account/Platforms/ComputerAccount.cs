using System.Security.Cryptography;

namespace Game.Account.Platforms;

/// <summary>
/// Stands in for a Google account: one identity for all players of this computer, so that an account can be linked
/// and found again. Its token is a secret that lies outside the players' folders.
/// </summary>
public sealed class ComputerAccount(string file) : IPlatform
{
    private const int SECRET_BYTES = 32;

    public void SignIn(string typed, Action<PlatformAnswer> callback)
    {
        string token;
        try
        {
            token = ReadOrMake();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The identity of this computer can't be kept in {file}: {error.Message}");
            token = "";
        }
        callback(new PlatformAnswer(token));
    }

    public void SignOut() { }

    private string ReadOrMake()
    {
        if (File.Exists(file) && File.ReadAllText(file).Trim() is { Length: 2 * SECRET_BYTES } kept)
            return kept;
        string made = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(SECRET_BYTES));
        SafeFile.Write(file, made);
        return made;
    }
}
