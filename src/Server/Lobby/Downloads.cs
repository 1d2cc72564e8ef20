namespace Server.Lobby;

/// <summary>Notes how a download went, for whoever looks after the town.</summary>
internal static class Downloads
{
    private const float MEGABYTE = 1024 * 1024;

    [Operation("api/resource/download")]
    public static RSResourceDownloadLogBody Note(Call call, RQResourceDownloadLogBody asked)
    {
        string news = asked.type switch
        {
            RQResourceDownloadLogBody.BEGUN => "begins to download",
            RQResourceDownloadLogBody.DONE => $"took {asked.duration} s to download",
            _ => $"gave up after {asked.duration} s with",
        };
        call.Options.Log($"Player {call.Citizen.Key} {news} {asked.size / MEGABYTE:0.0} MB.");
        return new RSResourceDownloadLogBody();
    }
}
