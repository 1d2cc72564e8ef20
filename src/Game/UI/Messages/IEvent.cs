using Game.Puzzle.Pieces;

namespace Game.UI.Messages;

/// <summary>What an event carries.</summary>
public interface IEvent;

public readonly record struct IntEventData(int mValue) : IEvent;
public readonly record struct FloatEventData(float mValue) : IEvent;
public readonly record struct BoolEventData(bool mValue) : IEvent;
public readonly record struct StringEventData(string mValue) : IEvent;

/// <summary>An <see cref="ExpressionAni"/>.</summary>
public readonly record struct ExpressionData(int mExpression) : IEvent;

/// <summary>A text that floats up from a place of the board.</summary>
public readonly record struct StageTextData(StageTextType mTextType, Color mColor, string mText, Vector2 mPos) : IEvent;

/// <summary>The window class that was closed.</summary>
public readonly record struct UICloseData(Type mUIType) : IEvent;

/// <summary>What the player has thanked for, and where it was shown.</summary>
public readonly record struct GiftsTakenData(RewardItem[] Gifts, Vector2 From) : IEvent;

public readonly record struct UIActiveBannerData(bool isOn) : IEvent;
public readonly record struct EventSkillData(int mBlockIndex, int mTileIndex, Vector2 mTouchPos, Tile mTouchObject) : IEvent;
public readonly record struct InternetData(bool mInternet) : IEvent;
public readonly record struct CameraShakeEventData(int numOfShakes, float distance, float speed, float shakeAmount) : IEvent;
public readonly record struct SimulatorLogEventData(int eLogType, string mValue) : IEvent;

public enum StageTextType
{
    Destory,
    Score,
}
