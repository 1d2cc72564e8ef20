namespace Engine.Web;

/// <summary>What is sent: a get without a body, a post with one.</summary>
public sealed record HttpCall(Uri Address, byte[]? Body, IReadOnlyDictionary<string, string> Headers);

public sealed record HttpReply(int Status, byte[] Data);

/// <summary>Carries calls to a server. A stand-in may answer within the program.</summary>
public interface IHttpTransport
{
    /// <summary>Throws when no answer comes. <paramref name="progress"/> may be told 0 to 1 from any thread.</summary>
    Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort);
}
