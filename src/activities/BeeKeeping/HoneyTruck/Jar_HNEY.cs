namespace Mobbi.BeeKeeping;

/// <summary>A jar of honey. A tap sends for the beekeeper; a finger may also take it to her or to the truck.</summary>
public sealed class Jar_HNEY : BaseProp
{
    /// <summary>Its foot, from where her hands meet.</summary>
    const float HandOffset = -.3f;

    AttachPoint? home;
    Coroutine? hop;

    public bool IsOnShelf => IsAttached && AttachPoint == home && !IsDragging;

    /// <summary>Its place on the shelf, to which it returns.</summary>
    public void SetHome(AttachPoint attachPoint) => SetOriginPoint(home = attachPoint);

    /// <summary>Nobody can touch it on its way, and the place is kept for it.</summary>
    public void HopOnto(AttachPoint attachPoint, float seconds, float height, Action? landed = null)
    {
        var from = Transform.Position;
        IsTouchable = false;
        attachPoint.ReserveFor(this);
        Over(ref hop, seconds, progress => Transform.Position = Curves.Throw(from, attachPoint.Transform.Position, height, progress), () =>
        {
            // The truck may have left without it.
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
        // Held at its sides, it leaves her face free, and shows its label to the child.
        if (point is PropHoldPoint)
        {
            Transform.LocalPosition = new(0, HandOffset, 0);
            Transform.LocalAngles = new(0, 180, 0);
        }
        home.OrNull()?.CancelReservationFor(this);
        // From now on a finger on it means the truck, or whoever holds it.
        CancelDrag();
        touchInput.IsEnabled = false;
    }

    /// <summary>While a finger has it, nothing else is put in its place.</summary>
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
    /// Places that are taken or closed do not count, nor do hands: on its way to the truck it passes the beekeeper, and she takes only what
    /// is let go there.
    /// </summary>
    protected override AttachPoint? FindPointNear(Vector3 position, Camera camera) => DistanceUtils.GetNearestAttachPointByScreenDistance(
        position, attachPoints.Where(point => point is not PropHoldPoint && point.CanAttach(this)), camera, checkSnapDistance: true);

    /// <summary>Let go anywhere over the bed of the truck, it hops to where there is room.</summary>
    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (!IsAttached && !eventData.IsDown
            && HNEY_SceneController.Instance.truck.attachPointManager is { OpenPoint: { } attachPoint, TruckAttachPoints: var bed }
            && new ScreenBounds(Object, Camera.For(this), eventData).FindDropTarget(bed) is not null)
            HopOnto(attachPoint, seconds: .3f, height: .5f);
        else base.HandleDragEnd(eventData);
    }
}
