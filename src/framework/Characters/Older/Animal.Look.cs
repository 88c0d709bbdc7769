namespace Mobbi;

// Head movement of the animal: where it looks, and when it blinks and flicks its ears.
public partial class Animal
{
    /// <summary>Minimum rotation of a neck bone per frame at which the animal blinks, in degrees.</summary>
    const float MinBlinkAngle = 20;

    /// <summary>Minimum time between two blinks of the animal, in seconds.</summary>
    const float BlinkPause = 1;

    /// <summary>Neck bones of the animal, from the head down to the base of the neck. The head faces along its z axis.</summary>
    public Transform[] neckSegments = [];

    public Transform? headTransform;

    /// <summary>Smoothing time of the neck while the animal looks around at random, in seconds.</summary>
    public float lookAroundSmoothTime = .65f;

    /// <summary>Smoothing time of the neck while the animal looks at <see cref="ObjectOfInterest"/>, in seconds.</summary>
    public float lookAtTargetSmoothTime = .2f;

    /// <summary>Maximum angle by which the animal turns its head to each side, in degrees.</summary>
    public float lookRangeMaxAngle = 89;

    protected double lastBlinkTime = double.NegativeInfinity;

    readonly Attention attention;
    Coroutine? autoBlink;
    Coroutine? earFlicks;
    Neck? neck;
    bool flicksEars;

    /// <summary>Transform at which other characters look: the head or, if no head is assigned, the whole animal.</summary>
    public Transform HeadTransform => headTransform.AliveOrNull() ?? Transform;

    /// <summary>Object that the animal looks at, or null. Cleared when the animal has been dragged.</summary>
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

    public void SetMinLookRange(Vector3 range) => lookRangeMin = range;

    public void SetMaxLookRange(Vector3 range) => lookRangeMax = range;

    /// <inheritdoc cref="Attention.LookAtFor"/>
    public void SetTemporaryObjectOfInterest(Transform transformOfInterest, float timeOut, bool overrideCurrent) =>
        attention.LookAtFor(transformOfInterest, timeOut, overrideCurrent);

    /// <inheritdoc cref="Attention.LookAround"/>
    public void LookAround() => attention.LookAround();

    /// <summary>Moves the neck of the animal, and of its rider, to the rest pose immediately, without easing.</summary>
    public override void ResetNeckRotations()
    {
        neck?.TrySnapToRestPose();
        MountedHuman.AliveOrNull()?.ResetNeckRotations();
    }

    /// <summary>Whether the animal can currently look around. True while it stands still or hangs from the pointer.</summary>
    public virtual bool CanLookAround() => isDragged ? isInAir : IsIdle();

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

    /// <summary>Makes the animal flick its ears at random intervals, sometimes twice in succession.</summary>
    public void FlickEarsOccasionally()
    {
        flicksEars = true;
        Restart(ref earFlicks, FlickEarsAtIntervals());
    }

    protected virtual void LookAtTarget()
    {
        if (neck is null) return;
        neck.ResetIdleBones();
        var target = ObjectOfInterest.AliveOrNull();
        var position = target is null ? attention.RandomTarget : neck.ClampToFront(target.Position);
        float smoothTime = target is null ? lookAroundSmoothTime : lookAtTargetSmoothTime;
        float angle = neck.TurnTowards(CanLookAround() ? position : null, lookRangeMaxAngle, smoothTime, isSudden: isDragged);
        if (angle > MinBlinkAngle) BlinkAfterPause();
    }

    // Makes the animal blink, unless it has just blinked.
    void BlinkAfterPause()
    {
        if (Time.Now - lastBlinkTime >= BlinkPause) BlinkEyes();
    }

    void LookAroundIfBored()
    {
        if (!ObjectOfInterest.IsAlive()) LookAround();
    }

    void StartLookingAround()
    {
        attention.ResumeLookingAround();
        Restart(ref autoBlink, BlinkAtIntervals());
        if (flicksEars) Restart(ref earFlicks, FlickEarsAtIntervals());
    }

    IEnumerator<Wait> BlinkAtIntervals()
    {
        while (true)
        {
            yield return Wait.Seconds(GameRandom.Range(2, 4f));
            BlinkAfterPause();
        }
    }

    IEnumerator<Wait> FlickEarsAtIntervals()
    {
        bool isSecond = false;
        while (true)
        {
            // The ears never flick three times in succession.
            isSecond = !isSecond && GameRandom.Range(0, 5) == 0;
            yield return Wait.Seconds(isSecond ? .2f : GameRandom.Range(4, 8f));
            EarFlick();
        }
    }
}
