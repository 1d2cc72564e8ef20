namespace Game.Net;

/// <summary>How a request ended. Without any answer the code is -1.</summary>
public readonly record struct RSCallBackData(int code, bool success, PacketBody? body = null);
