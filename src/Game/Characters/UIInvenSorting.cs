namespace Game.Characters;

/// <summary>Lets the player choose an order: for each thing to sort by there are two buttons, one for each direction.</summary>
public sealed class UIInvenSorting : Component
{
    private const string CHOSEN = "button_green";
    private const string OTHER = "button_honey";

    [TextId] public static readonly int[] mCharcterIndexList = [1012002, 1005012, 1005017];
    [TextId] public static readonly int[] mPieceIndexList = [1012002, 1005013];

    public Label[] mLabelArray = [];
    public Sprite[] mBtnSprite = [];

    private Action<int>? mClickCallBack;

    /// <summary>What a setting sorts by.</summary>
    public static string NameOf(bool isCharacter, int setting)
    {
        int[] texts = isCharacter ? mCharcterIndexList : mPieceIndexList;
        return GameTableManager.GetText(texts.IsInOfRange(setting / 2) ? texts[setting / 2] : texts[0]);
    }

    /// <summary>How an arrow shows the direction of a setting.</summary>
    public static float TurnOf(int setting) => setting % 2 == 1 ? 180 : 0;

    public void SetSoritngData(bool isCharacter, int select, Action<int> callback)
    {
        Node.Active = true;
        mClickCallBack = callback;
        int[] list = isCharacter ? mCharcterIndexList : mPieceIndexList;
        for (int a = 0; a < mLabelArray.Length; a++)
        {
            mBtnSprite[a].Node.Active = a / 2 < list.Length;
            mBtnSprite[a].Image = a == select ? CHOSEN : OTHER;
            if (a / 2 < list.Length)
                mLabelArray[a].Text = GameTableManager.GetText(list[a / 2]);
        }
    }

    public void OnClickOrder(int index)
    {
        Action<int>? told = mClickCallBack;
        mClickCallBack = null;
        OnClose();
        told?.Invoke(index);
    }

    public void OnClose() => Node.Active = false;
}
