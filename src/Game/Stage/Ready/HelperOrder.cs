namespace Game.Stage.Ready;

/// <summary>
/// The order in which helpers are offered: those whom the stage suits best first, then as the player likes it.
/// His choice is 0 or 1 for the name, 2 or 3 for the level, 4 or 5 for the colour; the odd one is the other way round.
/// </summary>
public sealed class HelperOrder(int choice) : IComparer<CharacterWrapping>
{
    private readonly int way = choice % 2 == 0 ? 1 : -1;

    public int Compare(CharacterWrapping? x, CharacterWrapping? y)
    {
        if (x == null || y == null)
            return 0;
        int order = y.IsRecoomend.CompareTo(x.IsRecoomend);
        if (order == 0)
            order = y.IsAvaliableSkill.CompareTo(x.IsAvaliableSkill);
        return order != 0 ? order : (choice / 2) switch
        {
            0 => First(way * ByName(x, y), ByLevel(x, y)),
            1 => First(way * ByLevel(x, y), ByName(x, y)),
            _ => First(way * y.mColor.CompareTo(x.mColor), First(ByLevel(x, y), ByName(x, y))),
        };
    }

    private static int First(int order, int otherwise) => order != 0 ? order : otherwise;
    private static int ByName(CharacterWrapping x, CharacterWrapping y) =>
        string.Compare(y.mName, x.mName, StringComparison.CurrentCulture);
    private static int ByLevel(CharacterWrapping x, CharacterWrapping y) => y.mInven.mLevel.CompareTo(x.mInven.mLevel);
}
