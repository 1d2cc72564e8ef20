/*
 * Leads through the inventory window, which Play looks up once and the clicks then work on. Each
 * click passes its action to that window and moves on, even if the window has gone meanwhile.
 */
namespace Game.Story.Tours;

/// <summary>Pieces become a helper, and every helper has a skill.</summary>
[Window(50012)]
public sealed class TutorialStep12 : TutorialStepBase
{
    /// <summary>Everybody has enough of these from the beginning.</summary>
    [RefersTo<ItemTable>] private const int PIECES = 1120;

    private const int SKILL = 2;

    public Label mSkillName = null!;

    private UIWindowInven? crew;

    public override void Play(TutorialTable table, Action<int> closeCallBack)
    {
        crew = UIManager.Instance.FindUIWindow<UIWindowInven>(active: true);
        base.Play(table, closeCallBack);
        // Without the window there is nothing to click, so the tour ends as soon as it has begun.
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
        mTypingEndCallback = RunNextStep;
        // With the window gone the helper is 0, and a helper without a table row gets an empty
        // name.
        if (mStartIndex == SKILL)
            mSkillName.Text = NameOfSkill(crew.Live?.GetCharacterTopInfo() ?? 0);
    }

    /// <summary>
    /// Levels count from 1 here, the argument from 0: level 3 asks for 2, and level 0 is held at 0.
    /// </summary>
    private static string NameOfSkill(int helper) =>
        GameTableManager.GetNullableData<CharacterTable>(helper) is { } row && GameTableManager.GetNullableData<SkillTable>(row.skill) is { } skill
            ? skill.GetName(Math.Max(InventoryManager.Instance.GetCharacterLevel(helper) - 1, 0))
            : "";
}
