/*
 * Shows whichever kind of entry it is given by switching on the matching child, and reports a
 * click with the entry's index. A prefab may lack either child; that kind then simply isn't drawn.
 */
namespace Game.Characters;

/// <summary>A place in the lists of the crew: a helper, some pieces, or nothing.</summary>
public sealed class UIScrollItemInvenItem : Component
{
    public UIInvenItemCharacter? mCharacterItem;
    public UIInvenItemPieces? mPiecesItem;
    public UICustomButton mClickButton = null!;

    private Action<int>? mClickCallBack;
    private int mIndex = -1;

    public void SetInfo(int selectIndex, Inventory? entry, Action<int> clickCallBack)
    {
        mClickCallBack = clickCallBack;
        // An empty place can't be clicked, so its index of -1 isn't reported through the button.
        mClickButton.Enabled = entry != null;
        mCharacterItem?.Node.Active = entry is UIWindowInven.CharacterUI;
        mPiecesItem?.Node.Active = entry is UIWindowInven.PiecesUI;
        // Cleared first, so a row used again for an empty place doesn't keep the index of its
        // former entry.
        mIndex = -1;
        if (entry is UIWindowInven.CharacterUI helper)
        {
            mIndex = helper.mTable.index;
            mCharacterItem?.SetInvenCharInfo(helper, selectIndex);
        }
        else if (entry is UIWindowInven.PiecesUI pieces)
        {
            mIndex = pieces.mIndex;
            mPiecesItem?.SetPieceInfo(pieces, selectIndex);
        }
    }

    public void OnCharacterClick() => mClickCallBack?.Invoke(mIndex);
}
