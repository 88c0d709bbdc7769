namespace Mobbi;

/// <summary>
/// Base class for a character's head. Turns the neck, so that the character looks at an object of interest or around at random.
/// </summary>
public abstract class AbstractCharacterHead : Component, IHeadController
{
    /// <summary>Neck bones from the head down, usually only one. The first one is the head itself and faces along its z axis.</summary>
    public Transform[] neckSegments = [];

    /// <summary>Smoothing time for head turns while the character looks around, in seconds.</summary>
    public float lookAroundSmoothTime = .65f;

    /// <summary>Smoothing time for head turns towards the <see cref="ObjectOfInterest"/>, in seconds.</summary>
    public float lookAtTargetSmoothTime = .2f;

    /// <summary>Maximum angle of the head to each side, in degrees.</summary>
    public float lookRangeMaxAngle = 45;

    readonly Attention attention;
    Neck? neck;
    Renderer? body;
    bool isFarOff;

    protected AbstractCharacterHead() => attention = new(this);

    /// <summary>Object that the character looks at. Null to look around at random.</summary>
    public Transform? ObjectOfInterest
    {
        get => attention.ObjectOfInterest;
        set => attention.ObjectOfInterest = value;
    }

    /// <summary>Whether the character may turn its head. If false, the neck returns to its rest pose.</summary>
    public virtual bool CanLookAround { get; set; } = true;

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

    protected override void OnCreated() => neck = neckSegments.Length > 0 ? new(Transform, neckSegments) : null;

    protected override void OnStarted() => body = this.Get<RiggedModelRenderer>();

    protected override void OnEnabled() => attention.ResumeLookingAround();

    protected override void OnLateUpdate()
    {
        bool wasFarOff = isFarOff;
        isFarOff = body is { IsFarOff: true };
        if (neck is null || isFarOff) return;
        // The body may have turned while the character was far off the screen. The head must not catch up with this rotation visibly.
        if (wasFarOff) neck.TrySnapToRestPose();
        else neck.ApplyRestPose();
        TurnHead(neck);
    }

    // Turns the head towards the object of interest or, if there is none, towards a random point.
    void TurnHead(Neck neck)
    {
        var target = ObjectOfInterest.AliveOrNull();
        var lookPosition = target is null ? attention.RandomPosition : neck.ClampToFront(target.Position);
        float smoothTime = target is null ? lookAroundSmoothTime : lookAtTargetSmoothTime;
        neck.TurnTowards(CanLookAround ? lookPosition : null, lookRangeMaxAngle, smoothTime);
    }

    /// <inheritdoc cref="Attention.LookAround"/>
    public void LookAround() => attention.LookAround();

    /// <inheritdoc cref="Attention.LookAtFor"/>
    public void SetTemporaryObjectOfInterest(Transform transformOfInterest, float timeOut, bool overrideCurrent) =>
        attention.LookAtFor(transformOfInterest, timeOut, overrideCurrent);

    public void SetMinLookRange(Vector3 range) => lookRangeMin = range;

    public void SetMaxLookRange(Vector3 range) => lookRangeMax = range;

    /// <summary>Snaps the neck to its rest pose without smoothing. Use this when the character jumps or turns.</summary>
    public void ResetNeckRotations()
    {
        if (neck?.TrySnapToRestPose() == true) return;
        string reason = neck is null ? "there is no neck yet" : "a bone is gone";
        Log.Warning($"[{LogName}::ResetNeckRotations] Called at bad time ({reason})");
    }

    /// <summary>Name of the class for log messages.</summary>
    private protected abstract string LogName { get; }

    protected override void OnDisabled() => attention.StopLookingAround();
}
