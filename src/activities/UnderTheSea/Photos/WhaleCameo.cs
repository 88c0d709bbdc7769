namespace Mobbi.UnderTheSea;

/// <summary>What both whales do as visitors: they swim to a waiting place, face the middle, take no touch while busy, and leave.</summary>
public abstract class WhaleCameo : Animal, ISnapHappyCameo
{
    protected const float snapSmoothTimeDrag = .25f;
    protected const float FastDrag = .5f;

    protected readonly RunToken turnToken = new();
    protected bool isPerformingInteraction;
    protected bool isExiting;
    protected float rotVelocity;
    protected float snapRotVelocityDrag;

    Coroutine? swimming;
    Coroutine? returning;
    bool doForceExit;

    public bool CanExit => !isPerformingInteraction && !IsDragged;

    /// <summary>Whether it answers a finger now.</summary>
    public bool IsFree => !isPerformingInteraction && !isExiting;

    public abstract SnapHappySeaController.AnimalChoice Type { get; }

    protected static SnapHappySeaController Sea => SnapHappySeaController.Instance;

    public abstract void Exit(SnapHappySeaController.Direction direction);

    public virtual void Destroy() => Object.Destroy();

    public void ForceExit() => doForceExit = true;

    public override void OpenEyes() { }

    public override void CloseEyes() { }

    public override void BlinkEyes() { }

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (!IsFree) return;
        base.OnPointerDown(eventData);
        ResetTimer();
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (!IsFree || IsDragged || eventData != touchEventData) return;
        base.OnBeginDrag(eventData);
        StopSwimming();
        returning?.Stop();
    }

    // It swims, and makes room for nobody.
    protected override bool IsOnFloor => false;

    protected override void SetInAirAnimationState() { }

    protected override void SetDraggedAnimationState() { }

    /// <summary>The child plays with it: it stays, unless it has been told to go.</summary>
    protected void ResetTimer()
    {
        if (!doForceExit) Sea.ResetTimer();
    }

    protected bool IsSwimming => swimming is { IsRunning: true };

    protected void StopSwimming() => swimming?.Stop();

    protected void Swim(IEnumerator<Wait> swim)
    {
        StopSwimming();
        returning?.Stop();
        swimming = Run(swim);
    }

    /// <param name="speedMultiplier">Seconds for each unit of the way.</param>
    protected void SwimToWaitingPosition(bool closerPoint, float speedMultiplier, Action? thenWhat = null)
    {
        var target = Sea.babyWhalePositions.PickByDistance(Transform.Position, closerPoint);
        Swim(SwimToPosition(target, Vector3.Distance(Transform.Position, target) * speedMultiplier, thenWhat));
    }

    /// <summary>
    /// After a drag: turns to the middle, and later swims back, as soon as it is not busy. It may have been put beside the picture.
    /// </summary>
    protected void SwimBackAfter(float seconds)
    {
        if (!IsFree) return;
        ResetTimer();
        TurnTo();
        Restart(ref returning, Later());

        IEnumerator<Wait> Later()
        {
            yield return Wait.Seconds(seconds);
            while (isPerformingInteraction) yield return Wait.Frame;
            returning = null;
            SwimToWaitingPosition(closerPoint: true, .6f);
        }
    }

    protected abstract IEnumerator<Wait> SwimToPosition(Vector3 target, float duration, Action? thenWhat);

    protected void TurnTo() => Run(TurnToCoroutine(SnapHappySeaController.FacingCentre(Transform)));

    protected virtual void HandleTurned() => ResetTimer();

    protected void EyesClosed(float seconds)
    {
        animator.SetBool("eyesClosed", true);
        CallAfter(seconds, () => animator.SetBool("eyesClosed", false));
    }

    protected void PlayAfter(float seconds, SoundClip clip) => CallAfter(seconds, () => Sea.Play(clip));

    IEnumerator<Wait> TurnToCoroutine(Quaternion target)
    {
        var run = turnToken.Next();
        var from = Transform.Rotation;
        yield return Over(1, progress => Transform.Rotation = Blend.Lerp(from, target, progress), asLongAs: () => !IsDragged
            && run.IsNewest);
        HandleTurned();
    }
}
