namespace Game.Passes;

/// <summary>Stands at the last step that was reached. Steps that are new since the player last looked are seen being taken.</summary>
public sealed class UIPassFigure : Component
{
    private const string LAST_SEEN = "PASS_STEP_{0}_{1}";
    private const int SOUND_STEP = 126;
    private const float MOVE_TIME = 0.7f;

    /// <summary>While the window still opens.</summary>
    private const float BEFORE_MOVING = 0.5f;

    /// <param name="steps">In whose space the figure lies.</param>
    /// <param name="reached">How many were reached.</param>
    public void GoTo(UIListView steps, int pass, int reached)
    {
        string key = LocalPrefs.GetKey(LAST_SEEN, UserManager.Instance.GetUserKey(), pass);
        int before = Math.Min(LocalPrefs.GetIntFromKey(key, 0), reached);
        LocalPrefs.SetIntFromKey(key, reached);
        CallOff(nameof(GoTo));
        Node.Active = reached > 0;
        Node.Position = steps.GetIndexPos(Math.Max(before, 1) - 1);
        if (before < reached)
            After(BEFORE_MOVING, () => MoveTo(steps.GetIndexPos(reached - 1)), nameof(GoTo));
    }

    private void MoveTo(Vector2 place)
    {
        SoundManager.Instance.PlaySound(SOUND_STEP);
        this.Move(Node, place, MOVE_TIME, Space.Local).Ease(Ease.InOutQuad);
    }
}
