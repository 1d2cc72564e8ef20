namespace Engine.Web;

/// <summary>What is sent: a get without a body, a post with one.</summary>
public sealed record HttpCall(Uri Address, byte[]? Body, IReadOnlyDictionary<string, string> Headers)
{
    public HttpMethod Method => Body == null ? HttpMethod.Get : HttpMethod.Post;
}

/// <param name="From">Where the answer came from: a proxy may have led the call elsewhere.</param>
public sealed record HttpReply(int Status, byte[] Data, Uri? From = null);

/// <summary>Carries calls to a server, or is one within the program: <see cref="Http.Route"/> gives it an address.</summary>
public interface IHttpTransport
{
    /// <summary>
    /// Called and answered on any thread but the app's own. Throws when no answer comes. <paramref name="progress"/> may be told 0 to 1.
    /// </summary>
    Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort);
}
