namespace Mobbi.Cars;

/// <summary>Top of the car that the player builds: the body with the driver's seat. Attaching it to the base finishes the car.</summary>
public sealed class BuildACarCarComponentTop : BuildACarCarComponent
{
    public ComponentType_Top componentTypeTop = null!;

    /// <summary>Speed of the finished car, in units per second.</summary>
    public float driveSpeed = 4;

    BaseSnapPeg buildTargetSnapPeg = null!;
    Vector3 extraComponentPosition;

    protected override bool CanBeDragged => base.CanBeDragged && !Controller.IsBuildComplete;

    public void PlaySiren() => componentTypeTop.SirenLight?.PlaySiren();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (componentTypeTop.Accessory is { } accessory)
        {
            extraComponentPosition = accessory.Transform.LocalPosition;
            accessory.IsActive = false;
        }
        componentTypeTop.SirenLight?.EventPlaySiren += siren => Controller.PlayAudio(componentTypeTop.carSiren.ToString(), siren.Transform);
    }

    protected override void JoinCar()
    {
        buildTargetSnapPeg = Controller.ActiveBaseCarComponent!.SnapPeg;
        buildTargetPosition = buildTargetSnapPeg.Transform;
        draggableItem.DraggingPlane = DragPlane.CreateThrough(buildTargetPosition.Position);
        draggableItem.AddSnapPeg(buildTargetSnapPeg);
        Controller.SetDriverSnapPeg(componentTypeTop.Seat);
        Controller.SetActiveTopCarComponent(this);
        Controller.HideUI();
    }

    protected override void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer) =>
        base.HandleDragUpdate(position with { Y = MathF.Max(position.Y, buildTargetPosition.Position.Y) }, rotation, pointer);

    protected override void HandleRelease()
    {
        if (SnapHole.AttachedPeg != buildTargetSnapPeg)
        {
            FlyHome();
            return;
        }
        Transform.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
        CompleteComponent();
    }

    protected override IEnumerator<Wait> GoToPosition(Transform target)
    {
        Controller.PlayAudio(BuildACarController.AudioId.Mobbi_transition, Transform);
        yield return Wait.For(base.GoToPosition(target));
        HandleAttachedToPeg(buildTargetSnapPeg);
        CompleteComponent();
    }

    void CompleteComponent()
    {
        // From now on, the car moves as a whole, so a drag on the top has to move the base.
        draggableItem.IsEnabled = false;
        Controller.CarComplete();
        if (componentTypeTop.Accessory is { } accessory) RunCoroutine(DropExtraComponent(accessory));
    }

    /// <summary>Coroutine that drops the car's accessory, such as a surfboard, onto the roof, where it bounces.</summary>
    IEnumerator<Wait> DropExtraComponent(SceneObject accessory)
    {
        const float DropHeight = 10;
        const float BounceHeight = .3f;
        const float BounceDegrees = 15;
        accessory.IsActive = true;
        yield return Over(.8f, progress => accessory.Transform.LocalPosition = extraComponentPosition.Add(y: DropHeight * (1 - progress)));
        Controller.PlayAudio(BuildACarController.AudioId.Mobbi_item_connect, Transform);
        yield return Over(.5f, progress =>
        {
            accessory.Transform.LocalPosition = extraComponentPosition.Add(y: BounceHeight * Controller.outBounceCurve.Evaluate(progress));
            accessory.Transform.LocalEulerAngles = new(0, 0, BounceDegrees * Controller.outBounceRotationCurve.Evaluate(progress));
        });
    }
}
