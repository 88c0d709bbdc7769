namespace Mobbi.PlayHouse;

/// <summary>
/// Base class for props that characters in the bedroom can hold. A tapped prop flies to the nearest character. A dragged prop snaps to a
/// character's hands, and flies back to its resting place when it is released elsewhere.
/// </summary>
/// <typeparam name="THolder">Type of the characters that can hold the prop.</typeparam>
abstract class BedroomProp<THolder> : Component where THolder : class
{
    const float FlightSeconds = .25f;
    const float ArcHeight = 1.25f;

    public BedroomController room = null!;
    public DraggableItem draggable = null!;

    /// <summary>Place in the room to which the prop returns when no character holds it.</summary>
    public Transform homePoint = null!;

    public float floorLevel;

    Coroutine? flight;
    Coroutine? hop;

    /// <summary>Hands that held the prop at the start of the current drag, or null.</summary>
    Transform? dragStartHands;

    /// <summary>
    /// Whether the player has pulled the prop out of a character's hands, but is still dragging it within the character's reach.
    /// </summary>
    bool isBeingTakenAway;

    /// <summary>Whether the prop is flying to a character.</summary>
    public bool IsFlying { get; private set; }

    public bool IsAtHome => !IsHeld && !draggable.IsDragging && flight is not { IsRunning: true };

    protected abstract bool IsHeld { get; }

    IEnumerable<THolder> Holders => room.Characters.OfType<THolder>();

    /// <summary>Puts the prop into a character's hands.</summary>
    /// <param name="holder">Point at which the character holds the prop.</param>
    public void AttachTo(Transform holder)
    {
        Transform.Parent = holder;
        Transform.SetPose(holder.Position, holder.Rotation);
    }

    /// <summary>Makes the prop fly back to its resting place, unless a character holds it.</summary>
    public void SnapBack()
    {
        if (!IsHeld) FlyTo(homePoint, HandleReturned);
    }

    /// <summary>Makes the prop hop briefly, to draw the player's attention.</summary>
    public void WobbleAsPrompt()
    {
        if (IsAtHome && hop is not { IsRunning: true }) hop = RunCoroutine(Hop());
    }

    protected abstract bool CanBeHeldBy(THolder holder);

    protected abstract Transform GetHands(THolder holder);

    protected abstract void GiveTo(THolder holder);

    protected abstract void HandleTap(PointerEvent pointer);

    /// <summary>Called when the player starts to drag the prop: takes it out of the character's hands.</summary>
    protected abstract void HandleDragBegin();

    protected virtual void HandleDragEnd() => SnapBack();

    protected virtual void HandleReturned() { }

    protected abstract IEnumerator<Wait> Hop();

    /// <summary>Makes the prop fly to the nearest character that can hold it. Returns false if no character can.</summary>
    protected bool FlyToNearest()
    {
        if (FindNearestHolder() is not { } holder) return false;
        FlyTo(GetHands(holder), () =>
        {
            IsFlying = false;
            // The player may have picked up the character during the flight.
            if (CanBeHeldBy(holder)) GiveTo(holder);
            else room.After(Time.FrameSeconds, SnapBack);
        });
        IsFlying = true;
        return true;
    }

    protected override void OnCreated()
    {
        draggable.OnTap += HandleTap;
        draggable.OnDragBegin += _ => BeginDrag();
        draggable.OnDragUpdate += (position, rotation, _) => DragTo(position, rotation);
        draggable.OnDragEnd += EndDrag;
    }

    void BeginDrag()
    {
        StopMoving();
        isBeingTakenAway = IsHeld;
        dragStartHands = Transform.Parent;
        HandleDragBegin();
    }

    void DragTo(Vector3 position, Quaternion rotation)
    {
        if (IsHeld) return;
        Transform.SetPose(room.Dimensions.ClampPosition(position, floorLevel), rotation);
        if (isBeingTakenAway) isBeingTakenAway = IsNearHands();
        if (!isBeingTakenAway) SnapToHands();
    }

    void SnapToHands()
    {
        if (FindNearestHolder() is not { } holder || !IsWithinReach(holder)) return;
        GiveTo(holder);
        draggable.CancelDrag();
    }

    bool IsNearHands()
    {
        foreach (var holder in Holders)
            if (IsWithinReach(holder)) return true;
        return false;
    }

    void EndDrag(PointerEvent pointer)
    {
        if (!IsHeld && !pointer.IsDown && FindHolderBelow(pointer) is { } holder) GiveTo(holder);
        HandleDragEnd();
    }

    // Returns the character under the finger, who takes the dragged prop even if the prop is not near the character's hands.
    THolder? FindHolderBelow(PointerEvent pointer)
    {
        if (!DropArea.IsDrag(pointer)) return null;
        var candidates = Holders.Where(holder => CanBeHeldBy(holder) && GetHands(holder) != dragStartHands).ToList();
        var hands = new DropArea(Object, Camera.GetCameraOf(this), pointer).FindDropTarget(candidates.ConvertAll(GetHands));
        return candidates.Find(holder => GetHands(holder) == hands);
    }

    /// <summary>Returns the character who can hold the prop and whose hands are nearest to it on the screen, or null.</summary>
    THolder? FindNearestHolder()
    {
        THolder? nearest = null;
        float minDistance = float.MaxValue;
        foreach (var holder in Holders)
        {
            float distance = GetSquaredDistance(holder);
            if (distance >= minDistance || !CanBeHeldBy(holder)) continue;
            nearest = holder;
            minDistance = distance;
        }
        return nearest;
    }

    bool IsWithinReach(THolder holder) => GetSquaredDistance(holder) < draggable.SnappingDistance;

    /// <summary>Returns the square of the distance between the prop and a character's hands on the screen, in pixels.</summary>
    float GetSquaredDistance(THolder holder)
    {
        var camera = Camera.GetCameraOf(this);
        var offset = camera.ToScreen(GetHands(holder).Position) - camera.ToScreen(Transform.Position);
        return offset.AsVector2().LengthSquared();
    }

    void StopMoving()
    {
        flight?.Stop();
        hop?.Stop();
        IsFlying = false;
    }

    void FlyTo(Transform target, Action onComplete)
    {
        StopMoving();
        flight = RunCoroutine(TransformFlights.FlyTo(Transform, target, FlightSeconds, ArcHeight, Easing.Cubic.Out, onComplete));
    }
}
