namespace Mobbi;

/// <summary>
/// Makes an <see cref="AbstractAnimal"/> walk in a straight line, accelerating at the start and braking near the destination.
/// </summary>
sealed class BrakingWalk(AbstractAnimal animal)
{
    Transform Transform => animal.Transform;

    /// <summary>Coroutine that waits until the animal is ready, then makes it walk to a position.</summary>
    /// <param name="onArrived">Called when the animal has arrived and stopped.</param>
    public IEnumerator<Wait> GoTo(Vector3 destination, Action? onArrived)
    {
        while (!animal.IsIdle() && !animal.IsWalking()) yield return Wait.NextFrame;
        var direction = (destination - Transform.Position).With(y: 0).Normalized();
        // This is not a tween with a fixed duration, because the speed changes on the way.
        while (Vector3.Dot(direction, destination - Transform.Position) > 0)
        {
            UpdateSpeed(remainingDistance: Vector3.Distance(Transform.Position, destination));
            Step(direction);
            yield return Wait.NextFrame;
        }
        animal.CurrentWalkSpeed = 0;
        onArrived?.Invoke();
    }

    void UpdateSpeed(float remainingDistance)
    {
        float acceleration = animal.ShouldBreak(remainingDistance) ? -animal.breakingForce : animal.acceleration;
        animal.CurrentWalkSpeed = Math.Clamp(animal.CurrentWalkSpeed + acceleration * Time.Delta, 0, animal.walkMaxSpeed);
    }

    void Step(Vector3 direction)
    {
        Transform.Rotation = Transform.GetRotationTowards(Angle.LookRotation(direction));
        Transform.Position += direction * (animal.CurrentWalkSpeed * Time.Delta);
    }
}
