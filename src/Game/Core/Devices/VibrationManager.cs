namespace Game.Core.Devices;

/// <summary>The player's switch for vibration, and the moments at which the game wants it.</summary>
public sealed class VibrationManager : MonoSingleton<VibrationManager>
{
    /// <summary>No machine that the game runs on can, so nothing is felt yet.</summary>
    public static bool CanVibrate => false;

    public bool IsVibrate
    {
        get => LocalPrefs.GetBoolFromKey(LocalPrefs.PREFS_SETTING_VIBRATE_ON, true);
        private set => LocalPrefs.SetBoolFromKey(LocalPrefs.PREFS_SETTING_VIBRATE_ON, value);
    }

    public void Initialize() { }
    public void SetVibrate(bool isEnable) => IsVibrate = isEnable;

    public void Vibrate() { }
    public void TriggerVibrate() { }
    public void Haptic(int type, float delay = 0) { }
    public void TriggerSelection() { }
    public void TriggerSuccess() { }
    public void TriggerWarning() { }
    public void TriggerFailure() { }
    public void TriggerLightImpact() { }
    public void TriggerMediumImpact() { }
    public void TriggerHeavyImpact() { }
}
