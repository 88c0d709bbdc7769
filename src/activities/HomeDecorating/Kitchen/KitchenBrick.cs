namespace Mobbi.HomeDecorating;

/// <summary>
/// Component for a brick in the kitchen. It moves towards the viewer when it falls beside the building, which keeps it out of the mixer and
/// the basin.
/// </summary>
public sealed class KitchenBrick : KiroBrick
{
    // Speed at which a falling brick moves towards the viewer, in units per second.
    const float ForwardSpeed = 6;

    // Maximum distance in front of the building board at which a falling brick can still land on the board, in units.
    const float BoardTolerance = .01f;

    /// <summary>Z coordinate to which a falling brick moves, in front of all other objects on the kitchen counter.</summary>
    public float frontDepth;

    bool wasLetGo;

    // Allows the brick to move towards the viewer. Called when the player has released the brick and it falls. Before that, the brick does
    // not move, because a brick from the menu lands on the building on its own.
    protected override void BlockUnCliked() => wasLetGo = true;

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (!wasLetGo || rgdbody is not { IsDynamic: true } body || Camera.Main is not { } camera) return;
        float z = Transform.Position.Z;
        if (z <= frontDepth) return;
        bool fallsOntoBuilding = z > -BoardTolerance && Building.AnchoredKiroBricks.Exists(OverlapsHorizontally);
        if (!fallsOntoBuilding) MoveForward(body, camera);
    }

    // Moves the brick towards the viewer. Its position is scaled with the distance from the camera, so that it does not move sideways on
    // the screen.
    void MoveForward(PhysicsBody body, Camera camera)
    {
        var velocity = body.Velocity;
        var position = Transform.Position;
        float depth = MathF.Max(frontDepth, position.Z - ForwardSpeed * Time.PhysicsStep);
        float cameraDepth = camera.Transform.Position.Z;
        float xOnSameSightLine = position.X * (depth - cameraDepth) / (position.Z - cameraDepth);
        Transform.Position = position with { X = xOnSameSightLine, Z = depth };
        // The velocity is restored, because setting the position of a body resets it.
        body.Velocity = velocity;
    }

    bool OverlapsHorizontally(KiroBrick other)
    {
        float x = Transform.Position.X;
        return other.OutlineWorld.Any(corner => corner.X <= x) && other.OutlineWorld.Any(corner => corner.X >= x);
    }
}
