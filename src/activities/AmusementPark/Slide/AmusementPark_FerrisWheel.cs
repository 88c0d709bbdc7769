namespace Mobbi.AmusementPark;

/// <summary>Ferris wheel that turns with pauses. A tap stops it or, if it is at rest, makes it turn without pauses.</summary>
sealed class AmusementPark_FerrisWheel : AbstractTouchable
{
    // Rotation speed of the Ferris wheel, in degrees per second.
    const float Speed = 20;

    // How long the Ferris wheel turns between two pauses, in seconds.
    const float RideTime = 8;

    // Duration of a pause between two rides of the Ferris wheel, in seconds.
    const float PauseTime = 5;

    /// <summary>Maximum sway of a gondola per frame, in degrees.</summary>
    const float MaxSwayStep = .1f;

    /// <summary>Angular frequency of the gondolas' swaying, in radians per second.</summary>
    const float SwayFrequency = 10;

    public Transform rotatingTransform = null!;

    /// <summary>Gear next to the Ferris wheel. Turns twice as fast as the wheel, in the opposite direction.</summary>
    public Transform driveGear = null!;

    /// <summary>Gondolas of the Ferris wheel, which stay upright.</summary>
    public Transform[] carriages = [];

    /// <summary>Attach points for the passengers in the Ferris wheel's gondolas.</summary>
    public List<AttachPoint> spots = [];

    Coroutine? rotation;
    Coroutine? nextRide;

    public bool IsRotating => rotation is { IsRunning: true };

    protected override void OnCreated()
    {
        base.OnCreated();
        touchInput.isDraggable = false;
        touchInput.isLongPressable = false;
    }

    public void AutoStartFerrisWheel()
    {
        nextRide?.Stop();
        Restart(ref rotation, Rotate(autoStop: true));
    }

    IEnumerator<Wait> Rotate(bool autoStop)
    {
        for (float time = 0; !autoStop || time <= RideTime; time += Time.Delta)
        {
            TurnBy(Speed * Time.Delta);
            yield return Wait.NextFrame;
        }
        After(ref nextRide, PauseTime, AutoStartFerrisWheel);
    }

    void TurnBy(float degrees)
    {
        rotatingTransform.Rotate(z: degrees);
        SwayCarriages(degrees);
        driveGear.Rotate(z: -2 * degrees);
    }

    // Keeps the gondolas upright while the wheel turns. Neighbouring gondolas sway in opposite directions.
    void SwayCarriages(float wheelDegrees)
    {
        float sway = MaxSwayStep * MathF.Sin(SwayFrequency * (float)Time.Now);
        for (int i = 0; i < carriages.Length; i++)
        {
            float carriageSway = i % 2 == 0 ? sway : -sway;
            carriages[i].Rotate(z: carriageSway - wheelDegrees);
        }
    }

    public void StopFerrisWheel()
    {
        nextRide?.Stop();
        rotation?.Stop();
    }

    protected override void HandleTap()
    {
        bool wasRotating = IsRotating;
        StopFerrisWheel();
        if (wasRotating)
        {
            Sound.Play("sfx_ap_mobbi-crowd-ahh-soft", Transform);
            ForEachPassenger(static passenger => passenger.Fret());
            return;
        }
        Restart(ref rotation, Rotate(autoStop: false));
        Sound.RaiseEvent("ferris_wheel_on_tap", Transform);
        ForEachPassenger(static passenger => passenger.Celebrate());
    }

    // Calls an action for each passenger of the Ferris wheel, after a short delay that differs between passengers.
    void ForEachPassenger(Action<MobbiTottle> react)
    {
        foreach (var passenger in spots.Select(static seat => seat.Attached).OfType<MobbiTottle>())
            After(GameRandom.Range(0, .3f), () => react(passenger));
    }
}
