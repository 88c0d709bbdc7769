namespace Mobbi;

/// <summary>
/// Makes an <see cref="AbstractCharacter"/> walk to a position: around obstacles if it has a <see cref="Walker"/>, otherwise in a straight
/// line.
/// </summary>
sealed class CharacterWalk(AbstractCharacter character)
{
    Transform Transform => character.Transform;

    /// <summary>Coroutine that makes the character stand up, walk to a position and stop there.</summary>
    /// <param name="speed">Walking speed in units per second. Null for the character's usual speed.</param>
    /// <param name="onArrived">Called on arrival, before the character stops.</param>
    public IEnumerator<Wait> GoTo(Vector3 destination, float? speed, Action onArrived)
    {
        character.LeaveSeat();
        if (Transform.Position.Y > character.floorLevel + character.walkToHangHeight) character.Drop();
        // Waits until the character stands. Otherwise, it would slide over the floor in its sitting pose.
        while (character.IsInAir || character.animator?.IsInState("Land") == true) yield return Wait.NextFrame;
        Transform.Position = Transform.Position with { Y = character.floorLevel };
        var walker = character.Get<Walker>();
        float defaultSpeed = walker?.Speed ?? character.walkMaxSpeed;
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
            character.CurrentWalkSpeed = 0;
        }
    }

    IEnumerable<Wait> WalkStraight(Vector3 destination, float speed)
    {
        destination.Y = character.floorLevel;
        while (true)
        {
            var offset = destination - Transform.Position;
            Accelerate(maxSpeed: speed);
            float distance = character.CurrentWalkSpeed * Time.Delta;
            if (offset.Length() <= distance) break;
            Step(offset, distance);
            yield return Wait.NextFrame;
        }
        Transform.Position = destination;
    }

    void Accelerate(float maxSpeed)
    {
        const float Acceleration = 5;
        character.SetWalkSpeed(MathF.Min(character.CurrentWalkSpeed + Acceleration * Time.Delta, maxSpeed));
    }

    // Moves the character by a distance in the direction of an offset, and turns it in that direction.
    void Step(Vector3 offset, float distance)
    {
        const float TurnRate = 12;
        Transform.SetPose(Transform.Position + offset.Normalized() * distance,
            Blend.Lerp(Transform.Rotation, Angle.LookRotation(offset), MathF.Min(TurnRate * Time.Delta, 1)));
    }

    IEnumerable<Wait> WalkAroundObstacles(Walker walker, Vector3 destination, float speed)
    {
        walker.IsEnabled = true;
        walker.Speed = speed;
        walker.Destination = destination;
        while (!walker.HasArrived)
        {
            walker.IsStopped = false;
            character.SetWalkSpeed(walker.Velocity.Length());
            yield return Wait.NextFrame;
        }
    }
}
