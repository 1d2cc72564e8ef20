using System.Collections.Concurrent;
using Server.Player;
using Server.Requests;

namespace Ways;

/// <summary>Notes what a player asks of his town and what he pays, and notices when he pays again for what he asked for once.</summary>
internal sealed class Receipts(SharedTown town) : IHttpTransport
{
    private const string LOGIN = "api/account/login";
    private const string STAGE_START = "api/stage/start";
    private const string STAGE_END = "api/stage/end";

    private readonly List<Payment> payments = [];

    /// <summary>What was asked since the last look.</summary>
    public ConcurrentQueue<string> Asked { get; } = [];

    /// <summary>What was paid twice.</summary>
    public ConcurrentQueue<string> Faults { get; } = [];

    /// <summary>Which press it is.</summary>
    public int Press { get; set; }

    public async Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort)
    {
        string path = call.Address.AbsolutePath.Replace("/v1/", "");
        if (call.Body == null || Operation.Find(path) is not { IsBare: false } operation || operation.Read(call.Body) is not { } request)
        {
            HttpReply told = await town.Send(call, progress, abort).ConfigureAwait(false);
            Note(path, "");
            // Whoever signs in is told what he has by now.
            if (path == LOGIN)
                payments.Clear();
            return told;
        }
        Dictionary<int, long> before = PurseOf(request.Envelope.userKey);
        HttpReply reply = await town.Send(call, progress, abort).ConfigureAwait(false);
        Dictionary<int, long> after = PurseOf(request.Envelope.userKey);
        string price = string.Join(", ", before.Where(it => after.GetValueOrDefault(it.Key) < it.Value).Select(it => $"{it.Value - after.GetValueOrDefault(it.Key)} {(GoodsType)it.Key}"));
        Note(path, price);
        string print = Convert.ToBase64String(request.Print());
        if (price != "")
            Pay(new Payment(path, print, Press, abort), price);
        // The answer was lost, and is given once more.
        else if (payments.FindLastIndex(it => it.Print == print) is >= 0 and var last)
            payments[last] = payments[last] with { Heard = abort };
        // The same stage may be played once more at once.
        if (path == STAGE_END)
            payments.RemoveAll(it => it.Path == STAGE_START);
        return reply;
    }

    private void Note(string path, string price) => Asked.Enqueue(price == "" ? path : $"{path} costs {price}");

    private void Pay(Payment payment, string price)
    {
        if (payments.FindLast(it => it.Print == payment.Print) is { } former && (former.Press == payment.Press || former.IsUnheard))
            Faults.Enqueue($"{payment.Path} for {price}, paid at press {former.Press} {(former.IsUnheard ? "without an answer " : "")}and again at press {payment.Press}");
        payments.Add(payment);
    }

    private Dictionary<int, long> PurseOf(long player)
    {
        if (town.Find(player) is not { } citizen)
            return [];
        Belongings own = citizen.Get<Belongings>();
        return own.items.ToDictionary(it => it.Key, it => Standing.CountOf(own, it.Key, town.Hearts, town.Now));
    }

    /// <param name="Heard">Is cancelled when the answer never reached the game.</param>
    private sealed record Payment(string Path, string Print, int Press, CancellationToken Heard)
    {
        public bool IsUnheard => Heard.IsCancellationRequested;
    }
}
