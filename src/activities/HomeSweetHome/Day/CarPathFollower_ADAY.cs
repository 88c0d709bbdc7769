namespace Mobbi.HomeSweetHome;

/// <summary>The family's electric car. It leaves to the right and comes home from the left.</summary>
public sealed class CarPathFollower_ADAY : AbstractTappable
{
    const float DriveSeconds = 2.6f;

    /// <summary>Children first; the last seat is the driver's.</summary>
    public List<AttachPoint> seats = [];

    public Transform carInitialPosition = null!;
    public Transform[] wheels = [];
    public float wheelRadius;
    public ParticleSystem carChargingVFX = null!;

    Coroutine? drive;

    public bool IsDriving => drive is { IsRunning: true };

    public bool IsCarInScene { get; private set; } = true;

    public bool IsFull => seats.TrueForAll(static seat => seat.Attached is not null);

    Vector3 Left => Camera.For(this).LeftEdge(carInitialPosition.Position, beyond: 4);

    Vector3 Right => Camera.For(this).RightEdge(carInitialPosition.Position, beyond: 4);

    public void ChargeCar()
    {
        Sound.PlayIfIdle(SFX.hh_car_electric_charging_loop, Transform);
        carChargingVFX.Play();
    }

    public void StopCharging()
    {
        Sound.Stop(SFX.hh_car_electric_charging_loop);
        carChargingVFX.Stop();
    }

    public void FollowExitPath(Action onComplete) => Restart(ref drive, Drive(Right, isAway: true, onComplete));

    public void FollowEntryPath(Action onComplete)
    {
        Transform.Position = Left;
        Restart(ref drive, Drive(carInitialPosition.Position, isAway: false, onComplete));
    }

    /// <summary>At the charger, or out of the picture.</summary>
    public void PutAt(bool isHome)
    {
        drive?.Stop();
        Transform.Position = isHome ? carInitialPosition.Position : Right;
        IsCarInScene = isHome;
    }

    /// <summary>Its scene decides what a tap means today.</summary>
    protected override void HandleTap() { }

    IEnumerator<Wait> Drive(Vector3 to, bool isAway, Action onComplete)
    {
        StopCharging();
        Sound.PlayIfIdle(SFX.hh_car_electric_drive_loop, Transform);
        var from = Transform.Position;
        try
        {
            yield return Over(DriveSeconds, progress =>
            {
                float before = Transform.Position.X;
                Transform.Position = Blend.Lerp(from, to, isAway ? Easing.Quadratic.In(progress) : Easing.Quadratic.Out(progress));
                float angle = (before - Transform.Position.X) / wheelRadius * 57.3f;
                foreach (var wheel in wheels) wheel.Rotate(0, 0, angle);
            });
        }
        finally { Sound.FadeOut(SFX.hh_car_electric_drive_loop, .3f); }
        IsCarInScene = !isAway;
        onComplete();
    }
}
