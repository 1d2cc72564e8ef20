/*
 * Turns a call into a message, sends it through one shared client and reads the body piece by
 * piece, so that progress can be told on the way. An error status still comes back as a reply with
 * its number; a failed connection or an abort leaves Send as an exception, which Http makes into
 * an answer without a reply.
 */
using System.Net.Http.Headers;

namespace Engine.Web;

/// <summary>Carries calls over the network.</summary>
public sealed class NetTransport : IHttpTransport
{
    // Requests bring their own time-outs.
    private readonly HttpClient client = new() { Timeout = Timeout.InfiniteTimeSpan };

    public async Task<HttpReply> Send(HttpCall call, IProgress<float> progress, CancellationToken abort)
    {
        using var message = new HttpRequestMessage(call.Method, call.Address);
        if (call.Body != null)
            message.Content = new ByteArrayContent(call.Body);
        foreach (var (name, value) in call.Headers)
        {
            // The client keeps Content-Type with the body; the message's own headers refuse it, so
            // a get goes out without it.
            if (name.Equals("Content-Type", StringComparison.OrdinalIgnoreCase) && message.Content != null)
                message.Content.Headers.ContentType = MediaTypeHeaderValue.Parse(value);
            else
                message.Headers.TryAddWithoutValidation(name, value);
        }
        // Returns once the headers are in; otherwise the whole body would be buffered before Read
        // could report anything.
        using var reply = await client
            .SendAsync(message, HttpCompletionOption.ResponseHeadersRead, abort).ConfigureAwait(false);
        return new HttpReply(
            (int)reply.StatusCode, await Read(reply.Content, progress, abort).ConfigureAwait(false), reply.RequestMessage?.RequestUri);
    }

    private static async Task<byte[]> Read(HttpContent content, IProgress<float> progress, CancellationToken abort)
    {
        var data = new MemoryStream();
        var chunk = new byte[64 * 1024];
        await using var source = await content.ReadAsStreamAsync(abort).ConfigureAwait(false);
        while (await source.ReadAsync(chunk, abort).ConfigureAwait(false) is var count and > 0)
        {
            // With no length given, 64 KiB read makes 64 / (64 + 64) = 0.5, and 128 KiB makes
            // 0.67: rising, but below 1.
            data.Write(chunk, 0, count);
            // Who doesn't know how much there is must still see that something comes.
            progress.Report((float)data.Length / (content.Headers.ContentLength ?? data.Length + chunk.Length));
        }
        return data.ToArray();
    }
}
