namespace Game.Town.Tower;

/// <summary>Somebody who lives on a floor: breathes, has something to say and sometimes an errand.</summary>
public sealed class UILobbyBGPerson : Component
{
    private const float JOY_TIME = 2.5f;
    private const string CALM_DOWN = "calm down";

    public int mCharacterID;
    public UIBlink mBody = null!;

    /// <summary>Names of the drawings with a face of rest, and with closed, laughing eyes.</summary>
    [SpriteName] public string mRest = "";
    [SpriteName] public string mWaiting = "";
    [SpriteName] public string mLaughing = "";

    /// <summary>Where bubbles point.</summary>
    public Node mSpeechPos = null!;

    /// <summary>The bubble of somebody who has an errand.</summary>
    public Node mWow = null!;

    private UIScrollItemLobbyTheme? floor;
    private bool isHappy;
    private int said;

    public int mSubMissionID { get; private set; }

    public void SetFloor(UIScrollItemLobbyTheme floor)
    {
        this.floor = floor;
        ShowFace();
        UpdateCharacter();
    }

    /// <summary>Finds out whether there is an errand to give.</summary>
    public void UpdateCharacter()
    {
        mSubMissionID = floor is { IsCleared: true }
            ? LobbyBGManager.Instance.GetActiveSubMissionIDByCharacter(floor.mIdx, mCharacterID)
            : 0;
        mWow.Active = mSubMissionID > 0;
    }

    public void OnClickErrand() => LobbyBGManager.Instance.OnClickSubMission(mSubMissionID);

    /// <summary>Laughs for a while.</summary>
    public void Rejoice()
    {
        isHappy = true;
        ShowFace();
        After(JOY_TIME, () =>
        {
            isHappy = false;
            ShowFace();
        }, CALM_DOWN);
    }

    /// <summary>Says one of the lines that belong to this floor, whole or in ruins.</summary>
    public void OnClickCharacter() => Say(Lines);

    /// <summary>Has something else to say than the last time, since one repair often follows another.</summary>
    public void Comment() => Say([.. Lines.Where(line => line != said)]);

    protected override void OnShown() => ShowFace();
    protected override void OnHidden() => isHappy = false;

    private int[] Lines
    {
        get
        {
            if (floor == null || LobbyBGManager.Instance.GetFloorTable(floor.mIdx) is not { } furniture)
                return [];
            int dialogue = floor.IsCleared
                ? GetDialoggID(furniture.npcList, furniture.npcDialogue)
                : GetDialoggID(furniture.npcFakeList, furniture.npcFakeDialogue);
            return GameTableManager.GetNullableData<FloorDialogTable>(dialogue)?.floorDialogueList ?? [];
        }
    }

    private void Say(int[] lines)
    {
        if (lines.Length == 0)
            return;
        said = lines.GetRandomItem();
        floor?.mParent.Speak(this, said);
    }

    private void ShowFace() => mBody.Show(isHappy ? mLaughing : floor is { IsCleared: false } ? mWaiting : mRest, mLaughing);

    private int GetDialoggID(int[]? people, int[]? dialogues)
    {
        int at = people.GetIndexOf(mCharacterID);
        return at >= 0 && at < dialogues?.Length ? dialogues[at] : 0;
    }
}
