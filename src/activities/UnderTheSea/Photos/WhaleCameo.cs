namespace Mobbi.UnderTheSea;

/// <summary>
/// Base class for whales that visit the photo scene. They swim to a waiting position and turn towards the centre of the screen. They ignore
/// touches during an interaction.
/// </summary>
public abstract class WhaleCameo : Animal, ISnapHappyCameo
{
    protected const float snapSmoothTimeDrag = .25f;

    /// <summary>Minimum drag speed for the whale to turn in the direction of the drag, in units per second.</summary>
    protected const float FastDrag = .5f;

    protected readonly GenerationCounter turns = new();
    protected bool isPerformingInteraction;
    protected bool isExiting;
    protected float snapRotVelocityDrag;

    float rotVelocity;
    Coroutine? swimming;
    Coroutine? returning;
    bool doForceExit;

    public bool CanExit => !isPerformingInteraction && !IsDragged;

    /// <summary>Whether the whale responds to touches.</summary>
    public bool IsAvailable => !isPerformingInteraction && !isExiting;

    public abstract SnapHappySeaController.AnimalChoice Type { get; }

    /// <summary>Delay between a drag and the whale's return to a waiting position, in seconds.</summary>
    protected abstract float RestSeconds { get; }

    protected static SnapHappySeaController Sea => SnapHappySeaController.Instance;

    // False, because whales swim and therefore do not step aside for other characters.
    protected override bool IsFreeOnFloor => false;

    protected bool IsSwimming => swimming is { IsRunning: true };

    public abstract void Exit(SnapHappySeaController.Direction direction);

    public virtual void Destroy() => Object.Destroy();

    public void ForceExit() => doForceExit = true;

    public override void OpenEyes() { }

    public override void CloseEyes() { }

    public override void BlinkEyes() { }

    public override void OnPointerDown(PointerEvent pointer)
    {
        if (!IsAvailable) return;
        base.OnPointerDown(pointer);
        ResetTimer();
    }

    public override void OnBeginDrag(PointerEvent pointer)
    {
        if (!IsAvailable || IsDragged || pointer != touchEventData) return;
        base.OnBeginDrag(pointer);
        StopSwimming();
        returning?.Stop();
    }

    /// <summary>Smoothly turns the whale towards a rotation. Call this once per frame.</summary>
    /// <param name="seconds">Smoothing time, in seconds.</param>
    internal void TurnTowards(Quaternion rotation, float seconds) => Transform.TurnTowards(rotation, ref rotVelocity, seconds);

    protected override void HandleOnDragEnd(PointerEvent pointer) => SwimBackAfter(RestSeconds);

    internal void CloseEyesFor(float seconds)
    {
        animator.SetBool("eyesClosed", true);
        CallAfter(seconds, () => animator.SetBool("eyesClosed", false));
    }

    internal void PlaySoundAfter(float seconds, SoundClip clip) => CallAfter(seconds, () => Sea.Play(clip));

    protected override void SetInAirAnimationState() { }

    protected override void SetDraggedAnimationState() { }

    /// <summary>Restarts the whale's departure timer. Does nothing after <see cref="ForceExit"/>.</summary>
    protected void ResetTimer()
    {
        if (!doForceExit) Sea.ResetTimer();
    }

    /// <summary>Runs an interaction, during which the whale ignores touches.</summary>
    protected void Perform(IEnumerator<Wait> interaction)
    {
        RunCoroutine(IgnoreTouchesDuring());

        IEnumerator<Wait> IgnoreTouchesDuring()
        {
            isPerformingInteraction = true;
            yield return Wait.For(interaction);
            isPerformingInteraction = false;
        }
    }

    protected void StopSwimming() => swimming?.Stop();

    protected void StartSwimming(IEnumerator<Wait> swim)
    {
        StopSwimming();
        returning?.Stop();
        swimming = RunCoroutine(swim);
    }

    /// <summary>Makes the whale swim to a waiting position.</summary>
    /// <param name="speedMultiplier">Travel time per unit of distance, in seconds.</param>
    /// <param name="closerPoint">Whether to choose the closest waiting position instead of the furthest.</param>
    protected void SwimToWaitingPosition(bool closerPoint, float speedMultiplier, Action? onComplete = null)
    {
        var places = Sea.babyWhalePositions;
        var target = closerPoint ? places.GetNearestPosition(Transform.Position) : places.GetFarthestPosition(Transform.Position);
        StartSwimming(SwimToPosition(target, Vector3.Distance(Transform.Position, target) * speedMultiplier, onComplete));
    }

    /// <summary>
    /// Turns the whale towards the centre of the screen, and sends it to a waiting position after a delay. Called after a drag, in case the
    /// player has dropped the whale off-screen.
    /// </summary>
    /// <param name="seconds">Delay in seconds.</param>
    void SwimBackAfter(float seconds)
    {
        if (!IsAvailable) return;
        ResetTimer();
        TurnTo();
        Restart(ref returning, SwimBack());

        IEnumerator<Wait> SwimBack()
        {
            yield return Wait.Seconds(seconds);
            while (isPerformingInteraction) yield return Wait.NextFrame;
            SwimToWaitingPosition(closerPoint: true, speedMultiplier: .6f);
        }
    }

    protected abstract IEnumerator<Wait> SwimToPosition(Vector3 target, float duration, Action? onComplete);

    /// <summary>Turns the whale towards the centre of the screen.</summary>
    protected void TurnTo() => RunCoroutine(TurnToCoroutine(SnapHappySeaController.GetRotationToCentre(Transform)));

    /// <summary>Restarts the whale's departure timer. Called when the whale has turned towards the centre of the screen.</summary>
    protected virtual void HandleTurned() => ResetTimer();

    IEnumerator<Wait> TurnToCoroutine(Quaternion target)
    {
        var turn = turns.StartNew();
        var start = Transform.Rotation;
        yield return Over(1, progress => Transform.Rotation = Blend.Lerp(start, target, progress),
            asLongAs: () => !IsDragged && turn.IsCurrent);
        HandleTurned();
    }
}
