namespace Game.Stage.Hud;

/// <summary>Praises a long cascade.</summary>
public sealed class UIPuzzleCompliment : Component
{
    [SoundId] private static readonly int[] Sounds = [10302, 10303, 10301, 10300];

    /// <summary>From Good to Awesome.</summary>
    public Node[] mComplimentGroup = [];

    public void PlayAnimation(ComplimentType type)
    {
        StopAnimation();
        int at = (int)type - 1;
        if (at < 0 || at >= mComplimentGroup.Length)
            return;
        SoundManager.Instance.PlaySound(Sounds[at]);
        mComplimentGroup[at].Active = true;
    }

    public void StopAnimation()
    {
        foreach (Node compliment in mComplimentGroup)
            compliment.Active = false;
    }
}
