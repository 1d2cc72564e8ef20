namespace Game.Stage.Ready;

/// <summary>The start button, with a switch beside it while an advert can bring something into the stage.</summary>
public sealed class UIStageStart : Component
{
    private const string PAID = "stage_button";

    /// <summary>Without an advert to be had.</summary>
    public Node? mPlain;

    /// <summary>With one: not wanted, and wanted.</summary>
    public Node? mAdStart;
    public Node[] mAdStartButton = [];
    public Toggle? mAdToggle;
    public Node? mAdGroup;

    public bool HasAdvert => mAdGroup is { Active: true };
    public bool WantsAdvert => mAdToggle is { Node.ActiveInTree: true, On: true };

    public void Show(bool hasAdvert)
    {
        mAdGroup.SetActiveSelf(hasAdvert);
        mAdStart.SetActiveSelf(hasAdvert);
        mPlain.SetActiveSelf(!hasAdvert);
        mAdToggle?.On = false;
        OnAdViewToggle();
    }

    /// <summary>Whether a finger that is still clicking at something else starts nothing. Whoever meant "Play" may go on at once.</summary>
    public void SetDear(bool isDear)
    {
        foreach (Node? button in (Node?[])[mPlain, .. mAdStartButton])
            button?.Get<TouchArea>()?.Dear = isDear;
    }

    public void Hide()
    {
        foreach (Node? node in (Node?[])[mAdGroup, mAdStart, mPlain])
            node.SetActiveSelf(false);
    }

    /// <summary>The heart is spent.</summary>
    public void Pay()
    {
        foreach (Animator button in Node.GetAll<Animator>(Search.Below))
            button.Play(PAID);
    }

    public void OnAdViewToggle()
    {
        if (mAdStartButton.Length > 1)
            mAdStartButton.ShowGroupArrayObject(mAdToggle is { On: true } ? 1 : 0);
    }
}
