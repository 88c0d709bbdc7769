namespace Mobbi.Cars;

/// <summary>The body of the car. Once it sits on its base the car is finished.</summary>
public sealed class BuildACarCarComponentTop : BuildACarCarComponent
{
    public ComponentType_Top componentTypeTop = null!;

    /// <summary>Units a second.</summary>
    public float driveSpeed = 4;

    BaseSnapPeg buildTargetSnapPeg = null!;
    Vector3 extraComponentPosition;

    protected override bool CanBeDragged => base.CanBeDragged && !Controller.IsBuildComplete;

    public void PlaySiren() => componentTypeTop.SirenLight?.PlaySiren();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (componentTypeTop.Extra is { } extra)
        {
            extraComponentPosition = extra.Transform.LocalPosition;
            extra.IsActive = false;
        }
        componentTypeTop.SirenLight?.EventPlaySiren += siren => Controller.PlayAudio(componentTypeTop.carSiren.ToString(), siren.Transform);
        buildTargetSnapPeg = Controller.ActiveBaseCarComponent!.SnapPeg;
        buildTargetPosition = buildTargetSnapPeg.Transform;
        draggableItem.DraggingPlane = DragPlane.Through(buildTargetPosition.Position);
        draggableItem.AddSnapPeg(buildTargetSnapPeg);
        Controller.SetDriverSnapPeg(componentTypeTop.Seat);
        Controller.SetActiveTopCarComponent(this);
        Controller.HideUI();
    }

    protected override void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer) =>
        base.HandleDragUpdate(position with { Y = MathF.Max(position.Y, buildTargetPosition.Position.Y) }, rotation, pointer);

    protected override void HandleLetGo()
    {
        if (SnapHole.AttachedPeg != buildTargetSnapPeg)
        {
            FlyHome();
            return;
        }
        Transform.SetLocal(default, Quaternion.Identity, Vector3.One);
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
        // From now on the car moves as a whole: fingers on the body take hold of the base.
        draggableItem.IsEnabled = false;
        Controller.CarComplete();
        if (componentTypeTop.Extra is { } extra) Run(DropExtraComponent(extra));
    }

    IEnumerator<Wait> DropExtraComponent(SceneObject extra)
    {
        extra.IsActive = true;
        yield return Over(.8f, progress =>
            extra.Transform.LocalPosition = extraComponentPosition.Add(y: 10 * (1 - progress)));
        Controller.PlayAudio(BuildACarController.AudioId.Mobbi_item_connect, Transform);
        yield return Over(.5f, progress =>
        {
            extra.Transform.LocalPosition = extraComponentPosition.Add(y: .3f * Controller.outBounceCurve.Evaluate(progress));
            extra.Transform.LocalAngles = new(0, 0, 15 * Controller.outBounceRotationCurve.Evaluate(progress));
        });
    }
}
