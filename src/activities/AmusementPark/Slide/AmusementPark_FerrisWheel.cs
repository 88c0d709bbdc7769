namespace Mobbi.AmusementPark;

/// <summary>Turns for a while and rests for a while, until a tap stops it or starts it for good.</summary>
sealed class AmusementPark_FerrisWheel : AbstractTouchable
{
    const float Speed = 20;
    const float RideTime = 8;
    const float PauseTime = 5;

    public Transform rotatingTransform = null!;

    /// <summary>Beside the wheel, and twice as fast.</summary>
    public Transform driveGear = null!;

    /// <summary>They stay upright.</summary>
    public Transform[] carriages = [];

    public List<AttachPoint> spots = [];

    Coroutine? rotation;
    Coroutine? timer;

    public bool IsRotating => rotation is { IsRunning: true };

    public void AutoStartFerrisWheel()
    {
        timer?.Stop();
        Restart(ref rotation, Rotate(autoStop: true));
    }

    public void StopFerrisWheel()
    {
        timer?.Stop();
        rotation?.Stop();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        touchInput.isDraggable = false;
        touchInput.isLongPressable = false;
    }

    protected override void HandleTap()
    {
        bool wasRotating = IsRotating;
        StopFerrisWheel();
        if (wasRotating) Sound.Play("sfx_ap_mobbi-crowd-ahh-soft", Transform);
        else
        {
            Restart(ref rotation, Rotate(autoStop: false));
            Sound.Fire("ferris_wheel_on_tap", Transform);
        }
        foreach (var rider in spots.Select(static attachPoint => attachPoint.Attached).OfType<MobbiTottle>())
            After(Chance.Range(0, .3f), () => _ = wasRotating ? rider.Fret() : rider.Celebrate());
    }

    IEnumerator<Wait> Rotate(bool autoStop)
    {
        for (float time = 0; !autoStop || time <= RideTime; time += Time.Delta)
        {
            float angle = Speed * Time.Delta;
            float sway = .1f * MathF.Sin(10 * (float)Time.Now);
            rotatingTransform.Rotate(z: angle);
            for (int i = 0; i < carriages.Length; i++) carriages[i].Rotate(z: -angle + (i % 2 == 0 ? sway : -sway));
            driveGear.Rotate(z: -2 * angle);
            yield return Wait.Frame;
        }
        After(ref timer, PauseTime, AutoStartFerrisWheel);
    }
}
