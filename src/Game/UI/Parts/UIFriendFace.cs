namespace Game.UI.Parts;

/// <summary>The head of any helper, in any mood.</summary>
public sealed class UIFriendFace : Component
{
    private const string FIRST = "fox";

    [Required]
    public Sprite? mHead;
    [Required]
    public Sprite? mFace;

    /// <summary>They are drawn for Russet alone.</summary>
    public Node[] mPaws = [];

    /// <param name="mood">As the faces are called: worried, sad, delighted.</param>
    public void Show(int characterIndex, string mood)
    {
        string who = GameTableManager.GetNullableData<CharacterTable>(characterIndex)?.standPath is { Length: > 0 } path ? path : FIRST;
        mHead.SetSprite($"{who}_bare_head");
        mFace.SetSprite($"{who}_{mood}");
        foreach (Node paw in mPaws)
            paw.Active = who == FIRST;
    }
}
