using Server.Store;

namespace Server.Account;

/// <summary>A player is signed in once: a new login ends the one before.</summary>
[Section("session")]
public sealed class Session
{
    /// <summary>How often he has signed in. Session ids count with it.</summary>
    public int logins;

    /// <summary>False since he signed out.</summary>
    public bool isOpen;

    /// <summary>What stands for the device on which he did; empty when nobody noted it.</summary>
    public string device = "";

    /// <summary>Whether a login on a device would end a player's game on another one.</summary>
    internal static bool IsElsewhere(Call call, Citizen citizen, string asking) => !IsOver(call, citizen)
        && citizen.Get<Session>().device is { Length: > 0 } device && asking != "" && device != LoginBook.UidOf(asking);

    /// <summary>Who sent a request. Refuses whoever has signed in elsewhere since.</summary>
    internal static Citizen Recognise(Call call, PacketBase envelope)
    {
        string[] parts = envelope.sessionId.Split('.');
        if (parts is not [var count, var seal] || call.Citizens.Find(envelope.userKey) is not { } citizen
            || !call.Seal.IsOn(TextOf(citizen, count), seal))
            throw new Refusal(ResponseError.SESSION_WRONG);
        Session session = citizen.Get<Session>();
        int login = int.Parse(count);
        if (session.isOpen && login < session.logins)
            throw new Refusal(ResponseError.OVERLAP_LOGIN);
        // A town that went back to a copy doesn't know his last login. Nobody else has signed in.
        return login <= session.logins ? citizen : throw new Refusal(ResponseError.SESSION_WRONG);
    }

    /// <summary>Refuses whoever isn't signed in any more.</summary>
    internal static void Admit(Call call)
    {
        if (IsOver(call, call.Citizen))
            throw new Refusal(ResponseError.SESSION_WRONG);
    }

    /// <summary>Signs a player in; gives the id of his session.</summary>
    internal static string Begin(Call call, string device)
    {
        Session session = call.Citizen.Get<Session>();
        session.logins++;
        session.device = LoginBook.UidOf(device);
        session.isOpen = true;
        string count = session.logins.ToString();
        return $"{count}.{call.Seal.On(TextOf(call.Citizen, count))}";
    }

    // A day without a request ends it. After the clock was set back, the last visit may lie ahead.
    private static bool IsOver(Call call, Citizen citizen) =>
        !citizen.Get<Session>().isOpen || call.Now - citizen.Visit > TimeSpan.SecondsPerDay;

    // A town that went back to a copy gives some keys once more, and who had them before may still be playing.
    private static string TextOf(Citizen citizen, string count) => $"session.{citizen.Key}.{citizen.Get<Papers>().joined}.{count}";
}
