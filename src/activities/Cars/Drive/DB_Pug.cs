namespace Mobbi.Cars;

/// <summary>A small dog that crosses the road in its own time.</summary>
public sealed class DB_Pug : Component
{
    /// <summary>Units before a target at which it has arrived, and units a second that it gains each second.⧉2</summary>
    const float StopDistance = .3f;
    const float Acceleration = 5;

    public Animator anim = null!;

    public float walkMaxSpeed = 2;

    Coroutine? walk;
    float currentWalkSpeed;

    public float CurrentWalkSpeed
    {
        get => currentWalkSpeed;
        private set
        {
            currentWalkSpeed = value;
            anim.SetFloat("walkSpeed", value);
        }
    }

    /// <summary>In place of where it was going.</summary>
    public Wait WalkToTarget(Transform target) => Wait.For(Restart(ref walk, Walk(target)));

    public void StandAt(Transform mark)
    {
        walk?.Stop();
        CurrentWalkSpeed = 0;
        Transform.SetPose(mark.Position, mark.Rotation);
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
            CurrentWalkSpeed = Math.Clamp(currentWalkSpeed + Acceleration * Time.Delta, 0, walkMaxSpeed);
            Transform.Rotation = Angle.LookRotation(target.Position - Transform.Position);
            Transform.Position += Transform.Forward * (currentWalkSpeed * Time.Delta);
            yield return Wait.Frame;
        }
        CurrentWalkSpeed = 0;
    }
}
