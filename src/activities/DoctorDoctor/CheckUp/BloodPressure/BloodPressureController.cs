using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// Controller of the blood pressure check. The player inflates the cuff with five squeezes of the pump. During a pause, the cuff gradually
/// deflates again.
/// </summary>
sealed class BloodPressureController : Component
{
    /// <summary>Number of squeezes of the pump that complete the blood pressure check.</summary>
    internal const int maxPumpCount = 5;

    /// <summary>
    /// Delay after the last squeeze of the pump before the cuff starts to deflate, and between the steps by which it deflates, in seconds.
    /// </summary>
    const float deflateDelay = 4;

    /// <summary>Rotation of the pressure gauge's needle per squeeze of the pump, in degrees.</summary>
    const float DegreesPerPump = -45;

    public CheckupOption option = null!;
    public UiRect armGroup = null!;
    public UiRect arrow = null!;
    public UiRect armband = null!;
    public Animator armAnimator = null!;
    public BloodPressurePump pump = null!;

    /// <summary>Scale of the blood pressure cuff, indexed by the number of squeezes of the pump.</summary>
    public Vector3[] armbandScaleValues = [];

    public UiImage handImage = null!;
    public UiImage armImage = null!;
    public ChildHands[] childHands = [];

    /// <summary>Angle of the pressure gauge's needle at zero pressure, in degrees.</summary>
    public float baseArrowRotation = -22.5f;

    Coroutine? needleMovement;
    Coroutine? armbandScaling;
    Coroutine? deflating;
    int pumpCount;

    public bool IsComplete => pumpCount >= maxPumpCount;

    float ArrowAngle
    {
        get;
        set
        {
            field = value;
            arrow.SetTilt(value);
        }
    }

    // Target angle of the pressure gauge's needle, in degrees. Computed from the number of squeezes, so that interrupted tweens do not
    // accumulate errors.
    float TargetAngle => baseArrowRotation + DegreesPerPump * pumpCount;

    /// <summary>Inflates the cuff by one squeeze of the pump, and restarts the delay before it deflates.</summary>
    public void IncreaseArrow()
    {
        if (option.IsComplete || !option.IsActive || IsComplete) return;
        IncreasePressureCount();
        Restart(ref deflating, DeflateGradually());
    }

    public void HandleTimeout() => this.SetTriggerBriefly(armAnimator, "Timeout");

    protected override void OnCreated()
    {
        option.OnReveal += HandleReval;
        option.OnHide += HandleHide;
        option.OnReset += HandleReset;
        option.OnTimeout += HandleTimeout;
    }

    void HandleReval()
    {
        pumpCount = 0;
        ArrowAngle = TargetAngle;
        armband.Transform.LocalScale = armbandScaleValues[0];
        armGroup.SetShown(true);
        var activeChildHand = ChildHands.FindForCurrentPatient(childHands);
        handImage.Texture = activeChildHand.Hand;
        armImage.Texture = activeChildHand.Arm;
        this.SetTriggerBriefly(armAnimator, "Appear");
    }

    void HandleHide()
    {
        StopMovements();
        this.SetTriggerBriefly(armAnimator, "Disappear");
    }

    void HandleReset()
    {
        StopMovements();
        this.SetTriggerBriefly(armAnimator, "Reset");
        armGroup.SetShown(false);
    }

    void StopMovements()
    {
        CoroutineExtensions.Stop(deflating, needleMovement, armbandScaling);
        this.SetTriggerBriefly(pump.bubbleAnimator, "Reset");
        armAnimator.ResetTrigger("Tap");
    }

    void IncreasePressureCount()
    {
        const float Overshoot = -30;
        pumpCount++;
        armAnimator.SetTrigger("Tap");
        Room.PlayAudio(AudioID.Progress);
        float startAngle = ArrowAngle;
        Over(ref needleMovement, seconds: .6f, t => ArrowAngle = ArcTween.Lerp(startAngle, TargetAngle, Overshoot, t),
            onComplete: CheckOptionComplete);
        ScaleArmband(overshoot: .1f);
    }

    void DecreasePressureCount()
    {
        pumpCount--;
        Room.PlayAudio(AudioID.Raspberry);
        float startAngle = ArrowAngle;
        Over(ref needleMovement, seconds: 1.2f, t => ArrowAngle = Blend.Lerp(startAngle, TargetAngle, Easing.Bounce.Out(t)));
        ScaleArmband(overshoot: -.1f);
    }

    void ScaleArmband(float overshoot)
    {
        var startScale = armband.Transform.LocalScale;
        var targetScale = armbandScaleValues[pumpCount];
        Over(ref armbandScaling, seconds: .6f, t =>
        {
            Vector3 extraScale = new(overshoot * ArcTween.HalfSine(t));
            armband.Transform.LocalScale = Blend.Lerp(startScale, targetScale, t) + extraScale;
        });
    }

    void CheckOptionComplete()
    {
        if (!IsComplete) return;
        deflating?.Stop();
        armAnimator.SetTrigger("Celebration");
        option.Complete(.3f);
    }

    IEnumerator<Wait> DeflateGradually()
    {
        while (pumpCount > 0)
        {
            yield return Wait.Seconds(deflateDelay);
            DecreasePressureCount();
        }
    }
}
