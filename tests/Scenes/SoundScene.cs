/*
 * Plays eight notes one by one and halts a looping piece of music that starts with the scene.
 * Build makes the sources through AddSource and puts them on buttons; the steps play the notes
 * directly but halt the music by clicking its button, so that the handler there is tried as well.
 */
namespace Scenes;

/// <summary>The scale that a cascade climbs, and music that can be halted and goes on.</summary>
public sealed class SoundScene : VisualScene
{
    private readonly List<SoundSource> notes = [];
    private SoundSource music = null!;
    private Button pause = null!;

    protected override void Build(Node root)
    {
        Parts.Ground(root, "#f7dcae");
        for (int i = 0; i < 8; i++)
        {
            var source = AddSource(root, $"sounds/play/match_{i + 1}.ogg");
            notes.Add(source);
            // Four buttons stand in a row: i = 5 gives x = -360 + 1 * 240 = -120 and y = 400 - 1 *
            // 220 = 180.
            Parts.Button(root, "green", $"{i + 1}", -360 + i % 4 * 240, 400 - i / 4 * 220, 200, 180).Clicked.Add(source.Play);
        }
        music = AddSource(root, "sounds/bgm/lobby.ogg");
        music.Loop = true;
        music.Volume = 0.5f;
        music.Play();
        pause = Parts.Button(root, "blue", "Music", 0, -200, 500, 160);
        pause.Clicked.Add(() =>
        {
            if (music.Paused)
                music.Resume();
            else
                music.Pause();
        });
    }

    public override IEnumerable<SceneStep> Steps()
    {
        foreach (var note in notes)
        {
            yield return Do("play a note", note.Play);
            yield return Check("it sounds", () => note.Playing);
        }
        yield return Check("the last one ends", () => !notes[^1].Playing);
        // Shared by the lambdas below: one step fills it, and the checks after it compare with it.
        float halted = 0;
        yield return Do("halt the music", () => Touch.Click(pause.Node));
        // This is a step of its own because a frame passes after each deed, so the place is read
        // after the click has had its frame.
        yield return Do("look at its place", () => halted = music.Position);
        yield return Wait(0.5f);
        // A place above 0 proves that the music had been running; without that, a source that had
        // not started would pass for a halted one.
        yield return Check("it stands there", () => halted > 0 && music.Position == halted);
        yield return Do("let it go on", () => Touch.Click(pause.Node));
        yield return Check("it does, from there", () => music.Playing && music.Position > halted);
    }

    private SoundSource AddSource(Node root, string path)
    {
        var source = new Node(path, root).Add<SoundSource>();
        source.Clip = App.Assets.Load<SoundClip>(path);
        return source;
    }
}
