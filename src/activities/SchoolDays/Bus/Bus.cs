namespace Mobbi.SchoolDays;

/// <summary>The school bus. A finger moves it between the lanes, a tap sounds its horn, and a double tap makes it dash ahead on a rainbow.</summary>
public sealed class Bus : DraggedVehicle
{
    public float driveDurtion = 1.8f;

    /// <summary>The x to which it dashes, and the seconds that this takes. It comes back in three times as long.</summary>
    public float boostLimit = 2, boostSpeed = .5f;

    public Ease boostEasing = Ease.Linear;

    public List<AttachPoint> passengerSeats = [];
    public AttachPoint driverSeat = null!;
    public RainbowTrail boostEffect = null!;

    bool isBoosting;

    public event Action? OnTap, OnDoubleTap;

    public List<MobbiTottle> Passengers => [.. passengerSeats.Select(static seat => seat.Attached).OfType<MobbiTottle>()];

    protected override bool IsSteerable => base.IsSteerable && !isBoosting;

    public AttachPoint? GetAvailablePassengerSeat() => passengerSeats.Find(static seat => seat.IsAvailable);

    public void DriveTo(Transform target, Action? callback = null) => DriveTo(target, driveDurtion, callback);

    /// <param name="moves">A bus that waits for somebody only shows what it could do.</param>
    public void Boost(bool moves)
    {
        if (isBoosting) return;
        isBoosting = true;
        boostEffect.Show(.6f, .6f, .2f);
        float limit = moves ? boostLimit : Transform.Position.X, home = moves ? 0 : limit;
        Glides.Row(this)
            .Append(Transform.GlideTo(boostSpeed, x: limit).Eased(boostEasing))
            .Append(Transform.GlideTo(3 * boostSpeed, x: home))
            .WhenKilled(() =>
            {
                isBoosting = false;
                boostEffect.Hide(1);
            });
    }

    protected override void HandleClick(int count)
    {
        if (count == 1) OnTap?.Invoke();
        else if (count == 2) OnDoubleTap?.Invoke();
    }

    // It only changes lanes: the road passes it, not it the road.
    protected override Vector3 Reachable(Vector3 point) => base.Reachable(point) with { X = Transform.Position.X };

    // A dash takes care of the way along the road.
    protected override void MoveTo(Vector3 place) => base.MoveTo(isBoosting ? place with { X = Transform.Position.X } : place);
}
