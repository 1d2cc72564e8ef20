namespace Game.UI.Windows;

/// <summary>What a window is told when it opens.</summary>
public interface IUIInfoData;

public sealed class UIIntInfoData : IUIInfoData
{
    public int mIntVal;
}

public sealed class UIBoolInfoData : IUIInfoData
{
    public bool mboolVal;
}

public sealed class UIWindowCallBackData(Action? callBack) : IUIInfoData
{
    public Action? mCallBack = callBack;
}
