/*
 * Takes down a player's possessions and progress as named numbers, so that two views of him can be
 * compared. Shown reads the game's managers, Written reads the town's Citizen, and both must use
 * the same names and the same rules, or DifferencesFrom reports what isn't there. What can shrink
 * goes through Own; what can only grow goes through Reach, directly or by Build and Walk.
 * LossesSince looks only at the latter, between an earlier and a later standing.
 */
using Server.Player;
using Server.Stage;
using Server.Store;
using Server.Town;

namespace Ways;

/// <summary>What a player owns and how far he has come, by name.</summary>
internal sealed class Standing
{
    /// <summary>
    /// What may be spent again, so LossesSince leaves it out. A name that is missing counts as 0.
    /// </summary>
    private readonly SortedDictionary<string, long> owned = new(StringComparer.Ordinal);

    /// <summary>This is only ever more.</summary>
    private readonly SortedDictionary<string, long> reached = new(StringComparer.Ordinal);

    /// <summary>As the game shows it.</summary>
    public static Standing Shown()
    {
        UserManager user = UserManager.Instance;
        LobbyBGManager town = LobbyBGManager.Instance;
        long now = user.GetCurrentServerTimeLong();
        // Must come before the hearts are read below, so that those grown up to now are counted,
        // as CountOf does for the town's side.
        user.UpdateHeartTime();
        Standing shown = new();
        shown.Own(GoodsType.Heart, user.GetTotalHeart());
        shown.Own(GoodsType.Gold, InventoryManager.Instance.GetGoodsQuantity(GoodsType.Gold));
        shown.Own(GoodsType.Diamond, InventoryManager.Instance.GetGoodsQuantity(GoodsType.Diamond));
        shown.Own(GoodsType.Star, town.mStar);
        // An expiry of 0 means that it never ends. Anything else counts only while it lies after
        // now, the same rule as in Written.
        foreach (SpecialItem item in ThingsOf<SpecialItem>(ItemType.Special).Where(item => item.mExpire == 0 || item.mExpire > now))
            shown.Own((GoodsType)item.mIndex, item.mCount);
        foreach (Pieces pieces in ThingsOf<Pieces>(ItemType.CharacterPieces))
            shown.Own((GoodsType)pieces.mIndex, pieces.mCount);
        foreach (Character helper in ThingsOf<Character>(ItemType.Character))
            shown.Reach($"helper {helper.mIndex}", helper.mLevel);
        // Floors, repairs and furniture, in the same order as in Written.
        shown.Build(town.mListThemeId.Count, town.mStep, LocalModeManager.Instance.FloorAllInfo.themes);
        shown.Walk(user.StagesWon, user.GetClearStageList().Values.Select(stage => (stage.mIndex, stage.mGrade)));
        return shown;
    }

    /// <summary>As the town has written it down.</summary>
    public static Standing Written(Citizen citizen, HeartRegen regen, long now)
    {
        Belongings own = citizen.Get<Belongings>();
        Tower tower = citizen.Get<Tower>();
        Standing written = new();
        // What has expired is left out here too. Missing on both sides, it is 0 against 0 and no
        // difference.
        foreach (int item in own.items.Where(it => it.Value.expire == 0 || it.Value.expire > now).Select(it => it.Key))
            written.Own((GoodsType)item, CountOf(own, item, regen, now));
        foreach (var (id, helper) in own.helpers)
            written.Reach($"helper {id}", helper.level);
        written.Build(tower.floors.Count, tower.step, tower.themes);
        // NO_STAGE is subtracted to turn the ID of the last stage into a number of won stages,
        // which is what StagesWon gives.
        written.Walk(citizen.FinalStage - Citizen.NO_STAGE, citizen.Get<Road>().grades.Select(it => (it.Key, it.Value)));
        return written;
    }

    /// <summary>How many a player has by now: hearts grow without a request.</summary>
    public static long CountOf(Belongings own, int item, HeartRegen regen, long now) => item == (int)GoodsType.Heart
        ? regen.At((int)own.CountOf(item), own.heartsSince, now).Hearts
        : own.CountOf(item);

    /// <summary>Where the game and the town don't agree.</summary>
    public IEnumerable<string> DifferencesFrom(Standing written) => Compare(owned, written.owned).Concat(Compare(reached, written.reached));

    /// <summary>What was reached before and isn't any more.</summary>
    public IEnumerable<string> LossesSince(Standing before) => before.reached
        .Where(it => reached.GetValueOrDefault(it.Key) < it.Value)
        .Select(it => $"{it.Key} was {it.Value}, but is {reached.GetValueOrDefault(it.Key)}");

    /// <summary>
    /// An inventory that doesn't exist yet gives no things instead of an exception. The cast throws
    /// if a thing is of another type than T.
    /// </summary>
    private static IEnumerable<T> ThingsOf<T>(ItemType type) => (UserManager.Instance.GetInventory(type)?.Values ?? Enumerable.Empty<Inventory>()).Cast<T>();

    /// <summary>
    /// Goes through the names of both sides, so that what only one of them knows is found as well.
    /// Gold 5 against no gold gives "the game shows 5, the town says 0"; 0 against nothing gives no
    /// line.
    /// </summary>
    private static IEnumerable<string> Compare(SortedDictionary<string, long> shown, SortedDictionary<string, long> written) =>
        from name in shown.Keys.Union(written.Keys)
        let own = shown.GetValueOrDefault(name)
        let known = written.GetValueOrDefault(name)
        where own != known
        select $"{name}: the game shows {own}, the town says {known}";

    /// <summary>
    /// Entering the same item again replaces its count and doesn't add to it.
    /// </summary>
    private void Own(GoodsType item, long count) => owned[$"{item}"] = count;

    private void Reach(string what, long count) => reached[what] = count;

    private void Build(int floors, int repairs, IEnumerable<int> furniture)
    {
        // Joins floors and repairs into one number that keeps growing when the repairs start over
        // on a new floor: 2 floors and 7 repairs are 2007, 3 floors and none are 3000. This holds
        // as long as a floor has fewer than 1000 repairs.
        const int MOST_REPAIRS = 1000;
        Reach("repairs of all floors", floors * MOST_REPAIRS + repairs);
        // A piece owned is a 1, so a lost one falls to 0 and shows up in LossesSince.
        foreach (int theme in furniture)
            Reach($"furniture {theme}", 1);
    }

    /// <summary>
    /// Each stage has its own entry, so fewer stars in one can't be hidden by more in another.
    /// </summary>
    private void Walk(int stages, IEnumerable<(short Stage, short Grade)> grades)
    {
        Reach("won stages", stages);
        foreach (var (stage, grade) in grades)
            Reach($"stars of stage {stage}", grade);
    }
}
