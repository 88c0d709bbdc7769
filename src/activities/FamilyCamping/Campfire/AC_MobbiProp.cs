namespace Mobbi.FamilyCamping;

/// <summary>A thing by the fire that is dragged, handed to the family, and glides to a hand or back to its place.</summary>
public abstract class AC_MobbiProp : Component, IHoldable, ITimeOutHandler
{
    const float GlideTime = .25f;
    const float GlideHeight = 1.25f;

    public Transform holdInHandsRef = null!;
    public float floorLevel;
    public KeyCurve returnCurve = new((0, 0), (.4f, .5f), (1, 0));

    protected DraggableItem draggable = null!;

    Vector3 originalPosition;
    Vector3 size;
    Quaternion originalRotation;
    Transform? defaultParent;

    public event Action<AC_MobbiProp>? OnHandlePropDetach, OnBeginDragEvent, OnDragEndEvent, OnHandleTapEvent;

    public bool CanTap { get; set; } = true;

    public bool CanDrag { get => draggable.CanDrag; set => draggable.CanDrag = value; }

    public Transform? AttachedTo { get; private set; }

    public bool IsInOriginalPosition => Transform.Position.NearlyEquals(originalPosition);

    public Transform HoldInHandsRef { get => holdInHandsRef; set { } }

    Transform IHoldable.Transform { get => Transform; set { } }

    /// <summary>The glide or bounce that moves it now. A finger ends it.</summary>
    protected Coroutine? movement;

    /// <summary>It may be dragged into the hands of these.</summary>
    public void SetUp(IEnumerable<AC_MobbiHuman> holders) => draggable.AddSnapToCharacters(holders);

    /// <summary>Where it is now becomes its place.</summary>
    public void ResetOrigin()
    {
        originalPosition = Transform.Position;
        originalRotation = Transform.Rotation;
    }

    public void Attach(Transform hand) => Transform.Parent = AttachedTo = hand;

    public virtual void Detach()
    {
        AttachedTo = null;
        // A holder's body squashes and stretches, so it takes its own size again.
        Transform.Parent = defaultParent;
        Transform.LocalScale = size;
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

    /// <summary>Asks to be touched.</summary>
    public abstract void Signal();

    public void SnapToOriginalPosition(Action? callback = null) => SnapTo(originalPosition, originalRotation, callback);

    /// <summary>Glides there, unless a hand or a finger has it.</summary>
    public void SnapTo(Vector3 position, Quaternion rotation, Action? callback)
    {
        if (AttachedTo is not null || draggable.IsDragging) return;
        var from = Transform.Position;
        var turned = Transform.Rotation;
        Over(ref movement, GlideTime, progress =>
        {
            float eased = Easing.Cubic.Out(progress);
            Transform.SetPose(Blend.Lerp(from, position, eased).Add(y: returnCurve.Evaluate(progress) * GlideHeight),
                Blend.Lerp(turned, rotation, eased));
        }, onComplete: callback);
    }

    protected override void OnCreated()
    {
        defaultParent = Transform.Parent;
        size = Transform.LocalScale;
        ResetOrigin();
        draggable = this.Require<DraggableItem>();
        draggable.onDragBegin += HandleDragBegin;
        draggable.onDragUpdate += HandleDragUpdate;
        draggable.onDragEnd += HandleDragEnd;
        draggable.onTap += HandleTap;
    }
}
