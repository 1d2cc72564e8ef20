namespace Game.Characters;

// Who is listed, and in which order.
public sealed partial class UIWindowInven
{
    /// <summary>Pieces have the number of their helper, and this.</summary>
    private const int PIECES_OF = 1000;

    private static string SortKey(int page) =>
        page == 0 ? LocalPrefs.PREFS_INVEN_SETTING_CHARACTER_SORT : LocalPrefs.PREFS_INVEN_SETTING_PIECE_SORT;

    /// <summary>Twice the number of what is sorted by, and 1 more for the other direction.</summary>
    private static int SortSetting(int page) => LocalPrefs.GetIntFromKey(SortKey(page), 1);

    private void OrganizeLists()
    {
        mCharacterInven.Clear();
        foreach (CharacterTable row in GameTableManager.Instance.Rows<CharacterTable>())
        {
            if (GameTableManager.Instance.GetItemTable(row.index) is not { show: not 0 })
                continue;
            Character? owned = Bag.GetInventoryInfo<Character>(ItemType.Character, row.index);
            mCharacterInven.Add(new CharacterUI
            {
                mTable = row, mName = GameTableManager.GetText(row.name),
                mLevel = owned?.mLevel ?? 0, mQuantity = owned?.mExp ?? 0, mBadge = owned?.mBadge ?? false,
            });
        }
        mPiecesInven.Clear();
        foreach (ItemTable row in GameTableManager.Instance.GetItemListOfType(ItemType.CharacterPieces) ?? [])
        {
            if (row.show == 0)
                continue;
            Pieces? owned = Bag.GetInventoryInfo<Pieces>(ItemType.CharacterPieces, row.index);
            int count = owned?.mCount ?? 0;
            // Some languages put an article between, which isn't what a player looks for.
            int name = GameTableManager.GetNullableData<CharacterTable>(row.index - PIECES_OF)?.name ?? row.name;
            mPiecesInven.Add(new PiecesUI
            {
                mIndex = row.index, mTable = row, mName = GameTableManager.GetText(name),
                mQuantity = count, mBadge = owned?.mBadge ?? false, mIsHave = IsHavePiece(row.index, count),
            });
        }
    }

    private static bool IsHavePiece(int index, int quantity) => GameTableManager.GetNullableData<PieceTable>(index) != null
        && (quantity > 0 || Bag.GetCharacterLevel(index - PIECES_OF) > 0);

    private void Sort()
    {
        int setting = SortSetting(Page);
        if (mInvenTabIndx == HELPERS)
            mCharacterInven.Sort((x, y) => CharacterSort(x, y, setting));
        else
            mPiecesInven.Sort((x, y) => PiecesSort(x, y, setting));
    }

    /// <summary>Whom the player has, and who is new, always comes first.</summary>
    internal static int CharacterSort(CharacterUI x, CharacterUI y, int setting)
    {
        int byName = string.Compare(y.mName, x.mName, StringComparison.CurrentCulture);
        int byLevel = y.mLevel.CompareTo(x.mLevel);
        (int main, int rest) = (setting / 2) switch
        {
            0 => (byName, byLevel),
            1 => (byLevel, byName),
            _ => (ColorOf(y).CompareTo(ColorOf(x)), byLevel != 0 ? byLevel : byName),
        };
        return First((y.mLevel > 0).CompareTo(x.mLevel > 0), y.mBadge.CompareTo(x.mBadge), Turned(main, setting), rest);
    }

    internal static int PiecesSort(PiecesUI x, PiecesUI y, int setting)
    {
        int byName = string.Compare(y.mName, x.mName, StringComparison.CurrentCulture);
        int byCount = y.mQuantity.CompareTo(x.mQuantity);
        (int main, int rest) = setting / 2 == 0 ? (byName, byCount) : (byCount, byName);
        return First(
            y.mTable.sortTop.CompareTo(x.mTable.sortTop), y.mBadge.CompareTo(x.mBadge), y.mIsHave.CompareTo(x.mIsHave), Turned(main, setting), rest);
    }

    private static int ColorOf(CharacterUI helper) => (int)SkillExtensions.GetChargingColor(helper.mTable);
    private static int Turned(int order, int setting) => setting % 2 == 1 ? -order : order;
    private static int First(params ReadOnlySpan<int> orders)
    {
        foreach (int order in orders)
        {
            if (order != 0)
                return order;
        }
        return 0;
    }
}
