namespace Mobbi.PlayHouse;

/// <summary>
/// Something that a person in the bedroom takes into the hands. It flies there at a tap, snaps there in a drag, and flies home when it is
/// let go or put down.
/// </summary>
/// <typeparam name="THolder">Who can hold it.</typeparam>
abstract class BedroomProp<THolder> : Component where THolder : class
{
    const float FlightSeconds = .25f;
    const float ArcHeight = 1.25f;

    public BedroomController room = null!;
    public DraggableItem draggable = null!;

    /// <summary>Where it rests.</summary>
    public Transform home = null!;

    public float floorLevel;

    Coroutine? flight;
    Coroutine? hop;
    Transform? takenFrom;

    /// <summary>It has been pulled out of somebody's hands, and is still within their reach.</summary>
    bool isBeingTakenAway;

    /// <summary>It is flying to somebody.</summary>
    public bool IsFlying { get; private set; }

    public bool IsAtHome => !IsHeld && !draggable.IsDragging && flight is not { IsRunning: true };

    protected abstract bool IsHeld { get; }

    IEnumerable<THolder> Holders => room.Characters.OfType<THolder>();

    public void LieOn(Transform holder)
    {
        Transform.Parent = holder;
        Transform.SetPose(holder.Position, holder.Rotation);
    }

    public void SnapBack()
    {
        if (!IsHeld) Fly(home, HandleReturned);
    }

    /// <summary>Hops on the spot, to be noticed.</summary>
    public void Signal()
    {
        if (IsAtHome && hop is not { IsRunning: true }) hop = Run(BounceRoutine());
    }

    protected abstract bool CanBeHeldBy(THolder holder);

    protected abstract Transform HandsOf(THolder holder);

    protected abstract void GiveTo(THolder holder);

    protected abstract void HandleTap(PointerEvent pointer);

    /// <summary>Takes it out of anybody's hands.</summary>
    protected abstract void HandleDragBegin();

    protected virtual void HandleDragEnd() => SnapBack();

    protected virtual void HandleReturned() { }

    protected abstract IEnumerator<Wait> BounceRoutine();

    /// <summary>False if nobody can take it.</summary>
    protected bool FlyToNearest()
    {
        if (FindNearestHolder(within: float.MaxValue) is not { } taker) return false;
        Fly(HandsOf(taker), () =>
        {
            IsFlying = false;
            // He may have been picked up meanwhile.
            if (CanBeHeldBy(taker)) GiveTo(taker);
            else room.After(Time.Step, SnapBack);
        });
        return IsFlying = true;
    }

    protected override void OnCreated()
    {
        draggable.OnTap += HandleTap;
        draggable.OnDragBegin += _ =>
        {
            StopMoving();
            isBeingTakenAway = IsHeld;
            takenFrom = Transform.Parent;
            HandleDragBegin();
        };
        draggable.OnDragUpdate += (position, rotation, _) => HandleDragUpdate(position, rotation);
        draggable.OnDragEnd += pointer =>
        {
            if (!IsHeld && !pointer.IsDown && FindHolderBelow(pointer) is { } taker) GiveTo(taker);
            HandleDragEnd();
        };
    }

    void HandleDragUpdate(Vector3 position, Quaternion rotation)
    {
        if (IsHeld) return;
        Transform.SetPose(room.Dimensions.Hold(position, floorLevel), rotation);
        isBeingTakenAway &= FindNearestHolder(draggable.SnappingDistance, mustBeAble: false) is not null;
        if (isBeingTakenAway || FindNearestHolder(draggable.SnappingDistance) is not { } taker) return;
        GiveTo(taker);
        draggable.CancelDrag();
    }

    // Let go over somebody it is his, though it may not have come near his hands.
    THolder? FindHolderBelow(PointerEvent pointer)
    {
        if (!ScreenBounds.IsDrag(pointer)) return null;
        var takers = Holders.Where(one => CanBeHeldBy(one) && HandsOf(one) != takenFrom).ToList();
        var hands = new ScreenBounds(Object, Camera.For(this), pointer).FindDropTarget(takers.ConvertAll(HandsOf));
        return takers.Find(one => HandsOf(one) == hands);
    }

    /// <param name="within">The square of a distance in pixels.</param>
    THolder? FindNearestHolder(float within, bool mustBeAble = true)
    {
        var camera = Camera.For(this);
        THolder? nearest = null;
        foreach (var holder in Holders)
        {
            float away = (camera.ToScreen(HandsOf(holder).Position) - camera.ToScreen(Transform.Position)).AsVector2().LengthSquared();
            if (away < within && (!mustBeAble || CanBeHeldBy(holder)))
            {
                nearest = holder;
                within = away;
            }
        }
        return nearest;
    }

    void StopMoving()
    {
        flight?.Stop();
        hop?.Stop();
        IsFlying = false;
    }

    void Fly(Transform to, Action onComplete)
    {
        StopMoving();
        flight = Run(TransformFlights.FlyTo(Transform, to, FlightSeconds, ArcHeight, Easing.Cubic.Out, onComplete));
    }
}
