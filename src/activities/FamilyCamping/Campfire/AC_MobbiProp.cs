namespace Mobbi.FamilyCamping;

/// <summary>Base class for objects at the campfire that the player can drag or give to a family member.</summary>
public abstract class AC_MobbiProp : Component, IHoldable, ITimeOutHandler
{
    const float GlideTime = .25f;
    const float GlideHeight = 1.25f;

    public Transform holdInHandsRef = null!;

    /// <summary>Minimum height of the object during a drag, in units.</summary>
    public float floorLevel;

    /// <summary>Relative height of the arc along which the object flies back to its place, over normalised time (0 to 1).</summary>
    public KeyframeCurve returnCurve = new((0, 0), (.4f, .5f), (1, 0));

    protected DraggableItem draggable = null!;

    /// <summary>Coroutine that is moving the object, or null. Stopped when the player drags the object.</summary>
    protected Coroutine? movement;

    Vector3 originalPosition;
    Quaternion originalRotation;
    Vector3 originalScale;
    Transform? defaultParent;

    /// <summary>Raised when a character releases the object.</summary>
    public event Action<AC_MobbiProp>? OnHandlePropDetach;

    public event Action<AC_MobbiProp>? OnBeginDragEvent;

    public event Action<AC_MobbiProp>? OnDragEndEvent;

    public event Action<AC_MobbiProp>? OnHandleTapEvent;

    public bool CanTap { get; set; } = true;

    public bool CanDrag { get => draggable.CanDrag; set => draggable.CanDrag = value; }

    /// <summary>Hand that is holding the object, or null.</summary>
    public Transform? AttachedTo { get; private set; }

    public bool IsInOriginalPosition => Transform.Position.NearlyEquals(originalPosition);

    public Transform HoldInHandsRef { get => holdInHandsRef; set => holdInHandsRef = value; }

    Transform IHoldable.Transform { get => Transform; set => throw new NotSupportedException(); }

    /// <summary>Sets the characters to whose hands the object can snap during a drag.</summary>
    public void SetUp(IEnumerable<AC_MobbiHuman> holders) => draggable.AddSnapToCharacters(holders);

    /// <summary>Sets whether the player can tap and drag the object.</summary>
    public void SetTouchable(bool isTouchable)
    {
        CanTap = isTouchable;
        CanDrag = isTouchable;
    }

    /// <summary>Makes the current position and rotation the pose to which the object returns.</summary>
    public void ResetOrigin()
    {
        originalPosition = Transform.Position;
        originalRotation = Transform.Rotation;
    }

    public void Attach(Transform hand)
    {
        AttachedTo = hand;
        Transform.Parent = hand;
    }

    public virtual void Detach()
    {
        AttachedTo = null;
        // Restore the scale, which the animated body of a figure may have changed.
        Transform.Parent = defaultParent;
        Transform.LocalScale = originalScale;
        OnHandlePropDetach?.Invoke(this);
    }

    public virtual void HandleDragBegin(PointerEvent pointer)
    {
        movement?.Stop();
        OnBeginDragEvent?.Invoke(this);
    }

    public void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer) =>
        Transform.SetPose(position with { Y = MathF.Max(position.Y, floorLevel) }, rotation);

    public virtual void HandleDragEnd(PointerEvent pointer) => OnDragEndEvent?.Invoke(this);

    public void HandleTap(PointerEvent pointer)
    {
        if (CanTap) OnHandleTapEvent?.Invoke(this);
    }

    public void HandleTimeOut() => Signal();

    /// <summary>Prompts the player to touch the object.</summary>
    public abstract void Signal();

    /// <summary>
    /// Makes the object fly back to its place in an arc. Has no effect while a character is holding it or the player is dragging it.
    /// </summary>
    /// <param name="callback">Called when the object has arrived.</param>
    public void SnapToOriginalPosition(Action? callback = null) => SnapTo(originalPosition, originalRotation, callback);

    /// <summary>
    /// Makes the object fly to a pose in an arc. Has no effect while a character is holding it or the player is dragging it.
    /// </summary>
    /// <param name="callback">Called when the object has arrived.</param>
    public void SnapTo(Vector3 position, Quaternion rotation, Action? callback)
    {
        if (AttachedTo is null && !draggable.IsDragging) Glide(position, rotation, callback);
    }

    void Glide(Vector3 position, Quaternion rotation, Action? callback)
    {
        var startPosition = Transform.Position;
        var startRotation = Transform.Rotation;
        Over(ref movement, GlideTime, progress =>
        {
            float eased = Easing.Cubic.Out(progress);
            float height = returnCurve.Evaluate(progress) * GlideHeight;
            Transform.SetPose(Blend.Lerp(startPosition, position, eased).Add(y: height), Blend.Lerp(startRotation, rotation, eased));
        }, onComplete: callback);
    }

    protected override void OnCreated()
    {
        defaultParent = Transform.Parent;
        originalScale = Transform.LocalScale;
        ResetOrigin();
        draggable = this.Require<DraggableItem>();
        draggable.onDragBegin += HandleDragBegin;
        draggable.onDragUpdate += HandleDragUpdate;
        draggable.onDragEnd += HandleDragEnd;
        draggable.onTap += HandleTap;
    }
}
