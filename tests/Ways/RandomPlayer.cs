namespace Ways;

/// <summary>
/// Presses anything anywhere, while his line, his computer and his town give him trouble. The same seed gives the same play in
/// the same town.
/// </summary>
public sealed class RandomPlayer : Resident, IRandomPlay
{
    /// <summary>Presses from one trouble to the next.</summary>
    private const int PEACE = 12;

    private readonly Trouble[] troubles;

    private delegate string Trouble();

    /// <param name="won">How many stages he has won by now, with all their stars.</param>
    public RandomPlayer(SharedTown town, ulong seed, int won = 0) : base(town, seed, won) =>
        troubles = [CutLine, MendLine, MendLine, LoseAnswers, SlowDown, Kill, StartTownAnew, StayAway, LetPlay, LetPlay, LogOut];

    public void Act() => Act(Hand.DoAnything);

    /// <param name="deed">What he does when he has no trouble.</param>
    public void Act(Func<Rng, string> deed)
    {
        TakeTurn();
        if (App.HasQuit)
            Restart();
        Count(Chance.Int(PEACE) == 0 ? troubles[Chance.Int(troubles.Length)]() : deed(Chance));
        Step(Chance.Int(1, 25));
    }

    private string CutLine()
    {
        Visit.IsCut = true;
        return "the line is cut";
    }

    private string LoseAnswers()
    {
        int lost = Chance.Int(1, 4);
        Visit.LostAnswers = lost;
        return $"{lost} answers get lost";
    }

    private string SlowDown()
    {
        App.Http.Slowness = Chance.Float(0.5f, 15);
        return $"answers take {App.Http.Slowness:0.0} s";
    }

    private string Kill()
    {
        // Whether the town has heard the last request mustn't depend on luck.
        App.Http.AwaitAnswers();
        Restart();
        return "the game is killed and started again";
    }

    private string StartTownAnew()
    {
        Town.StartAnew();
        return "the town starts anew";
    }

    private string StayAway()
    {
        TimeSpan time = TimeSpan.FromHours(Chance.Float(0.1f, 30));
        Town.Pass(time);
        return $"{time.TotalHours:0.0} hours pass";
    }

    /// <summary>The machine plays for him, and has moves enough to win.</summary>
    public string LetPlay()
    {
        const int MORE_MOVES = 5;
        int seconds = Chance.Int(10, 120);
        Node machine = new("player", App.Root) { Kept = true };
        machine.Add<AutoPlayer>();
        for (int i = 0; i < seconds; i++)
        {
            if (PuzzleStageManager.Instance is { IsPlayersTurn: true, CurrentLimit: < MORE_MOVES } stage)
                stage.Referee.Extend(MORE_MOVES);
            Step(50);
        }
        machine.Destroy();
        return $"{seconds} s of play";
    }

    private string LogOut()
    {
        if (Visit.Lobby == null || UIManager.Instance.OpenModalWindow<UIOptionPopup>()?.Node.FindChildRecursively("log_out") is not { } button)
            return "nothing";
        Step(50);
        Touch.Click(button);
        Step(50);
        Visit.Open<UIWindowDialogCommon>()?.OnConfirmClick();
        return "out at the door";
    }
}
