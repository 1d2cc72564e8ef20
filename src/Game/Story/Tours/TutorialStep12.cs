namespace Game.Story.Tours;

/// <summary>Pieces become a helper.</summary>
[Window(50012)]
public sealed class TutorialStep12 : TutorialStepBase
{
    /// <summary>Everybody has enough of these from the beginning.</summary>
    [RefersTo<ItemTable>] private const int PIECES = 1120;

    /// <summary>What the helper in front can do.</summary>
    public Label? mSkillName;

    private UIWindowInven? crew;

    public override void Play(TutorialTable table, Action<int> closeCallBack)
    {
        crew = UIManager.Instance.FindUIWindow<UIWindowInven>(active: true);
        base.Play(table, closeCallBack);
        if (crew == null)
            Close();
    }

    public void OnPieceClick()
    {
        crew.Live?.TutorialClickEvent(PIECES);
        RunNextStep();
    }

    public void OnSynth()
    {
        crew.Live?.TutorialOnSynth();
        RunNextStep();
    }

    protected override void PreRunNextStepAction()
    {
        if (mStartIndex == 0)
            mTypingEndCallback = RunNextStep;
        if (mStartIndex == 2)
            mSkillName.SetText(NameOfSkill(crew.Live?.GetCharacterTopInfo() ?? 0));
    }

    private static string NameOfSkill(int helper) => InventoryManager.Instance.GetInventoryInfo<Character>(ItemType.Character, helper) is { } owned
        && GameTableManager.GetNullableData<CharacterTable>(helper) is { } row && GameTableManager.GetNullableData<SkillTable>(row.skill) is { } skill
        ? skill.GetName(owned.mLevel - 1)
        : "";
}
