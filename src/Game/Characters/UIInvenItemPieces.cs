/*
 * Draws one entry of pieces: SetPieceInfo sets pictures, badge and frame, then leaves the count
 * and its colours to SetCountText. It keeps nothing of the entry, so a changed count shows only
 * after another call.
 */
namespace Game.Characters;

/// <summary>The pieces of a helper, and how many of them make him.</summary>
public sealed class UIInvenItemPieces : Component
{
    public Color mMaxBaseColor = Color.Parse("#87ffff");
    public Color mNotHaveColor = Color.Parse("#c4c4c4");
    public Color mCountOverflowColor = Color.Parse("#aeff00");

    public Label mMaxCount = null!;
    public Label mCount = null!;
    public Sprite mIconPiece = null!;
    public Sprite mIconPieceBackGround = null!;
    public Node mBadge = null!;

    /// <summary>Stands around those that were chosen.</summary>
    public Node mSelected = null!;

    public void SetPieceInfo(UIWindowInven.PiecesUI entry, int selectIndex)
    {
        // An index without a row clears both pictures instead of failing.
        PieceTable? row = GameTableManager.GetNullableData<PieceTable>(entry.mIndex);
        mBadge.Active = entry.mBadge;
        mSelected.Active = entry.mIndex == selectIndex;
        mIconPiece.SetSprite(row?.imgTop);
        mIconPieceBackGround.SetSprite(row?.imgBG);
        mIconPiece.Tint = entry.mIsHave ? Color.White : UIUtils.mFaceNotHereYet;
        SetCountText(entry.mQuantity);
    }

    private void SetCountText(int count)
    {
        int required = GameTableManager.Instance.ContentsConf!.charSynthRequire;
        // The required number has two colours, the count three. If 50 are required: at 0 both are
        // grey, from 1 to 49 the count is white, and from 50 on it takes mCountOverflowColor.
        mMaxCount.Tint = count < 1 ? mNotHaveColor : mMaxBaseColor;
        mCount.Tint = count < 1 ? mNotHaveColor : count < required ? Color.White : mCountOverflowColor;
        (mCount.Text, mMaxCount.Text) = ($"{count}", $"/{required}");
    }
}
