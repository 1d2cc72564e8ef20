namespace Game.Stage.Hud;

/// <summary>The picture behind the board, and the glow over it when the stage is won.</summary>
public sealed class UIStageFrame : Component
{
    [Required]
    public UIBackdrop? mFrame;
    public Node? mClearEffect;

    /// <summary>Hang from the sky, which a boss covers with clouds.</summary>
    public Node? mLanterns;

    public void SetFrame(IEvent? data)
    {
        if (data is not IntEventData { mValue: var kind })
            return;
        ShowClearEffect(kind == (int)StageFrameMode.Award);
        mLanterns.SetActiveSelf(PuzzleStageManager.Instance.CurrentMap.bossStage != 1);
        mFrame?.Show(GetStageTexturex((StageFrameMode)kind));
    }

    public void ShowClearEffect(bool show) => mClearEffect.SetActiveSelf(show);

    protected override void OnCreated() => Own(UIEvent.AddEvent<EventStageFrameMode>(SetFrame), forLife: true);

    /// <summary>An ordinary stage has a backdrop of its own, which it also keeps when it is won.</summary>
    public static string GetStageTexturex(StageFrameMode kind)
    {
        string? own = PuzzleStageManager.Instance.CurrentMap.backdrop;
        return kind switch
        {
            StageFrameMode.Normal or StageFrameMode.Award or StageFrameMode.Hard when !own.IsNullOrEmpty() => own,
            StageFrameMode.Normal => "stage_bg_full_00",
            StageFrameMode.Hard => "stage_bg_full_01",
            StageFrameMode.Award => "stage_bg_clear_00",
            StageFrameMode.Raid => "stage_bg_full_02",
            _ => "",
        };
    }
}
