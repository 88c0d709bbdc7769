namespace Toybox.Examples;

/// <summary>The toy on the player's piece: where that jumps, it walks, and it turns to where it goes.</summary>
sealed class MazeWalker : Component
{
    const float CatchUp = .09f, Turning = .1f;

    Vector3 offset, place, speed;
    float turnSpeed;
    bool isNew = true;

    /// <summary>Appears right there.</summary>
    public void Jump() => isNew = true;

    protected override void OnCreated() => offset = Transform.LocalPosition;

    protected override void OnLateUpdate()
    {
        var goal = Transform.Parent!.PointToWorld(offset);
        if (isNew) (isNew, place, speed) = (false, goal, default);
        place = Smooth.Damp(place, goal, ref speed, CatchUp);
        Transform.Position = place;
        // It never turns its back to the child.
        float yaw = speed.X > .4f ? 115 : speed.X < -.4f ? 245 : 180;
        Transform.LocalAngles = new(0, Smooth.DampAngle(Transform.LocalAngles.Y, yaw, ref turnSpeed, Turning), 0);
        this.Get<Animator>()!.SetFloat("walkSpeed", MathF.Min(speed.Length() * 1.2f, 4));
    }
}
