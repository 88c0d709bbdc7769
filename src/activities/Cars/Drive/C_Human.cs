namespace Mobbi.Cars;

/// <summary>
/// Driver or attendant on the desert road, controlled by the car or the roadside station. The player can tap the person, but not drag them.
/// </summary>
public class C_Human : DraggableCharacter, ICanHoldItem, IPointerClick
{
    /// <summary>Duration for a facial expression or a look that lasts until it is replaced, in seconds.</summary>
    public const float Indefinitely = 99;

    const float TurnSeconds = .3f;

    public MobbiCharacterHead head = null!;
    public MobbiHumanFace face = null!;

    /// <summary>Point between the person's hands where held items are attached.</summary>
    public Transform holdProp = null!;

    bool isEating;

    /// <summary>Raised when the player taps the person.</summary>
    public event Action<C_Human>? EventTap;

    public Transform ItemHoldParent => holdProp;

    public Transform SnapRefTransform => holdProp;

    Animal? ICanHoldItem.Animal => null;

    Transform MainCam => Camera.GetCameraOf(this).Transform;

    void IPointerClick.OnPointerClick(PointerEvent pointer) => HandleTap(pointer);

    /// <summary>Stops everything the person is doing, and returns them to the idle animation.</summary>
    public void Idle()
    {
        StopCoroutines();
        Motions.Stop();
        face.ClearExpressions();
        animator.SetTrigger("Idle");
        CurrentWalkSpeed = 0;
        FinishMeal();
    }

    public void LookAt(Transform target, float seconds) => head.SetTemporaryObjectOfInterest(target, seconds, overrideCurrent: true);

    public void LookAtCamera(float seconds) => LookAt(MainCam, seconds);

    /// <summary>Turns the person to the camera. If the person is sitting, only turns their head.</summary>
    public void FaceCamera(float seconds)
    {
        if (Seat is null) TurnTo(MainCam, seconds);
        LookAtCamera(seconds);
    }

    /// <summary>Makes the person smile and wave at the player.</summary>
    public void Greet()
    {
        if (Seat is null) TurnTo(MainCam);
        LookAtCamera(2);
        ReplaceExpression(HumanExpression.Happy, seconds: 2.5f);
        Trigger("Wave");
    }

    public void WaveAt(Transform target)
    {
        LookAt(target, seconds: 3);
        Trigger("Wave");
    }

    public void WaveAtCamera(float delay) => After(delay, () => WaveAt(MainCam));

    /// <summary>Makes the person look at a target and shake their head.</summary>
    public void Disapprove(Transform target)
    {
        LookAt(target, seconds: 2);
        SetExpression(HumanExpression.Surprised, seconds: 2);
        Trigger("DoDisapprove");
    }

    public void Impressed()
    {
        LookAtCamera(3);
        SetExpression(HumanExpression.Pleased, seconds: 3);
        Trigger("Happy");
    }

    public void Hungry()
    {
        SetExpression(HumanExpression.Pleased, seconds: 3);
        Trigger("DoHungry");
    }

    public void Frustrated(float seconds)
    {
        SetExpression(HumanExpression.ScaredNervous, seconds);
        Trigger("Negative");
    }

    public void Sad(float seconds)
    {
        LookAtCamera(Indefinitely);
        SetExpression(HumanExpression.Sad, seconds);
        Trigger("Sad");
    }

    public void Celebrate(float seconds)
    {
        FaceCamera(1);
        ReplaceExpression(HumanExpression.Excited, seconds);
        Trigger("Celebrate");
    }

    public void Laugh()
    {
        ReplaceExpression(HumanExpression.Laughing2, seconds: 2.5f);
        Trigger("Laugh");
    }

    public void Scared(float seconds)
    {
        ReplaceExpression(HumanExpression.ScaredNervous, seconds);
        Trigger("Negative");
    }

    public void Happy(float seconds)
    {
        ReplaceExpression(HumanExpression.Happy, seconds);
        Trigger("Happy");
    }

    /// <summary>Puts the person's hands on the steering wheel, or back in their lap.</summary>
    /// <param name="isDriving">Whether the hands are on the steering wheel.</param>
    public void Drive(bool isDriving) => animator.SetBool("isDriving", isDriving);

    /// <summary>Plays the animation of a mechanic trying to repair a tyre.</summary>
    /// <param name="succeeds">Whether the attempt succeeds.</param>
    public void TryToFixTire(bool succeeds)
    {
        SetExpression(succeeds ? HumanExpression.Confident : HumanExpression.Grumpy, Indefinitely);
        After(1.3f, () => Trigger(succeeds ? "DoFixTireSuccess" : "DoFixTireTry"));
    }

    public void PlugInFuelNozzle() => Trigger("DoPlugInFuelNozzle");

    /// <summary>
    /// Makes the attendant of the charging station hold the charging plug against the car until <see cref="PullOutFuelNozzle"/> is called.
    /// </summary>
    public void WaitWithFuelNozzle() => Trigger("DoWaitWithFuelNozzle");

    public void PullOutFuelNozzle() => Trigger("DoRemoveFuelNozzle");

    public void PickUp()
    {
        SetExpression(HumanExpression.Confident, seconds: 3);
        Trigger("PickUp");
    }

    public void Throw()
    {
        Sound.RaiseEvent("mobbi_transition", Transform);
        SetExpression(HumanExpression.Laughing, seconds: 3);
        Trigger("Throw");
    }

    /// <summary>Makes the person hold out both hands, as if holding an object.</summary>
    public void HoldItem() => animator.SetBool("isHoldingItem", true);

    public void ReleaseItem() => animator.SetBool("isHoldingItem", false);

    public override void HandleTap(PointerEvent pointer) => RaiseTap();

    /// <summary>Raises <see cref="EventTap"/>, as if the player had tapped the person.</summary>
    public void RaiseTap() => EventTap?.Invoke(this);

    public void AssignItem(IHoldable item) => (item as C_Food)?.PlaceInHand(holdProp);

    public void HandleItemDragAttachedToCharacter(DraggableItem item) { }

    /// <summary>Makes the person eat the food in their hands. Returns a <see cref="Wait"/> for the end of the meal.</summary>
    public Wait Eat(C_Food food)
    {
        isEating = true;
        HoldItem();
        head.eatingParticles?.SetColors(food.skinColor, food.pulpColor);
        ResetNeckRotations();
        Trigger("Eat");
        return Wait.While(() => isEating);
    }

    /// <summary>
    /// Turns the person towards a target, unless the angle to it is less than 30 degrees. Returns a <see cref="Wait"/> for the end of the
    /// turn.
    /// </summary>
    public Wait TurnTo(Transform target, float seconds = TurnSeconds)
    {
        TurnStyle style = new(MinAngle: 30, Duration: seconds, Hops: false) { Ease = Easing.Quadratic.Out };
        return WaitUntilCalledBack(onComplete => Motions.TurnTo(target.Position, doAlways: onComplete, style: style));
    }

    /// <summary>Makes the person walk to a position. Returns a <see cref="Wait"/> for the arrival.</summary>
    public Wait WalkToTarget(Vector3 position) => WaitUntilCalledBack(onComplete => Motions.GoTo(position, doAlways: onComplete));

    public void SetExpression(Vector3 expression, float seconds) => face.PushExpression(expression, seconds, overwriteAllPrevious: false);

    protected override void OnCreated()
    {
        base.OnCreated();
        animator.ClipEventReached += clipEvent =>
        {
            if (clipEvent.Name == HandClips.Chew) head.eatingParticles?.Burst((int)clipEvent.Number, 3);
            else if (clipEvent.Name == HandClips.Eaten) FinishMeal();
            else if (clipEvent.Name == MechanicClips.Ratchet) Sound.Play("sfx_cr_ratchet", Transform);
        };
        // The meal also ends if another animation interrupts it.
        animator.StateExited += state =>
        {
            if (state.Name == "Eat") FinishMeal();
        };
    }

    /// <summary>Replaces all current facial expressions with a new one.</summary>
    void ReplaceExpression(Vector3 expression, float seconds) => face.PushExpression(expression, seconds, overwriteAllPrevious: true);

    /// <summary>Triggers an animation of the person. If it cannot start immediately, the trigger is reset.</summary>
    void Trigger(string trigger)
    {
        animator.SetTrigger(trigger);
        ResetTrigger(trigger, delay: .05f);
    }

    void FinishMeal()
    {
        if (!isEating) return;
        isEating = false;
        ReleaseItem();
    }

    /// <summary>Starts an action that takes a completion callback. Returns a <see cref="Wait"/> for the callback.</summary>
    static Wait WaitUntilCalledBack(Action<Action> begin)
    {
        bool isOver = false;
        begin(() => isOver = true);
        return Wait.Until(() => isOver);
    }
}
