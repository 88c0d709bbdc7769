namespace Mobbi;

/// <summary>Base class for characters that look around or at an object of interest, blink and flick their ears.</summary>
public abstract class LookingCharacter : AbstractCharacter, IHeadController
{
    /// <summary>Minimum angle between the head and its target for the character to blink while turning it, in degrees.</summary>
    const float MinBlinkAngle = 20;

    static readonly int eyesOpenHash = Animator.Hash("EyesOpen");
    static readonly int eyeBlinkHash = Animator.Hash("EyeBlink");
    static readonly int earFlickHash = Animator.Hash("EarFlick");

    /// <summary>Neck bones from the head down to the base of the neck. The Z axis of the head points out of the face.</summary>
    public Transform[] neckSegments = [];

    public Transform? headTransform;

    /// <summary>Smoothing time for neck rotation while the character looks around at random, in seconds.</summary>
    public float lookAroundSmoothTime = .65f;

    /// <summary>Smoothing time for neck rotation while the character looks at <see cref="ObjectOfInterest"/>, in seconds.</summary>
    public float lookAtTargetSmoothTime = .2f;

    /// <summary>Maximum head rotation to either side, in degrees.</summary>
    public float lookRangeMaxAngle = 89;

    protected double lastBlinkTime = double.NegativeInfinity;

    readonly Attention attention;
    readonly IdleHeadAnimations idleHeadAnimations;
    Neck? neck;

    protected LookingCharacter()
    {
        attention = new(this);
        idleHeadAnimations = new(this);
    }

    /// <summary>Transform that other characters look at: the head, or the whole character if no head is assigned.</summary>
    public Transform HeadTransform => headTransform.AliveOrNull() ?? Transform;

    /// <summary>Object that the character is looking at, or null. Cleared after a drag.</summary>
    public Transform? ObjectOfInterest
    {
        get => attention.ObjectOfInterest;
        set => attention.ObjectOfInterest = value;
    }

    /// <inheritdoc cref="Attention.RangeMin"/>
    public Vector3 lookRangeMin
    {
        get => attention.RangeMin;
        set => attention.RangeMin = value;
    }

    /// <inheritdoc cref="Attention.RangeMin"/>
    public Vector3 lookRangeMax
    {
        get => attention.RangeMax;
        set => attention.RangeMax = value;
    }

    /// <inheritdoc cref="Attention.IntervalMin"/>
    public float lookAroundIntervalMin
    {
        get => attention.IntervalMin;
        set => attention.IntervalMin = value;
    }

    /// <inheritdoc cref="Attention.IntervalMin"/>
    public float lookAroundIntervalMax
    {
        get => attention.IntervalMax;
        set => attention.IntervalMax = value;
    }

    /// <summary>Game time of the character's last blink, in seconds.</summary>
    internal double LastBlinkTime => lastBlinkTime;

    /// <summary>Sets up head turning. Does nothing if the character has no neck bones.</summary>
    private protected void CreateNeck()
    {
        if (neckSegments.Length > 0) neck = new(Transform, neckSegments);
    }

    private protected void StartLookingAround()
    {
        attention.ResumeLookingAround();
        idleHeadAnimations.Start();
    }

    protected virtual void LookAtTarget()
    {
        if (neck is null) return;
        neck.ResetIdleBones();
        var target = ObjectOfInterest.AliveOrNull();
        var position = target is null ? attention.RandomPosition : neck.ClampToFront(target.Position);
        float smoothTime = target is null ? lookAroundSmoothTime : lookAtTargetSmoothTime;
        neck.TurnTowards(CanLookAround() ? position : null, lookRangeMaxAngle, smoothTime, isSudden: isDragged);
        if (neck.RemainingAngle > MinBlinkAngle) idleHeadAnimations.BlinkIfDue();
    }

    /// <summary>Whether the character can look around right now: it is standing still or hanging from the pointer.</summary>
    public virtual bool CanLookAround() => isDragged ? isInAir : IsIdle();

    /// <inheritdoc cref="Attention.LookAround"/>
    public void LookAround() => attention.LookAround();

    /// <summary>Makes the character look around at random, unless it has an object of interest.</summary>
    private protected void LookAroundIfNoTarget()
    {
        if (!ObjectOfInterest.IsAlive()) LookAround();
    }

    /// <inheritdoc cref="Attention.LookAtFor"/>
    public void SetTemporaryObjectOfInterest(Transform transformOfInterest, float timeOut, bool overrideCurrent) =>
        attention.LookAtFor(transformOfInterest, timeOut, overrideCurrent);

    public void SetMinLookRange(Vector3 range) => lookRangeMin = range;

    public void SetMaxLookRange(Vector3 range) => lookRangeMax = range;

    public override void ResetNeckRotations() => neck?.TrySnapToRestPose();

    public virtual void OpenEyes()
    {
        lastBlinkTime = Time.Now;
        animator?.SetBool(eyesOpenHash, true);
    }

    public virtual void CloseEyes() => animator?.SetBool(eyesOpenHash, false);

    public virtual void BlinkEyes()
    {
        lastBlinkTime = Time.Now;
        animator?.SetTrigger(eyeBlinkHash);
    }

    public virtual void EarFlick() => animator?.SetTrigger(earFlickHash);

    /// <inheritdoc cref="IdleHeadAnimations.StartEarFlicks"/>
    public void FlickEarsOccasionally() => idleHeadAnimations.StartEarFlicks();
}
