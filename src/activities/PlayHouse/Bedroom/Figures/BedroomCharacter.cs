namespace Mobbi.PlayHouse;

/// <summary>Base class for the kid and the parent in the bedroom, who can hop onto snap pegs, yawn and play the guitar.</summary>
abstract class BedroomCharacter : Human, IGuitarist
{
    public BedroomController room = null!;

    /// <summary>Hold point for the guitar.</summary>
    public Transform guitarHolder = null!;

    public SoundClip guitarClip = null!;
    public SoundClip surpriseClip = null!;
    public SoundClip[] yawnClips = [];
    public KeyframeCurve hopCurve = HouseCurves.Hop;

    /// <summary>Z coordinate of the character while it is dragged, and after it has got up.</summary>
    public float dragZ;

    /// <summary>
    /// Whether the character is busy with an animation, such as a yawn or a laugh. Until it ends, no other such animation can start.
    /// </summary>
    protected bool isPerformingInteraction;

    Coroutine? performance;
    Coroutine? hopping;
    BedroomGuitar? bedroomGuitar;

    public Transform AttachPoint => guitarHolder;
    public bool IsHoldingGuitar => bedroomGuitar is not null;

    public abstract bool CanHoldGuitar { get; }

    protected bool IsHopping => hopping is { IsRunning: true };

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, dragZ));

    /// <summary>Makes the character hop onto a snap peg and sit down. Has no effect during another hop.</summary>
    public void HopOnto(BaseSnapPeg peg) => HopTo(peg.Transform.Position, () =>
    {
        if (CanSitOn(peg)) SitOn(peg);
        else StepDown();
    });

    void HopTo(Vector3 position, Action? callback = null)
    {
        if (!IsHopping) hopping = HopToRoutine(position, callback);
    }

    Coroutine HopToRoutine(Vector3 position, Action? callback)
    {
        const float Seconds = .25f;
        const float Height = .8f;
        var start = Transform.Position;
        return Over(Seconds, progress =>
        {
            float t = Easing.Cubic.Out(progress);
            Transform.Position = Vector3.Lerp(start, position, t).Add(y: Height * hopCurve.Evaluate(t));
        }, onComplete: callback);
    }

    public virtual void HoldGuitar(BedroomGuitar guitar)
    {
        bedroomGuitar = guitar;
        guitar.AttachTo(AttachPoint);
        animator.SetBool("PlayingGuitar", true);
        room.audio.PlayGuitar(guitarClip);
        TurnToCamera();
    }

    public void ReleaseGuitar()
    {
        if (bedroomGuitar is null) return;
        room.audio.StopGuitar();
        animator.SetBool("PlayingGuitar", false);
        bedroomGuitar.Transform.Parent = null;
        bedroomGuitar = null;
    }

    public virtual void Yawn()
    {
        if (isPerformingInteraction) return;
        room.CancelTimeOut();
        var sound = room.PlayOneShot(GameRandom.Pick(yawnClips));
        StartPerformance(YawnRoutine(sound.Duration()));
    }

    IEnumerator<Wait> YawnRoutine(float duration)
    {
        ExpressionChange(HumanExpression.Yawning, duration);
        HandleYawn(duration);
        yield return Wait.Seconds(duration);
        ExpressionChange(HumanExpression.Thoughtful, 2 * duration);
        SetTemporaryObjectOfInterest(Camera.GetCameraOf(this).Transform, 2 * duration, overrideCurrent: true);
        yield return Wait.Seconds(2 * duration);
    }

    public virtual void ShowSurpriseAt(Transform target)
    {
        if (!isPerformingInteraction) StartPerformance(BeSurprised(target));
    }

    IEnumerator<Wait> BeSurprised(Transform target)
    {
        const float LookSeconds = 1;
        ExpressionChange(HumanExpression.Surprised, seconds: 2 * LookSeconds);
        room.PlayOneShot(surpriseClip);
        SetTemporaryObjectOfInterest(target, LookSeconds, overrideCurrent: true);
        yield return Wait.Seconds(LookSeconds);
        SetTemporaryObjectOfInterest(Camera.GetCameraOf(this).Transform, timeOut: .5f, overrideCurrent: true);
        yield return Wait.Seconds(LookSeconds);
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        room.CancelTimeOut();
        base.OnPointerDown(eventData);
    }

    public override void OnPointerUp(PointerEvent eventData)
    {
        room.CancelTimeOut();
        base.OnPointerUp(eventData);
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        room.CancelTimeOut();
        if (!IsHopping) base.OnBeginDrag(eventData);
    }

    protected override void HandleActionsCancelled()
    {
        base.HandleActionsCancelled();
        var guitar = bedroomGuitar;
        ReleaseGuitar();
        guitar?.SnapBack();
    }

    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData) =>
        Transform.SetPose(room.Dimensions.ClampPosition(position), rotation);

    /// <summary>Makes the character leave its seat, and hop to the floor in front of it.</summary>
    protected void StepDown()
    {
        LeaveSeat();
        hopping = null;
        HopTo(FindLandingPosition());
    }

    // Returns the position on the floor in front of the character. If another character stands there, returns the position beside it.
    Vector3 FindLandingPosition()
    {
        const float MinDistance = 1.2f;
        var position = new Vector3(Transform.Position.X, floorLevel, dragZ);
        var other = Array.Find(room.Characters,
            other => other != this && Vector3.Distance(other.Transform.Position, position) < MinDistance);
        if (other is null) return position;
        float otherX = other.Transform.Position.X;
        return position with { X = position.X < otherX ? otherX - MinDistance : otherX + MinDistance };
    }

    protected void StartPerformance(IEnumerator<Wait> steps) => Restart(ref performance, RunSteps(steps));

    IEnumerator<Wait> RunSteps(IEnumerator<Wait> steps)
    {
        isPerformingInteraction = true;
        try
        {
            yield return Wait.For(steps);
        }
        finally
        {
            steps.Dispose();
            isPerformingInteraction = false;
        }
    }

    protected static IEnumerator<Wait> Pause(float seconds)
    {
        yield return Wait.Seconds(seconds);
    }

    protected void StopPerformance() => performance?.Stop();

    protected virtual void HandleYawn(float duration) { }
}
