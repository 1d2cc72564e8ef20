/*
 * Adds to WebManager a report on a download: the caller gives its type, duration and size, and the
 * current device supplies the clock, time zone and country.
 */
namespace Game.Shell.Bundles;

/// <summary>What the server is told about downloads.</summary>
public static class BundleRequests
{
    extension(WebManager web)
    {
        /// <summary>Tells how a download went.</summary>
        /// <param name="size">Bytes.</param>
        public void RequestResourceDownloadLog(short type, long duration, long size, Action<RSCallBackData>? callback)
        {
            Device device = App.Current.Device;
            // The time is that of sending, in whole UTC seconds since 1970, while the duration
            // goes out in whatever unit the caller used.
            web.Send<RSResourceDownloadLogBody>("api/resource/download", new RQResourceDownloadLogBody
            {
                type = type,
                time = device.Time.GetUtcNow().ToUnixTimeSeconds(),
                size = (ulong)size,
                duration = duration,
                timeZone = device.Zone.Id,
                country = device.Country.ToLowerInvariant(),
            }, callback);
        }
    }
}
