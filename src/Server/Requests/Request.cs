using System.Security.Cryptography;
using System.Text;

namespace Server.Requests;

/// <summary>A request that waits for its answer.</summary>
internal sealed class Request(Operation operation, PacketBase envelope, PacketBody body)
{
    public Operation Operation { get; } = operation;

    /// <summary>Only its version is known of a request without one.</summary>
    public PacketBase Envelope { get; } = envelope;
    public PacketBody Body { get; } = body;

    /// <summary>Gets the reply, or an error when none may be given.</summary>
    public TaskCompletionSource<Reply> Answered { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);

    /// <summary>What it says, whoever sends it and when.</summary>
    public byte[] Print() => SHA256.HashData([.. Encoding.UTF8.GetBytes(Operation.Path), 0, .. PacketCodec.Write(Body)]);
}
