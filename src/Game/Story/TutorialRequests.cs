namespace Game.Story;

/// <summary>What the server is told about tours.</summary>
public static class TutorialRequests
{
    extension(WebManager web)
    {
        /// <summary>Tells which tours the player has taken.</summary>
        public void RequestTutorialSave(int[] index, Action<RSCallBackData>? callback) => web.Send(
            "api/user/tutorial", new RQUserTutorialSavePacketBody { tutorials = index },
            () => TutorialManager.Instance.AddCompleteServerIndex(index), callback);
    }
}
