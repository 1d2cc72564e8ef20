namespace Server.Lobby;

/// <summary>Notes how a download went, for whoever looks after the town.</summary>
internal static class Downloads
{
    [Operation("api/resource/download")]
    public static RSResourceDownloadLogBody Note(Call call, RQResourceDownloadLogBody asked)
    {
        string news = asked.type switch
        {
            RQResourceDownloadLogBody.BEGUN => "begins to download",
            RQResourceDownloadLogBody.DONE => $"took {asked.duration} s to download",
            _ => $"gave up after {asked.duration} s with",
        };
        call.Options.Log($"Player {call.Citizen.Key} {news} {asked.size} bytes.");
        return new RSResourceDownloadLogBody();
    }
}
