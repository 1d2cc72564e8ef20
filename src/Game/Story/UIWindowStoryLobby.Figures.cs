/*
 * Keeps up to two figures on stage, one slot per side, and matches them to the current line of the
 * story. CreateCharacter runs as each line is set up and replaces only a figure whose index has
 * changed. The two arrays share the side as their index and must change together.
 */
namespace Game.Story;

// Who stands there.
public sealed partial class UIWindowStoryLobby
{
    /// <summary>Left and right.</summary>
    public Node[] mCharParent = [];

    private readonly int[] mCharacterIndex = new int[2];
    private readonly StoryCharacterBase?[] mStoryCharacter = new StoryCharacterBase?[2];

    private StoryCharacterBase? Speaker =>
        mStoryCharacter.IsInOfRange((int)mCurrentStory.direction) ? mStoryCharacter[(int)mCurrentStory.direction] : null;

    private void CreateCharacter()
    {
        CreateCharacter(Direction.Left, mCurrentStory.leftChar, mCurrentStory.leftEmotion);
        CreateCharacter(Direction.Right, mCurrentStory.rightChar, mCurrentStory.rightEmotion);
        for (int side = 0; side < mStoryCharacter.Length; side++)
            mStoryCharacter[side]?.SetFocus(side == (int)mCurrentStory.direction);
        // Moves the speaker's side behind its siblings in order, so the last one to speak comes
        // last.
        if (mCharParent.IsInOfRange((int)mCurrentStory.direction))
            mCharParent[(int)mCurrentStory.direction].Parent!.Index = mCharParent.Length;
    }

    private void CreateCharacter(Direction dir, int charIndex, Emotion emotion)
    {
        int side = (int)dir;
        // Someone who stays for the next line keeps the same figure and only changes emotion.
        // Index 0 matches an empty slot, so nothing is created for it.
        if (charIndex != mCharacterIndex[side])
        {
            RemoveCharacter(side);
            mCharacterIndex[side] = charIndex;
            mStoryCharacter[side] = StoryCharacterBase.Create(charIndex, mCharParent[side]);
            mStoryCharacter[side]?.SetChacterDirection(dir);
        }
        mStoryCharacter[side]?.SetEmotion(emotion);
    }

    private void RemoveCharacters()
    {
        for (int side = 0; side < mStoryCharacter.Length; side++)
        {
            RemoveCharacter(side);
            // Without this, a next scene with the same character would find the index unchanged
            // and leave the slot empty.
            mCharacterIndex[side] = 0;
        }
    }

    private void RemoveCharacter(int side)
    {
        mStoryCharacter[side].Live?.Node.Destroy();
        mStoryCharacter[side] = null;
    }
}
