namespace Mobbi.SchoolDays;

/// <summary>
/// School bus. The player drags it between the lanes, and taps it to honk. A double tap makes it dash ahead with a rainbow trail.
/// </summary>
public sealed class Bus : DraggableVehicle
{
    /// <summary>Duration of an automatic drive to a target such as a bus stop, in seconds.</summary>
    public float driveDurtion = 1.8f;

    /// <summary>World X coordinate that the bus dashes to after a double tap.</summary>
    public float boostLimit = 2;

    /// <summary>Duration of the dash to <see cref="boostLimit"/>, in seconds. The return takes three times as long.</summary>
    public float boostSpeed = .5f;

    public Ease boostEasing = Ease.Linear;

    public List<AttachPoint> passengerSeats = [];
    public AttachPoint driverSeat = null!;
    public RainbowTrail boostEffect = null!;

    TweenSequence? boost;

    public event Action? OnTap;
    public event Action? OnDoubleTap;

    public List<MobbiTottle> Passengers => [.. passengerSeats.Select(static seat => seat.Attached).OfType<MobbiTottle>()];

    protected override bool IsSteerable => base.IsSteerable && !IsBoosting;

    bool IsBoosting => boost is { IsAlive: true };

    /// <summary>Returns a free passenger seat, or null if the bus is full.</summary>
    public AttachPoint? GetAvailablePassengerSeat() => passengerSeats.Find(static seat => seat.IsAvailable);

    /// <summary>Drives the bus to a target, such as a parking place. Cancels any dash.</summary>
    /// <param name="callback">Called when the bus has arrived.</param>
    public void DriveTo(Transform target, Action? callback = null)
    {
        boost?.Kill();
        DriveTo(target, driveDurtion, callback);
    }

    /// <summary>Makes the bus dash ahead with a rainbow trail, and return. Has no effect during another dash.</summary>
    public void Boost()
    {
        if (IsBoosting) return;
        boostEffect.Show(seconds: .6f, extent: .6f, waveHeight: .2f);
        boost = Tweening.Sequence(this);
        boost.Append(Transform.MoveTo(boostSpeed, x: boostLimit).WithEase(boostEasing))
            .Append(Transform.MoveTo(3 * boostSpeed, x: 0))
            .WhenEnded(() => boostEffect.Hide(1));
    }

    protected override void HandleClick(int clickCount)
    {
        if (clickCount == 2) OnDoubleTap?.Invoke();
        else OnTap?.Invoke();
    }

    // Keeps the x coordinate of the dragged bus, because the road scrolls instead of the bus. The player can only change the lane.
    protected override Vector3 ClampToDragArea(Vector3 point) => base.ClampToDragArea(point) with { X = Transform.Position.X };

    // Keeps the x coordinate of the dragged bus during a dash, which controls it.
    protected override void MoveTo(Vector3 position) => base.MoveTo(IsBoosting ? position with { X = Transform.Position.X } : position);
}
