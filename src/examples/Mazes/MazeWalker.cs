namespace Toybox.Examples;

/// <summary>The toy on the player's piece: where that jumps, it walks, and it turns to where it goes.</summary>
sealed class MazeWalker : Component
{
    const float SmoothTime = .09f;
    const float TurnSmoothTime = .1f;

    Vector3 offset;
    Vector3 speed;
    Vector3? place;
    float turnSpeed;

    /// <summary>Appears right there.</summary>
    public void Jump() => place = null;

    protected override void OnCreated() => offset = Transform.LocalPosition;

    protected override void OnLateUpdate()
    {
        var target = Transform.Parent!.PointToWorld(offset);
        if (place is null) speed = default;
        place = Smooth.Damp(place ?? target, target, ref speed, SmoothTime);
        Transform.Position = place.Value;
        // It never turns its back to the child.
        float yaw = speed.X switch { > .4f => 115, < -.4f => 245, _ => 180 };
        Transform.LocalAngles = new(0, Smooth.DampAngle(Transform.LocalAngles.Y, yaw, ref turnSpeed, TurnSmoothTime), 0);
        this.Require<Animator>().SetFloat("walkSpeed", MathF.Min(speed.Length() * 1.2f, 4));
    }
}
