namespace Mobbi.BeeKeeping;

/// <summary>Bee that repeatedly brings pollen to the hive. It bounces when tapped.</summary>
public sealed class Bee_HNEY : AbstractTappable
{
    const float RestSeconds = 1;
    const float QuietVolume = .4f;

    /// <summary>Off-screen position where the bee appears.</summary>
    public Transform startPosition = null!;

    /// <summary>Position on the hive where the bee lands and drops off its pollen.</summary>
    public Transform stopPosition = null!;

    /// <summary>Off-screen position where the bee disappears.</summary>
    public Transform endPosition = null!;

    public Animator animator = null!;
    public ParticleSystem depositPollenParticles = null!;

    protected override void OnEnabled() => RunCoroutine(FlyBackAndForth());

    IEnumerator<Wait> FlyBackAndForth()
    {
        while (true)
        {
            yield return Fly(startPosition, stopPosition);
            animator.SetBool(BeeAnimators.IsInAir, false);
            Transform.Rotation = stopPosition.Rotation;
            depositPollenParticles.Play();
            Sound.PlayIfIdle(SFX.beee_mini_success, Transform, QuietVolume);
            yield return Wait.Seconds(RestSeconds);
            yield return Fly(stopPosition, endPosition);
            yield return Wait.Seconds(RestSeconds);
        }
    }

    Coroutine Fly(Transform from, Transform to)
    {
        var start = from.Position;
        var end = to.Position;
        animator.SetBool(BeeAnimators.IsInAir, true);
        Transform.Rotation = Angle.LookRotation((end - start).With(y: 0));
        return this.FlyStraight(start, end);
    }

    protected override void HandleTap()
    {
        Sound.Restart(SFX.beee_bee_on_tap, Transform);
        animator.SetTrigger(BeeAnimators.Bounce);
    }
}
