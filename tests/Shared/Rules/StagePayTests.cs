/*
 * Checks two steps of stage pay: a score is graded by the thresholds it has reached, and gold is a
 * base sum plus a bonus for stars not recorded before.
 */
namespace Tests.Shared.Rules;

public class StagePayTests
{
    private static readonly int[] StarGold = [10, 20, 30];

    [Theory]
    [InlineData(999, 0)]
    [InlineData(2500, 2)]
    [InlineData(3000, 3)]
    public void GradesByTheScore(int score, short grade) => Assert.Equal(grade, StagePay.Grade([1000, 2000, 3000], score));

    [Fact]
    public void PaysOnlyForNewStars()
    {
        // A result below the record gives 0 rather than a negative number.
        Assert.Equal((short)0, StagePay.NewStars(grade: 1, recorded: 2));
        Assert.Equal(80, StagePay.Gold(new NormalStageTable { gold = 50, starGold = StarGold }, recorded: 2, newStars: 1));
        Assert.Equal(80, StagePay.Gold(new HardStageTable { gold = 50, starGold = StarGold }, recorded: 2, newStars: 2));
        Assert.Equal(50, StagePay.Gold(new SpecialStageTable { gold = 50 }, recorded: 0, newStars: 3));
    }
}
