namespace Mobbi.HomeDecorating;

/// <summary>
/// Brick that moves toward the viewer while it falls beside the building, so that it does not land in the mixer or the basin.
/// </summary>
public sealed class KitchenBrick : KiroBrick
{
    // Units per second.
    const float ForwardSpeed = 6;

    // Distance in front of the board up to which the brick can still fall onto the board.
    const float BoardDistance = .01f;

    /// <summary>Z position in front of all other objects on the counter.</summary>
    public float frontDepth;

    bool wasLetGo;

    // A brick that is dropped from the menu lands on the building by itself.
    protected override void BlockUnCliked() => wasLetGo = true;

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (!wasLetGo || rgdbody is not { IsDynamic: true } body || Camera.Main is not { } camera) return;
        var position = Transform.Position;
        if (position.Z <= frontDepth) return;
        bool fallsOntoBuilding = position.Z > -BoardDistance && Building.AnchoredKiroBricks.Exists(IsBelow);
        if (fallsOntoBuilding) return;
        var velocity = body.Velocity;
        float depth = MathF.Max(frontDepth, position.Z - ForwardSpeed * Time.PhysicsStep);
        // Scaled, so that the brick does not move to the side on the screen. Otherwise it could leave the screen at the edge.
        float cameraDepth = camera.Transform.Position.Z;
        float x = position.X * (depth - cameraDepth) / (position.Z - cameraDepth);
        Transform.Position = position with { X = x, Z = depth };
        // Moving a body stops it, so its velocity has to be restored.
        body.Velocity = velocity;
    }

    bool IsBelow(KiroBrick other)
    {
        float x = Transform.Position.X;
        return other.OutlineWorld.Any(corner => corner.X <= x) && other.OutlineWorld.Any(corner => corner.X >= x);
    }
}
