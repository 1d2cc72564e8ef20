namespace Server.Store;

/// <summary>Somebody named a file that is something else. It stays as it is.</summary>
internal sealed class NoTownException(string file) : Exception($"{file} is no town, and was left as it is.");
