namespace Game.Characters;

/// <summary>Whose story is told.</summary>
public sealed class UIWindowCharacterInfoData : IUIInfoData
{
    public int mCharacterIdnex;
    public int mLevel;
    public Action? mCloseCallBack;
}
