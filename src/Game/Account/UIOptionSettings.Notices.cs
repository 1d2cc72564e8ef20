namespace Game.Account;

// What the player agrees to be told. The server has to know, or the notices go on.
public sealed partial class UIOptionSettings
{
    public Toggle? mPushHeart;
    public Toggle? mPushManage;
    public Toggle? mPushNight;
    public Toggle? mPushRaid;

    /// <summary>Only some countries ask about the night.</summary>
    public Node? mObjNight;

    private static PushManager Push => PushManager.Instance;

    public void OnPushManage()
    {
        bool isOn = !Push.IsManage;
        bool isNight = isOn && (!UITermsOfServicePopup.IsKor() || Push.IsNight);
        Agree(isOn, isOn, isNight, Push.IsRaid, () =>
        {
            Push.IsManage = isOn;
            Push.IsNight = isNight;
        });
    }

    public void OnPushNight()
    {
        bool isOn = !Push.IsNight;
        bool isManage = Push.IsManage || isOn;
        Agree(isOn, isManage, isOn, Push.IsRaid, () =>
        {
            Push.IsNight = isOn;
            Push.IsManage = isManage;
        });
    }

    public void OnPushRaid()
    {
        bool isOn = !Push.IsRaid;
        bool isManage = Push.IsManage || isOn;
        Agree(isOn, isManage, Push.IsNight, isOn, () =>
        {
            Push.IsRaid = isOn;
            Push.IsManage = isManage;
        });
    }

    /// <summary>The game itself tells of hearts. The server hears of it only when there were no notices at all.</summary>
    public void OnPushHeart()
    {
        Push.IsHeartFull = !Push.IsHeartFull;
        if (Push.IsHeartFull && !Push.IsManage)
            Agree(isOn: true, isManage: true, Push.IsNight, Push.IsRaid, () => Push.IsManage = true);
        else
            RefreshNotices();
    }

    /// <summary>Changes what was agreed to once the server has heard of it, or at once while the player is without one.</summary>
    private void Agree(bool isOn, bool isManage, bool isNight, bool isRaid, Action change)
    {
        WebManager.Instance.OnWebRequestQuickLogin(isOnline =>
        {
            if (isOnline)
            {
                WebManager.Instance.RequestPushAgree(isManage, isNight, isRaid, reply => Take(reply.success, isTold: true));
                return;
            }
            AuthenticationManager.Instance.IsNeedPushSave = true;
            Take(isAccepted: true, isTold: false);
        });

        void Take(bool isAccepted, bool isTold)
        {
            if (isAccepted)
                change();
            if (isAccepted && isTold)
                PushManager.ShowPushAgree(isOn);
            if (this.Live != null)
                RefreshNotices();
        }
    }

    private void RefreshNotices()
    {
        mPushManage?.Show(Push.IsManage);
        mPushHeart?.Show(Push.IsHeartFull);
        mPushNight?.Show(Push.IsNight);
        mPushRaid?.Show(Push.IsRaid);
    }
}
