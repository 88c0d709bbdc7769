namespace Mobbi;

/// <summary>
/// Turns the neck of a character toward what it looks at, after animation has moved everything else: it looks around by itself, unless
/// something interests it.
/// </summary>
public abstract class AbstractCharacterHead : Component, IHeadController
{
    /// <summary>From the head, which faces its z axis, down to the base of the neck. Usually there is one.</summary>
    public Transform[] neckSegments = [];

    /// <summary>Seconds that the neck takes when it looks around, and when it looks at something.⧉2</summary>
    public float lookAroundSmoothTime = .65f;
    public float lookAtTargetSmoothTime = .2f;

    /// <summary>Degrees to each side.</summary>
    public float lookRangeMaxAngle = 45;

    readonly Attention attention;
    Neck? neck;
    Renderer? body;
    bool wasFarOff;

    protected AbstractCharacterHead() => attention = new(this);

    /// <summary>Stays until somebody clears it.</summary>
    public Transform? ObjectOfInterest
    {
        get => attention.ObjectOfInterest;
        set => attention.ObjectOfInterest = value;
    }

    /// <summary>Switched off, the neck drifts back to its pose and then stays there.</summary>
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

    public void SetMinLookRange(Vector3 range) => lookRangeMin = range;

    public void SetMaxLookRange(Vector3 range) => lookRangeMax = range;

    /// <inheritdoc cref="Attention.LookAtFor"/>
    public void SetTemporaryObjectOfInterest(Transform transformOfInterest, float timeOut, bool overrideCurrent) =>
        attention.LookAtFor(transformOfInterest, timeOut, overrideCurrent);

    /// <inheritdoc cref="Attention.LookAround"/>
    public void LookAround() => attention.LookAround();

    /// <summary>Puts the neck back into its pose at once, for jumps, turns and other moments when nobody should see it swing.</summary>
    public void ResetNeckRotations()
    {
        if (neck?.Reset() != true)
            Log.Warning($"[{Title}::ResetNeckRotations] Called at bad time ({(neck is null ? "there is no neck yet" : "a bone is gone")})");
    }

    private protected abstract string Title { get; }

    protected override void OnCreated() => neck = neckSegments.Length > 0 ? new(Transform, neckSegments) : null;

    protected override void OnStarted() => body = this.Get<RiggedModelRenderer>();

    protected override void OnEnabled() => attention.Begin();

    protected override void OnDisabled() => attention.End();

    protected override void OnLateUpdate()
    {
        bool isBack = wasFarOff;
        wasFarOff = body is { IsFarOff: true };
        if (neck is null || wasFarOff) return;
        // The body may have turned meanwhile, and the head is not to swing after it.
        if (isBack) neck.Reset();
        else neck.Rest();
        var target = ObjectOfInterest.OrNull();
        var position = target is null ? attention.Place : neck.ClampToFront(target.Position);
        neck.Follow(CanLookAround ? position : null, lookRangeMaxAngle, target is null ? lookAroundSmoothTime : lookAtTargetSmoothTime);
    }
}
