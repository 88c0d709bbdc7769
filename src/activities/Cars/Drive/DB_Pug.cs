namespace Mobbi.Cars;

/// <summary>Small dog that walks across the road.</summary>
public sealed class DB_Pug : Component
{
    /// <summary>Distance from its target at which the dog stops, in units.</summary>
    const float StopDistance = .3f;

    /// <summary>Acceleration of the dog, in units per second squared.</summary>
    const float Acceleration = 5;

    public Animator anim = null!;

    /// <summary>Maximum speed of the dog, in units per second.</summary>
    public float walkMaxSpeed = 2;

    Coroutine? walk;

    /// <summary>Current speed of the dog, in units per second.</summary>
    public float CurrentWalkSpeed
    {
        get;
        private set
        {
            field = value;
            anim.SetFloat("walkSpeed", value);
        }
    }

    /// <summary>Makes the dog walk to a target, and cancels any previous walk. Returns a <see cref="Wait"/> for the arrival.</summary>
    public Wait WalkToTarget(Transform target) => Wait.For(Restart(ref walk, Walk(target)));

    /// <summary>Moves the dog to a position immediately.</summary>
    public void StandAt(Transform marker)
    {
        walk?.Stop();
        CurrentWalkSpeed = 0;
        Transform.SetPose(marker.Position, marker.Rotation);
    }

    public void Happy() => anim.SetTrigger("Happy");

    public void Freak()
    {
        anim.SetTrigger("Freak");
        Sound.PlayIfIdle("vo_pug_whine", Transform);
    }

    IEnumerator<Wait> Walk(Transform target)
    {
        while (Vector3.Distance(Transform.Position, target.Position) > StopDistance)
        {
            CurrentWalkSpeed = Math.Clamp(CurrentWalkSpeed + Acceleration * Time.Delta, 0, walkMaxSpeed);
            Transform.Rotation = Angle.LookRotation(target.Position - Transform.Position);
            Transform.Position += Transform.Forward * (CurrentWalkSpeed * Time.Delta);
            yield return Wait.NextFrame;
        }
        CurrentWalkSpeed = 0;
    }
}
