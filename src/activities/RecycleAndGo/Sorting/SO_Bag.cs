namespace Mobbi.RecycleAndGo;

/// <summary>
/// Something to be sorted. It is where it is attached: on a belt, in somebody's hands or over a bin. Otherwise it flies, hangs from a
/// finger, or waits out of sight for its turn.
/// </summary>
public sealed class SO_Bag : BaseProp
{
    const float ArcHeight = 1;
    const float ContractTime = .5f;
    const float HopTime = 1;
    const float HopRotation = 20;

    /// <summary>It is a brick, and sounds like one.</summary>
    public bool isBrick;

    /// <summary>Takes its colour.</summary>
    public ModelRenderer onCameraRenderer = null!;

    /// <summary>Where it waits.</summary>
    public Transform emptyPoint = null!;

    AttachPoint? goal;
    Coroutine? flight;
    Coroutine? hop;
    bool isSwallowed;

    public bool IsVisible => onCameraRenderer.IsVisible;

    public Colour Colour { get; private set; }

    /// <summary>It has been put on a belt, and not been taken away since.</summary>
    public bool InPlay { get; private set; }

    /// <summary>From the moment when somebody lifts it to throw it until it lands.</summary>
    public bool BeingThrown => flight is { IsRunning: true };

    static SO_SceneController Game => SO_SceneController.Instance;

    public void InitColour(Colour value) => onCameraRenderer.Colour = Colour = value;

    /// <summary>Ends whatever it does, frees the place that was kept for it, and waits out of sight.</summary>
    public void Park()
    {
        CancelDrag();
        StopCoroutines();
        Tweening.Kill(Transform);
        SettleLook();
        goal?.CancelReservationFor(this);
        goal = null;
        Detach();
        isSwallowed = false;
        InPlay = false;
        IsTouchable = true;
        Transform.SetPose(emptyPoint.Position, emptyPoint.Rotation);
        Transform.LocalScale = Vector3.One;
    }

    /// <summary>Flies onto a place, which is kept for it. From now on no finger can take it.</summary>
    /// <param name="delay">Seconds until it leaves the hands of whoever throws it.</param>
    public void ThrowTo(AttachPoint destination, float duration, Action onComplete, float delay = 0)
    {
        if (BeingThrown) return;
        destination.ReserveFor(this);
        goal = destination;
        ThrowTo(destination.Transform, duration, () =>
        {
            goal = null;
            onComplete();
            destination.CancelReservationFor(this);
        }, delay);
    }

    /// <inheritdoc cref="ThrowTo(AttachPoint, float, Action, float)"/>
    public void ThrowTo(Transform destination, float duration, Action onComplete, float delay = 0)
    {
        if (BeingThrown) return;
        IsTouchable = false;
        flight = Run(Fly(destination, duration, onComplete, delay));
    }

    /// <summary>Shrinks away into a bin.</summary>
    public void Contract()
    {
        IsTouchable = false;
        isSwallowed = true;
        Over(ContractTime, progress => Transform.LocalScale = new(1 - progress));
    }

    /// <summary>Hops and sways: take me!</summary>
    public void Signal()
    {
        var look = onCameraRenderer.Transform;
        float height = Chance.Range(.15f, .35f) / (look.Unit * look.Parent!.LocalScale.Y);
        float swing = Chance.Happens(.5f) ? HopRotation : -HopRotation;
        Over(ref hop, HopTime, progress =>
        {
            look.LocalPosition = new(0, height * MathF.Sin(MathF.PI * progress), 0);
            look.LocalAngles = new(swing * MathF.Sin(4 * MathF.PI * progress), 0, 0);
        }, onComplete: SettleLook);
    }

    /// <summary>From a belt it comes, and there it goes back to.</summary>
    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        if (point is not BeltSlot) return;
        SetOriginPoint(point);
        InPlay = true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OnReturnedToOriginalPosition += HandleReturn;
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        hop?.Stop();
        SettleLook();
        base.HandleDragBegin(eventData);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (!isSwallowed) base.HandleDragEnd(eventData);
    }

    /// <summary>A squeeze, whatever comes of the tap.</summary>
    protected override void HandleTouchBegin(PointerEvent eventData)
    {
        SettleLook();
        var look = onCameraRenderer.Transform;
        Over(ref hop, .3f, progress =>
        {
            float squash = .14f * MathF.Sin(MathF.Tau * progress);
            look.LocalScale = new(1 + squash, 1 - squash, 1 + squash);
        }, onComplete: SettleLook);
    }

    // Its place may have been taken meanwhile.
    void HandleReturn(IAttachable bag)
    {
        if (IsAttached) Game.HandleBagLanding(this);
        else Park();
    }

    IEnumerator<Wait> Fly(Transform destination, float duration, Action onComplete, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        Detach();
        Game.PlayAudio(SO_SceneController.AudioId.Jump);
        var from = Transform.Position;
        var rotation = Transform.Rotation;
        yield return Over(duration, progress =>
        {
            float height = progress < .5f ? Easing.Quadratic.Out(2 * progress) : 1 - Easing.Quadratic.In(2 * progress - 1);
            Transform.SetPose(Vector3.Lerp(from, destination.Position, progress).Add(y: ArcHeight * height),
                Quaternion.Slerp(rotation, destination.Rotation, progress));
        });
        IsTouchable = true;
        flight = null;
        onComplete();
    }

    void SettleLook()
    {
        var look = onCameraRenderer.Transform;
        look.LocalAngles = default;
        look.LocalPosition = default;
        look.LocalScale = Vector3.One;
    }
}
