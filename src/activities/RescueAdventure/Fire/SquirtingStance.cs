namespace Mobbi.RescueAdventure;

/// <summary>Positions and rotates a fireman for spraying: at a minimum distance from his target, with the nozzle pointing at it.</summary>
sealed class SquirtingStance(Fireman fireman)
{
    /// <summary>Minimum distance between the fireman and the edge of the screen, in units.</summary>
    const float ScreenMargin = .5f;

    Transform Body => fireman.Transform;

    Vector3 Target => fireman.SquirtTargetTransform.Position;

    /// <summary>Moves the dragged fireman away from his target if he is too close to it.</summary>
    /// <returns>Whether he was too close.</returns>
    public bool TryBackAway()
    {
        float minDistance = fireman.minDistFromSquirtTarget;
        var offset = Body.Position - Target;
        if (offset.Length() >= minDistance) return false;
        var position = Target + offset.Normalized() * minDistance;
        if (position.Y < fireman.floorLevel) position = FindPositionOnFloor(offset, minDistance);
        // Moves the fireman to the other side of the target if he would be off the screen, where the player could not reach him.
        if (!Camera.GetCameraOf(fireman).IsInView(position, ScreenMargin)) position.X = 2 * Target.X - position.X;
        Body.Position = position;
        return true;
    }

    /// <summary>
    /// Returns the body rotation that points the nozzle at the target. Allows for the nozzle being held at the fireman's side.
    /// </summary>
    public Quaternion GetRotationTowardsSquirtTarget()
    {
        var fromTarget = (Body.Position - Target).Normalized();
        var sideOffset = Vector3.Transform(fromTarget, Angle.Euler(0, 90, 0)) * (Body.Scale.X * .5f);
        return Angle.LookRotation((Target + sideOffset - Body.Position).With(y: 0));
    }

    /// <summary>Returns the ground position at a given distance from the target, on the fireman's side of it.</summary>
    /// <param name="offset">Current offset of the fireman from the target.</param>
    /// <param name="distance">Distance from the target, in units.</param>
    Vector3 FindPositionOnFloor(Vector3 offset, float distance)
    {
        float height = fireman.floorLevel - Target.Y;
        float squaredSideOffset = distance * distance - height * height - offset.Z * offset.Z;
        float sideOffset = MathF.CopySign(MathF.Sqrt(MathF.Max(squaredSideOffset, 0)), offset.X);
        return new(Target.X + sideOffset, fireman.floorLevel, Body.Position.Z);
    }
}
