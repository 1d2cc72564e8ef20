using Game.Player.Saves;

namespace Game.Player;

// Whose towns were played on this machine. A logout puts their saves away; without the server, "Play" has to find them.
public sealed partial class LocalModeManager
{
    /// <summary>The town that was begun on this machine with "Play"; 0 for none.</summary>
    private static long OwnTown
    {
        get => LocalPrefs.GetLongFromKey(LocalPrefs.PREFS_LONG_LOCALMODE_OWN_USERKEY, 0);
        set => LocalPrefs.SetLongFromKey(LocalPrefs.PREFS_LONG_LOCALMODE_OWN_USERKEY, value);
    }

    /// <summary>The town of whoever signed in here last; 0 for none.</summary>
    private static long LastTown
    {
        get => LocalPrefs.GetLongFromKey(LocalPrefs.PREFS_LONG_LOCALMODE_PLAYED_USERKEY, 0);
        set => LocalPrefs.SetLongFromKey(LocalPrefs.PREFS_LONG_LOCALMODE_PLAYED_USERKEY, value);
    }

    /// <summary>Whether a stage is won in a save that lies in a player's folder. One that can't be read may know of some.</summary>
    public static bool HasWon(string player) =>
        SaveFolder.ReadAll(player).Any(save => save is not { mUserInfo.normalBestStage: < GameTables.FIRST_STAGE });

    /// <summary>Somebody has signed in.</summary>
    public static void NoteTown(LoginType way, long userKey)
    {
        LastTown = userKey;
        if (way == LoginType.DeviceID)
            OwnTown = userKey;
    }

    /// <summary>Opens the save of the town to which the server would lead whoever begins with "Play" after a logout.</summary>
    private void OpenTownOfPlay()
    {
        long town = OwnTown != 0 ? OwnTown : LastTown;
        // What was played here without any account is newer than the last login.
        if (UserKey != 0 || town == 0 || ListLocal.Count > 0 || !IsKept(town))
            return;
        UserKey = town;
        // The way back leads there, too, whoever was here last.
        AuthenticationManager.Instance.SetLatestLoginInfo(LoginType.DeviceID, SystemManager.DeviceID);
    }

    /// <summary>Whether an account has a save here with which its player can go on.</summary>
    private static bool IsKept(long userKey) => new SaveFolder(userKey).Read() is { } save && IsFilled(save);
}
