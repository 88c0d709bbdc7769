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

    /// <summary>Returns the nearest free attach point for the dragged jar, or null.</summary>
    protected override AttachPoint? FindAttachPointNear(Vector3 position, Camera camera) =>
        DistanceUtils.GetNearestAttachPointByScreenDistance(position, attachPoints, camera, checkSnapDistance: true,
            point => point.CanAttach(this));

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        bool isDropped = !IsAttached && !eventData.IsDown;
        if (!isDropped || !TryHandOver(eventData)) base.HandleDragEnd(eventData);
    }

    // Gives the jar to the beekeeper or puts it on the truck, whichever is nearer to where the player has dropped it. Returns false if it
    // is on neither of them.
    bool TryHandOver(PointerEvent eventData)
    {
        var hands = HNEY_SceneController.Instance.Bellun.jarHoldPoint;
        var truckPlaces = HNEY_SceneController.Instance.truck.attachPointManager;
        var openPoint = truckPlaces.OpenPoint;
        var target = new DropArea(Object, Camera.GetCameraOf(this), eventData).FindDropTarget([hands, .. truckPlaces.TruckAttachPoints],
            accepts: point => point == hands ? hands.CanAttach(this) : openPoint is not null);
        if (target == hands) return hands.Attach(this);
        if (target is null) return false;
        // Wherever the jar is dropped on the truck, it goes to the next free place.
        HopOnto(openPoint!, seconds: .3f, height: .5f);
        return true;
    }
}
