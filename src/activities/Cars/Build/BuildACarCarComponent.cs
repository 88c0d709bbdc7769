namespace Mobbi.Cars;

/// <summary>
/// Base class for the two parts of a car that the player builds: its base and its top. A tap on a part in the selection panel makes it fly
/// into place, and the player can also drag it there. Both parts of a finished car drive off together.
/// </summary>
public abstract class BuildACarCarComponent : Component, ISnappable, IPointerClick
{
    /// <summary>Minimum horizontal pointer speed for a drag to fling the finished car off-screen, in pixels per frame.</summary>
    const float flickOffTrigger = 20;

    /// <summary>Minimum distance from the building spot at which a finished car drives off when the player drops it, in units.</summary>
    const float dragOffDistance = 2.5f;

    const float FlightSeconds = .45f;
    const float FlightHeight = .5f;

    public BaseSnapHole SnapHole { get; set; } = null!;

    /// <summary>Picture of the car part for the selection panel.</summary>
    public Texture componentImage = null!;

    protected DraggableItem draggableItem = null!;

    /// <summary>Target position of the car part: the building spot for a base, or the peg on the base for a top.</summary>
    protected Transform buildTargetPosition = null!;

    readonly TapSound tapSound;
    Coroutine? goToPosition;
    Coroutine? driveOff;
    Coroutine? scaleAppearance;

    /// <summary>
    /// Horizontal pointer movement in the last frame of the drag, in pixels. Stored, because the pointer no longer moves in the frame in
    /// which it is released.
    /// </summary>
    float lastDragDelta;

    protected BuildACarCarComponent() => tapSound = new(this);

    /// <summary>Whether the part can still be used. False once its car drives off.</summary>
    public bool IsActive { get; private set; } = true;

    public bool IsDragged { get; private set; }

    Transform ISnappable.transform => Transform;

    protected static BuildACarController Controller => BuildACarController.Instance!;

    protected virtual bool CanBeDragged => IsActive;

    /// <summary>
    /// Spawns the car part above its target position, and lets it land there. Called when the player taps the part in the selection panel.
    /// </summary>
    public virtual void TapSpawn()
    {
        JoinCar();
        Appear(buildTargetPosition.Position.Add(y: .3f));
        FlyHome();
    }

    /// <summary>
    /// Spawns the car part under the pointer, which keeps dragging it. Called when the player drags the part out of the selection panel.
    /// </summary>
    public void DragSpawn(PointerEvent pointer)
    {
        JoinCar();
        var pointerPosition = draggableItem.DraggingPlane.GetPointUnder(pointer, Object.Scene.MainCamera) ?? buildTargetPosition.Position;
        Appear(pointerPosition.Add(y: -.3f));
        Controller.CustomerCheer();
        Pointers.Transfer(pointer, Object);
    }

    /// <summary>Sounds the horn if the car is finished. Otherwise, rattles the car part.</summary>
    public void OnPointerClick(PointerEvent pointer)
    {
        bool isPartDragged = !Controller.IsBuildComplete && pointer.IsDragging;
        if (!isPartDragged) tapSound.Play();
    }

    /// <summary>Makes the car drive off. Has no effect until the car has a top.</summary>
    /// <param name="dragVelocity">Horizontal pointer speed with which the player flings the car, in pixels per frame. 0 if the car drives
    /// off by itself.</param>
    public virtual void ExitScene(float dragVelocity)
    {
        if (Controller.ActiveTopCarComponent is not { } top) return;
        Restart(ref driveOff, DriveOff(top, dragVelocity));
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

    /// <summary>
    /// Assigns this part to the car that the player is building, as its base or top. Called when the player takes the part out of the
    /// selection panel.
    /// </summary>
    protected abstract void JoinCar();

    protected virtual void HandleDragBegin(PointerEvent pointer)
    {
        if (!CanBeDragged) return;
        IsDragged = true;
        goToPosition?.Stop();
    }

    protected virtual void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        lastDragDelta = pointer.Delta.X;
        if (IsDragged && CanBeDragged) Transform.SetPose(position, rotation);
    }

    void HandleDragEnd(PointerEvent pointer)
    {
        if (!IsDragged) return;
        IsDragged = false;
        Controller.ResetTimeout();
        HandleRelease();
    }

    /// <summary>
    /// Handles the end of a drag. A part of an unfinished car flies into place. A finished car drives off if the player flung it or dragged
    /// it far enough.
    /// </summary>
    protected virtual void HandleRelease()
    {
        if (!Controller.IsBuildComplete)
        {
            FlyHome();
            return;
        }
        bool isFlung = lastDragDelta >= flickOffTrigger;
        float distance = Vector3.Distance(Transform.Position, buildTargetPosition.Position);
        if (isFlung || distance > dragOffDistance) ExitScene(MathF.Max(lastDragDelta, 0));
    }

    protected virtual void HandleAttachedToPeg(BaseSnapPeg peg)
    {
        if (!IsActive) return;
        peg.Attach(this);
        Transform.Parent = peg.Transform;
        Transform.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
        Controller.PlayAudio(BuildACarController.AudioId.Mobbi_item_connect, Transform);
    }

    protected virtual void HandleRemovedFromPeg(BaseSnapPeg peg)
    {
        if (!IsActive || Controller.IsBuildComplete) return;
        peg.Detach(this);
        Transform.Parent = null;
        Controller.PlayAudio(BuildACarController.AudioId.Mobbi_item_connect, Transform);
    }

    /// <summary>Makes the car part fly to its target position on the building spot or on the base.</summary>
    protected void FlyHome() => Restart(ref goToPosition, GoToPosition(buildTargetPosition));

    protected virtual IEnumerator<Wait> GoToPosition(Transform target) => Fly(target, FlightHeight);

    /// <summary>Coroutine that moves the car part to a target in an arc.</summary>
    /// <param name="height">Maximum height above the straight line, in units.</param>
    protected IEnumerator<Wait> Fly(Transform target, float height)
    {
        var start = Transform.Position;
        yield return Over(FlightSeconds, progress =>
        {
            var position = Vector3.Lerp(start, target.Position, progress);
            Transform.Position = position.Add(y: height * MathF.Sin(MathF.PI * progress));
        });
    }

    void Appear(Vector3 position)
    {
        Controller.PlayAudio(BuildACarController.AudioId.Mobbi_item_appears, Transform);
        Transform.SetPose(position, draggableItem.DragRotation);
        // The car part temporarily becomes larger than its final size.
        Over(ref scaleAppearance, seconds: .4f, progress => Transform.LocalScale = new(progress + .5f * MathF.Sin(MathF.PI * progress)));
    }

    IEnumerator<Wait> DriveOff(BuildACarCarComponentTop top, float dragVelocity)
    {
        IsActive = false;
        draggableItem.CanDrag = false;
        var exit = buildTargetPosition.Position with { X = Controller.ScreenRightPosition.X + 2 };
        yield return Wait.For(new CarDeparture(this, top, exit).Run(dragVelocity));
        Controller.HandleCarGone();
        Object.Destroy();
    }
}
