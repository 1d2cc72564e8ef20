namespace Game.UI.Parts;

/// <summary>Chooses one language. That of the game is marked and can't be chosen again.</summary>
public sealed class UILanguageButton : Component
{
    public LanguageType mLanguage = LanguageType.Unknown;
    public Node? mSelect;

    private Action<LanguageType>? mClickCallBack;

    private bool IsCurrent => mLanguage == LocailManager.Instance.GetLanguageCode();

    public void SetClickCallBack(Action<LanguageType>? clickCallBack) => mClickCallBack = clickCallBack;

    public void OnLanguageClick()
    {
        if (!IsCurrent)
            mClickCallBack?.Invoke(mLanguage);
    }

    protected override void OnShown() => mSelect.SetActiveSelf(IsCurrent);
}
