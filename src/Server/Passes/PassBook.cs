using Server.Player;

namespace Server.Passes;

/// <summary>Which gifts of a pass were taken, those for everybody and those for who bought it.</summary>
public sealed class PassBook
{
    public List<short> free = [];
    public List<short> paid = [];

    /// <summary>Notes a gift as taken, or refuses.</summary>
    /// <param name="pass">The item that opens the paid gifts.</param>
    /// <returns>Whether it is one of those.</returns>
    internal bool Take(Call call, short step, short isPaid, int pass)
    {
        if (isPaid > 0 && call.CountOf(pass) < 1)
            throw new Refusal(ResponseError.EVENT_NOT_VALID);
        List<short> taken = isPaid > 0 ? paid : free;
        if (taken.Contains(step))
            throw new Refusal(ResponseError.ALREADY_RECEIVED_BATTLEPASS_REWARD);
        taken.Add(step);
        return isPaid > 0;
    }
}
