/*
 * Plays each seeded game twice, once frame by frame with Step and once with StepToNext, and
 * demands that both logs agree line for line. Play builds a headless app and an animator from
 * text, then steps until FRAMES is reached. Game draws what to do from app.Rng, so a single draw
 * more or less in one run shifts everything after it and shows up in the log. Timers, tweens,
 * routines and clip events call back into Act or Tell, which keeps the game going and writes the
 * lines that are compared.
 */
namespace Tests.Engine.Timing;

/// <summary>Plays games of chance made of everything that takes time. Skipping frames in which nothing happens must change none.</summary>
public class SkippedFramesTests
{
    private const int GAMES = 200;
    private const int FRAMES = 500;

    [Fact]
    public void ChangeNoGame()
    {
        for (ulong seed = 0; seed < GAMES; seed++)
        {
            List<string> stepped = Play(seed, app => app.Step());
            List<string> skipped = Play(seed, app => app.StepToNext());
            // Zip ends with the shorter list, so this counts the equal lines at the start. Logs of
            // 5 and 7 lines that agree on 5 give 5, which fails against the second count.
            int same = stepped.Zip(skipped).TakeWhile(pair => pair.First == pair.Second).Count();
            // The message is built even when the game passes, so it must bear any index:
            // ElementAtOrDefault gives null for -1 and past the end.
            Assert.True(same == stepped.Count && same == skipped.Count,
                $"Game {seed}: after '{stepped.ElementAtOrDefault(same - 1)}' comes '{stepped.ElementAtOrDefault(same)}', "
                + $"but '{skipped.ElementAtOrDefault(same)}' when frames are skipped");
        }
    }

    private static List<string> Play(ulong seed, Action<App> step)
    {
        using App app = App.Headless(seed);
        // Answers with the same text whatever name is asked for. It has to be set before Game adds
        // animators that ask for "player".
        app.Service<AnimatorLibrary>().Source = _ => """
            <animator>
              <trigger name="Go"/> <bool name="Open"/>
              <clip name="wave" length="0.13" loop="true"><event at="0.07" call="Tell" value="1"/></clip>
              <clip name="jump" length="0.21"><event at="0.1" call="Tell" value="2"/><event at="0.21" call="Tell" value="3"/></clip>
              <state name="idle"><to state="jumping" when="Go"/><to state="waving" when="Open"/></state>
              <state name="jumping" clip="jump" speed="0.7"><to state="waving" when="Open" after="0.5"/><to state="idle"/></state>
              <state name="waving" clip="wave"><to state="idle" when="!Open" after="1"/><to state="jumping" when="Go"/></state>
            </animator>
            """;
        List<string> errors = app.KeepErrors();
        Game game = new();
        // StepToNext may jump over several frames, so the loop can end past FRAMES.
        while (app.Frame < FRAMES)
        {
            long before = app.Frame;
            step(app);
            // A step that leaves the frame number as it was would keep this loop going forever.
            if (app.Frame == before)
                break;
        }
        Assert.Empty(errors);
        // Skipping may go from 498 to 503 where stepping stops at 500. Later lines are cut so that
        // both logs cover the same time. The number is the first word that Tell writes.
        return game.Log.FindAll(line => int.Parse(line.Split(' ')[0]) <= FRAMES);
    }

    private sealed class Game
    {
        private readonly App app = App.Current;
        private readonly List<Player> players = [];
        /// <summary>
        /// Holds on to tweens after they have ended too, so a later Kill may meet a running or a
        /// finished one.
        /// </summary>
        private readonly List<Tween> tweens = [];
        private bool isOpen;

        public Game()
        {
            for (int i = 0; i < 4; i++)
            {
                // The last player runs on the Ui clock, so nodes of different clocks act on each
                // other in one game.
                Node node = new($"{i}", app.Root) { Clock = i == 3 ? Clock.Ui : null };
                Player player = node.Add<Player>();
                player.Game = this;
                players.Add(player);
                node.Add(new Animator { Controller = "player" });
            }
            for (int i = 0; i < 3; i++)
                Act("start");
        }

        public List<string> Log { get; } = [];

        /// <summary>
        /// Each read draws anew: two reads may give two players, and adding or moving a read
        /// changes the rest of the game.
        /// </summary>
        private Player Any => players[app.Rng.Int(players.Count)];
        private float Span => app.Rng.Float(0, 0.4f);

        public void Tell(string what)
        {
            Node node = Any.Node;
            Log.Add($"{app.Frame} {what} {app.Now()} {node.Position} {node.Rotation}");
        }

        /// <summary>
        /// Logs first, so the line shows the state before the action. Callbacks come back here with
        /// their own word, and so one action leads to others.
        /// </summary>
        public void Act(string what)
        {
            Tell(what);
            Player player = Any;
            // Draws 0 to 14. Routines and moves have two numbers each and so come twice as often,
            // and only 14 is left for the default.
            switch (app.Rng.Int(15))
            {
                case 0:
                    player.After(Span, () => Act("later"), clock: (Clock)app.Rng.Int(3));
                    break;
                case 1 or 2:
                    player.Run(Steps(player));
                    break;
                case 3 or 4:
                    Vector2 to = new(app.Rng.Int(9), app.Rng.Int(9));
                    tweens.Add(player.Move(Any.Node, to, Span, Space.Local).Ended(() => Act("moved")));
                    break;
                case 5:
                    player.Rotate(Any.Node, app.Rng.Int(360), Span).Loop(app.Rng.Int(2, 5), thereAndBack: true)
                        .Started(() => Tell("begins to turn")).Ended(() => Act("turned"));
                    break;
                case 6:
                    // A step that begins later starts from where others have left the node by then, and so gets one to itself.
                    Node own = new("own", player.Node);
                    Sequence sequence = new(player);
                    // A draw of 2 gives the steps 2, 1 and 0, so there are one to four of them.
                    for (int i = app.Rng.Int(4); i >= 0; i--)
                        sequence.Insert(Span, player.Move(own, new Vector2(i, 2), Span, Space.Local))
                            .Append(() => Tell($"step {own.Position}"));
                    sequence.Ended(() => Act("sequence")).Play();
                    break;
                case 7:
                    player.Node.Get<Animator>()!.Fire("Go");
                    break;
                case 8:
                    player.Node.Get<Animator>()!.Set("Open", app.Rng.Int(2) == 0);
                    break;
                case 9:
                    // A third and 1.7 have no exact float, so a skipped stretch must round its
                    // time just as single steps do, or the logged times part.
                    app.TimeScale = new[] { 1, 1, 0.5f, 1 / 3f, 1.7f }[app.Rng.Int(5)];
                    break;
                case 10:
                    player.Node.Active = !player.Node.Active;
                    break;
                case 11:
                    isOpen = !isOpen;
                    break;
                case 12:
                    // Comes back at once, so the player goes on in the game while whatever ran on
                    // its node before has been cut off.
                    player.Node.Recycle();
                    player.Node.Active = true;
                    break;
                case 13:
                    player.Node.Find("own")?.Destroy();
                    break;
                default:
                    if (tweens.Count > 0)
                        tweens[app.Rng.Int(tweens.Count)].Kill(finish: app.Rng.Int(2) == 0);
                    break;
            }
            // Plans the next action whatever was drawn. If no player is found the argument isn't
            // evaluated either, so Span draws nothing.
            app.First<Player>()?.After(Span, () => Act("again"), "again", Clock.Ui);
        }

        private IEnumerator<Wait> Steps(Player player)
        {
            for (int i = app.Rng.Int(5); i >= 0; i--)
            {
                // Draws 0 to 7: the last arm takes 6 and 7, so plain waits of some seconds come
                // twice as often as each other kind.
                yield return app.Rng.Int(8) switch
                {
                    0 => Wait.Frame,
                    1 => Wait.FrameEnd,
                    2 => Wait.FixedStep,
                    3 => Wait.Until(() => isOpen),
                    4 => Wait.For(player.Move(player.Node, Vector2.One, Span)),
                    5 => Wait.For(player.Run(Nap())),
                    _ => Wait.Seconds(Span, (Clock)app.Rng.Int(3)),
                };
                Act("routine");
            }
        }

        private IEnumerator<Wait> Nap()
        {
            yield return Wait.Seconds(Span);
        }
    }

    private sealed class Player : Component
    {
        public Game Game { get; set; } = null!;

        /// <summary>
        /// The clips call this by its name, with their value as the number: value="2" becomes "clip
        /// 2". Renaming it means changing the animator text in Play.
        /// </summary>
        public void Tell(int what) => Game.Act($"clip {what}");
    }
}
