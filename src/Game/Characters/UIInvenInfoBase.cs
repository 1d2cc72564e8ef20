namespace Game.Characters;

/// <summary>Shows at length what is chosen in a list of the crew.</summary>
public abstract class UIInvenInfoBase : Component
{
    public Slider mProgress = null!;
    public Label mCharName = null!;
    public Label mProgressDescrition = null!;

    /// <param name="entry">Null shows nobody.</param>
    /// <param name="actionCallBack">Called when the lists have changed.</param>
    public abstract void Setinfo(Inventory? entry, Action? actionCallBack);

    public virtual int GetIndex() => 0;

    protected void SetProgress(int value, int max)
    {
        mProgressDescrition.Text = UIUtils.GetCountOf(value, max);
        mProgress.Show(max > 0 ? (float)value / max : 0);
    }
}
