/*
 * Opens the skill dialog for a dozen helpers and compares each level with the one after it. Told
 * gathers what the player can read or see, so two levels count as different if at least one of
 * these differs.
 */
using Game.Characters;
using Tests.Game.Account;

namespace Tests.Game.Characters;

/// <summary>What a helper's level is worth has to be seen before it is paid for.</summary>
public sealed class SkillInfoTests : VisitTest
{
    /// <summary>
    /// Twelve indexes in steps of ten, from 100 to 210.
    /// </summary>
    public static TheoryData<int> Helpers => [.. Enumerable.Range(10, 12).Select(number => number * 10)];

    [Theory]
    [MemberData(nameof(Helpers))]
    public void EveryLevelReadsBetterThanTheLast(int helper)
    {
        CharacterTable row = GameTableManager.GetNullableData<CharacterTable>(helper)!.Value;
        UIWindowDialogSkillInfo window = UIManager.Instance.OpenModalWindow<UIWindowDialogSkillInfo>()!;
        // Stops before row.upgrade, so that there is a next level to compare with.
        for (int level = 1; level < row.upgrade; level++)
        {
            window.SetInfo(row, level);
            SkillInfoGroup now = window.mCurrentExplain, next = window.mNextExplain;
            Assert.NotEqual(Told(now), Told(next));
            Assert.True(now.mBombRange!.Bounds(now.Node).Top <= now.mDescription.Bounds(now.Node).Bottom, "The text lies on the picture.");
        }
    }

    /// <summary>
    /// A hidden range picture counts as none, so a leftover image can't pass for a difference.
    /// </summary>
    private static (string, string, string?) Told(SkillInfoGroup group) =>
        (group.mDescription.Text, group.mCharging.mCount.Text, group.mBombRange!.Node.Active ? group.mBombRange.Image : null);
}
