namespace Mobbi;

// Walks of an animal without a Walker: straight ahead, with acceleration and braking.
public partial class Animal
{
    /// <summary>Acceleration of the walking animal, in units per second squared.</summary>
    public float acceleration = 5;

    /// <summary>Deceleration when the animal approaches its destination, in units per second squared.</summary>
    public float breakingForce = 5;

    protected Coroutine? walk;

    /// <summary>Speed of the animal's walk animation, in units per second. Also applied to the rider's animation.</summary>
    public override float CurrentWalkSpeed
    {
        set
        {
            base.CurrentWalkSpeed = value;
            MountedHuman.AliveOrNull()?.SetRodeoSpeed(value);
        }
    }

    /// <summary>Makes the animal walk straight to a position. Replaces the current walk.</summary>
    /// <param name="callback">Called on arrival. Not called if the walk was stopped or replaced.</param>
    public void WalkTo(Vector3 targetPosition, Action? callback = null) =>
        Restart(ref walk, Walk(targetPosition, callback));

    public void StopWalking()
    {
        walk?.Stop();
        CurrentWalkSpeed = 0;
    }

    /// <summary>Whether the animal must start to decelerate now in order to stop within a distance.</summary>
    /// <param name="distance">Remaining distance, in units.</param>
    public bool ShouldBreak(float distance) => ShouldBreak(distance, currentWalkSpeed);

    /// <inheritdoc cref="ShouldBreak(float)"/>
    public bool ShouldBreak(float distance, float walkSpeed) => walkSpeed * walkSpeed / (2 * breakingForce) >= distance;

    protected override void HandleRelease()
    {
        base.HandleRelease();
        StopWalking();
    }

    IEnumerator<Wait> Walk(Vector3 target, Action? callback)
    {
        while (!IsIdle() && !IsWalking()) yield return Wait.NextFrame;
        var direction = (target - Transform.Position).With(y: 0).Normalized();
        // This is not a tween with a fixed duration, because the speed changes on the way.
        while (Vector3.Dot(direction, target - Transform.Position) > 0)
        {
            Transform.Rotation = Angle.LookRotation(direction);
            float currentAcceleration = ShouldBreak(Vector3.Distance(Transform.Position, target)) ? -breakingForce : acceleration;
            CurrentWalkSpeed = Math.Clamp(currentWalkSpeed + currentAcceleration * Time.Delta, 0, walkMaxSpeed);
            Transform.Position += Transform.Forward * (currentWalkSpeed * Time.Delta);
            yield return Wait.NextFrame;
        }
        CurrentWalkSpeed = 0;
        callback?.Invoke();
    }
}
