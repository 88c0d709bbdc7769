namespace Mobbi.ConstructionSite;

/// <summary>
/// Component for a builder who carries segments to the tower, watches the crane and cheers. When he sits on the crane or the wrecking ball,
/// he screams while it moves fast, and may vomit afterwards.
/// </summary>
public sealed class KeepOnWrecker : SiteWorker
{
    /// <summary>Total duration of screaming after which the builder vomits, in seconds.</summary>
    const float SecondsUntilSick = 3;

    /// <summary>
    /// Extra distance between the places of watching builders, in units. Without it, a builder who stands slightly off his place would
    /// block the next one.
    /// </summary>
    const float SpotTolerance = .1f;

    /// <summary>Game time of the most recent footstep sound of any builder, in seconds.</summary>
    static double lastFootstepTime;

    public Transform itemHoldParent = null!;
    public SoundSource screamSource = null!;
    public string joyClips = "vo_character_hooray";
    public string uffClips = "vo_character_effort";
    public string vomitClips = "vo_character_vomit";

    /// <summary>Object towards which the watching builder last turned, or null.</summary>
    Transform? prevTurnToTransform;

    /// <summary>Object that the builder has faced since he began to watch the crane, or null if he has not turned yet.</summary>
    Transform? facedTarget;

    /// <summary>Whether the builder is fetching a tower segment or carrying it to the tower.</summary>
    bool isBusy;

    /// <summary>Whether the builder is watching the crane.</summary>
    bool isInWaitMode;

    float screamSeconds;

    static KeepOnWreckingActivityController Controller => KeepOnWreckingActivityController.Instance;

    static WreckingCrane Crane => Controller.wreckingCrane;

    Transform CameraTransform => Camera.GetCameraOf(this).Transform;

    public override bool CanBeDragged => !isBusy;

    public void BuildTowerSegment(SceneObject towerSegment) => Do(task => BuildTowerSegmentCoroutine(task, towerSegment));

    public void Celebrate(bool doVO)
    {
        StopTask();
        animator.SetTrigger(IsLuckyTwiceInThree() ? "Happy" : "Jump");
        if (doVO) PlayVoice(joyClips);
    }

    public void SetAngularSpinSpeed(float angularSpinSpeed)
    {
        const float MaxSpinSpeed = 200;
        animator.SetFloat("angularSpinSpeed", MathF.Min(MathF.Abs(angularSpinSpeed), MaxSpinSpeed));
    }

    public override bool IsIdle() => base.IsIdle() && !isBusy;

    /// <summary>
    /// Makes the builder wave. The wave is silent, except when the crane operator waves at the camera, or another builder waves at the
    /// crane.
    /// </summary>
    public override void WaveAt(Transform waveTarget)
    {
        SetTemporaryObjectOfInterest(waveTarget, timeOut: 3, overrideCurrent: true);
        animator.SetTrigger("Wave");
        ResetTrigger("Wave", delay: .2f);
        bool isOperator = Crane.Operator == this;
        bool wavesAtPlayer = waveTarget == CameraTransform;
        bool isAudible = isOperator == wavesAtPlayer;
        if (isAudible) PlayOnce(hiClip);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        if (!isInAir && SnapPeg is null) RestartWatching();
    }

    public override void Land()
    {
        base.Land();
        if (Controller.wreckTower.IsStanding) RestartWatching();
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (isInAir) return;
        PlayVoice(isBusy ? uffClips : "vo_character_giggle");
        if (!isBusy) animator.SetTrigger("Tickle");
        if (isInWaitMode) WaitMode();
    }

    public override void PlayFootStepAudioClip()
    {
        const double MinFootstepInterval = .05;
        if (Math.Abs(Time.Now - lastFootstepTime) <= MinFootstepInterval) return;
        lastFootstepTime = Time.Now;
        base.PlayFootStepAudioClip();
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.EventReached += eventName =>
        {
            if (eventName == SiteAnimators.Puke) PlayVoice(vomitClips);
        };
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        bool isScreaming = animator.IsInState("ani_cs_SittingScreaming");
        if (isScreaming && !screamSource.IsPlaying) screamSource.Play();
        if (!isScreaming && screamSource.IsPlaying) screamSource.Stop();
        UpdateSickness(isScreaming);
    }

    /// <summary>
    /// Makes the builder vomit after he has screamed long enough on the crane or the wrecking ball. The time restarts when he leaves the
    /// seat.
    /// </summary>
    void UpdateSickness(bool isScreaming)
    {
        if (isScreaming) screamSeconds += Time.Delta;
        else if (SnapPeg is null) screamSeconds = 0;
        else if (screamSeconds > SecondsUntilSick)
        {
            screamSeconds = 0;
            animator.SetTrigger("Sick");
        }
    }

    /// <summary>Returns true with a probability of two thirds.</summary>
    static bool IsLuckyTwiceInThree() => GameRandom.Range(0, 3) != 0;

    void RestartWatching()
    {
        prevTurnToTransform = null;
        WaitMode();
    }

    void WaitMode()
    {
        if (Controller.wreckTower.CurrentStructure is { IsWrecked: false }) Do(WaitModeCoroutine);
    }

    /// <summary>
    /// Coroutine of a task in which the builder fetches a segment, throws it onto the tower, and walks back to watch the crane.
    /// </summary>
    IEnumerator<Wait> BuildTowerSegmentCoroutine(CharacterTask task, SceneObject segment)
    {
        var tower = Controller.wreckTower;
        ObjectOfInterest = null;
        isBusy = true;
        task.Reservations.Reserve(segment, () => LetGoOf(segment));
        yield return Wait.For(WalkTo(tower.GetBrickPickupPosition(), 2 * walkMaxSpeed, within: .8f));

        PickUp(segment.Transform);
        yield return Wait.For(WalkTo(tower.Transform.Position.Add(z: -2), walkMaxSpeed, within: .8f));

        isBusy = false;
        task.Reservations.Release(segment);
        animator.SetTrigger("PutDownItem");
        PlayVoice(uffClips);
        RunCoroutine(AnimateThrowSegmentCoroutine(segment.Transform));
        yield return Wait.Seconds(.1f);

        SetNavAgentPriority(1);
        if (IsLuckyTwiceInThree()) CallAfter(.5f, () => PlayVoice(joyClips));
        task.Reservations.Reserve(RequiredWalker, Halt);
        float spacing = 2 * RequiredWalker.Radius + .25f;
        Vector3 position;
        do
        {
            position = GetClosestAvailableSpot(Controller.observeRef.Position, spacing);
            SetWalkDestination(position, 2 * walkMaxSpeed);
            yield return Wait.NextFrame;
        }
        while (!RequiredWalker.HasArrived || !IsNear(position, .15f));
        SetNavAgentPriority(0);
        RestartWatching();
    }

    void LetGoOf(SceneObject segment)
    {
        // If the builder has been interrupted, another builder has to bring the segment.
        if (isBusy) Controller.AliveOrNull()?.AssignSegment(segment, priority: 0);
        isBusy = false;
        animator.SetBool("isHoldingItem", false);
    }

    void PickUp(Transform segment)
    {
        const float CarryPitch = 81.15f;
        Vector3 carryPosition = new(0, -.757f, .301f);
        float bottom = segment.Children.Min(static brick => brick.LocalPosition.Y);
        segment.Parent = itemHoldParent;
        segment.SetLocalTransform(carryPosition, Angle.Euler(CarryPitch, 0, 0), Vector3.One);
        segment.Position -= segment.Up * bottom;
        segment.Object.IsActive = true;
        animator.SetBool("isHoldingItem", true);
    }

    /// <summary>Coroutine that moves a segment through the air to the tower, and adds it there.</summary>
    static IEnumerator<Wait> AnimateThrowSegmentCoroutine(Transform segment)
    {
        const float SecondsPerUnit = .02f;
        const float MinThrowSeconds = .3f;
        var tower = Controller.wreckTower;
        segment.Parent = null;
        float seconds = Vector3.Distance(segment.Position, tower.Transform.Position) * SecondsPerUnit + MinThrowSeconds;
        yield return segment.Fly(tower.Transform.Position, seconds, height: .5f, tower.Transform.Rotation);
        // Waits until the bricks are at rest, before physics starts to move them.
        yield return Wait.Seconds(3 * Time.PhysicsStep);
        tower.AddSegment(segment.Object);
    }

    /// <summary>
    /// Returns the first free place in the row of watching builders. The row grows from its centre, alternately to the left and to the
    /// right.
    /// </summary>
    Vector3 GetClosestAvailableSpot(Vector3 targetPoint, float socialDistanceRadius)
    {
        for (int i = 0; ; i++)
        {
            int placesFromCentre = (i + 1) / 2;
            int direction = i % 2 == 1 ? -1 : 1;
            var position = targetPoint.Add(x: placesFromCentre * direction * (socialDistanceRadius + SpotTolerance));
            if (!IsSpotTaken(position, socialDistanceRadius)) return position;
        }
    }

    bool IsSpotTaken(Vector3 position, float radius)
    {
        foreach (var other in Controller.keepOnWreckers)
        {
            bool isStanding = other != this && other.CurrentWalkSpeed == 0;
            if (isStanding && other.IsNear(position, radius)) return true;
        }
        return false;
    }

    /// <summary>
    /// Coroutine of a task in which the builder watches the crane while it is in use. At other times, he turns alternately to the crane and
    /// to the camera.
    /// </summary>
    IEnumerator<Wait> WaitModeCoroutine(CharacterTask task)
    {
        task.AllowsSteppingAside = true;
        // The time differs between the builders, so that they do not turn away at the same moment.
        float craneWatchTime = 3 + .1f * (Array.IndexOf(Controller.keepOnWreckers, this) % 4);
        facedTarget = null;
        isInWaitMode = true;
        try
        {
            while (!IsIdle()) yield return Wait.NextFrame;
            while (true)
            {
                yield return Wait.For(WatchCraneWhileInUse(craneWatchTime));
                TurnToCraneOrCamera();
                yield return Wait.Until(() => Crane.IsInUse, timeout: GameRandom.Range(3, 5f));
            }
        }
        finally { isInWaitMode = false; }
    }

    /// <summary>Coroutine in which the builder watches the crane until nobody has used it for a few seconds.</summary>
    IEnumerator<Wait> WatchCraneWhileInUse(float craneWatchTime)
    {
        double lastUse = double.NegativeInfinity;
        while (Crane.IsInUse || Time.Now - lastUse < craneWatchTime)
        {
            WatchCrane();
            if (Crane.IsInUse) lastUse = Time.Now;
            yield return Wait.NextFrame;
        }
    }

    void WatchCrane()
    {
        TryFace(Crane.cabinTransform);
        ObjectOfInterest = Crane.wreckingBall.Transform;
    }

    /// <summary>Turns the builder alternately to the crane and to the camera. The first direction is random.</summary>
    void TurnToCraneOrCamera()
    {
        bool isFirstTurn = prevTurnToTransform is null;
        bool turnsToCrane = isFirstTurn ? IsLuckyTwiceInThree() : prevTurnToTransform == CameraTransform;
        if (turnsToCrane)
        {
            if (TryFace(Crane.cabinTransform)) RunCoroutine(TurnToAndWave());
            return;
        }
        TryFace(CameraTransform);
        SetTemporaryObjectOfInterest(CameraTransform, timeOut: 3, overrideCurrent: true);
    }

    /// <summary>Turns the builder towards a target. Returns false if he already faces it.</summary>
    bool TryFace(Transform target)
    {
        if (facedTarget == target) return false;
        prevTurnToTransform = target;
        facedTarget = target;
        TurnTo(target);
        return true;
    }

    /// <summary>Coroutine in which the builder waves at the crane, whose operator then waves back.</summary>
    IEnumerator<Wait> TurnToAndWave()
    {
        yield return Wait.Seconds(.25f);
        while (isInWaitMode && !IsIdle()) yield return Wait.NextFrame;
        if (!isInWaitMode) yield break;
        WaveAt(Crane.cabinTransform);
        yield return Wait.Seconds(.75f);
        if (isInWaitMode) Crane.Operator?.WaveAt(HeadTransform);
    }
}
