namespace Mobbi.HomeDecorating;

/// <summary>
/// Brick in the kitchen. Moves towards the camera when it falls beside the building, to keep it out of the mixer and the basin.
/// </summary>
public sealed class KitchenBrick : KiroBrick
{
    // Speed at which a falling brick moves towards the viewer, in units per second.
    const float ForwardSpeed = 6;

    // Maximum distance in front of the building board at which a falling brick can still land on the board, in units.
    const float BoardTolerance = .01f;

    /// <summary>Z position that falling bricks move to, in front of everything else on the kitchen counter.</summary>
    public float frontDepth;

    bool wasReleased;

    // Allows the brick to move towards the viewer. Called when the player has released the brick and it falls. Before that, the brick does
    // not move, because a brick from the menu lands on the building on its own.
    protected override void BlockUnCliked() => wasReleased = true;

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (!wasReleased || rgdbody is not { IsDynamic: true } body) return;
        bool isInFront = Transform.Position.Z <= frontDepth;
        if (!isInFront && !IsAboveBuilding()) MoveForward(body);
    }

    void MoveForward(PhysicsBody body)
    {
        if (Camera.Main is not { } camera) return;
        var velocity = body.Velocity;
        Transform.Position = SlideTowardsViewer(camera.Transform.Position.Z);
        // The velocity is restored, because setting the position of a body resets it.
        body.Velocity = velocity;
    }

    /// <summary>Returns whether the brick would land on the building if it fell straight down.</summary>
    bool IsAboveBuilding()
    {
        var position = Transform.Position;
        if (position.Z <= -BoardTolerance) return false;
        foreach (var brick in Building.AnchoredKiroBricks)
            if (IsWithinWidth(brick.OutlineWorld, position.X)) return true;
        return false;
    }

    static bool IsWithinWidth(Vector2[] outline, float x)
    {
        bool hasCornerOnLeft = false;
        bool hasCornerOnRight = false;
        foreach (var corner in outline)
        {
            hasCornerOnLeft |= corner.X <= x;
            hasCornerOnRight |= corner.X >= x;
        }
        return hasCornerOnLeft && hasCornerOnRight;
    }

    /// <summary>
    /// Returns the brick's position after moving towards the camera for one physics step. Keeps it on the same line of sight, so that it
    /// does not move sideways on the screen.
    /// </summary>
    Vector3 SlideTowardsViewer(float cameraZ)
    {
        var position = Transform.Position;
        float z = MathF.Max(frontDepth, position.Z - ForwardSpeed * Time.PhysicsStep);
        return position with { X = position.X * (z - cameraZ) / (position.Z - cameraZ), Z = z };
    }
}
