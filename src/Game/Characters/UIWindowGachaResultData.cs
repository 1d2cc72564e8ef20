namespace Game.Characters;

/// <summary>Who hatches.</summary>
public sealed class UIWindowGachaResultData : IUIInfoData
{
    public int mCharacterIdnex;

    /// <summary>The helper was drawn.</summary>
    public bool mGacha;
    public Action? mCloseCallback;
}
