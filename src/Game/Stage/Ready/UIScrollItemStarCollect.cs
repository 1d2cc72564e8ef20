/*
 * Fills one entry of a star collection and hands its stage index back on a click. SetInfo has to
 * run first: until then no callback is held and a click does nothing.
 */
namespace Game.Stage.Ready;

/// <summary>A won stage with its stars.</summary>
public sealed class UIScrollItemStarCollect : Component
{
    [Required]
    public Sprite? mCard;
    public Node[] mStarObjArray = [];
    public Label? mStageNumber;

    private short mIndex;
    private Action<StageModeType, short>? mClickCallBack;

    public void SetInfo(StageClearInfo stage, Action<StageModeType, short>? clickCallBack)
    {
        mIndex = stage.mIndex;
        mClickCallBack = clickCallBack;
        // A grade of 2 lights nodes 0 and 1 and darkens the rest.
        for (int i = 0; i < mStarObjArray.Length; i++)
            mStarObjArray[i].Active = i < stage.mGrade;
        mStageNumber.SetText($"{UserManager.Instance.ConvertStageNum(mIndex)}");
        mCard.SetSprite(stage.mGrade == StagePay.ALL_STARS ? "box_starcollection_on_00" : "box_starcollection_off_00");
    }

    public void OnItemClick() => mClickCallBack?.Invoke(StageModeType.Normal, mIndex);
}
