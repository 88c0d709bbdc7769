namespace Toybox.Examples;

/// <summary>Smooths the movement of the puppy in the maze: the puppy walks after the player's maze piece.</summary>
sealed class MazeWalker : Component
{
    const float SmoothTime = .09f;
    const float TurnSmoothTime = .1f;

    Vector3 offset;
    Vector3 velocity;
    Vector3? position;
    float turnSpeed;

    /// <summary>Teleports the puppy to the player's maze piece.</summary>
    public void Jump() => position = null;

    protected override void OnCreated() => offset = Transform.LocalPosition;

    protected override void OnLateUpdate()
    {
        var target = Transform.Parent!.PointToWorld(offset);
        if (position is null) velocity = default;
        position = Smooth.Damp(position ?? target, target, ref velocity, SmoothTime);
        Transform.Position = position.Value;
        // These angles turn the puppy sideways or towards the camera, but never away from it.
        float yaw = velocity.X switch { > .4f => 115, < -.4f => 245, _ => 180 };
        Transform.LocalEulerAngles = new(0, Smooth.DampAngle(Transform.LocalEulerAngles.Y, yaw, ref turnSpeed, TurnSmoothTime), 0);
        this.Require<Animator>().SetFloat("walkSpeed", MathF.Min(velocity.Length() * 1.2f, 4));
    }
}
