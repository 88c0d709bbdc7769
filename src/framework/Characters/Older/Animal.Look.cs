namespace Mobbi;

/// <summary>What it looks at, and how it blinks and flicks its ears.</summary>
public partial class Animal
{
    /// <summary>Degrees that a neck bone turns at once for which it blinks, and the seconds between two blinks.⧉2</summary>
    const float MinBlinkAngle = 20;
    const float BlinkPause = 1;

    /// <summary>From the head, which faces its z axis, down to the base of the neck.</summary>
    public Transform[] neckSegments = [];

    public Transform? headTransform;

    /// <summary>Seconds that the neck takes when it looks around, and when it looks at something.⧉2</summary>
    public float lookAroundSmoothTime = .65f;
    public float lookAtTargetSmoothTime = .2f;

    /// <summary>Degrees to each side.</summary>
    public float lookRangeMaxAngle = 89;

    protected double lastBlinkTime = double.NegativeInfinity;

    readonly Attention attention;
    Coroutine? autoBlink;
    Coroutine? earFlicks;
    Neck? neck;
    bool flicksEars;

    /// <summary>What others look at: its head, or the whole of one that shows none.</summary>
    public Transform HeadTransform => headTransform.OrNull() ?? Transform;

    /// <summary>Stays until somebody clears it, or until the animal has been carried about.</summary>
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

    /// <summary>Puts the neck back into its pose at once, and that of whoever rides it: nobody should see it swing.</summary>
    public override void ResetNeckRotations()
    {
        neck?.Reset();
        MountedHuman.OrNull()?.ResetNeckRotations();
    }

    /// <summary>Only when it stands or hangs has it the calm for that.</summary>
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

    /// <summary>From now on; twice in a row now and then.</summary>
    public void FlickEarsOccasionally()
    {
        flicksEars = true;
        Restart(ref earFlicks, FlickEarsAtIntervals());
    }

    protected virtual void LookAtTarget()
    {
        if (neck is null) return;
        neck.ResetIdleBones();
        var target = ObjectOfInterest.OrNull();
        var position = target is null ? attention.Place : neck.ClampToFront(target.Position);
        float seconds = target is null ? lookAroundSmoothTime : lookAtTargetSmoothTime;
        float angle = neck.Follow(CanLookAround() ? position : null, lookRangeMaxAngle, seconds, isSudden: isDragged);
        if (angle > MinBlinkAngle && Time.Now - lastBlinkTime >= BlinkPause) BlinkEyes();
    }

    void LookAroundIfBored()
    {
        if (!ObjectOfInterest.IsAlive()) LookAround();
    }

    void StartLookingAround()
    {
        attention.Begin();
        Restart(ref autoBlink, BlinkAtIntervals());
        if (flicksEars) Restart(ref earFlicks, FlickEarsAtIntervals());
    }

    IEnumerator<Wait> BlinkAtIntervals()
    {
        while (true)
        {
            yield return Wait.Seconds(Chance.Range(2, 4f));
            if (Time.Now - lastBlinkTime > BlinkPause) BlinkEyes();
        }
    }

    IEnumerator<Wait> FlickEarsAtIntervals()
    {
        bool isSecond = false;
        while (true)
        {
            // Never three in a row.
            isSecond = !isSecond && Chance.Range(0, 5) == 0;
            yield return Wait.Seconds(isSecond ? .2f : Chance.Range(4, 8f));
            EarFlick();
        }
    }
}
