namespace Game.Account;

/// <summary>What is known of whoever wants in. Each step on his way takes it, and hands on what it has learnt.</summary>
/// <param name="Uid">Under which the server may know him; empty as long as there is only his device.</param>
/// <param name="IdToken">Proves that the id is his. Only an account that was played here before opens without it.</param>
/// <param name="IsAsk">He is asked before an account is loaded or made.</param>
public sealed record LoginAttempt(LoginType Type, string Uid = "", string IdToken = "", bool IsAsk = false);
