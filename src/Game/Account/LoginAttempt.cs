namespace Game.Account;

/// <summary>What is known of whoever wants in. Each step on his way takes it, and hands on what it has learnt.</summary>
/// <param name="Uid">Under which the server may know him; empty as long as there is only his device.</param>
/// <param name="IdToken">Proves that the id is his. Only an account that was played here before opens without it.</param>
/// <param name="IsAsk">He is asked before an account is loaded or made.</param>
/// <param name="Platform">By which he came, though it knows no town of his. It is to lead to the one that his device has.</param>
public sealed record LoginAttempt(LoginType Type, string Uid = "", string IdToken = "", bool IsAsk = false, LoginAttempt? Platform = null);
