namespace Game.Player;

/// <summary>Takes from a login who the player is and how far he has come. All else goes to the features that know it.</summary>
public static class LoginReply
{
    private const float FADE_TIME = 0.3f;

    extension(WebManager web)
    {
        /// <summary>A login to an account that was there before.</summary>
        public void CallbackCheckLocal() => web.CallbackCheckLocalFinal(isFirst: false);

        public void CallbackCheckLocalFinal(bool isFirst)
        {
            if (web.mRSLogin is not { } reply)
                return;
            UserManager.Instance.SetSessionId(reply.sessionId);
            if (IsTitleOpen)
            {
                AttributionManager.Instance.SendEvent("login_all");
                UIFade.FadeOut(() =>
                {
                    // On a slow line the town's news take long, and nobody should wait for them in the dark.
                    UIWindowLoading.Show();
                    UIFade.FadeIn(FADE_TIME);
                    LocalModeManager.Instance.SetOnlineMode();
                }, FADE_TIME);
            }
            else
            {
                LocalModeManager.Instance.SetOnlineMode();
            }
        }

        /// <summary>Takes the whole player.</summary>
        public void SetUserData()
        {
            if (web.mRSLogin is not { } reply)
                return;
            SetProfile(reply);
            GameTableManager.Instance.ClearServerSettings();
            Everybody<RSLoginPacketBody>.Hear(reply);
            SetProgress(reply);
            AuthenticationManager.Instance.IsSelfLogout = false;
            AuthenticationManager.Instance.SetLatestLoginInfo(AccountReplies.Instance.Type, AccountReplies.Instance.Uid);
        }
    }

    private static bool IsTitleOpen => GameSceneManager.Instance.GetCurSceneType() == GameSceneType.LoginScene
        && (UIManager.Instance.FindUIWindow<UIWindowLogin>(active: true) != null
            || UIManager.Instance.FindUIWindow<UIWindowTesterLogin>(active: true) != null);

    private static void SetProfile(RSLoginPacketBody reply)
    {
        UserManager user = UserManager.Instance;
        user.SetUserkey(reply.userKey);
        // It decides whose save follows all that is set below.
        LocalModeManager.Instance.UserKey = reply.userKey;
        user.SetUserExp(reply.exp);
        user.SetHeartTime(reply.heartRT);
        user.SetEquip(reply.buddy);
        user.SetAvatar(reply.avatar);
        user.SetUserLastTime(reply.lastTime);
        user.SetUserFriendTime(reply.friendTime);
        user.SetTimeGap(reply.timeGap);
        user.SetUserName(reply.name);
        user.SetNickNameChangeCount(reply.nameCnt);
        user.SetUserLoginID(reply.pid);
        user.SetUserTimeZone(reply.timeZone);
        user.SetChangeUserTimeZoneTime(reply.tzTime);
        user.SetServerTime(reply.time);
        user.ConsDefeatFromServerSync(reply.consDefStage, reply.consDefeats);
    }

    private static void SetProgress(RSLoginPacketBody reply)
    {
        UserManager.Instance.SetBestStageIndex(StageModeType.Normal, (short)reply.finalStage);
        UserManager.Instance.SetBestStageIndex(StageModeType.Hard, (short)reply.hardStage);
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Gold, reply.gold, questCheck: false);
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Diamond, reply.diamond, questCheck: false);
        InventoryManager.Instance.SetGoodsQuantity(GoodsType.Heart, reply.heart, questCheck: false);
        UserManager.Instance.UpdateHeartTime();
        UIEvent.Invoke<EventGoodsChange>();
    }
}
