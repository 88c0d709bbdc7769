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

    /// <summary>Handles the end of a drag. The jar goes to the truck or the beekeeper if the player has dropped it there.</summary>
    protected override void HandleDragEnd(PointerEvent eventData)
    {
        bool isDropped = !IsAttached && !eventData.IsDown;
        DropArea area = new(Object, Camera.GetCameraOf(this), eventData);
        // The truck comes first, because the beekeeper often stands beside its loading bed.
        if (!isDropped || !TryHopOntoTruck(area) && !TryGiveToBeekeeper(area)) base.HandleDragEnd(eventData);
    }

    // Makes the jar hop to the next free attach point on the truck if it is over any attach point there.
    bool TryHopOntoTruck(DropArea area)
    {
        var truckPlaces = HNEY_SceneController.Instance.truck.attachPointManager;
        if (truckPlaces.OpenPoint is not { } openPoint || area.FindDropTarget(truckPlaces.TruckAttachPoints) is null) return false;
        HopOnto(openPoint, seconds: .3f, height: .5f);
        return true;
    }

    bool TryGiveToBeekeeper(DropArea area)
    {
        var beekeeper = HNEY_SceneController.Instance.Bellun;
        return area.IsOn(beekeeper.Object) && beekeeper.jarHoldPoint.Attach(this);
    }
}
