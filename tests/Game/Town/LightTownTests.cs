/*
 * Checks which floors of a full tower show their rooms, which only their fronts and which neither,
 * on strong and on weak machines. Seen reads this from the floors active in the tree, before and
 * after moving one floor down.
 */
using Game.Town.Tower;

namespace Tests.Game.Town;

/// <summary>On weak machines the tower keeps only what the player looks at.</summary>
public sealed class LightTownTests : TownWindowTest
{
    private const int ALL_FLOORS = 10;

    [Theory]
    [InlineData(false, "0123456789", "")]
    [InlineData(true, "09", "345678")]
    public void ShowsRoomsAndFronts(bool isLight, string rooms, string fronts)
    {
        // The kind of machine is set before the town opens, so the tower is built for it from the
        // start.
        Town.SetGameSpecificationType(isLight ? GameSpecification_Type.Low : GameSpecification_Type.High);
        Open(ALL_FLOORS, Town.mMaxStep);
        Assert.Equal((rooms, fronts), Seen());

        if (isLight)
            Assert.True(Touch.Click(View.mBtnDownMoveFloor));
        else
            View.OnClickDownFloor();
        app.StepFor(1);
        // On a weak machine the room follows the view from 9 to 8, and 9 gets a front instead.
        // Floor 0 keeps its room, while 1 and 2 show nothing.
        Assert.Equal(isLight ? ("08", "345679") : (rooms, fronts), Seen());
    }

    private static (string Rooms, string Fronts) Seen()
    {
        UIScrollItemLobbyTheme[] floors = [.. Enumerable.Range(0, ALL_FLOORS).Select(f => View.GetThemeFromActiveByIDX(f)!).Where(floor => floor.Node.ActiveInTree)];
        return (Names(floors.Where(floor => floor.mWhole.Image != "")), Names(floors.Where(floor => floor.mShell.Active)));
    }

    /// <summary>
    /// Indices stay below 10, so each floor is one digit.
    /// </summary>
    private static string Names(IEnumerable<UIScrollItemLobbyTheme> floors) => string.Concat(floors.Select(floor => floor.mIdx));
}
