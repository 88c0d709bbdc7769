namespace Mobbi.RecycleAndGo;

/// <summary>
/// Rubbish bag or brick that the player sorts into the bins. It can be attached to a conveyor belt, a figure's hands or a bin. Otherwise it
/// is in mid-air, being dragged, or waiting off-screen.
/// </summary>
public sealed class SO_Bag : BaseProp
{
    const float ArcHeight = 1;
    const float ContractTime = .5f;

    /// <summary>Whether this is a brick rather than a bag. Bricks make a different sound.</summary>
    public bool isBrick;

    /// <summary>Renderer of the bag's model, tinted by <see cref="InitColour"/>.</summary>
    public ModelRenderer onCameraRenderer = null!;

    /// <summary>Off-screen position where unused bags wait.</summary>
    public Transform emptyPoint = null!;

    readonly BagAnimation animation;
    AttachPoint? reservedPoint;
    Coroutine? flight;
    bool isInBin;

    public SO_Bag() => animation = new(this);

    public bool IsVisible => onCameraRenderer.IsVisible;

    public Colour Colour { get; private set; }

    /// <summary>Whether the bag has been on a conveyor belt since the last call of <see cref="Park"/>.</summary>
    public bool InPlay { get; private set; }

    /// <summary>Whether the bag is being thrown, from the start of the figure's throwing animation until the bag lands.</summary>
    public bool BeingThrown => flight is { IsRunning: true };

    static SO_SceneController Controller => SO_SceneController.Instance;

    public void InitColour(Colour value)
    {
        Colour = value;
        onCameraRenderer.Colour = value;
    }

    /// <summary>Resets the bag and returns it to its off-screen position. Cancels its reservation of an attach point, if any.</summary>
    public void Park()
    {
        CancelDrag();
        StopCoroutines();
        Tweening.Kill(Transform);
        animation.Stop();
        reservedPoint?.CancelReservationFor(this);
        reservedPoint = null;
        Detach();
        isInBin = false;
        InPlay = false;
        IsTouchable = true;
        Transform.SetPose(emptyPoint.Position, emptyPoint.Rotation);
        Transform.LocalScale = Vector3.One;
    }

    /// <summary>Throws the bag to an attach point and reserves the point for it. The player cannot take the bag in mid-air.</summary>
    /// <param name="delay">Delay before the bag leaves the throwing figure's hands, in seconds.</param>
    public void ThrowTo(AttachPoint destination, float duration, Action onComplete, float delay = 0)
    {
        if (BeingThrown) return;
        destination.ReserveFor(this);
        reservedPoint = destination;
        ThrowTo(destination.Transform, duration, () =>
        {
            reservedPoint = null;
            onComplete();
            destination.CancelReservationFor(this);
        }, delay);
    }

    /// <summary>Throws the bag to a position. The player cannot take the bag in mid-air.</summary>
    /// <param name="delay">Delay before the bag leaves the throwing figure's hands, in seconds.</param>
    public void ThrowTo(Transform destination, float duration, Action onComplete, float delay = 0)
    {
        if (BeingThrown) return;
        IsTouchable = false;
        flight = RunCoroutine(Fly(destination, duration, onComplete, delay));
    }

    /// <summary>Shrinks the bag until it disappears into a bin. The player can no longer touch it.</summary>
    public void Contract()
    {
        IsTouchable = false;
        isInBin = true;
        Over(ContractTime, progress => Transform.LocalScale = new(1 - progress));
    }

    /// <summary>Shrinks the bag until it disappears, and then returns it to its off-screen position.</summary>
    public void ShrinkAway()
    {
        Contract();
        After(ContractTime, Park);
    }

    /// <summary>Makes the bag hop and swing as a prompt for an idle player.</summary>
    public void Signal() => animation.Hop();

    /// <summary>
    /// Remembers an attach point on a conveyor belt as the bag's origin. The bag returns there if the player drops it in the wrong place.
    /// </summary>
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
        animation.Stop();
        base.HandleDragBegin(eventData);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        if (!isInBin) base.HandleDragEnd(eventData);
    }

    /// <summary>Squashes the bag briefly when the player touches it.</summary>
    protected override void HandleTouchBegin(PointerEvent eventData) => animation.Squash();

    // Called when the bag has returned to its conveyor belt. Moves it off the screen if its attach point is occupied by now.
    void HandleReturn(IAttachable bag)
    {
        if (IsAttached) Controller.HandleBagLanding(this);
        else Park();
    }

    IEnumerator<Wait> Fly(Transform destination, float duration, Action onComplete, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        Detach();
        Controller.PlayAudio(SO_SceneController.AudioId.Jump);
        var startPosition = Transform.Position;
        var startRotation = Transform.Rotation;
        yield return Over(duration, t =>
        {
            float height = t < .5f ? Easing.Quadratic.Out(2 * t) : 1 - Easing.Quadratic.In(2 * t - 1);
            var position = Vector3.Lerp(startPosition, destination.Position, t).Add(y: ArcHeight * height);
            Transform.SetPose(position, Quaternion.Slerp(startRotation, destination.Rotation, t));
        });
        IsTouchable = true;
        flight = null;
        onComplete();
    }
}
