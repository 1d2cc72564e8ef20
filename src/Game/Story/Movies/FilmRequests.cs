using Game.Events.Bingo;

namespace Game.Story.Movies;

/// <summary>What the server is told about films.</summary>
public static class FilmRequests
{
    extension(WebManager web)
    {
        /// <summary>The player has seen an episode. Calls back with a <see cref="RSUserOVAPlaySavePacketBody"/>, which holds what the first time brings.</summary>
        public void RequestOvaPlay(int index, Action<RSCallBackData>? callback) => web.Send<RSUserOVAPlaySavePacketBody>(
            "api/ova/play", new RQUserOVAPlaySavePacketBody { ovaId = index }, reply =>
            {
                InventoryManager.Instance.Receive(reply.received, source: "Ova");
                if (reply.bingoEvent.Count > 0)
                    UserManager.Instance.SetBingoEventData(reply.bingoEvent);
                UserManager.Instance.AddUserOvaPlayed(index);
            }, callback);
    }
}
