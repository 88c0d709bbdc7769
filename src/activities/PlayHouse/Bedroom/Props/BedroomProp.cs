namespace Mobbi.PlayHouse;

/// <summary>
/// Base class for props that characters in the bedroom can hold. A tapped prop flies to the nearest character. A dragged prop snaps to a
/// character's hands, or flies back to its resting place when released elsewhere.
/// </summary>
/// <typeparam name="THolder">Type of the characters that can hold the prop.</typeparam>
abstract class BedroomProp<THolder> : Component where THolder : class
{
    const float FlightSeconds = .25f;
    const float ArcHeight = 1.25f;

    public BedroomController room = null!;
    public DraggableItem draggable = null!;

    /// <summary>Resting place of the prop, where it returns when no character holds it.</summary>
    public Transform homePoint = null!;

    public float floorLevel;

    readonly PropHolderSearch<THolder> holderSearch;
    Coroutine? flight;
    Coroutine? hop;

    /// <summary>Hands that held the prop at the start of the current drag, or null.</summary>
    Transform? dragStartHands;

    /// <summary>Whether the player has pulled the prop out of a character's hands, but not yet out of the character's reach.</summary>
    bool isBeingTakenAway;

    protected BedroomProp() => holderSearch = new(this);

    /// <summary>Whether the prop is flying to a character.</summary>
    public bool IsFlying { get; private set; }

    public bool IsAtHome => !IsHeld && !draggable.IsDragging && flight is not { IsRunning: true };

    protected abstract bool IsHeld { get; }

    protected override void OnCreated()
    {
        draggable.OnTap += HandleTap;
        draggable.OnDragBegin += _ => PickUp();
        draggable.OnDragUpdate += (position, rotation, _) => DragTo(position, rotation);
        draggable.OnDragEnd += EndDrag;
    }

    /// <summary>Puts the prop into a character's hands.</summary>
    /// <param name="holder">Hold point of the character.</param>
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

    void FlyTo(Transform target, Action onComplete)
    {
        StopMoving();
        flight = RunCoroutine(TransformFlights.FlyTo(Transform, target, FlightSeconds, ArcHeight, Easing.Cubic.Out, onComplete));
    }

    void StopMoving()
    {
        flight?.Stop();
        hop?.Stop();
        IsFlying = false;
    }

    /// <summary>Makes the prop hop briefly, to prompt the player to use it.</summary>
    public void HopAsPrompt()
    {
        if (IsAtHome && hop is not { IsRunning: true }) hop = RunCoroutine(Hop());
    }

    public abstract bool CanBeHeldBy(THolder holder);

    /// <summary>Returns a character's hold point for the prop.</summary>
    public abstract Transform GetHands(THolder holder);

    protected abstract void GiveTo(THolder holder);

    protected abstract void HandleTap(PointerEvent pointer);

    /// <summary>Takes the prop out of the character's hands. Called when the player starts to drag it.</summary>
    protected abstract void HandleDragBegin();

    protected virtual void HandleDragEnd() => SnapBack();

    protected virtual void HandleReturned() { }

    protected abstract IEnumerator<Wait> Hop();

    /// <summary>Makes the prop fly to the nearest character who can hold it. Returns false if there is none.</summary>
    protected bool TryFlyToNearest()
    {
        if (holderSearch.FindNearest() is not { } holder) return false;
        FlyTo(GetHands(holder), () => HandleArrivedAt(holder));
        IsFlying = true;
        return true;
    }

    void HandleArrivedAt(THolder holder)
    {
        IsFlying = false;
        // The player may have picked up the character during the flight.
        if (CanBeHeldBy(holder)) GiveTo(holder);
        else room.After(Time.FrameSeconds, SnapBack);
    }

    void PickUp()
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
        if (isBeingTakenAway) isBeingTakenAway = holderSearch.IsAnyWithinReach();
        if (!isBeingTakenAway) SnapToHands();
    }

    void SnapToHands()
    {
        if (holderSearch.FindNearest() is not { } holder || !holderSearch.IsWithinReach(holder)) return;
        GiveTo(holder);
        draggable.CancelDrag();
    }

    void EndDrag(PointerEvent pointer)
    {
        bool isDropped = !IsHeld && !pointer.IsDown;
        if (isDropped && holderSearch.FindBelow(pointer, dragStartHands) is { } holder) GiveTo(holder);
        HandleDragEnd();
    }
}
