using Server.Player;
using Server.Requests;

namespace Server.Account;

/// <summary>Hands letters to whoever runs the town.</summary>
internal static class Inquiries
{
    [Operation("api/user/cs/request")]
    public static void Hand(Call call, RQCustomerSatisfactionBody asked) =>
        call.Options.Log($"Player {call.Citizen.Key} writes (about {asked.type}, answer to {asked.email.OneLine()}): {asked.request.OneLine()}");
}
