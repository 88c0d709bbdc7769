namespace Mobbi.SchoolDays;

/// <summary>
/// The school bus. A finger moves it between the lanes, a tap sounds its horn, and a double tap makes it dash ahead on a rainbow.
/// </summary>
public sealed class Bus : DraggableVehicle
{
    public float driveDurtion = 1.8f;

    /// <summary>The x to which it dashes, and the seconds that this takes. It comes back in three times as long.⧉2</summary>
    public float boostLimit = 2;
    public float boostSpeed = .5f;

    public Ease boostEasing = Ease.Linear;

    public List<AttachPoint> passengerSeats = [];
    public AttachPoint driverSeat = null!;
    public RainbowTrail boostEffect = null!;

    TweenSequence? dash;

    public event Action? OnTap, OnDoubleTap;

    public List<MobbiTottle> Passengers => [.. passengerSeats.Select(static seat => seat.Attached).OfType<MobbiTottle>()];

    protected override bool IsSteerable => base.IsSteerable && !IsDashing;

    bool IsDashing => dash is { IsAlive: true };

    public AttachPoint? GetAvailablePassengerSeat() => passengerSeats.Find(static seat => seat.IsAvailable);

    /// <summary>It sets out from wherever a dash has taken it.</summary>
    public void DriveTo(Transform target, Action? callback = null)
    {
        dash?.Kill();
        DriveTo(target, driveDurtion, callback);
    }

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

    // It only changes lanes: the road passes it, not it the road.
    protected override Vector3 ClampToReach(Vector3 point) => base.ClampToReach(point) with { X = Transform.Position.X };

    // A dash takes care of the way along the road.
    protected override void MoveTo(Vector3 position) => base.MoveTo(IsDashing ? position with { X = Transform.Position.X } : position);
}
