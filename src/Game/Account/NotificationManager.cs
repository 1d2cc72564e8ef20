using System.Text.Json;

namespace Game.Account;

/// <summary>
/// The notices that wait for their time. As long as the game runs it tells them itself, to whoever looks at other windows.
/// When it is closed they go to the desktop, and the next start takes them back.
/// </summary>
public sealed class NotificationManager : MonoSingleton<NotificationManager>
{
    private const string DefaultFilename = "notifications.bin";

    /// <summary>Seconds in which a notice would come before the desktop has it.</summary>
    private const double MinimumNotificationTime = 2;

    /// <summary>Milliseconds that the end of the game may wait for the desktop.</summary>
    private const int PATIENCE = 1000;

    private readonly List<Notice> pending = [];

    public IReadOnlyList<Notice> PendingNotifications => pending;

    private static string Place => Path.Combine(App.Current.Storage.Persistent, DefaultFilename);

    /// <summary>Two players of one machine have notices of their own.</summary>
    private static string Owner => $"pundlewick-notice-{App.Current.Storage.Sign}";
    private static DateTimeOffset Now => App.Current.Device.Time.GetUtcNow();

    /// <summary>Takes back what the last run left to the desktop. Until it is known who plays, that still holds.</summary>
    public void Initialize()
    {
        if (!App.Storage.IsLasting)
            return;
        App.Device.Machine.CancelNotices(Owner);
        foreach (Notice notice in Read().Where(notice => notice.Time > Now))
            ScheduleNotification(notice);
        SafeFile.Discard(Place);
    }

    public void ScheduleNotification(Notice notice)
    {
        pending.Add(notice);
        After((float)(notice.Time - Now).TotalSeconds, () => Tell(notice), clock: Clock.Wall);
    }

    public void CancelAllNotifications()
    {
        StopAll();
        pending.Clear();
    }

    /// <summary>The player is back: he needn't be told any more, nor read what he was told.</summary>
    public void CancelAndDismissAlNotification()
    {
        CancelAllNotifications();
        App.Device.Machine.DismissNotices();
        App.Screen.Badge = 0;
    }

    /// <summary>The game ends. A play without a player's folder leaves nothing behind, since no later one would find it.</summary>
    public void HandOver()
    {
        pending.RemoveAll(notice => notice.Time < Now.AddSeconds(MinimumNotificationTime));
        if (pending.Count == 0 || !App.Storage.IsLasting)
            return;
        Task<bool> planned = App.Device.Machine.PlanNotices(Owner, pending);
        Write();
        if (!planned.Wait(PATIENCE) || !planned.Result)
            Log.Info("Notices: nobody here tells them once the game is closed");
    }

    private void Tell(Notice notice)
    {
        pending.Remove(notice);
        if (!App.IsLeft && !App.IsPaused)
            return;
        App.Screen.Badge++;
        App.Device.Notify(notice.Title, notice.Text);
    }

    private void Write()
    {
        try
        {
            SafeFile.Write(Place, JsonSerializer.Serialize(pending));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"Notices can't be kept: {error.Message}");
        }
    }

    private static Notice[] Read()
    {
        try
        {
            return File.Exists(Place) ? JsonSerializer.Deserialize<Notice[]>(File.ReadAllText(Place)) ?? [] : [];
        }
        catch (Exception broken) when (broken is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Warn($"The notices of last time can't be read: {broken.Message}");
            return [];
        }
    }
}
