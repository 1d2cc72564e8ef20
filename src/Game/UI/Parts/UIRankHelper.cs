namespace Game.UI.Parts;

/// <summary>A place in a ranking: a medal for the first, a number for all others.</summary>
public sealed class UIRankHelper : Component
{
    /// <summary>From the first place on.</summary>
    public Node[] mBgObj = [];
    public Label mRankLabel = null!;

    /// <summary>What else only the first have.</summary>
    public Node? mTopObj;

    /// <param name="rank">0 for whoever has none.</param>
    public void SetRank(int rank)
    {
        bool isTop = mBgObj.IsInOfRange(rank - 1);
        mBgObj.ShowGroupArrayObject(rank - 1);
        mTopObj.SetActiveSelf(isTop);
        mRankLabel.Text = rank > 0 ? UIUtils.GetCountComma(rank) : "-";
        mRankLabel.Node.Active = !isTop;
    }
}
