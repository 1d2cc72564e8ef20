namespace Server.Lobby;

/// <summary>Notes how a download went, for whoever looks after the town.</summary>
internal static class Downloads
{
    [Operation("api/resource/download")]
    public static RSResourceDownloadLogBody Note(Call call, RQResourceDownloadLogBody asked)
    {
        call.Options.Log($"Player {call.Citizen.Key} downloaded {asked.size} bytes in {asked.duration}.");
        return new RSResourceDownloadLogBody();
    }
}
