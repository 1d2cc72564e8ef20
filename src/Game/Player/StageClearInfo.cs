namespace Game.Player;

/// <summary>A won stage.</summary>
/// <param name="mGrade">Stars.</param>
public readonly record struct StageClearInfo(short mIndex, short mGrade);
