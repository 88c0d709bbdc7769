namespace Mobbi.WorldAnimals;

/// <summary>A clock that ticks on the hook, and then rings.</summary>
public sealed class ClockCatch : Catch
{
    const float TickInterval = .25f;
    const float ShakeTime = .05f;

    public float pulseScale = 1.05f;

    /// <summary>Degrees to each side while it rings.</summary>
    public float shakeAngleAmount = 3;

    public SoundClip tickClip = null!;
    public SoundClip tockClip = null!;
    public SoundClip alarmClip = null!;

    public override void AttachToHook()
    {
        base.AttachToHook();
        Run(TickAndRing());
    }

    public override void ToBin()
    {
        Pivot.LocalScale = Vector3.One;
        base.ToBin();
    }

    IEnumerator<Wait> TickAndRing()
    {
        double ringsAt = Time.Now + Chance.Range(3, 6f);
        while (Time.Now < ringsAt)
        {
            aSource.PlayOneShot(tickClip);
            Pivot.LocalScale = new(pulseScale);
            yield return Wait.Seconds(TickInterval);
            aSource.PlayOneShot(tockClip);
            Pivot.LocalScale = Vector3.One;
            yield return Wait.Seconds(TickInterval);
        }
        Boat.SurprisedReaction();
        aSource.PlayOneShot(alarmClip);
        var rest = Pivot.Rotation;
        double end = Time.Now + alarmClip.Seconds;
        for (int side = 1; Time.Now < end; side = -side)
        {
            Pivot.Rotation = Quaternion.Concatenate(Angle.Euler(0, 0, side * shakeAngleAmount), rest);
            yield return Wait.Seconds(ShakeTime);
        }
    }
}
