namespace Mobbi.Cars;

/// <summary>A part of the car that is built: it pops up, flies to its place or is dragged there, and drives off with the rest.</summary>
public abstract class BuildACarCarComponent : Component, ISnappable, IPointerClick
{
    /// <summary>
    /// Pixels to the right in a frame that fling the finished car off, and units from its place beyond which it drives off too.
    /// ⧉2</summary>
    const float flickOffTrigger = 20;
    const float dragOffDistance = 2.5f;

    const float FlightTime = .45f;
    const float FlightArc = .5f;

    public BaseSnapHole SnapHole { get; set; } = null!;

    /// <summary>In the slots of the panel.</summary>
    public Texture componentImage = null!;

    protected DraggableItem draggableItem = null!;

    /// <summary>Where it belongs.</summary>
    protected Transform buildTargetPosition = null!;

    Coroutine? goToPosition;
    Coroutine? driveOff;
    Coroutine? scaleAppearance;
    bool isBeepAvailable = true;

    // Pixels to the right in the last frame that the finger was down: when it is lifted it moves no more.
    float pullSpeed;

    /// <summary>Until it drives off.</summary>
    public bool IsActive { get; private set; } = true;

    public bool IsDragged { get; private set; }

    Transform ISnappable.transform => Transform;

    protected static BuildACarController Controller => BuildACarController.Instance!;

    protected virtual bool CanBeDragged => IsActive;

    /// <summary>A slot was tapped.</summary>
    public virtual void TapSpawn()
    {
        Appear(buildTargetPosition.Position.Add(y: .3f));
        FlyHome();
    }

    /// <summary>A finger has dragged it out of a slot, and goes on with it.</summary>
    public void DragSpawn(PointerEvent pointer)
    {
        var under = draggableItem.DraggingPlane.PointUnder(pointer, Object.Scene.MainCamera) ?? buildTargetPosition.Position;
        Appear(under.Add(y: -.3f));
        Controller.CustomerCheer();
        Pointers.Transfer(pointer, Object);
    }

    /// <summary>The whole car beeps, and a part of it rattles.</summary>
    public void OnPointerClick(PointerEvent pointer)
    {
        bool isWhole = Controller.IsBuildComplete;
        if (!isBeepAvailable || !isWhole && pointer.IsDragging) return;
        isBeepAvailable = false;
        After(.3f, () => isBeepAvailable = true);
        if (!isWhole)
        {
            Transform.PunchRotation(new(0, 0, 4), .4f);
            Controller.PlayAudio(BuildACarController.AudioId.Mobbi_item_connect, Transform);
        }
        else if (Controller.ActiveTopCarComponent is { } top)
            Controller.PlayAudio(top.componentTypeTop.carEngineBeep.ToString(), Transform);
    }

    /// <summary>The car leaves, if it is whole.</summary>
    /// <param name="dragVelocity">Pixels a frame of the finger that has flung it; 0 if it drives off by itself.</param>
    public virtual void ExitScene(float dragVelocity)
    {
        if (Controller.ActiveTopCarComponent is not { } top) return;
        Restart(ref driveOff, DriveOff(top.driveSpeed, top.componentTypeTop, dragVelocity));
        top.PlaySiren();
    }

    protected override void OnCreated()
    {
        draggableItem = this.Require<DraggableItem>();
        draggableItem.SnappableItem = this;
        draggableItem.OnDragBegin += HandleDragBegin;
        draggableItem.OnDragUpdate += HandleDragUpdate;
        draggableItem.OnDragEnd += HandleDragEnd;
        draggableItem.OnAttachedToPeg += HandleAttachedToPeg;
        draggableItem.OnRemovedFromPeg += HandleRemovedFromPeg;
    }

    protected virtual void HandleDragBegin(PointerEvent pointer)
    {
        if (!CanBeDragged) return;
        IsDragged = true;
        goToPosition?.Stop();
    }

    protected virtual void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        pullSpeed = pointer.Delta.X;
        if (IsDragged && CanBeDragged) Transform.SetPose(position, rotation);
    }

    void HandleDragEnd(PointerEvent pointer)
    {
        if (!IsDragged) return;
        IsDragged = false;
        Controller.ResetTimeout();
        HandleLetGo();
    }

    /// <summary>A finger has put it down.</summary>
    protected virtual void HandleLetGo()
    {
        if (!Controller.IsBuildComplete) FlyHome();
        else if (pullSpeed >= flickOffTrigger || Vector3.Distance(Transform.Position, buildTargetPosition.Position) > dragOffDistance)
            ExitScene(MathF.Max(pullSpeed, 0));
    }

    protected virtual void HandleAttachedToPeg(BaseSnapPeg peg)
    {
        if (!IsActive) return;
        peg.Attach(this);
        Transform.Parent = peg.Transform;
        Transform.SetLocal(default, Quaternion.Identity, Vector3.One);
        Controller.PlayAudio(BuildACarController.AudioId.Mobbi_item_connect, Transform);
    }

    protected virtual void HandleRemovedFromPeg(BaseSnapPeg peg)
    {
        if (!IsActive || Controller.IsBuildComplete) return;
        peg.Detach(this);
        Transform.Parent = null;
        Controller.PlayAudio(BuildACarController.AudioId.Mobbi_item_connect, Transform);
    }

    /// <summary>It is over its place, or on its way there.</summary>
    protected void FlyHome() => Restart(ref goToPosition, GoToPosition(buildTargetPosition));

    protected virtual IEnumerator<Wait> GoToPosition(Transform target) => Fly(target, FlightArc);

    protected IEnumerator<Wait> Fly(Transform target, float arc)
    {
        var from = Transform.Position;
        yield return Over(FlightTime, progress =>
            Transform.Position = Vector3.Lerp(from, target.Position, progress).Add(y: arc * MathF.Sin(MathF.PI * progress)));
    }

    void Appear(Vector3 position)
    {
        Controller.PlayAudio(BuildACarController.AudioId.Mobbi_item_appears, Transform);
        Transform.SetPose(position, draggableItem.DragRotation);
        Over(ref scaleAppearance, .4f, progress => Transform.LocalScale = new(progress + .5f * MathF.Sin(MathF.PI * progress)));
    }

    IEnumerator<Wait> DriveOff(float driveSpeed, ComponentType_Top engine, float dragVelocity)
    {
        IsActive = false;
        draggableItem.CanDrag = false;
        var direction = buildTargetPosition.Position with { X = Controller.ScreenRightPosition.X + 2 };
        Controller.PlayAudio(engine.carEngineRev.ToString(), Transform);
        if (dragVelocity > 0)
        {
            Controller.PlayAudio(engine.carEngineLoop.ToString(), Transform);
            Controller.CustomerRunOff();
            float speed = driveSpeed + .1f * dragVelocity;
            while (Transform.Position.X < direction.X)
            {
                Transform.Position = Transform.Position.Add(x: speed * Time.Delta);
                speed = Math.Clamp(speed - Time.Delta, driveSpeed, 2 * driveSpeed);
                yield return Wait.Frame;
            }
        }
        else
        {
            yield return Wait.Seconds(.4f);
            Controller.PlayAudio(engine.carEngineBeep.ToString(), Transform);
            Controller.PlayAudio(engine.carEngineLoop.ToString(), Transform);
            var from = Transform.Position;
            yield return Over(6.5f / driveSpeed, progress =>
                Transform.Position = from + (direction - from) * Ease.InBack.Evaluate(progress));
        }
        Controller.PlayAudio(BuildACarController.AudioId.StopThisLoop, Transform);
        Controller.HandleCarGone();
        Object.Destroy();
    }
}
