namespace Mobbi.SpaceExplorers;

/// <summary>
/// Astronaut on a spacewalk, who catches lost cargo items and throws them back to the shuttle. The player can drag the astronaut. After a
/// drag beyond a certain distance, the tether pulls the astronaut back.
/// </summary>
public sealed class SJ_Astronaut : Component, ICanHoldItem
{
    /// <summary>Minimum angle to a target for the astronaut to turn towards it, in degrees.</summary>
    const float MinTurnAngle = 30;

    public Animator anim = null!;
    public AbstractCharacterHead head = null!;
    public AbstractHumanFace face = null!;
    public DraggableItem draggable = null!;

    /// <summary>Parent transform for the held cargo item, between the astronaut's hands.</summary>
    public Transform attachHold = null!;

    /// <summary>Position outside the shuttle that the tether pulls the astronaut back to.</summary>
    public Transform driftTo = null!;

    public BezierHose hose = null!;
    public ParticleSystem[] rocketBoots = [];
    public SpaceShuttle shuttle = null!;

    readonly Tether tether;
    Coroutine? turning;
    Transform? turnTarget;
    float turnVelocity;

    public SJ_Astronaut() => tether = new(this);

    /// <summary>Raised when the player taps the astronaut.</summary>
    public event Action? Tapped;

    /// <summary>Cargo item in the astronaut's hands, or null.</summary>
    public Cargo? Held { get; private set; }

    Animal? ICanHoldItem.Animal => null;

    // Parent for held cargo items. Null while the astronaut cannot take any items: in the seat, or after all items have been collected.
    Transform? ICanHoldItem.ItemHoldParent => draggable.CanDrag && Object.IsActive ? attachHold : null;

    Transform ICanHoldItem.SnapRefTransform => attachHold;

    protected override void OnCreated()
    {
        draggable.OnTap += _ => Tapped?.Invoke();
        draggable.OnDragBegin += _ =>
        {
            draggable.DragRotation = Transform.Rotation;
            turnVelocity = 0;
        };
        draggable.OnDragUpdate += (position, rotation, _) =>
        {
            var smoothRotation = GeometryClasses.SmoothDampRotation(Transform.Rotation, rotation, ref turnVelocity, smoothTime: .08f);
            Transform.SetPose(position, smoothRotation);
        };
    }

    void ICanHoldItem.HandleItemDragAttachedToCharacter(DraggableItem item) => GrabCargo(item.Require<Cargo>());

    void GrabCargo(Cargo item)
    {
        // The player may bring several cargo items at once, with multiple pointers.
        if (Held != item) ReleaseItem();
        Held = item;
        anim.SetBool("isHoldingItem", true);
        item.Grabbed();
    }

    void ICanHoldItem.HoldItem() { }

    void ICanHoldItem.AssignItem(IHoldable holdable) => AssignItem((Cargo)holdable);

    /// <summary>Makes a cargo item slide into the astronaut's hands. Does nothing if the item is inactive.</summary>
    public void AssignItem(Cargo item)
    {
        const float SlideSeconds = .2f;
        if (!item.Object.IsActive) return;
        item.Transform.Parent = attachHold;
        GrabCargo(item);
        var startPosition = item.Transform.Position;
        var startRotation = item.Transform.Rotation;
        Over(SlideSeconds, progress =>
        {
            var position = Vector3.Lerp(startPosition, attachHold.Position, progress);
            item.Transform.SetPose(position, Blend.Lerp(startRotation, attachHold.Rotation, progress));
        }, asLongAs: () => Held == item && !item.draggable.IsDragging);
    }

    public void ReleaseItem()
    {
        if (Held is not { } item) return;
        Held = null;
        anim.SetBool("isHoldingItem", false);
        item.Transform.Parent = null;
        item.Released();
    }

    public void Greet()
    {
        draggable.CanDrag = true;
        LookAt(Camera.GetCameraOf(this).Transform, seconds: 2);
        Trigger("Wave");
    }

    void Trigger(string trigger)
    {
        anim.SetTrigger(trigger);
        RunCoroutine(Utils.ResetTrigger(anim, Animator.Hash(trigger), delay: .05f));
    }

    public void Celebrate()
    {
        draggable.CancelDrag();
        draggable.CanDrag = false;
        TurnTo(Camera.GetCameraOf(this).Transform, seconds: 1);
        LookAt(Camera.GetCameraOf(this).Transform, seconds: 2);
        Trigger("Happy");
    }

    /// <summary>Lets the astronaut float out of the seat, and slackens the tether over two seconds.</summary>
    public void Float()
    {
        Transform.Parent = null;
        anim.SetBool("isSitting", false);
        tether.Loosen();
    }

    /// <summary>Stops the astronaut from floating by tightening the tether.</summary>
    public void StopFloating() => tether.Tighten();

    public void SitInSeat(Transform seat)
    {
        StopFloating();
        SetRocketBootsEnabled(false);
        draggable.CancelDrag();
        draggable.CanDrag = false;
        turning?.Stop();
        Transform.Parent = seat;
        Transform.SetPose(seat.Position, seat.Rotation);
        anim.SetBool("isSitting", true);
    }

    public void SetRocketBootsEnabled(bool isEnabled)
    {
        anim.SetBool("isFlying", isEnabled);
        foreach (var boot in rocketBoots)
        {
            if (isEnabled) boot.Play();
            else boot.Stop();
        }
    }

    public void LookAt(Transform target, float seconds) => head.SetTemporaryObjectOfInterest(target, seconds, overrideCurrent: true);

    /// <summary>Shows a facial expression on the astronaut.</summary>
    /// <param name="expression">Facial expression from <see cref="HumanExpression"/>.</param>
    /// <param name="seconds">Duration of the expression, in seconds.</param>
    public void SetExpression(Vector3 expression, float seconds) => face.PushExpression(expression, seconds, overwriteAllPrevious: true);

    /// <summary>
    /// Turns the astronaut towards a target. Has no effect if the astronaut is already turning there. If the player drags the astronaut in
    /// the meantime, the turn ends without calling <paramref name="onComplete"/>.
    /// </summary>
    /// <param name="onComplete">Called after the turn, or immediately if the astronaut already faces the target.</param>
    public void TurnTo(Transform target, float seconds = .3f, Action? onComplete = null)
    {
        if (turning is { IsRunning: true } && turnTarget == target) return;
        turning?.Stop();
        turnTarget = target;
        var direction = (target.Position - Transform.Position) with { Y = 0 };
        float angle = Angle.Between(Transform.Forward with { Y = 0 }, direction);
        if (angle > MinTurnAngle) Restart(ref turning, Turn(target, seconds, onComplete));
        else onComplete?.Invoke();
    }

    IEnumerator<Wait> Turn(Transform target, float seconds, Action? onComplete)
    {
        const float TurnDelay = .25f;
        var startRotation = Transform.Rotation;
        var endRotation = TurnStyle.GetThreeQuarterRotation(Transform.Position, target.Position);
        yield return Wait.Seconds(TurnDelay);
        yield return Over(seconds, progress =>
        {
            Transform.Rotation = Blend.Lerp(startRotation, endRotation, Easing.Quadratic.Out(progress));
            head.ResetNeckRotations();
        }, onComplete, asLongAs: () => !draggable.IsDragging);
    }

    /// <summary>Called when the tether starts pulling the astronaut back towards the shuttle.</summary>
    internal void HandlePulled()
    {
        LookAt(Camera.GetCameraOf(this).Transform, seconds: .9f);
        SetExpression(HumanExpression.Surprised, seconds: .7f);
        Sound.RaiseEvent("Shuttle_Flex_Hose", shuttle.Transform);
    }

    /// <summary>Called when the tether stops pulling the astronaut back towards the shuttle.</summary>
    internal void HandleReturned() => Trigger("Happy");

    protected override void OnUpdate() => tether.Update();
}
