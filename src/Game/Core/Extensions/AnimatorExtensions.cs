/*
 * Passes a state or parameter change on to an animator, and does nothing when the animator is
 * null.
 */
namespace Game.Core.Extensions;

public static class AnimatorExtensions
{
    public static void SetPlayEvent(this Animator? animator, string stateName) => animator?.Play(stateName);
    public static void SetIntegerEvent(this Animator? animator, string name, int value) => animator?.Set(name, value);
    public static void SetBoolEvent(this Animator? animator, string name, bool value) => animator?.Set(name, value);
}
