namespace Mobbi.BeeKeeping;

/// <summary>Jar of honey. A tap sends the beekeeper to fetch it. The player can also drag it to her or to the truck.</summary>
public sealed class Jar_HNEY : BaseProp
{
    // Height of the jar's bottom relative to the hands that hold it.
    const float HandOffset = -.3f;

    // Place on the shelf.

    AttachPoint? home;
    Coroutine? hop;

    public bool IsOnShelf => IsAttached && AttachPoint == home && !IsDragging;

    /// <summary>Sets the place on the shelf to which the jar returns.</summary>
    public void SetHome(AttachPoint attachPoint)
    {
        home = attachPoint;
        SetOriginPoint(attachPoint);
    }

    /// <summary>
    /// Makes the jar hop to an attach point, which is reserved meanwhile. The jar cannot be touched on the way. If it cannot be attached
    /// in the end, it is destroyed.
    /// </summary>
    /// <param name="landed">Called when the jar has been attached.</param>
    public void HopOnto(AttachPoint attachPoint, float seconds, float height, Action? landed = null)
    {
        var from = Transform.Position;
        IsTouchable = false;
        attachPoint.ReserveFor(this);
        Over(ref hop, seconds, progress => Transform.Position = Curves.Throw(from, attachPoint.Transform.Position, height, progress), () =>
        {
            // The truck may have left before the jar landed.
            if (attachPoint.Attach(this)) landed?.Invoke();
            else Object.Destroy();
        });
    }

    public void Rattle()
    {
        Sound.Restart(BeeSounds.Book["jar"], Transform);
        Object.Animate("Wobble");
    }

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        if (point == home) return;
        // She holds the jar low enough to show her face, with the label toward the player.
        if (point is PropHoldPoint)
        {
            Transform.LocalPosition = new(0, HandOffset, 0);
            Transform.LocalAngles = new(0, 180, 0);
        }
        home.OrNull()?.CancelReservationFor(this);
        // From now on, touches on the jar go to the truck or to the figure that holds it.
        CancelDrag();
        touchInput.IsEnabled = false;
    }

    /// <summary>Keeps the place on the shelf free for the jar while the player drags it.</summary>
    public override void HandleDetachedFromPoint(AttachPoint point)
    {
        base.HandleDetachedFromPoint(point);
        if (IsDragging) home.OrNull()?.ReserveFor(this);
    }

    protected override void OnStarted() { }

    protected override void HandleTap()
    {
        Rattle();
        HNEY_SceneController.Instance.Bellun.GoGetTheJar(this);
    }

    /// <summary>
    /// Returns the nearest free attach point, or null. Hands are left out, because the jar passes the beekeeper on its way to the truck.
    /// She only takes a jar that the player drops there.
    /// </summary>
    protected override AttachPoint? FindPointNear(Vector3 position, Camera camera)
    {
        var freePlaces = attachPoints.Where(point => point is not PropHoldPoint && point.CanAttach(this));
        return DistanceUtils.GetNearestAttachPointByScreenDistance(position, freePlaces, camera, checkSnapDistance: true);
    }

    /// <summary>Makes a jar that is dropped anywhere over the bed of the truck hop to the free place there.</summary>
    protected override void HandleDragEnd(PointerEvent eventData)
    {
        bool isDropped = !IsAttached && !eventData.IsDown;
        if (isDropped && FindPlaceOnTruck(eventData) is { } attachPoint) HopOnto(attachPoint, seconds: .3f, height: .5f);
        else base.HandleDragEnd(eventData);
    }

    // Returns the free place on the truck if the jar is over any of the places there.
    AttachPoint? FindPlaceOnTruck(PointerEvent eventData)
    {
        var truckPlaces = HNEY_SceneController.Instance.truck.attachPointManager;
        if (truckPlaces.OpenPoint is not { } openPoint) return null;
        var jarBounds = new ScreenBounds(Object, Camera.For(this), eventData);
        return jarBounds.FindDropTarget(truckPlaces.TruckAttachPoints) is null ? null : openPoint;
    }
}
