namespace Mobbi.Cars;

/// <summary>
/// Somebody by the road, a driver or an attendant. Nobody carries it: it does what its station or car tells it, and hears taps.
/// </summary>
public class C_Human : DraggableCharacter, ICanHoldItem, IPointerClick
{
    const float TurnSeconds = .3f;

    public MobbiCharacterHead head = null!;
    public MobbiHumanFace face = null!;

    /// <summary>Where it holds things.</summary>
    public Transform holdProp = null!;

    bool isEating;

    public event Action<C_Human>? EventTap;

    public Transform ItemHoldParent => holdProp;

    public Transform SnapRefTransform => holdProp;

    Animal? ICanHoldItem.Animal => null;

    Transform MainCam => Camera.For(this).Transform;

    void IPointerClick.OnPointerClick(PointerEvent pointer) => HandleTap(pointer);

    public override void HandleTap(PointerEvent pointer) => EventTap?.Invoke(this);

    /// <summary>Ends whatever it does, at once.</summary>
    public void Idle()
    {
        StopCoroutines();
        Motions.Stop();
        face.ClearExpressions();
        animator.SetTrigger("Idle");
        CurrentWalkSpeed = 0;
        Eaten();
    }

    public void LookAt(Transform target, float seconds) => head.SetTemporaryObjectOfInterest(target, seconds, overrideCurrent: true);

    public void LookAtCamera(float seconds) => LookAt(MainCam, seconds);

    public void FaceCamera(float seconds)
    {
        if (Seat is null) TurnTo(MainCam, seconds);
        LookAtCamera(seconds);
    }

    /// <summary>Waves to the child.</summary>
    public void Greet()
    {
        if (Seat is null) TurnTo(MainCam);
        LookAtCamera(2);
        Show(HumanExpression.Happy, 2.5f);
        Trigger("Wave");
    }

    public void WaveAt(Transform target)
    {
        LookAt(target, 3);
        Trigger("Wave");
    }

    public void WaveAtCamera(float delay) => After(delay, () => WaveAt(MainCam));

    /// <summary>Shakes its head at somebody.</summary>
    public void Disapprove(Transform target)
    {
        LookAt(target, 2);
        SetExpression(HumanExpression.Surprised, 2);
        Trigger("DoDisapprove");
    }

    public void Impressed()
    {
        LookAtCamera(3);
        SetExpression(HumanExpression.Pleased, 3);
        Trigger("Happy");
    }

    public void Hungry()
    {
        SetExpression(HumanExpression.Pleased, 3);
        Trigger("DoHungry");
    }

    public void Frustrated(float seconds)
    {
        SetExpression(HumanExpression.ScaredNervous, seconds);
        Trigger("Negative");
    }

    public void Sad(float seconds)
    {
        LookAtCamera(99);
        SetExpression(HumanExpression.Sad, seconds);
        Trigger("Sad");
    }

    public void Celebrate(float seconds)
    {
        FaceCamera(1);
        Show(HumanExpression.Excited, seconds);
        Trigger("Celebrate");
    }

    public void Laugh()
    {
        Show(HumanExpression.Laughing2, 2.5f);
        Trigger("Laugh");
    }

    public void Scared(float seconds)
    {
        Show(HumanExpression.ScaredNervous, seconds);
        Trigger("Negative");
    }

    public void Happy(float seconds)
    {
        Show(HumanExpression.Happy, seconds);
        Trigger("Happy");
    }

    /// <summary>Hands on the wheel, or in the lap.</summary>
    public void Drive(bool value) => animator.SetBool("isDriving", value);

    public void TryToFixTire(bool success)
    {
        SetExpression(success ? HumanExpression.Confident : HumanExpression.Grumpy, 99);
        After(1.3f, () => Trigger(success ? "DoFixTireSuccess" : "DoFixTireTry"));
    }

    public void PlugInFuelNozzle() => Trigger("DoPlugInFuelNozzle");

    /// <summary>Holds the nozzle in the car until <see cref="PullOutFuelNozzle"/>.</summary>
    public void WaitWithFuelNozzle() => Trigger("DoWaitWithFuelNozzle");

    public void PullOutFuelNozzle() => Trigger("DoRemoveFuelNozzle");

    public void PickUp()
    {
        SetExpression(HumanExpression.Confident, 3);
        Trigger("PickUp");
    }

    public void Throw()
    {
        Sound.Fire("mobbi_transition", Transform);
        SetExpression(HumanExpression.Laughing, 3);
        Trigger("Throw");
    }

    /// <summary>Holds out its hands.</summary>
    public void HoldItem() => animator.SetBool("isHoldingItem", true);

    public void ReleaseItem() => animator.SetBool("isHoldingItem", false);

    public void AssignItem(IHoldable item) => (item as C_Food)?.PlaceInHand(holdProp);

    public void HandleItemDragAttachedToCharacter(DraggableItem item) { }

    /// <summary>Eats what it holds, to the last crumb.</summary>
    public Wait Eat(C_Food food)
    {
        isEating = true;
        HoldItem();
        head.eatingParticles?.SetColors(food.skinColor, food.pulpColor);
        ResetNeckRotations();
        Trigger("Eat");
        return Wait.While(() => isEating);
    }

    /// <summary>Turns three quarters to something, unless it faces it already.</summary>
    public Wait TurnTo(Transform target, float seconds = TurnSeconds)
    {
        TurnStyle style = new(MinAngle: 30, Duration: seconds, Hops: false) { Ease = Easing.Quadratic.Out };
        return WaitForCallback(onComplete => Motions.TurnTo(target.Position, doAlways: onComplete, style: style));
    }

    public Wait WalkToTarget(Vector3 position) => WaitForCallback(onComplete => Motions.GoTo(position, doAlways: onComplete));

    public void SetExpression(Vector3 expression, float seconds) => face.PushExpression(expression, seconds, overwriteAllPrevious: false);

    protected override void OnCreated()
    {
        base.OnCreated();
        animator.ClipEventReached += mark =>
        {
            if (mark.Name == HandClips.Chew) head.eatingParticles?.Burst((int)mark.Number, 3);
            else if (mark.Name == HandClips.Eaten) Eaten();
            else if (mark.Name == DriveMoves.Ratchet) Sound.Play("sfx_cr_ratchet", Transform);
        };
        // A meal that something has cut short is over too.
        animator.StateExited += state =>
        {
            if (state.Name == "Eat") Eaten();
        };
    }

    void Show(Vector3 expression, float seconds) => face.PushExpression(expression, seconds, overwriteAllPrevious: true);

    /// <summary>What no movement takes at once is dropped.</summary>
    void Trigger(string trigger)
    {
        animator.SetTrigger(trigger);
        ResetTrigger(trigger, .05f);
    }

    void Eaten()
    {
        if (!isEating) return;
        isEating = false;
        ReleaseItem();
    }

    static Wait WaitForCallback(Action<Action> begin)
    {
        bool isOver = false;
        begin(() => isOver = true);
        return Wait.Until(() => isOver);
    }
}
