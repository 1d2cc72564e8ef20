/*
 * Fills a row for one player in the raid ranking, both in the list and for the player's own place.
 * SetInfo keeps the data it draws, so a tap opens whoever the row was last filled with.
 */
namespace Game.Guilds.Raids;

/// <summary>A player in the ranking of raids. A tap tells more about him.</summary>
public sealed class UIScrollItemGuildRankIndividual : Component
{
    public UIRankHelper mRankHelper = null!;
    public UIPlayerFace mFace = null!;
    public Label mNameLabel = null!;
    public Label mPointLabel = null!;
    public Label? mRegionLabel;

    private UserRankData mMemberData = new();

    public void SetInfo(UserRankData place)
    {
        mMemberData = place;
        mRankHelper.SetRank(place.rank);
        mFace.Show(place.avatar, level: 0);
        mNameLabel.Text = place.name;
        mPointLabel.Text = UIUtils.GetCountComma(place.point);
        mRegionLabel.SetText(place.country);
    }

    public void OnButtonDetail() => UIUserInfoPopup.Open(mMemberData.userKey, mMemberData.name, mMemberData.avatar);
}
