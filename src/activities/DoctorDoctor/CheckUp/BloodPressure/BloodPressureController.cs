using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Five pumps fill the armband. Left alone, it lets its air out with a rude noise.</summary>
sealed class BloodPressureController : Component
{
    const int maxPumpCount = 5;
    const float deflateDelay = 4;
    const float DegreesPerPump = -45;

    public CheckupOption option = null!;
    public UiRect armGroup = null!;
    public UiRect arrow = null!;
    public UiRect armband = null!;
    public Animator armAnimator = null!;
    public BloodPressurePump pump = null!;
    public Vector3[] armbandScaleValues = [];
    public UiImage handImage = null!;
    public UiImage armImage = null!;
    public ChildHands[] childHands = [];
    public float baseArrowRotation = -22.5f;

    Coroutine? arrowMove;
    Coroutine? squeeze;
    Coroutine? deflating;
    int pumpCount;

    public bool IsComplete => pumpCount >= maxPumpCount;

    float ArrowAngle
    {
        get;
        set => arrow.Tilt(field = value);
    }

    // From the count, so that a move that is cut short leaves no error behind.
    float TargetAngle => baseArrowRotation + DegreesPerPump * pumpCount;

    public void IncreaseArrow()
    {
        if (option.IsComplete || !option.IsActive || IsComplete) return;
        IncreasePressureCount();
        Restart(ref deflating, Deflate());
    }

    public void HandleTimeout() => this.Trigger(armAnimator, "Timeout");

    protected override void OnCreated()
    {
        option.OnReveal += HandleReval;
        option.OnHide += () => Interrupt("Disappear");
        option.OnReset += HandleReset;
        option.OnTimeout += HandleTimeout;
    }

    void HandleReval()
    {
        pumpCount = 0;
        ArrowAngle = TargetAngle;
        armband.Transform.LocalScale = armbandScaleValues[0];
        armGroup.SetShown(true);
        var activeChildHand = ChildHands.OfPatient(childHands);
        handImage.Texture = activeChildHand.Hand;
        armImage.Texture = activeChildHand.Arm;
        this.Trigger(armAnimator, "Appear");
    }

    void HandleReset()
    {
        Interrupt("Reset");
        armGroup.SetShown(false);
    }

    void Interrupt(string movement)
    {
        CoroutineExtensions.Stop(deflating, arrowMove, squeeze);
        this.Trigger(armAnimator, movement);
        this.Trigger(pump.bubbleAnimator, "Reset");
        armAnimator.ResetTrigger("Tap");
    }

    void IncreasePressureCount()
    {
        pumpCount++;
        armAnimator.SetTrigger("Tap");
        Room.PlayAudio(AudioID.Progress);
        float from = ArrowAngle;
        Over(ref arrowMove, .6f, t => ArrowAngle = ArcTween.Lerp(from, TargetAngle, -30, t), CheckOptionComplete);
        ScaleArmband(.1f);
    }

    void DecreasePressureCount()
    {
        pumpCount--;
        Room.PlayAudio(AudioID.Raspberry);
        float from = ArrowAngle;
        Over(ref arrowMove, 1.2f, t => ArrowAngle = Blend.Lerp(from, TargetAngle, Easing.Bounce.Out(t)));
        ScaleArmband(-.1f);
    }

    void ScaleArmband(float bow)
    {
        var from = armband.Transform.LocalScale;
        var to = armbandScaleValues[pumpCount];
        Over(ref squeeze, .6f, t => armband.Transform.LocalScale = Blend.Lerp(from, to, t) + new Vector3(bow * ArcTween.HalfSine(t)));
    }

    void CheckOptionComplete()
    {
        if (!IsComplete) return;
        deflating?.Stop();
        armAnimator.SetTrigger("Celebration");
        option.Succeed(.3f);
    }

    IEnumerator<Wait> Deflate()
    {
        while (pumpCount > 0)
        {
            yield return Wait.Seconds(deflateDelay);
            DecreasePressureCount();
        }
    }
}
