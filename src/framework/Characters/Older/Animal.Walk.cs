namespace Mobbi;

/// <summary>How it walks by itself: straight ahead, with a run-up, and braking before it arrives.</summary>
public partial class Animal
{
    /// <summary>Units a second gained, and lost when it brakes, each second.⧉2</summary>
    public float acceleration = 5;
    public float breakingForce = 5;

    protected Coroutine? walk;

    /// <summary>Whoever rides it feels that.</summary>
    public override float CurrentWalkSpeed
    {
        set
        {
            base.CurrentWalkSpeed = value;
            MountedHuman.OrNull()?.SetRodeoSpeed(value);
        }
    }

    /// <param name="callback">Called when it has arrived, but not if somebody has stopped it or sent it elsewhere.</param>
    public void WalkTo(Vector3 targetPosition, Action? callback = null) =>
        Restart(ref walk, Walk(targetPosition, callback));

    public void StopWalking()
    {
        walk?.Stop();
        CurrentWalkSpeed = 0;
    }

    /// <summary>Whether it has to brake now to stand still after so many units.</summary>
    public bool ShouldBreak(float distance) => ShouldBreak(distance, currentWalkSpeed);

    /// <inheritdoc cref="ShouldBreak(float)"/>
    public bool ShouldBreak(float distance, float walkSpeed) => walkSpeed * walkSpeed / (2 * breakingForce) >= distance;

    protected override void HandleLetGo()
    {
        base.HandleLetGo();
        StopWalking();
    }

    IEnumerator<Wait> Walk(Vector3 target, Action? callback)
    {
        while (!IsIdle() && !IsWalking()) yield return Wait.Frame;
        var direction = (target - Transform.Position).With(y: 0).Normalized();
        // How long it takes, its speed decides, and that changes on the way.
        while (Vector3.Dot(direction, target - Transform.Position) > 0)
        {
            Transform.Rotation = Angle.LookRotation(direction);
            float change = ShouldBreak(Vector3.Distance(Transform.Position, target)) ? -breakingForce : acceleration;
            CurrentWalkSpeed = Math.Clamp(currentWalkSpeed + change * Time.Delta, 0, walkMaxSpeed);
            Transform.Position += Transform.Forward * (currentWalkSpeed * Time.Delta);
            yield return Wait.Frame;
        }
        CurrentWalkSpeed = 0;
        callback?.Invoke();
    }
}
