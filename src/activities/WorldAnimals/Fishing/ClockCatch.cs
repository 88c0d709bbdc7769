namespace Mobbi.WorldAnimals;

/// <summary>Alarm clock that the fisherman can catch. It ticks on the hook and then rings.</summary>
public sealed class ClockCatch : Catch
{
    /// <summary>Interval between the ticks of the clock, in seconds.</summary>
    const float TickInterval = .25f;

    /// <summary>Interval between the shakes of the ringing clock, in seconds.</summary>
    const float ShakeTime = .05f;

    /// <summary>Peak scale of the clock during a tick.</summary>
    public float pulseScale = 1.05f;

    /// <summary>Maximum tilt of the ringing clock to each side, in degrees.</summary>
    public float shakeAngleAmount = 3;

    public SoundClip tickClip = null!;
    public SoundClip tockClip = null!;
    public SoundClip alarmClip = null!;

    public override void AttachToHook()
    {
        base.AttachToHook();
        RunCoroutine(TickAndRing());
    }

    public override void ToBin()
    {
        Pivot.LocalScale = Vector3.One;
        base.ToBin();
    }

    IEnumerator<Wait> TickAndRing()
    {
        double ringTime = Time.Now + GameRandom.Range(3, 6f);
        while (Time.Now < ringTime)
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
        var restRotation = Pivot.Rotation;
        double endTime = Time.Now + alarmClip.Seconds;
        for (int side = 1; Time.Now < endTime; side = -side)
        {
            Pivot.Rotation = Quaternion.Concatenate(Angle.Euler(0, 0, side * shakeAngleAmount), restRotation);
            yield return Wait.Seconds(ShakeTime);
        }
    }
}
