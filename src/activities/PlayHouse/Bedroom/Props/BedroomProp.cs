namespace Mobbi.PlayHouse;

/// <summary>
/// Base class for props that characters in the bedroom hold in their hands. A prop flies to the nearest character when it is tapped, snaps
/// into hands while it is dragged, and flies back to its place when it is released elsewhere.
/// </summary>
/// <typeparam name="THolder">Type of the characters that can hold the prop.</typeparam>
abstract class BedroomProp<THolder> : Component where THolder : class
{
    const float FlightSeconds = .25f;
    const float ArcHeight = 1.25f;

    public BedroomController room = null!;
    public DraggableItem draggable = null!;

    /// <summary>Resting place of the prop.</summary>
    public Transform home = null!;

    public float floorLevel;

    Coroutine? flight;
    Coroutine? hop;

    /// <summary>Hands from which the current drag has taken the prop, or null.</summary>
    Transform? dragStartHands;

    /// <summary>Whether the player has pulled the prop out of a character's hands and not yet moved it out of reach.</summary>
    bool isBeingTakenAway;

    /// <summary>Whether the prop is flying to a character.</summary>
    public bool IsFlying { get; private set; }

    public bool IsAtHome => !IsHeld && !draggable.IsDragging && flight is not { IsRunning: true };

    protected abstract bool IsHeld { get; }

    IEnumerable<THolder> Holders => room.Characters.OfType<THolder>();

    /// <summary>Puts the prop into a character's hands.</summary>
    public void LieOn(Transform holder)
    {
        Transform.Parent = holder;
        Transform.SetPose(holder.Position, holder.Rotation);
    }

    /// <summary>Flies back to the resting place, unless a character holds the prop.</summary>
    public void SnapBack()
    {
        if (!IsHeld) Fly(home, HandleReturned);
    }

    /// <summary>Hops on the spot to draw the player's attention.</summary>
    public void Signal()
    {
        if (IsAtHome && hop is not { IsRunning: true }) hop = Run(BounceRoutine());
    }

    protected abstract bool CanBeHeldBy(THolder holder);

    protected abstract Transform HandsOf(THolder holder);

    protected abstract void GiveTo(THolder holder);

    protected abstract void HandleTap(PointerEvent pointer);

    /// <summary>Called when a drag begins. Takes the prop out of a character's hands.</summary>
    protected abstract void HandleDragBegin();

    protected virtual void HandleDragEnd() => SnapBack();

    protected virtual void HandleReturned() { }

    protected abstract IEnumerator<Wait> BounceRoutine();

    /// <summary>Flies to the nearest character that can hold the prop. Returns false if there is none.</summary>
    protected bool FlyToNearest()
    {
        if (FindNearestHolder(float.MaxValue) is not { } holder) return false;
        Fly(HandsOf(holder), () =>
        {
            IsFlying = false;
            // The character may have been picked up meanwhile.
            if (CanBeHeldBy(holder)) GiveTo(holder);
            else room.After(Time.Step, SnapBack);
        });
        IsFlying = true;
        return true;
    }

    protected override void OnCreated()
    {
        draggable.OnTap += HandleTap;
        draggable.OnDragBegin += _ =>
        {
            StopMoving();
            isBeingTakenAway = IsHeld;
            dragStartHands = Transform.Parent;
            HandleDragBegin();
        };
        draggable.OnDragUpdate += (position, rotation, _) => HandleDragUpdate(position, rotation);
        draggable.OnDragEnd += pointer =>
        {
            if (!IsHeld && !pointer.IsDown && FindHolderBelow(pointer) is { } holder) GiveTo(holder);
            HandleDragEnd();
        };
    }

    void HandleDragUpdate(Vector3 position, Quaternion rotation)
    {
        if (IsHeld) return;
        Transform.SetPose(room.Dimensions.Hold(position, floorLevel), rotation);
        isBeingTakenAway &= FindNearestHolder(draggable.SnappingDistance, mustBeAble: false) is not null;
        if (isBeingTakenAway || FindNearestHolder(draggable.SnappingDistance) is not { } holder) return;
        GiveTo(holder);
        draggable.CancelDrag();
    }

    // A character takes a prop that is released over it, even if the prop is not near the hands.
    THolder? FindHolderBelow(PointerEvent pointer)
    {
        if (!ScreenBounds.IsDrag(pointer)) return null;
        var candidates = Holders.Where(holder => CanBeHeldBy(holder) && HandsOf(holder) != dragStartHands).ToList();
        var hands = new ScreenBounds(Object, Camera.For(this), pointer).FindDropTarget(candidates.ConvertAll(HandsOf));
        return candidates.Find(holder => HandsOf(holder) == hands);
    }

    /// <param name="maxSquaredDistance">Square of the maximum distance on the screen, in pixels.</param>
    /// <param name="mustBeAble">Whether to skip characters that cannot hold the prop now.</param>
    THolder? FindNearestHolder(float maxSquaredDistance, bool mustBeAble = true)
    {
        var camera = Camera.For(this);
        THolder? nearest = null;
        foreach (var holder in Holders)
        {
            var offset = camera.ToScreen(HandsOf(holder).Position) - camera.ToScreen(Transform.Position);
            float squaredDistance = offset.AsVector2().LengthSquared();
            if (squaredDistance < maxSquaredDistance && (!mustBeAble || CanBeHeldBy(holder)))
            {
                nearest = holder;
                maxSquaredDistance = squaredDistance;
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

    void Fly(Transform target, Action onComplete)
    {
        StopMoving();
        flight = Run(TransformFlights.FlyTo(Transform, target, FlightSeconds, ArcHeight, Easing.Cubic.Out, onComplete));
    }
}
