namespace Game.Net;

/// <summary>
/// The way to the game's server: one request after the other, each with one answer. What can be asked stands beside the
/// windows that ask it.
/// </summary>
public sealed partial class WebManager : MonoSingleton<WebManager>
{
    private bool isForNobody;
    private bool isAside;

    /// <summary>Where requests go; empty until the server has told it.</summary>
    public string mHostURL { get; private set; } = "";

    public bool IsValidDomain => mHostURL != "";

    /// <summary>Whether there is a session with the server.</summary>
    public bool IsLoggedIn => !LocalModeManager.Instance.CheckLocalMode() && UserManager.Instance.GetSessionId() != "";

    public static bool IsOnlineMode => !LocalModeManager.IsLocal && IsConnectInternet();

    /// <summary>
    /// Whether the game plays without anybody having signed in, as tools let it. No server hears of that. Only what begins it so
    /// says that; it never follows from what a server hasn't told.
    /// </summary>
    public static bool IsForNobody => IsInstance() && Instance.isForNobody;

    public static bool IsConnectInternet() => App.Current.Http.IsReachable(GameConfiguration.HOME);

    internal static void PlayForNobody() => Instance.isForNobody = true;

    public void Initialize() => repeats.Initialize();

    /// <summary>Asks the server, and applies what it grants before the caller hears of it.</summary>
    public void Send<TReply>(string url, PacketBody body, Action<TReply>? apply, Action<RSCallBackData>? callback)
        where TReply : PacketBody => Ask<TReply>(url, body, reply => Tell(reply, callback, () =>
        {
            if (reply.body is { } granted)
                apply?.Invoke(granted);
        }));

    /// <summary>Asks the server for something of which nothing has to be kept here.</summary>
    public void Send<TReply>(string url, PacketBody body, Action<RSCallBackData>? callback) where TReply : PacketBody =>
        Send<TReply>(url, body, apply: null, callback);

    /// <summary>Asks the server for no more than its consent.</summary>
    public void Send(string url, PacketBody body, Action? granted, Action<RSCallBackData>? callback) =>
        Ask<PacketBody>(url, body, reply => Tell(reply, callback, () => granted?.Invoke()));

    /// <summary>Asks the server, and hands over whatever it answers. Without an answer the code is -1.</summary>
    public void Ask<TReply>(string url, PacketBody body, Action<RSPacket<TReply>> answer) where TReply : PacketBody =>
        Ask(url, body, answer, new RQPacket<PacketBody>
        {
            no = UserManager.Instance.GetCurrentServerTimeMilliseconds(),
            version = GameConfiguration.AppVersion,
            body = body,
        });

    /// <summary>The same before anybody has signed in.</summary>
    public void AskBare<TReply>(string url, PacketBody body, Action<RSPacket<TReply>> answer) where TReply : PacketBody =>
        Ask(url, body, answer, envelope: null);

    /// <summary>Nobody waits for what is asked in this call: the player goes on meanwhile.</summary>
    public void AskAside(Action ask)
    {
        isAside = true;
        try
        {
            ask();
        }
        finally
        {
            isAside = false;
        }
    }

    private void Ask<TReply>(string url, PacketBody body, Action<RSPacket<TReply>> answer, RQPacket<PacketBody>? envelope)
        where TReply : PacketBody
    {
        if (envelope != null && AuthenticationManager.Instance.HasLeft)
            return;
        byte[] packet;
        bool isRepeat;
        try
        {
            isRepeat = repeats.IsRepeat(url, body, App.Now(Clock.Wall));
            if (envelope != null)
                AskAgain(url, envelope);
            packet = envelope?.ToSerialize() ?? PacketCodec.Write(body);
        }
        catch (Exception error)
        {
            Log.Error($"{url} can't be put into words", error);
            answer(new RSPacket<TReply> { code = RSCallBackData.NO_REPLY });
            return;
        }
        // What it brings is told to the first who asked. Told twice, it would be granted twice.
        if (isRepeat)
        {
            answer(new RSPacket<TReply> { code = RSCallBackData.NOT_SENT });
            return;
        }
        WebRequestEvent request = new(url, packet, envelope, data =>
        {
            // Whoever hears nothing may try again at once.
            if (data == null)
                repeats.Initialize();
            var reply = data.ToRecord<RSPacket<TReply>>(url) ?? new RSPacket<TReply> { code = RSCallBackData.NO_REPLY };
            if (WebPolicy.ShowsError(url, reply.code))
                ShowErrorPopup(reply.code);
            answer(reply);
        })
        {
            IsAside = isAside,
        };
        ConnectServer(request);
    }

    /// <summary>Applies a grant, then tells the caller. He hears it even if something goes wrong on the way.</summary>
    internal static void Tell<TReply>(RSPacket<TReply> reply, Action<RSCallBackData>? callback, Action granted)
        where TReply : PacketBody
    {
        try
        {
            if (reply.code == 0)
                granted();
        }
        finally
        {
            callback.Answer(reply);
        }
    }
}
