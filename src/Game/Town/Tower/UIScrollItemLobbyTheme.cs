namespace Game.Town.Tower;

/// <summary>
/// A floor of the tower with one furniture. It is open while the player looks at it; else a front with three windows
/// lies on it. A whole floor is one picture, one that is being repaired consists of its repairs.
/// </summary>
public sealed class UIScrollItemLobbyTheme : Component
{
    private const float FADE_TIME = 0.3f;

    /// <summary>The finished floor in one.</summary>
    public Sprite mWhole = null!;
    [SpriteName] public string mPicture = "";

    /// <summary>What it consists of before that.</summary>
    public Template mRepairs = null!;

    /// <summary>Lies on the floor as long as it is closed.</summary>
    public Widget mFloorFront = null!;

    /// <summary>In place of the room where none is shown: walls, and light behind the windows.</summary>
    public Node mShell = null!;

    /// <summary>Hangs on a closed floor where somebody has an errand.</summary>
    public Node mBtnSubMission = null!;

    private Node? mPeople;

    // What moves in the finished floor, such as the fire in its oven.
    private Node? mLife;
    private UIFloorRepairs? repairs;

    /// <summary>Whether the finished floor is shown.</summary>
    private bool looksWhole;
    private UILobbyBGPerson[] people = [];
    private Tween? fade;

    public UIWindowLobbyBG mParent { get; private set; } = null!;

    /// <summary>The floor, from 0, and its furniture.</summary>
    public int mIdx { get; private set; } = -1;
    public int mID { get; private set; }
    public int mStep { get; private set; }

    public IReadOnlyList<UILobbyBGPerson> People => people;
    public IEnumerable<Node> ErrandSigns => people.Select(person => person.mWow).Prepend(mBtnSubMission);
    public bool IsSelected => mParent.CurFloorIDX == mIdx;
    public bool IsCleared => mStep >= LobbyBGManager.Instance.mMaxStep;

    public void InitTheme(UIWindowLobbyBG parent, int idx, int theme, int step)
    {
        (mParent, mIdx, mID, mStep) = (parent, idx, theme, step);
        ShowRepairs(step);
        foreach (UILobbyBGPerson person in people)
            person.SetFloor(this);
        UpdateIsCurrentLayer(isFading: false);
    }

    /// <summary>Opens or closes the floor, as the player looks at it or not.</summary>
    public void UpdateIsCurrentLayer(bool isFading)
    {
        bool isOpen = IsSelected;
        ShowRoom();
        mPeople?.Active = isOpen && !mParent.IsTalk && !(LobbyBGManager.Instance.mIsPreviewingTheme && mIdx == LobbyBGManager.Instance.mCurMaxFloorIndex);
        mLife?.Active = isOpen && IsCleared;
        fade?.Kill();
        float alpha = isOpen ? 0 : 1;
        if (!isFading || !Node.ActiveInTree)
        {
            mFloorFront.Alpha = alpha;
            return;
        }
        float from = mFloorFront.Alpha;
        fade = Change(mFloorFront.Node, at => mFloorFront.Alpha = from + (alpha - from) * at, FADE_TIME);
    }

    public void UpdateSubMissionBtn(bool isFar) => mBtnSubMission.Active = isFar && !IsSelected && LobbyBGManager.Instance.HasSubMission(mIdx);

    public void OnClickFloor() => mParent.OnClickFloor(this);
    public void OnClickSubMission() => mParent.OnClickSubMission(mIdx);

    /// <summary>A repair of a floor that isn't whole, or was only just made so.</summary>
    public UILobbyBGObject? GetStepObj(int step) => repairs?.Find(step);
    public Node? GetCurStepImgObj() => GetStepObj(mStep + 1)?.GetStepImgObj();
    public UILobbyBGPerson? GetCharacter(int id) => Array.Find(people, person => person.mCharacterID == id);

    /// <summary>Makes room for a repair that is about to be shown: it isn't there yet.</summary>
    public void PrepareStep(int step) => ShowRepairs(step - 1);

    public void ShowStep(int step, float seconds)
    {
        mStep = step;
        repairs?.Reveal(step, seconds);
    }

    protected override void OnCreated()
    {
        mPeople = Node.Find("people");
        mLife = Node.Find("life");
        people = [.. Node.GetAll<UILobbyBGPerson>(Search.BelowWithHidden)];
    }

    private void ShowRepairs(int step)
    {
        looksWhole = step >= LobbyBGManager.Instance.mMaxStep;
        if (!looksWhole && repairs == null)
        {
            Node made = mRepairs.Create(Node);
            made.Index = mWhole.Node.Index + 1;
            repairs = made.Get<UIFloorRepairs>(Search.Below);
        }
        if (!looksWhole)
            repairs?.Show(step);
        ShowRoom();
    }

    /// <summary>Without its room, a floor needs no picture of its own.</summary>
    private void ShowRoom()
    {
        bool hasRoom = mParent.HasRoom(mIdx);
        mShell.Active = !hasRoom;
        mWhole.Node.Active = looksWhole && hasRoom;
        mWhole.Image = mWhole.Node.Active ? mPicture : "";
        repairs?.Node.Active = !looksWhole && hasRoom;
    }
}
