using Mobbi.PrivateEvents;

namespace Mobbi;

/// <summary>
/// Lets a child carry a thing about, onto pegs and into hands. It moves nothing itself: in each frame of a drag it tells through
/// <see cref="onDragUpdate"/> how the thing should lie, and whoever listens puts it there at once.
/// </summary>
public class DraggableItem : Component, IPointerDown, IPointerUp, IPointerClick, IDragBegin, IDrag, IDragEnd, ILooseItem
{
    /// <summary>Hands are looked for a little above the reference point of their owner, and in front of an <see cref="Animal"/>.</summary>
    const float HandsAbove = .2f, HandsBefore = .3f;

    /// <summary>How far from the edge of the picture it stays.</summary>
    const float Edge = .3f;

    /// <summary>
    /// Any point of the plane, parallel to the picture, that it is dragged along. The scene sets it; later on <see cref="DraggingPlane"/>
    /// counts.
    /// </summary>
    public Vector3 draggingPlane;

    /// <summary>Angles that it has while it hangs in the air. The scene sets them; later on <see cref="DragRotation"/> counts.</summary>
    public Vector3 dragRotation;

    public List<BaseSnapPeg> snapPegs = [];

    /// <summary>The place on it that comes to lie on a peg; without one it stays off pegs.</summary>
    public BaseSnapHole? snapHole;

    /// <summary>The <see cref="ISnappable"/> or <see cref="IHoldable"/> that pegs and people are given.</summary>
    public Component? snappableItem;

    /// <summary>Those who may take it from the beginning.</summary>
    public List<ICanHoldItem> snapToCharacters = [];

    /// <summary>How near to a peg or to hands it has to come, as a share of the screen's height.</summary>
    public float snappingDistance = BaseSnapPeg.SnapDistance;

    /// <summary>It stays under the finger where it was touched; if not, its middle comes there.</summary>
    public bool applyDragOffset = true;

    readonly List<ICanHoldItem> canHoldItemCharacters = [];
    Camera? mainCamera;
    float? ownSnappingDistance;
    PointerEvent? touchEventData;
    BaseSnapPeg? nearestSnapPeg, pegOfOrigin;
    ICanHoldItem? nearestSnapToCharacter, prevSnapToCharacter, holderOfOrigin;
    SnapMotion approach = new(rush: 0, settle: .025f);
    bool isSettling;
    Vector3 dragOffset, heldAt;

    public event PointerEventDataEvent? onDragBegin, onDragEnd, onTap;

    public event DragUpdateEvent? onDragUpdate;

    /// <summary>It has come to rest on a peg, though the finger may still have it.</summary>
    public event SnapPegEvent? onAttachedToPeg;

    /// <summary>It has left a peg without going to another one.</summary>
    public event SnapPegEvent? onRemovedFromPeg;

    public event PointerEventDataEvent? OnDragBegin { add => onDragBegin += value; remove => onDragBegin -= value; }

    public event PointerEventDataEvent? OnDragEnd { add => onDragEnd += value; remove => onDragEnd -= value; }

    public event DragUpdateEvent? OnDragUpdate { add => onDragUpdate += value; remove => onDragUpdate -= value; }

    public event PointerEventDataEvent? OnTap { add => onTap += value; remove => onTap -= value; }

    public event SnapPegEvent? OnAttachedToPeg { add => onAttachedToPeg += value; remove => onAttachedToPeg -= value; }

    public event SnapPegEvent? OnRemovedFromPeg { add => onRemovedFromPeg += value; remove => onRemovedFromPeg -= value; }

    public Plane DraggingPlane { get; set; }

    public Quaternion DragRotation { get; set; } = Quaternion.Identity;

    public ISnappable? SnappableItem { get; set; }

    public IHoldable? HoldableItem { get; set; }

    /// <summary>Switched off, it still answers to taps.</summary>
    public virtual bool CanDrag { get; set; } = true;

    public bool IsDragging { get; set; }

    /// <summary>The peg that a finger holds it over: it lies there, or is on its way.</summary>
    public BaseSnapPeg? NearestSnapPeg => nearestSnapPeg;

    bool IDragListener.CanBeDragged => CanDrag;

    bool ILooseItem.IsDropped => !IsDragging && snapHole.OrNull()?.AttachedPeg is null && this.GetAbove<ICanHoldItem>() is null
        && MathF.Abs(Transform.Position.X - heldAt.X) < ILooseItem.Slid;

    public Camera MainCamera
    {
        get => mainCamera.OrNull() ?? Camera.Main!;
        set => mainCamera = value;
    }

    /// <summary>Square of the pixels within which it snaps. It follows the size of the screen until somebody sets it.</summary>
    public float SnappingDistance
    {
        get => ownSnappingDistance ?? MathF.Pow(snappingDistance * Screen.Height, 2);
        set => ownSnappingDistance = value;
    }

    protected virtual bool ShouldCheckForSnapPeg => snapPegs.Count > 0 && snapHole.IsAlive() && SnappableItem.IsAlive();

    protected virtual bool ShouldCheckForSnapToCharacter => canHoldItemCharacters.Count > 0 && HoldableItem.IsAlive();

    // It comes onto pegs only with both of these, and into hands only with the third.
    ISnappable Snapped => SnappableItem ?? throw Lacks(nameof(SnappableItem));

    BaseSnapHole Hole => snapHole ?? throw Lacks(nameof(snapHole));

    IHoldable Held => HoldableItem ?? throw Lacks(nameof(HoldableItem));

    public void AddSnapPeg(BaseSnapPeg peg)
    {
        if (!snapPegs.Contains(peg)) snapPegs.Add(peg);
    }

    public void AddSnapPegs(IEnumerable<BaseSnapPeg> pegs)
    {
        foreach (var peg in pegs) AddSnapPeg(peg);
    }

    public void RemoveSnapPeg(BaseSnapPeg peg) => snapPegs.Remove(peg);

    public void RemoveSnapPegs(IEnumerable<BaseSnapPeg> pegs)
    {
        foreach (var peg in pegs) RemoveSnapPeg(peg);
    }

    public void ClearSnapPegs() => snapPegs.Clear();

    public void AddSnapToCharacter(ICanHoldItem holder)
    {
        if (!canHoldItemCharacters.Contains(holder)) canHoldItemCharacters.Add(holder);
    }

    public void AddSnapToCharacters(IEnumerable<ICanHoldItem> holders)
    {
        foreach (var holder in holders) AddSnapToCharacter(holder);
    }

    public void RemoveSnapToCharacter(ICanHoldItem holder) => canHoldItemCharacters.Remove(holder);

    public void ClearSnapToCharacters() => canHoldItemCharacters.Clear();

    /// <summary>Drops it where it is, as if the finger had let go.</summary>
    public void CancelDrag()
    {
        if (touchEventData is { } finger) OnEndDrag(finger);
    }

    public virtual void OnPointerDown(PointerEvent eventData)
    {
        // Nobody told it that the last finger was lifted, if it was switched off then.
        if (touchEventData is { IsDown: false }) CancelDrag();
        if (CanDrag) touchEventData ??= eventData;
    }

    public virtual void OnPointerUp(PointerEvent eventData)
    {
        if (eventData == touchEventData && !eventData.IsDragging) touchEventData = null;
    }

    public virtual void OnPointerClick(PointerEvent eventData)
    {
        if (touchEventData is null && !eventData.IsDragging) HandleTap(eventData);
    }

    public virtual void OnBeginDrag(PointerEvent eventData)
    {
        if (eventData != touchEventData) return;
        HandleDragBegin(eventData);
        IsDragging = true;
        Run(DragRoutine(eventData));
    }

    /// <summary>Nothing: the finger is looked at once a frame.</summary>
    public virtual void OnDrag(PointerEvent eventData) { }

    public virtual void OnEndDrag(PointerEvent eventData)
    {
        if (eventData != touchEventData) return;
        // Not so where it is taken from the finger.
        if (IsDragging && !eventData.IsDown && !isSettling)
        {
            isSettling = true;
            LieOnWhatIsBelow(eventData);
            isSettling = false;
            // Whoever heard that it has arrived may have ended the drag.
            if (eventData != touchEventData) return;
        }
        // Taken from the finger on its way to a peg, it does not keep that.
        if (approach.IsUnderWay) HeadFor(null);
        var (holder, peg) = (nearestSnapToCharacter.OrNull(), nearestSnapPeg.OrNull());
        // Whoever has answered as the drag began does not answer twice.
        bool hasSlipped = IsDragging && eventData.CanClick && ScreenBounds.IsSloppyTap(eventData)
            && holder == holderOfOrigin && peg == pegOfOrigin;
        ForgetTouch();
        holder?.AssignItem(Held);
        peg?.AssignSnappableItem(Snapped);
        HandleDragEnd(eventData);
        // What has settled for good was dropped there.
        if (hasSlipped && CanDrag && IsActiveAndEnabled) HandleTap(eventData);
    }

    void IDragBegin.OnDragBegin(PointerEvent finger) => OnBeginDrag(finger);

    void IDragEnd.OnDragEnd(PointerEvent finger) => OnEndDrag(finger);

    protected override void OnCreated()
    {
        // A copy is in no hand.
        ForgetTouch();
        DraggingPlane = DragPlane.Through(draggingPlane);
        DragRotation = Angle.Euler(dragRotation);
        SnappableItem = snappableItem as ISnappable;
        HoldableItem = snappableItem as IHoldable;
        AddSnapToCharacters(snapToCharacters);
    }

    protected override void OnEnabled() => TransitionSystem.Instance.OrNull()?.OnTransitionStart += CancelDrag;

    protected override void OnDisabled() => TransitionSystem.Instance.OrNull()?.OnTransitionStart -= CancelDrag;

    /// <summary>Runs from the beginning of a drag to its end.</summary>
    protected virtual IEnumerator<Wait> DragRoutine(PointerEvent data)
    {
        isSettling = false;
        heldAt = Transform.Position;
        dragOffset = applyDragOffset ? Transform.Position - DragPlane.GrabPoint(data, Transform.Position, MainCamera) ?? default : default;
        prevSnapToCharacter = holderOfOrigin = this.GetAbove<ICanHoldItem>();
        pegOfOrigin = snapHole.OrNull()?.AttachedPeg;
        while (data == touchEventData)
        {
            if (!data.IsDown)
            {
                OnEndDrag(data);
                yield break;
            }
            Follow(data);
            yield return Wait.Frame;
        }
    }

    /// <summary>Of all who have their hands free, the one nearest to its middle under the finger; none if he is too far away.</summary>
    protected virtual ICanHoldItem? FindNearestSnapToCharacter(PointerEvent eventData) => DistanceUtils.GetNearest(canHoldItemCharacters,
        (Item: this, Spot: new ScreenBounds(Object, MainCamera, eventData, heldAt).Centre), static (holder, near) =>
            CanHold(holder) ? near.Item.DistanceOnScreen(ReachOf(holder), near.Spot) : float.PositiveInfinity);

    /// <summary>The nearest free peg for a thing that lies like this; none if it is too far away.</summary>
    protected virtual BaseSnapPeg? FindNearestSnapPeg(Vector3 position, Quaternion rotation) =>
        DistanceUtils.GetNearestPegByScreenDistance(position + Vector3.Transform(FromItem(Hole.Transform), rotation), snapPegs,
            Snapped, MainCamera, SnappingDistance);

    protected virtual void HandleTap(PointerEvent data) => onTap?.Invoke(data);

    protected virtual void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent data) =>
        onDragUpdate?.Invoke(position, rotation, data);

    protected virtual void HandleDragBegin(PointerEvent data) => onDragBegin?.Invoke(data);

    protected virtual void HandleDragEnd(PointerEvent data) => onDragEnd?.Invoke(data);

    protected virtual void HandleRemovedFromPeg(BaseSnapPeg peg) => onRemovedFromPeg?.Invoke(peg);

    protected virtual void HandleAttachedToPeg(BaseSnapPeg peg) => onAttachedToPeg?.Invoke(peg);

    // Also what it had found: the next touch may end before it has found anything.
    void ForgetTouch()
    {
        touchEventData = null;
        IsDragging = false;
        nearestSnapToCharacter = null;
        nearestSnapPeg = null;
    }

    // Let go, it belongs to the hands or to the peg that it covers, though its own place for that may be far off.
    void LieOnWhatIsBelow(PointerEvent finger)
    {
        // The last stretch of a quick drag has not been followed, and another finger may have filled the hands in this very frame.
        if (finger.Delta != default || nearestSnapToCharacter is { } hands && !CanHold(hands)) Follow(finger);
        if (nearestSnapToCharacter is null && nearestSnapPeg is null) FindWhatIsBelow(finger);
        // It comes there, and then has arrived.
        for (int step = 0; step < 2 && approach.IsUnderWay && finger == touchEventData && nearestSnapPeg is { } peg; step++)
            LieOnPeg(peg, finger);
    }

    void FindWhatIsBelow(PointerEvent finger)
    {
        // Who stands on the floor is where he should be.
        if (!ScreenBounds.IsDrag(finger) || SnappableItem is AbstractCharacter { IsInAir: false }) return;
        var below = new ScreenBounds(Object, MainCamera, finger);
        if (ShouldCheckForSnapToCharacter)
            nearestSnapToCharacter = canHoldItemCharacters.Find(holder => CanHold(holder) && below.Covers(ReachOf(holder)));
        if (nearestSnapToCharacter is { } hands) LieInHands(hands, finger);
        else if (ShouldCheckForSnapPeg
            && below.FindDropTarget(snapPegs, peg => peg != pegOfOrigin && peg.CanAttach(Snapped)) is { } covered)
            HeadFor(covered);
    }

    // It stays in the picture, where a finger can take it again. One that points past the plane leaves it where it was.
    void Follow(PointerEvent finger) => Follow(DraggingPlane.PointUnder(finger, MainCamera) is { } point
        ? MainCamera.ClampToView(point + dragOffset, Edge) : heldAt, DragRotation, finger);

    // Hands go before pegs, and pegs before the air.
    void Follow(Vector3 position, Quaternion rotation, PointerEvent data)
    {
        heldAt = position;
        nearestSnapToCharacter = ShouldCheckForSnapToCharacter ? FindNearestSnapToCharacter(data) : null;
        if (nearestSnapToCharacter is { } holder)
        {
            HeadFor(null);
            LeavePeg();
            LieInHands(holder, data);
        }
        else
        {
            LeaveHands();
            HeadFor(ShouldCheckForSnapPeg ? FindNearestSnapPeg(position, rotation) : null);
            if (nearestSnapPeg is { } peg) LieOnPeg(peg, data);
            else
            {
                HandleDragUpdate(position, rotation, data);
                LeavePeg();
            }
        }
        prevSnapToCharacter = nearestSnapToCharacter;
    }

    void LieInHands(ICanHoldItem holder, PointerEvent data)
    {
        if (holder != prevSnapToCharacter)
        {
            holder.HoldItem();
            holder.HandleItemDragAttachedToCharacter(this);
            LeaveHands();
        }
        var (hands, grip) = (holder.ItemHoldParent!, Held.HoldInHandsRef);
        var rotation = hands.Rotation * Quaternion.Inverse(grip.LocalRotation);
        HandleDragUpdate(hands.Position - Vector3.Transform(FromItem(grip), rotation), rotation, data);
    }

    // What another finger has given him meanwhile stays in them.
    void LeaveHands()
    {
        if (prevSnapToCharacter.OrNull() is not { } holder) return;
        if (holder.ItemHoldParent.OrNull() is not { Children.Count: > 0 } hands || Transform.IsDescendantOf(hands)) holder.ReleaseItem();
    }

    // The peg is kept for it until it gets there. Only then it leaves the one that it sits on.
    void HeadFor(BaseSnapPeg? peg)
    {
        if (peg == nearestSnapPeg) return;
        var seat = snapHole.OrNull()?.AttachedPeg;
        if (nearestSnapPeg.OrNull() is { } last && last != seat) last.Detach(Snapped);
        nearestSnapPeg = peg;
        approach.IsUnderWay = peg is not null && peg != seat;
        if (peg != seat) peg?.ReserveFor(Snapped);
    }

    void LieOnPeg(BaseSnapPeg peg, PointerEvent data)
    {
        var hole = Hole;
        var rotation = peg.Transform.Rotation * Quaternion.Inverse(hole.Transform.LocalRotation);
        var position = peg.Transform.Position - Vector3.Transform(FromItem(hole.Transform), rotation);
        if (approach.TrySnap(Transform, position))
        {
            peg.Attach(Snapped);
            HandleAttachedToPeg(peg);
        }
        (position, rotation) = approach.Next(Transform, position, rotation);
        HandleDragUpdate(position, rotation, data);
    }

    void LeavePeg()
    {
        if (snapHole.OrNull()?.AttachedPeg is { } peg && SnappableItem is { } item && peg.Detach(item)) HandleRemovedFromPeg(peg);
    }

    InvalidOperationException Lacks(string what) => new($"{Name} has no {what}.");

    static bool CanHold(ICanHoldItem holder) => holder.IsAlive() && holder.ItemHoldParent.OrNull() is { Children.Count: 0 };

    static Vector3 ReachOf(ICanHoldItem holder)
    {
        var hands = holder.SnapRefTransform.Position + new Vector3(0, HandsAbove, 0);
        return holder.Animal.OrNull() is { } animal ? hands + HandsBefore * animal.Transform.Forward : hands;
    }

    // Where a part of the thing is, seen from the thing itself.
    Vector3 FromItem(Transform part) => Transform.DirectionFromWorld(part.Position - Transform.Position);

    // Squared; infinite where it does not snap any more.
    float DistanceOnScreen(Vector3 place, Vector2 spot)
    {
        var pixel = MainCamera.ToScreen(place);
        float away = Vector2.DistanceSquared(new(pixel.X, pixel.Y), spot);
        return away < SnappingDistance ? away : float.PositiveInfinity;
    }
}
