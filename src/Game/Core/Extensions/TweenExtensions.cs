namespace Game.Core.Extensions;

public static class TweenExtensions
{
    /// <summary>Lets everything at or below the object come from an opacity to the one that it has now.</summary>
    public static void DOFadeIn(this Node obj, float startValue, float duration, Ease? ease = null)
    {
        foreach (Visual visual in obj.GetAll<Visual>(Search.BelowWithHidden))
        {
            float end = visual.Alpha;
            visual.Alpha = startValue;
            visual.Change(visual.Node, share => visual.Alpha = startValue + (end - startValue) * share, duration)
                .Ease(ease ?? Ease.InOutQuad);
        }
    }
}
