using static Mobbi.Farm.ScrumptiousStrawberriesController;

namespace Mobbi.Farm;

/// <summary>
/// Customer in the strawberry patch, who walks in, catches a plate, eats strawberries, cheers and leaves. Touches do not interrupt this
/// sequence.
/// </summary>
public sealed class StrawberryCustomer : Human
{
    const float WalkSpeed = 1;

    // Additional time that an arriving customer takes to reach the idle position, in seconds.
    const float ArrivalPause = .25f;

    const int EatingLayer = 1;
    const int WavingLayer = 2;

    public Transform heldItemPosition = null!;
    public Transform thoughtBubblePosition = null!;
    public EatingParticles eatingParticle = null!;
    public CustomerType customerType;

    bool isEating;
    bool isWaving;
    double nextTapTime;

    /// <summary>Customer type, which determines the voice clips.</summary>
    public enum CustomerType { Kid, Male, Female }

    public override bool CanBeDragged => false;

    (AudioId YumYum, AudioId Celebration) Voice => customerType switch
    {
        CustomerType.Male => (AudioId.yum_yum_male, AudioId.MVO_Celebrate),
        CustomerType.Female => (AudioId.yum_yum_female, AudioId.FVO_Celebrate),
        _ => (AudioId.yum_yum_kid, AudioId.KidVO_Celebrate),
    };

    Transform CameraTransform => Camera.GetCameraOf(this).Transform;

    static ScrumptiousStrawberriesController Controller => ScrumptiousStrawberriesController.Instance!;

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.EventReached += clipEvent =>
        {
            if (clipEvent == HandClips.Bite) BiteFood();
            if (clipEvent == HandClips.Eaten) EndEating();
        };
    }

    public void GoToIdlePosition(Vector3 target) => RunCoroutine(Arrive(target));

    IEnumerator<Wait> Arrive(Vector3 target)
    {
        float seconds = MathF.Abs(Transform.Position.X - target.X) / WalkSpeed + ArrivalPause;
        CallAfter(seconds / 2, () =>
        {
            Controller.PlayVO(AudioId.Hello_Generic);
            animator.SetTrigger("WaveLeft");
        });
        Transform.LookAt(target);
        yield return WalkWaving(target, seconds, lookSeconds: seconds, singSeconds: seconds);
        animator.SetLayerWeight(WavingLayer, 0);
        yield return TurnToObject(Controller.cameraCustomerPosition.Position);
        PrepareToCatch();
    }

    void PrepareToCatch()
    {
        ExpressionChange(HumanExpression.Singing, seconds: 2.5f);
        animator.SetTrigger("PreCatch");
        SetTemporaryObjectOfInterest(Controller.plates.lookReferencePoint, timeOut: 3, overrideCurrent: true);
        Controller.plates.SpawnPlate(this);
    }

    /// <summary>
    /// Sets whether the customer is holding the plate, and plays a surprised reaction. Called when the plate has landed in the customer's
    /// hands.
    /// </summary>
    public void SetHoldingItemState(bool state)
    {
        ExpressionChange(HumanExpression.Surprised, seconds: 1.5f);
        animator.SetBool("isHoldingItem", state);
        ResetNeckRotations();
        SetTemporaryObjectOfInterest(CameraTransform, timeOut: 3, overrideCurrent: true);
    }

    /// <summary>Plays the customer's hungry "yum yum" call.</summary>
    /// <returns>The length of the voice clip in seconds.</returns>
    public float PlayYumYum() => Controller.PlayVO(Voice.YumYum);

    public override void OnTap(PointerEvent eventData)
    {
        if (isEating || Time.Now < nextTapTime) return;
        float yumSeconds = PlayYumYum();
        nextTapTime = Time.Now + yumSeconds;
        ExpressionChange(HumanExpression.Excited, yumSeconds);
    }

    public void Eat()
    {
        isEating = true;
        ExpressionChange(HumanExpression.Singing, seconds: 4.5f);
        animator.SetLayerWeight(EatingLayer, 1);
        animator.SetTrigger("Eat");
    }

    public void BiteFood()
    {
        eatingParticle.Burst(15, 2);
        Controller.plates.IncrementPlateEating();
    }

    public void EndEating()
    {
        isEating = false;
        animator.SetLayerWeight(EatingLayer, 0);
        animator.SetBool("isHoldingItem", false);
        Controller.plates.ResetPlate();
        ResetNeckRotations();
        RunCoroutine(Leave());
    }

    IEnumerator<Wait> Leave()
    {
        yield return Burp();
        yield return Cheer();
        var exit = Controller.customerOffScreenPosition;
        // The customer leaves towards the camera, out of the way of the next customer.
        exit.Position = Controller.OffScreenPosition.Add(z: -5);
        yield return TurnToObject(exit.Position);

        isWaving = true;
        var walk = WalkWaving(exit.Position.Add(x: 2), seconds: 3.5f, lookSeconds: 5, singSeconds: 2.5f);
        Controller.NewCustomer();
        yield return walk;
        Object.Destroy();
    }

    Wait Burp()
    {
        float seconds = Controller.PlayVO(AudioId.burp);
        ExpressionChange(HumanExpression.Screaming, seconds);
        return Wait.Seconds(seconds);
    }

    Wait Cheer()
    {
        float seconds = Controller.PlayVO(Voice.Celebration);
        ExpressionChange(HumanExpression.Excited, seconds);
        SetTemporaryObjectOfInterest(CameraTransform, seconds, overrideCurrent: true);
        return Wait.Seconds(seconds);
    }

    Wait WalkWaving(Vector3 target, float seconds, float lookSeconds, float singSeconds)
    {
        var from = Transform.Position;
        CurrentWalkSpeed = WalkSpeed;
        animator.SetLayerWeight(WavingLayer, 1);
        WaveAt(CameraTransform);
        SetTemporaryObjectOfInterest(CameraTransform, lookSeconds, overrideCurrent: true);
        ExpressionChange(HumanExpression.Singing, singSeconds);
        return Over(seconds, t => Transform.Position = Vector3.Lerp(from, target, t), onComplete: () => CurrentWalkSpeed = 0);
    }

    // Turns the customer towards a target with a hop, and waits briefly.
    Wait TurnToObject(Vector3 target)
    {
        var style = new TurnStyle(MinAngle: -1);
        Motions.TurnTo(target, style: style);
        return Wait.Seconds(style.Delay + style.Duration + .6f);
    }

    public void LookAt(Transform? target) => ObjectOfInterest = target;

    public override bool CanLookAround() => currentWalkSpeed < .1f && !isEating || isWaving;
}
