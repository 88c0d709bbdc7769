namespace Mobbi.HomeSweetHome;

/// <summary>The family's electric car. Leaves the screen on the right and returns from the left.</summary>
public sealed class CarPathFollower_ADAY : AbstractTappable
{
    /// <summary>Duration of the drive between the charging station and the edge of the screen, in seconds.</summary>
    const float DriveSeconds = 2.6f;

    /// <summary>Attach points on the car seats: the kids' seats first, then the driver's.</summary>
    public List<AttachPoint> seats = [];

    /// <summary>Parking position at the charging station.</summary>
    public Transform carInitialPosition = null!;

    public Transform[] wheels = [];
    public float wheelRadius;
    public ParticleSystem carChargingVFX = null!;

    Coroutine? drive;

    public bool IsDriving => drive is { IsRunning: true };

    public bool IsCarInScene { get; private set; } = true;

    /// <summary>Whether all seats of the car are taken.</summary>
    public bool IsFull => seats.TrueForAll(static seat => seat.Attached is not null);

    Vector3 LeftOfScreen => Camera.GetCameraOf(this).GetLeftEdge(carInitialPosition.Position, distance: 4);

    Vector3 RightOfScreen => Camera.GetCameraOf(this).GetRightEdge(carInitialPosition.Position, distance: 4);

    /// <summary>Whether the car hides a figure that stands on the ground, or will do so after the figure's fall.</summary>
    public bool IsInFrontOf(Tottle_ADAY figure)
    {
        var bounds = this.Require<Collider>().Bounds;
        var position = figure.Transform.Position;
        return position.Z > bounds.Centre.Z && position.X > bounds.Min.X && position.X < bounds.Max.X;
    }

    /// <summary>Starts the charging sound and particle effect.</summary>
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

    /// <summary>Drives the car off-screen to the right.</summary>
    /// <param name="onComplete">Called when the car is off-screen.</param>
    public void FollowExitPath(Action? onComplete = null) => Restart(ref drive, Drive(RightOfScreen, Easing.Quadratic.In, () =>
    {
        IsCarInScene = false;
        onComplete?.Invoke();
    }));

    /// <summary>Drives the car in from the left edge of the screen to the charging station.</summary>
    /// <param name="onComplete">Called when the car has arrived.</param>
    public void FollowEntryPath(Action onComplete)
    {
        Transform.Position = LeftOfScreen;
        Restart(ref drive, Drive(carInitialPosition.Position, Easing.Quadratic.Out, () =>
        {
            IsCarInScene = true;
            onComplete();
        }));
    }

    /// <summary>Teleports the car.</summary>
    /// <param name="isHome">Whether the car is at the charging station. Otherwise, it is off-screen.</param>
    public void PlaceCar(bool isHome)
    {
        drive?.Stop();
        Transform.Position = isHome ? carInitialPosition.Position : RightOfScreen;
        IsCarInScene = isHome;
    }

    /// <summary>Does nothing, because the response to a tap depends on the time of day. See <see cref="SceneController_ADAY"/>.</summary>
    protected override void HandleTap() { }

    IEnumerator<Wait> Drive(Vector3 target, Func<float, float> ease, Action onArrived)
    {
        StopCharging();
        Sound.PlayIfIdle(SFX.hh_car_electric_drive_loop, Transform);
        var start = Transform.Position;
        try
        {
            yield return Over(DriveSeconds, progress =>
            {
                float previousX = Transform.Position.X;
                Transform.Position = Blend.Lerp(start, target, ease(progress));
                TurnWheels(previousX - Transform.Position.X);
            });
        }
        finally { Sound.FadeOut(SFX.hh_car_electric_drive_loop, seconds: .3f); }
        onArrived();
    }

    void TurnWheels(float distance)
    {
        const float DegreesPerRadian = 57.3f;
        float angle = distance / wheelRadius * DegreesPerRadian;
        foreach (var wheel in wheels) wheel.Rotate(0, 0, angle);
    }
}
