/*
 * Switches a component on or off, and passes over a null one.
 */
namespace Game.Core.Extensions;

public static class BehaviourExtensions
{
    public static void SetEnableSelf(this Component? behaviour, bool enabled)
    {
        if (behaviour != null)
            behaviour.Enabled = enabled;
    }
}
