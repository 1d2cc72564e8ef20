using System.Diagnostics;

namespace Engine.Web;

public enum HttpOutcome
{
    Running,
    Done,

    /// <summary>The server answered with an error status.</summary>
    Refused,

    /// <summary>No answer: no network, time-out, or aborted.</summary>
    Unanswered,
}

/// <summary>One call to a server. Wait until it is <see cref="Finished"/>; whoever asked for it disposes it.</summary>
public sealed class HttpRequest : IDisposable, IProgress<float>
{
    private readonly CancellationTokenSource abort = new();
    private volatile float progress;
    private volatile HttpAnswer? answer;

    public HttpOutcome Outcome { get; private set; }
    public bool Finished => Outcome != HttpOutcome.Running;

    /// <summary>0 without an answer.</summary>
    public int Status { get; private set; }
    public byte[] Data { get; private set; } = [];

    /// <summary>How much of the answer has come, 0 to 1.</summary>
    public float Progress => Outcome == HttpOutcome.Done ? 1 : progress;

    /// <summary>Why no answer came, for the log.</summary>
    public string Error { get; private set; } = "";

    /// <summary>On the wall clock; infinite without a time-out.</summary>
    internal double Deadline { get; init; }

    /// <summary>When an answer can be here, on the same clock.</summary>
    internal double Arrival { get; init; }

    /// <summary>For the log, and so without what follows a question mark.</summary>
    internal string Address { get; init; } = "";

    /// <summary>When the call left, by the processor's own clock.</summary>
    internal long Sent { get; } = Stopwatch.GetTimestamp();

    /// <summary>Ends as soon as there is an answer, or none will come.</summary>
    internal Task Carried { get; set; } = Task.CompletedTask;

    /// <summary>What another thread brought, until the app looks at it.</summary>
    internal HttpAnswer? Answer
    {
        get => answer;
        set => answer = value;
    }

    internal CancellationToken Aborted => abort.Token;

    /// <summary>A running call ends as unanswered; a finished one stays as it is.</summary>
    public void Abort() => Fail("aborted");

    public void Dispose()
    {
        Abort();
        Data = [];
    }

    void IProgress<float>.Report(float value) => progress = value;

    internal void TakeAnswer()
    {
        if (Answer is { Reply: { } reply })
            Finish(reply);
        else if (Answer is { } none)
            Fail(none.Error);
    }

    private void Finish(HttpReply reply)
    {
        if (Finished)
            return;
        Outcome = reply.Status is >= 200 and < 400 ? HttpOutcome.Done : HttpOutcome.Refused;
        Status = reply.Status;
        Data = reply.Data;
    }

    internal void Fail(string error)
    {
        if (Finished)
            return;
        Outcome = HttpOutcome.Unanswered;
        Error = error;
        abort.Cancel();
    }
}

/// <summary>A server's reply, or why there is none.</summary>
internal sealed record HttpAnswer(HttpReply? Reply, string Error = "");
