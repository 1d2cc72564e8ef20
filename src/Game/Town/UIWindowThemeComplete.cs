using Game.Town.Tower;

namespace Game.Town;

/// <summary>A floor is whole or newly furnished: it is looked at once more, and a helper may move in.</summary>
[Window(30037)]
public sealed class UIWindowThemeComplete : UINoticeWindow
{
    private const int TEXT_WHOLE = 1011027;
    private const int TEXT_FURNISHED = 1011028;
    private const int NOBODY = -1;
    private const string LAUGHING = "_happy";

    [SoundId] private const int FANFARE = 1000;

    /// <summary>Holds the floor.</summary>
    public Panel mThemePanel = null!;
    public Label mLabelTitle = null!;
    public Label mLabelRewardName = null!;

    /// <summary>Those who live on the floor.</summary>
    public Sprite[] mNeighbours = [];

    private Info? mInfo;
    private Node? mTheme;
    private int mCharacterID = NOBODY;

    /// <param name="isComplete">Whether the floor is whole now, and not only furnished anew.</param>
    /// <param name="isReward">Whether its gift has just come.</param>
    /// <param name="themeIDX">The floor, from 0.</param>
    public sealed record Info(bool isComplete, bool isReward, int themeIDX) : IUIInfoData;

    public override void SetInfo(IUIInfoData? data)
    {
        base.SetInfo(data);
        mCharacterID = NOBODY;
        mInfo = data as Info;
        SoundManager.Instance.PlaySound(FANFARE);
        if (mInfo == null)
            return;
        mLabelTitle.Text = GameTableManager.GetText(mInfo.isComplete ? TEXT_WHOLE : TEXT_FURNISHED);
        ShowFloor(mInfo.themeIDX);
        if (LobbyBGManager.Instance.GetFloorTable(mInfo.themeIDX) is not { } furniture)
            return;
        mLabelRewardName.Text = GameTableManager.GetText(furniture.name);
        if (furniture.rewardCount >= 1)
            mCharacterID = furniture.rewardId;
        for (int i = 0; i < mNeighbours.Length; i++)
            mNeighbours[i].Image = FaceOf(furniture.npcList?.ElementAtOrDefault(i) ?? 0);
    }

    public override void Close()
    {
        if (mIsClose)
            return;
        if (mInfo is { isReward: true } && mCharacterID > 0)
            UIManager.Instance.OpenModalWindow<UIWindowThemeReward>(new UIWindowThemeReward.Info(mCharacterID, LobbyBGManager.Instance.ThemeGift));
        base.Close();
        if (mInfo == null)
            return;
        UIWindowLobbyBG.mInst?.Celebrate(mInfo.themeIDX);
        TutorialManager.Instance.FirstFloorTutorial(LobbyBGManager.Instance.GetThemeID(mInfo.themeIDX));
    }

    public override bool IsKeyEscapeExcute() => true;

    protected override void OnHidden()
    {
        base.OnHidden();
        mTheme.Live?.Destroy();
        mTheme = null;
    }

    /// <summary>Copies the floor out of the tower.</summary>
    private void ShowFloor(int f)
    {
        mTheme.Live?.Destroy();
        if (UIWindowLobbyBG.mInst is not { } town || town.GetThemeFromActiveByIDX(f) is not { } floor)
            return;
        mTheme = floor.Node.Copy(mThemePanel.Node);
        mTheme.Position = Vector2.Zero;
        mTheme.Get<UIScrollItemLobbyTheme>()?.InitTheme(town, f, floor.mID, floor.mStep);
        // In a picture nobody has an errand.
        foreach (UILobbyBGPerson person in mTheme.GetAll<UILobbyBGPerson>())
            person.mWow.Active = false;
    }

    private static string FaceOf(int person) =>
        GameTableManager.GetNullableData<CharacterTable>(person) is { standPath: { Length: > 0 } drawing } ? drawing + LAUGHING : "";
}
