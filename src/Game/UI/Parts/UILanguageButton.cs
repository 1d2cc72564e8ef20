namespace Game.UI.Parts;

/// <summary>Chooses one language. That of the game is marked and can't be chosen again, unless it is about something else.</summary>
public sealed class UILanguageButton : Component
{
    public LanguageType mLanguage = LanguageType.Unknown;
    public Node? mSelect;

    private Action<LanguageType>? mClickCallBack;
    private LanguageType? given;

    private bool IsCurrent => mLanguage == (given ?? LocailManager.Instance.GetLanguageCode());

    public void SetClickCallBack(Action<LanguageType>? clickCallBack) => mClickCallBack = clickCallBack;

    /// <param name="current">Marked in place of the game's.</param>
    public void SetCurrent(LanguageType current)
    {
        given = current;
        mSelect.SetActiveSelf(IsCurrent);
    }

    public void OnLanguageClick()
    {
        if (!IsCurrent || given != null)
            mClickCallBack?.Invoke(mLanguage);
    }

    protected override void OnShown() => mSelect.SetActiveSelf(IsCurrent);
}
