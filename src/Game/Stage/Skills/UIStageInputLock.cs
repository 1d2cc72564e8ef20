/*
 * Guides the player through picking targets for a skill and previews the hits. SetData fills the
 * texts and SetInputMaxCount says how many picks are needed; after each change of the picks,
 * SelectPreview redraws the marks and the button from the list SkillManager holds. The window
 * doesn't fire the skill itself: the button calls the use callback, and OnUse is called when the
 * skill goes off. Using and cancelling both end in OnClose, which clears the marks now and closes
 * the popup a frame later.
 */
using Game.Puzzle.Board;
using Game.Puzzle.Pieces;

namespace Game.Stage.Skills;

/// <summary>Lies around the board while a skill waits for its target, and shows what it would hit there.</summary>
[Window(40003)]
public sealed class UIStageInputLock : UIBasePopup
{
    private const int EFFECT_PICKED = 119776;
    private const int EFFECT_HIT = 119775;
    private const int EFFECT_PICKED_AND_HIT = 119774;

    private const int TEXT_HOW = 1015015;
    private const int TEXT_HOW_HAMMER = 1015027;
    private const int TEXT_HAMMER = 1015028;
    private const int TEXT_WHERE = 1290050;
    private const int TEXT_WHICH_COLOUR = 4801314;
    private const int TEXT_USE = 4801301;
    private const int TEXT_STILL_TO_CHOOSE = 4801302;

    private const float MARGIN = 20;
    private const float ABOVE_PIECE = 100;
    private const float ABOVE_LARGE_PIECE = 80;

    public Label? mDescriptionLabels;

    /// <summary>Says whether a place is wanted or a colour.</summary>
    public Label? mWanted;
    public Button? mUseButton;
    public Label? mUseLabel;
    public Sprite? mIcon;

    /// <summary>Whose skill it is; the hammer shows itself.</summary>
    public Sprite? mFriend;

    /// <summary>Holds the marks on the board, below the word beside them.</summary>
    [Required]
    public Node? mMarks;

    /// <summary>A word beside the chosen place.</summary>
    public Label? mClickExplain;

    /// <summary>The bubble around it.</summary>
    public Widget? mBubble;

    /// <summary>
    /// The marks now on the board. They are borrowed from EffectManager and have to be given back
    /// through ClearPreview.
    /// </summary>
    private readonly List<Node> mPreviewEffect = [];
    private Action? mCancelCallback;
    private Action? mUseCallback;
    private Routine? mClosePopupRoutine;
    private int mInputCount;
    /// <summary>
    /// Set once the skill has fired, so that a pause or a cancel event in the frame before closing
    /// doesn't cancel it.
    /// </summary>
    private bool mUseSkill;

    private static SkillManager Skills => SkillManager.Instance;

    public void SetData(in SkillWappingTable skill, int level)
    {
        bool isHammer = skill.table.index == (int)GoodsType.ItemToyHammer;
        // Names are counted from 0 and levels from 1, so level 1 asks for name 0.
        mDescriptionLabels.SetText(isHammer ? GameTableManager.GetText(TEXT_HAMMER) : skill.table.GetName(level - 1));
        mWanted.SetText(GameTableManager.GetText(skill.table.targetMainType == SkillTargetType.InputColor ? TEXT_WHICH_COLOUR : TEXT_WHERE));
        mClickExplain.SetText(GameTableManager.GetText(isHammer ? TEXT_HOW_HAMMER : TEXT_HOW));
        mIcon.SetSprite(skill.table.icon);
        // The helper's picture comes from the item table too, looked up under the helper's own
        // index. Without a helper the index is 0.
        int owner = isHammer ? skill.table.index : SkillManager.GetCharacter()?.mIndex ?? 0;
        mFriend.SetSprite(GameTableManager.GetNullableData<ItemTable>(owner)?.icon ?? "");
    }

    public void SetInputMaxCount(int count)
    {
        mInputCount = count;
        // The button's text depends on the count, so it is refreshed at once, before any new pick.
        UseButtonState(Skills.GetSkillInputData());
    }

    public void SetSkilCancelCallback(Action? callback) => mCancelCallback = callback;

    /// <summary>What the button does that stands for a second tap.</summary>
    public void SetUseCallback(Action? callback) => mUseCallback = callback;

    /// <summary>Marks the chosen places, and all that would be hit from there.</summary>
    public void SelectPreview(List<Tile> previewObjects)
    {
        // The preview is rebuilt from nothing each time, so marks of picks taken back don't
        // linger.
        ClearPreview();
        int size = 1;
        foreach (EventSkillData pick in Skills.GetSkillInputData())
        {
            // A pick that no longer has a tile takes the size of the pick before it, or 1 when it
            // is the first.
            size = pick.mTouchObject.GetTile() is { } tile ? SizeOf(tile) : size;
            Create(EFFECT_PICKED, pick.mTouchPos, size);
            // There is one bubble for all picks, so it ends up beside the last.
            Explain(pick.mTouchPos, size);
        }
        foreach (Tile tile in previewObjects)
        {
            // A hit cell that was also picked gets the combined mark, on top of the one drawn for
            // the pick. Entries without a tile get none.
            if (tile.GetTile() != null)
                Create(Skills.IsHaveInputData(tile.GetCoord()) ? EFFECT_PICKED_AND_HIT : EFFECT_HIT, tile.Node.WorldPosition, SizeOf(tile));
        }
        UseButtonState(Skills.GetSkillInputData());
    }

    public void UseButtonState(List<EventSkillData> picks)
    {
        int missing = mInputCount - picks.Count;
        // At least one pick is needed even if the wanted count is 0. With 2 wanted, one pick
        // leaves 1 missing and the button off; the second makes it ready.
        bool isReady = picks.Count > 0 && missing < 1;
        mUseButton.SetEnableSelf(isReady);
        // Disabling the button doesn't colour its pictures here, so each sprite under it is greyed
        // by hand.
        foreach (Sprite part in mUseButton?.Node.GetAll<Sprite>() ?? [])
            part.Grey = !isReady;
        mUseLabel.SetText(isReady ? GameTableManager.GetText(TEXT_USE) : UIUtils.StringFormat(TEXT_STILL_TO_CHOOSE, missing));
    }

    /// <summary>The skill fires.</summary>
    public void OnUse()
    {
        mUseSkill = true;
        OnClose();
    }

    public void OnClickUse() => mUseCallback?.Invoke();

    public void OnCancel()
    {
        // The owner hears of the cancel before the window begins to close.
        Once.Call(ref mCancelCallback);
        OnClose();
    }

    public void OnClose()
    {
        // A close is already waiting for its frame, and a second one would close the popup twice.
        if (mClosePopupRoutine is { Running: true })
            return;
        mBubble.SetActiveSelf(false);
        ClearPreview();
        mClosePopupRoutine = Run(CloseNextFrame());
    }

    public override bool OnKeyEscapeExcute()
    {
        OnCancel();
        return true;
    }

    /// <summary>Enter does what the button does.</summary>
    public override bool OnKeyConfirmExcute()
    {
        OnClickUse();
        return true;
    }

    protected override void OnCreated()
    {
        // Both subscriptions are held for the window's whole life, not for one showing, which is
        // why CancelIfOpen has to check that the window is open.
        Own(UIEvent.AddEvent<EventSkillCancel>(_ => CancelIfOpen()), forLife: true);
        Own(App.Paused.Add(CancelIfOpen), forLife: true);
    }

    protected override void OnShown()
    {
        base.OnShown();
        // The same window can be shown again, so the mark of an earlier use has to go, or this
        // showing would ignore pauses and cancel events.
        mUseSkill = false;
        mBubble.SetActiveSelf(false);
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        ClearPreview();
    }

    private void CancelIfOpen()
    {
        // Cancels only while the window is visible, the skill hasn't fired and closing hasn't been
        // noted.
        if (Node.ActiveInTree && !mUseSkill && !mIsClose)
            OnCancel();
    }

    private IEnumerator<Wait> CloseNextFrame()
    {
        yield return Wait.Frame;
        // Forgotten before the popup closes, so that OnClose works again at the next showing.
        mClosePopupRoutine = null;
        ClosePopup();
    }

    private void ClearPreview()
    {
        foreach (Node effect in mPreviewEffect)
            effect.ReturnOrDestroy();
        mPreviewEffect.Clear();
    }

    private void Create(int index, Vector2 position, int size)
    {
        if (EffectManager.Instance.GetPoolOrInstanceObject(index, mMarks) is not { } effect)
            return;
        effect.WorldPosition = position;
        effect.Scale = Vector2.One * size;
        mPreviewEffect.Add(effect);
    }

    /// <summary>Puts the word above the chosen piece, but never beyond the edge of the screen.</summary>
    private void Explain(Vector2 position, int size)
    {
        if (mBubble is not { } bubble)
            return;
        bubble.Node.Active = true;
        // The world position is set first and the local one read back, because the limits and the
        // offset below are local.
        bubble.Node.WorldPosition = position;
        // The farthest the bubble's middle may go from the centre. With a design width of 720 and
        // a bubble 200 wide it is 360 - 20 - 100 = 240, so x stays between -240 and 240. A bubble
        // wider than the screen less both margins would make this negative, and Clamp throws then.
        float room = Screen.DESIGN_WIDTH / 2 - MARGIN - bubble.Size.X / 2;
        Vector2 place = bubble.Node.Position;
        // A piece of size 1 lifts the word by 100, one of size 2 by 2 * 80 = 160.
        float above = size < 2 ? ABOVE_PIECE : size * ABOVE_LARGE_PIECE;
        bubble.Node.Position = new Vector2(Math.Clamp(place.X, -room, room), place.Y + above);
    }

    /// <summary>
    /// A generator is marked at double size; every other piece counts as 1.
    /// </summary>
    private static int SizeOf(Tile tile) => tile.GetBlockSubType() == BlockSubType.Generator ? 2 : 1;
}
