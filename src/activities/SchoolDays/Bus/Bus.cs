namespace Mobbi.SchoolDays;

/// <summary>
/// School bus. The player drags it between the lanes and taps it to sound the horn. A double tap makes it dash ahead with a rainbow behind
/// it.
/// </summary>
public sealed class Bus : DraggableVehicle
{
    /// <summary>Duration of driving to a target, in seconds.</summary>
    public float driveDurtion = 1.8f;

    /// <summary>World x to which the bus dashes.</summary>
    public float boostLimit = 2;

    /// <summary>Duration of the dash to <see cref="boostLimit"/>, in seconds. The way back takes three times as long.</summary>
    public float boostSpeed = .5f;

    public Ease boostEasing = Ease.Linear;

    public List<AttachPoint> passengerSeats = [];
    public AttachPoint driverSeat = null!;
    public RainbowTrail boostEffect = null!;

    TweenSequence? dash;

    public event Action? OnTap;
    public event Action? OnDoubleTap;

    public List<MobbiTottle> Passengers => [.. passengerSeats.Select(static seat => seat.Attached).OfType<MobbiTottle>()];

    protected override bool IsSteerable => base.IsSteerable && !IsDashing;

    bool IsDashing => dash is { IsAlive: true };

    /// <summary>Returns a free passenger seat, or null.</summary>
    public AttachPoint? GetAvailablePassengerSeat() => passengerSeats.Find(static seat => seat.IsAvailable);

    /// <summary>Drives to a target from the current position, and cancels a dash.</summary>
    public void DriveTo(Transform target, Action? callback = null)
    {
        dash?.Kill();
        DriveTo(target, driveDurtion, callback);
    }

    /// <summary>Dashes ahead and returns. Has no effect during a dash.</summary>
    public void Boost()
    {
        if (IsDashing) return;
        boostEffect.Show(.6f, .6f, .2f);
        dash = Tweening.Sequence(this);
        dash.Append(Transform.MoveTo(boostSpeed, x: boostLimit).Eased(boostEasing))
            .Append(Transform.MoveTo(3 * boostSpeed, x: 0))
            .WhenKilled(() => boostEffect.Hide(1));
    }

    protected override void HandleClick(int count)
    {
        if (count == 1) OnTap?.Invoke();
        else if (count == 2) OnDoubleTap?.Invoke();
    }

    // The player can only change the lane. The bus does not move along the road, because the road scrolls.
    protected override Vector3 ClampToReach(Vector3 point) => base.ClampToReach(point) with { X = Transform.Position.X };

    // During a dash, the x coordinate is controlled by the dash.
    protected override void MoveTo(Vector3 position) => base.MoveTo(IsDashing ? position with { X = Transform.Position.X } : position);
}
