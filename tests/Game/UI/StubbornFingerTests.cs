namespace Tests.Game.UI;

/// <summary>A finger that clicks on at one place does nothing there that wasn't meant. "./dev press --finger" goes on where this ends.</summary>
public class StubbornFingerTests
{
    [Theory]
    [InlineData("LosingAndGivingUp", "buttons/give_up", 0.25f, 1080, 1920)] // begins the lost stage anew
    [InlineData("WakeUp", "guests/go", 0.6f, 1080, 1920)] // begins a stage with a star guest
    [InlineData("OptionsOfAnAccount", "sheet/options", 1.2f, 1080, 1920)] // switches the sounds off
    [InlineData("RankingOfRaids", "raid_rules/window/done", 1.2f, 1920, 1080)] // fights a boss
    [InlineData("HelperFromPieces", "skill_info/window/above/fine", 1.2f, 1920, 1080)] // draws a helper
    [InlineData("SeasonsChallenge", "challenge/button", 1.2f, 1080, 1920)] // begins a stage of the season
    public void DoesNothingUnmeant(string way, string button, float rhythm, int width, int height)
    {
        StubbornFinger finger = new(seed: 1, rhythm) { Button = button, Window = (width, height) };
        using Walk walk = new() { Finger = finger };
        Assert.Throws<TakenOverException>(() => WayAttribute.All()[way](walk));
        Assert.Empty(finger.Mishaps);
    }
}
