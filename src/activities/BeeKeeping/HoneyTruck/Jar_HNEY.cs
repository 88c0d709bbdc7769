namespace Mobbi.BeeKeeping;

/// <summary>Honey jar. When the player taps it, the beekeeper fetches it. The player can also drag it to her or to the truck.</summary>
public sealed class Jar_HNEY : BaseProp
{
    // Vertical offset of the jar's bottom from the hands of the figure that holds the jar, in units.
    const float HandOffset = -.3f;

    /// <summary>Attach point on the shelf that the jar returns to, or null if it has none.</summary>
    AttachPoint? home;

    public bool IsOnShelf => IsAttached && AttachPoint == home && !IsDragging;

    // The base class would make the jar return to where it appeared, and not to its place on the shelf.
    protected override void OnStarted() { }

    /// <summary>Sets the attach point on the shelf that the jar returns to.</summary>
    public void SetHome(AttachPoint attachPoint)
    {
        home = attachPoint;
        SetOriginPoint(attachPoint);
    }

    /// <summary>
    /// Makes the jar hop to an attach point, which is reserved for it until it lands. The jar ignores touches during the hop, and is
    /// destroyed if it cannot be attached on landing.
    /// </summary>
    /// <param name="landed">Called when the jar has been attached.</param>
    public void HopOnto(AttachPoint attachPoint, float seconds, float height, Action? landed = null) =>
        this.TryHopToAttachPoint(attachPoint, height, seconds, canBeCaught: false, onComplete: () =>
        {
            // The truck may have left before the jar lands.
            if (IsAttached) landed?.Invoke();
            else Object.Destroy();
        });

    public void PlayRattle()
    {
        Sound.Restart(BeeSounds.Book["jar"], Transform);
        Object.TriggerAnimation("Wobble");
    }

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        if (point == home) return;
        if (point is PropHoldPoint) SettleInHands();
        LeaveShelfForGood();
    }

    // Aligns the jar in the hands of the figure that holds it: below the figure's face, with the label towards the player.
    void SettleInHands()
    {
        Transform.LocalPosition = new(0, HandOffset, 0);
        Transform.LocalEulerAngles = new(0, 180, 0);
    }

    void LeaveShelfForGood()
    {
        home.AliveOrNull()?.CancelReservationFor(this);
        // From here on, touches on the jar count as touches on the truck or the figure that holds it.
        CancelDrag();
        touchInput.IsEnabled = false;
    }

    /// <summary>Reserves the jar's attach point on the shelf while the player drags the jar.</summary>
    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        base.HandleDetachedFromPoint(point);
        if (IsDragging) home.AliveOrNull()?.ReserveFor(this);
    }

    protected override void HandleTap()
    {
        PlayRattle();
        HNEY_SceneController.Instance.Bellun.GoGetTheJar(this);
    }

    /// <summary>
    /// Returns the nearest free attach point for the dragged jar, or null. Excludes the beekeeper's hands, because the jar passes them on
    /// its way to the truck. She only takes a jar that the player drops there.
    /// </summary>
    protected override AttachPoint? FindAttachPointNear(Vector3 position, Camera camera) =>
        DistanceUtils.GetNearestAttachPointByScreenDistance(position, attachPoints, camera, checkSnapDistance: true,
            point => point is not PropHoldPoint && point.CanAttach(this));

    /// <summary>
    /// Handles the end of a drag. If the jar is dropped anywhere over the truck's loading bed, it hops to the next free attach point there.
    /// </summary>
    protected override void HandleDragEnd(PointerEvent eventData)
    {
        bool isDropped = !IsAttached && !eventData.IsDown;
        if (isDropped && FindPlaceOnTruck(eventData) is { } attachPoint) HopOnto(attachPoint, seconds: .3f, height: .5f);
        else base.HandleDragEnd(eventData);
    }

    // Returns the next free attach point on the truck if the jar is over any attach point there. Otherwise, returns null.
    AttachPoint? FindPlaceOnTruck(PointerEvent eventData)
    {
        var truckPlaces = HNEY_SceneController.Instance.truck.attachPointManager;
        if (truckPlaces.OpenPoint is not { } openPoint) return null;
        var jarBounds = new DropArea(Object, Camera.GetCameraOf(this), eventData);
        return jarBounds.FindDropTarget(truckPlaces.TruckAttachPoints) is null ? null : openPoint;
    }
}
