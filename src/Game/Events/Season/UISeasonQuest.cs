namespace Game.Events.Season;

/// <summary>A quest of the season. Each has a blot of its own colour.</summary>
public sealed class UISeasonQuest : UIScrollItemQuest
{
    private static readonly Color[] Paints = [.. "#ff5d64 #5db4ff #6fd86a #ffb13d #b46cf2".Split(' ').Select(color => Color.Parse(color))];

    public Sprite mBlot = null!;

    public override void SetInfo(Quest quest, Action<Quest> click)
    {
        base.SetInfo(quest, click);
        mBlot.Tint = Paints[quest.mCondition.mIndex % Paints.Length];
    }
}
