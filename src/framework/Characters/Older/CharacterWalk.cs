namespace Mobbi;

/// <summary>
/// Makes an <see cref="AbstractCharacter"/> walk to a position. A character with a <see cref="Walker"/> avoids obstacles, others walk in a
/// straight line.
/// </summary>
sealed class CharacterWalk(AbstractCharacter figure)
{
    Transform Transform => figure.Transform;

    /// <summary>Coroutine that makes the character stand up, walk to a position and stop there.</summary>
    /// <param name="speed">Speed in units per second. Null for the character's usual speed.</param>
    /// <param name="onArrived">Called on arrival, before the character stops.</param>
    public IEnumerator<Wait> GoTo(Vector3 destination, float? speed, Action onArrived)
    {
        figure.LeaveSeat();
        if (Transform.Position.Y > figure.floorLevel + figure.walkToHangHeight) figure.Drop();
        // The character must stand before it walks, so that it does not slide over the floor in a sitting pose.
        while (figure.IsInAir || figure.animator?.IsInState("Land") == true) yield return Wait.NextFrame;
        Transform.Position = Transform.Position with { Y = figure.floorLevel };
        var walker = figure.Get<Walker>();
        float defaultSpeed = walker?.Speed ?? figure.walkMaxSpeed;
        try
        {
            float walkSpeed = speed ?? defaultSpeed;
            var steps = walker is null ? WalkStraight(destination, walkSpeed) : WalkAroundObstacles(walker, destination, walkSpeed);
            foreach (var wait in steps) yield return wait;
            onArrived();
        }
        finally
        {
            walker?.Reset();
            walker?.Speed = defaultSpeed;
            figure.CurrentWalkSpeed = 0;
        }
    }

    IEnumerable<Wait> WalkStraight(Vector3 destination, float speed)
    {
        destination.Y = figure.floorLevel;
        while (!StepTowards(destination, speed)) yield return Wait.NextFrame;
    }

    IEnumerable<Wait> WalkAroundObstacles(Walker walker, Vector3 destination, float speed)
    {
        walker.IsEnabled = true;
        walker.Speed = speed;
        walker.Destination = destination;
        while (!walker.HasArrived)
        {
            walker.IsStopped = false;
            figure.SetWalkSpeed(walker.Velocity.Length());
            yield return Wait.NextFrame;
        }
    }

    // Moves the character towards a destination by one frame. Returns true when it has arrived.
    bool StepTowards(Vector3 destination, float speed)
    {
        const float Acceleration = 5;
        const float TurnRate = 12;
        var offset = destination - Transform.Position;
        figure.SetWalkSpeed(MathF.Min(figure.CurrentWalkSpeed + Acceleration * Time.Delta, speed));
        float step = figure.CurrentWalkSpeed * Time.Delta;
        if (offset.Length() <= step)
        {
            Transform.Position = destination;
            return true;
        }
        Transform.SetPose(Transform.Position + offset.Normalized() * step,
            Blend.Lerp(Transform.Rotation, Angle.LookRotation(offset), MathF.Min(TurnRate * Time.Delta, 1)));
        return false;
    }
}
