namespace Server.Requests;

/// <summary>The rules of the game forbid what was asked.</summary>
/// <param name="code">Why, as the game knows it.</param>
/// <param name="body">What the game is told all the same.</param>
public sealed class Refusal(ResponseError code, PacketBody? body = null) : Exception(code.ToString())
{
    public ResponseError Code { get; } = code;
    public PacketBody? Body { get; } = body;
}
