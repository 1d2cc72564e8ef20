using System.Numerics;

namespace Engine.Nodes;

/// <summary>Moves and turns its node with every fixed step, for flights that are steered and not planned.</summary>
public sealed class Mover : Component
{
    private const float STEP_SECONDS = App.STEP_MICROS / 1_000_000f;

    /// <summary>In units a second, of the ground.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Over which it moves, and with which its way grows or shrinks; the world where there is none.</summary>
    public Node? Ground { get; set; }

    /// <summary>Degrees a second, to the left.</summary>
    public float TurnRate { get; set; }

    protected internal override bool Idle => Velocity == Vector2.Zero && TurnRate == 0;

    public void Stop()
    {
        Velocity = Vector2.Zero;
        TurnRate = 0;
    }

    protected override void OnFixedStep()
    {
        if (Idle)
            return;
        Vector2 velocity = Ground?.Live is { } ground ? Vector2.TransformNormal(Velocity, ground.WorldMatrix) : Velocity;
        Node.WorldPosition += velocity * STEP_SECONDS;
        Node.Rotation += TurnRate * STEP_SECONDS;
    }
}
