namespace Mobbi.ConstructionSite;

/// <summary>Fetches segments of the tower, watches the crane and cheers. Seated in the crane or on its ball he gets dizzy.</summary>
public sealed class KeepOnWrecker : SiteWorker
{
    /// <summary>Seconds of screaming, in one swing or several, after which he is sick.</summary>
    const float SecondsUntilSick = 3;

    /// <summary>How far those who watch may stand beside their places before the next ones count as taken, too.</summary>
    const float SpotTolerance = .1f;

    static double lastFootstepTime;

    public Transform itemHoldParent = null!;
    public SoundSource screamSource = null!;
    public string joyClips = "vo_character_hooray";
    public string uffClips = "vo_character_effort";
    public string vomitClips = "vo_character_vomit";

    Transform? prevTurnToTransform;
    bool isBusy;
    bool isInWaitMode;
    float screamSeconds;

    static KeepOnWreckingActivityController Site => KeepOnWreckingActivityController.Instance;

    static WreckingCrane Crane => Site.wreckingCrane;

    Transform CameraTransform => Camera.For(this).Transform;

    public override bool CanBeDragged => !isBusy;

    public void BuildTowerSegment(SceneObject towerSegment) => Do(task => BuildTowerSegmentCoroutine(task, towerSegment));

    public void Celebrate(bool doVO)
    {
        StopTask();
        animator.SetTrigger(Chance.Range(0, 3) != 0 ? "Happy" : "Jump");
        if (doVO) Say(joyClips);
    }

    public void SetAngularSpinSpeed(float angularSpinSpeed) =>
        animator.SetFloat("angularSpinSpeed", MathF.Min(MathF.Abs(angularSpinSpeed), 200));

    public override bool IsIdle() => base.IsIdle() && !isBusy;

    /// <summary>The operator says hello to the viewer, and the others to the operator.</summary>
    public override void WaveAt(Transform waveTarget)
    {
        SetTemporaryObjectOfInterest(waveTarget, 3, overrideCurrent: true);
        animator.SetTrigger("Wave");
        ResetTrigger("Wave", .2f);
        if (Crane.Operator == this == (waveTarget == CameraTransform)) PlayOnce(hiClip);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (!isInAir && SnapPeg is null) RestartWatching();
    }

    public override void Land()
    {
        base.Land();
        if (Site.wreckTower.IsStanding) RestartWatching();
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (isInAir) return;
        Say(isBusy ? uffClips : "vo_character_giggle");
        if (!isBusy) animator.SetTrigger("Tickle");
        if (isInWaitMode) WaitMode();
    }

    public override void PlayFootStepAudioClip()
    {
        if (Math.Abs(Time.Now - lastFootstepTime) <= .05) return;
        lastFootstepTime = Time.Now;
        base.PlayFootStepAudioClip();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.EventReached += mark =>
        {
            if (mark == SiteMoves.Puke) Say(vomitClips);
        };
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        bool screams = animator.IsInState("ani_cs_SittingScreaming");
        if (screams && !screamSource.IsPlaying) screamSource.Play();
        if (!screams && screamSource.IsPlaying) screamSource.Stop();
        if (screams) screamSeconds += Time.Delta;
        else if (SnapPeg is null) screamSeconds = 0;
        else if (screamSeconds > SecondsUntilSick)
        {
            screamSeconds = 0;
            animator.SetTrigger("Sick");
        }
    }

    void RestartWatching()
    {
        prevTurnToTransform = null;
        WaitMode();
    }

    void WaitMode()
    {
        if (Site.wreckTower.CurrentStructure is { IsWrecked: false }) Do(WaitModeCoroutine);
    }

    IEnumerator<Wait> BuildTowerSegmentCoroutine(CharacterTask task, SceneObject segment)
    {
        var tower = Site.wreckTower;
        ObjectOfInterest = null;
        isBusy = true;
        task.Reservations.Acquire(segment, () =>
        {
            if (isBusy) Site.OrNull()?.AssignSegment(segment, 0);
            isBusy = false;
            animator.SetBool("isHoldingItem", false);
        });
        yield return Wait.For(WalkTo(tower.GetBrickPickupPosition(), 2 * walkMaxSpeed, within: .8f));
        PickUp(segment.Transform);
        yield return Wait.For(WalkTo(tower.Transform.Position.Add(z: -2), walkMaxSpeed, within: .8f));
        isBusy = false;
        task.Reservations.Release(segment);
        animator.SetTrigger("PutDownItem");
        Say(uffClips);
        Run(AnimateThrowSegmentCoroutine(segment.Transform));
        yield return Wait.Seconds(.1f);

        SetNavAgentPriority(1);
        if (Chance.Range(0, 3) != 0) CallAfter(.5f, () => Say(joyClips));
        task.Reservations.Acquire(RequiredWalker, Halt);
        Vector3 position;
        do
        {
            WalkToward(position = GetClosestAvailableSpot(Site.observeRef.Position, 2 * RequiredWalker.Radius + .25f), 2 * walkMaxSpeed);
            yield return Wait.Frame;
        }
        while (!RequiredWalker.HasArrived || !IsNear(position, .15f));
        SetNavAgentPriority(0);
        RestartWatching();
    }

    void PickUp(Transform segment)
    {
        float min = segment.Children.Min(static brick => brick.LocalPosition.Y);
        segment.Parent = itemHoldParent;
        segment.SetLocal(new(0, -.757f, .301f), Angle.Euler(81.15f, 0, 0), Vector3.One);
        segment.Position -= segment.Up * min;
        segment.Object.IsActive = true;
        animator.SetBool("isHoldingItem", true);
    }

    static IEnumerator<Wait> AnimateThrowSegmentCoroutine(Transform segment)
    {
        var tower = Site.wreckTower;
        segment.Parent = null;
        float seconds = Vector3.Distance(segment.Position, tower.Transform.Position) * .02f + .3f;
        yield return segment.Fly(tower.Transform.Position, seconds, .5f, tower.Transform.Rotation);
        // The bricks must have come to rest before they are set free.
        yield return Wait.Seconds(3 * Time.PhysicsStep);
        tower.AddSegment(segment.Object);
    }

    /// <summary>The first free place in a row that grows from its middle to the left and the right in turn.</summary>
    Vector3 GetClosestAvailableSpot(Vector3 targetPoint, float socialDistanceRadius)
    {
        for (int i = 0; ; i++)
        {
            var position = targetPoint.Add(x: (i + 1) / 2 * (i % 2 == 1 ? -1 : 1) * (socialDistanceRadius + SpotTolerance));
            bool isTaken = false;
            foreach (var other in Site.keepOnWreckers)
                isTaken |= other != this && other.CurrentWalkSpeed == 0 && other.IsNear(position, socialDistanceRadius);
            if (!isTaken) return position;
        }
    }

    IEnumerator<Wait> WaitModeCoroutine(CharacterTask task)
    {
        task.CanBeDoneAnywhere = true;
        var cabin = Crane.cabinTransform;
        float craneWatchTime = 3 + .1f * (Array.IndexOf(Site.keepOnWreckers, this) % 4);
        Transform? turnedTo = null;
        isInWaitMode = true;
        try
        {
            while (!IsIdle()) yield return Wait.Frame;
            while (true)
            {
                for (double played = double.NegativeInfinity; Crane.IsInUse || Time.Now - played < craneWatchTime;)
                {
                    Face(cabin);
                    ObjectOfInterest = Crane.wreckingBall.Transform;
                    if (Crane.IsInUse) played = Time.Now;
                    yield return Wait.Frame;
                }
                bool toCabin = prevTurnToTransform is null ? Chance.Range(0, 3) != 0 : prevTurnToTransform == CameraTransform;
                if (Face(toCabin ? cabin : CameraTransform) && toCabin) Run(TurnToAndWave());
                if (!toCabin) SetTemporaryObjectOfInterest(CameraTransform, 3, overrideCurrent: true);
                yield return Wait.Until(() => Crane.IsInUse, atMost: Chance.Range(3, 5f));
            }
        }
        finally { isInWaitMode = false; }

        bool Face(Transform target)
        {
            if (turnedTo == target) return false;
            TurnTo(turnedTo = prevTurnToTransform = target);
            return true;
        }
    }

    IEnumerator<Wait> TurnToAndWave()
    {
        yield return Wait.Seconds(.25f);
        while (isInWaitMode && !IsIdle()) yield return Wait.Frame;
        if (!isInWaitMode) yield break;
        WaveAt(Crane.cabinTransform);
        yield return Wait.Seconds(.75f);
        if (isInWaitMode) Crane.Operator?.WaveAt(HeadTransform);
    }
}
