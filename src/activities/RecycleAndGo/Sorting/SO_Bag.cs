namespace Mobbi.RecycleAndGo;

/// <summary>
/// Component for a rubbish bag or brick that the player sorts into the bins. It can be attached to a conveyor belt, a figure's hands or a
/// bin. Otherwise it is flying, being dragged, or waiting off the screen.
/// </summary>
public sealed class SO_Bag : BaseProp
{
    const float ArcHeight = 1;
    const float ContractTime = .5f;

    /// <summary>Whether the object is a brick instead of a bag. Bricks have a different sound.</summary>
    public bool isBrick;

    /// <summary>Renderer of the bag's model, which <see cref="InitColour"/> tints.</summary>
    public ModelRenderer onCameraRenderer = null!;

    /// <summary>Position off the screen where unused bags wait.</summary>
    public Transform emptyPoint = null!;

    readonly BagAnimation animation;
    AttachPoint? reservedPoint;
    Coroutine? flight;
    bool isInBin;

    public SO_Bag() => animation = new(this);

    public bool IsVisible => onCameraRenderer.IsVisible;

    public Colour Colour { get; private set; }

    /// <summary>Whether the bag has been placed on a conveyor belt since it was last moved off the screen.</summary>
    public bool InPlay { get; private set; }

    /// <summary>Whether a figure is throwing the bag, from the start of the throwing animation until the bag lands.</summary>
    public bool BeingThrown => flight is { IsRunning: true };

    static SO_SceneController Controller => SO_SceneController.Instance;

    public void InitColour(Colour value)
    {
        Colour = value;
        onCameraRenderer.Colour = value;
    }

    /// <summary>Resets the bag, cancels its reservation of an attach point, and moves it off the screen.</summary>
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

    /// <summary>Throws the bag to an attach point, which is reserved for it. The player cannot take the bag during the throw.</summary>
    /// <param name="delay">Delay before the bag leaves the hands of the throwing figure, in seconds.</param>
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

    /// <summary>Throws the bag to a position. The player cannot take the bag during the throw.</summary>
    /// <param name="delay">Delay before the bag leaves the hands of the throwing figure, in seconds.</param>
    public void ThrowTo(Transform destination, float duration, Action onComplete, float delay = 0)
    {
        if (BeingThrown) return;
        IsTouchable = false;
        flight = RunCoroutine(Fly(destination, duration, onComplete, delay));
    }

    /// <summary>Shrinks the bag until it has disappeared into a bin. The player can no longer touch it.</summary>
    public void Contract()
    {
        IsTouchable = false;
        isInBin = true;
        Over(ContractTime, progress => Transform.LocalScale = new(1 - progress));
    }

    /// <summary>Makes the bag hop and sway, to prompt the player.</summary>
    public void Signal() => animation.Hop();

    /// <summary>
    /// Stores the attach point if it is on a conveyor belt. The bag returns there if the player drops it in the wrong place.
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

    /// <summary>Squashes the bag briefly. Called when the player touches it.</summary>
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
