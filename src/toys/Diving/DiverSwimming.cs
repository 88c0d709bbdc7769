using Mobbi;

namespace Toybox.Toys.Diving;

/// <summary>Diver movement: bobbing, following a drag, drifting after release, and swimming back from off-screen.</summary>
public sealed class DiverSwimming : Component
{
    const float MaxDriftSpeed = 15;
    const float SwimSeconds = 5.5f;
    const float TurnDelay = .25f;
    const float TurnSeconds = 1.5f;
    const float WaveInterval = 8.5f;

    /// <summary>Approximate time to turn in the swimming direction, in seconds.</summary>
    const float SwimTurnSeconds = 1.4f;

    /// <summary>Approximate time to turn in the drag direction, in seconds.</summary>
    const float DragTurnSeconds = .35f;

    public Transform[] swimPositions = [];
    public float maxHeight = -1;

    /// <summary>Lean into the direction of movement, in degrees.</summary>
    public float dragAngleOffset = 40;

    public BubbleIntervals bubbleIntervals = new(FastDrag: .14f, SlowDrag: 2, Swimming: .9f);

    public SoundClip waveClip = Sound.GetClip("bubbles_short");
    public SoundClip idleSwimClip = Sound.GetClip("bubbles_short");
    public SoundClip swimClip = Sound.GetClip("bubbles_short");

    /// <summary>
    /// Returns whether the diver is hidden behind a foreground object and should swim elsewhere. Null if nothing can hide the diver.
    /// </summary>
    public Func<bool>? isCovered;

    readonly GenerationCounter swimGeneration = new();
    BubbleSounds bubbleSounds = null!;
    Coroutine? bobbing;
    Human diver = null!;

    // Initial direction of the last bobbing: 1 for up, -1 for down. It alternates, because otherwise the diver would rise with each tap.
    float bobDirection = -1;

    // Current or most recent drag of the diver, or null if the diver has not been dragged yet.
    DiverDrag? drag;
    bool isSwimmingBack;
    float turnVelocity;

    /// <summary>Generation counter for the diver's turns. Starting a new generation cancels the current turn.</summary>
    public GenerationCounter TurnGeneration { get; } = new();

    /// <summary>Distance dragged in x and y between the last two samples, which are at least 25 milliseconds apart, in units.</summary>
    public Vector3 DragDisplacement => drag?.Displacement ?? default;

    Animator Animator => diver.animator!;

    Transform CameraTransform => Camera.GetCameraOf(this).Transform;

    /// <summary>Starts the diver's idle behaviour: bobbing, waving every few seconds, and swimming back from off-screen.</summary>
    /// <param name="mayWave">Returns whether the diver is free to wave or swim back.</param>
    public void StartSwimming(Func<bool> mayWave)
    {
        WaveAtViewer();
        Animator.SetFloat("swimSpeed", 0);
        CallEvery(WaveInterval, () => WaveOrSwimBack(mayWave));
        StartBobbing();
    }

    public void WaveAtViewer() => diver.WaveAt(CameraTransform);

    public void StartBobbing()
    {
        bobDirection = -bobDirection;
        Restart(ref bobbing, Swimming.Bob(Transform, speed: .05f, reach: .07f, pause: .6f, bobDirection));
    }

    /// <summary>Stops swimming and bobbing, for example when the player touches the diver.</summary>
    public void StopSwimming()
    {
        isSwimmingBack = false;
        swimGeneration.Cancel();
        bobbing?.Stop();
    }

    public void BeginDrag(PointerEvent pointer, Plane plane)
    {
        // Stop swimming, because the diver may have resumed it between the touch and the drag.
        StopSwimming();
        drag = new(Transform, pointer.GetGrabPointOnPlane(plane));
    }

    /// <summary>Moves the dragged diver to the pointer. Call this every frame during a drag.</summary>
    public void UpdateDrag(PointerEvent pointer, Plane plane)
    {
        var target = ClampToWater(drag!.GetTarget(pointer.GetPointOnPlane(plane)));
        drag.Update(Transform.Position, target, lean: dragAngleOffset);
        Animator.SetFloat("swimSpeed", drag.IsFast ? 1 : .5f);
        if (drag.IsFast) bubbleSounds.PlayIfDue(swimClip, bubbleIntervals.FastDrag);
        else bubbleSounds.PlayIfDue(idleSwimClip, bubbleIntervals.SlowDrag);
        Transform.TurnTowards(drag.Rotation, ref turnVelocity, DragTurnSeconds);
        Transform.Position = target;
    }

    /// <summary>Ends a drag. The diver turns to the camera, then drifts on, or swims back if it is off-screen.</summary>
    public void EndDrag()
    {
        diver.TurnTo(CameraTransform);
        if (!TrySwimBack() && DragDisplacement != default) StartDrift(DragDisplacement);
    }

    /// <summary>Makes the diver swim back into view if it is off-screen or hidden. Returns false if it is visible.</summary>
    public bool TrySwimBack()
    {
        // The default view counts, because the camera may be zoomed in on something else at the moment.
        bool isInView = Camera.GetCameraOf(this).ClampToView(Transform.Position, margin: 0) == Transform.Position;
        if (isInView && isCovered?.Invoke() != true) return false;
        if (!isSwimmingBack) SwimOnScreen();
        return true;
    }

    public void SwimOnScreen() => SwimToPosition(closePoint: true);

    /// <summary>Makes the diver swim to one of the <see cref="swimPositions"/>.</summary>
    /// <param name="closePoint">True for the nearest position, false for the farthest.</param>
    public void SwimToPosition(bool closePoint)
    {
        var position = Transform.Position;
        var target = closePoint ? swimPositions.GetNearestPosition(position) : swimPositions.GetFarthestPosition(position);
        RunCoroutine(SwimTo(target));
    }

    /// <summary>Coroutine that turns the diver towards a target. Stops when the diver is dragged or another turn starts.</summary>
    /// <param name="shouldLookAround">Returns whether to play the look-around animation first.</param>
    public IEnumerator<Wait> TurnTo(Transform target, GenerationCounter.Generation generation, Func<bool> shouldLookAround)
    {
        StartBobbing();
        var from = Transform.Rotation;
        var to = TurnStyle.GetThreeQuarterRotation(Transform.Position, target.Position);
        yield return Wait.Seconds(TurnDelay);
        if (shouldLookAround()) Animator.SetTrigger("LookAround");
        yield return Over(TurnSeconds, progress => Transform.Rotation = Blend.Lerp(from, to, progress), asLongAs: CanTurn);
        diver.ResetNeckRotations();
        if (CanTurn()) Transform.Rotation = to;

        bool CanTurn() => !diver.IsDragged && generation.IsCurrent;
    }

    protected override void OnCreated()
    {
        diver = this.Require<Human>();
        bubbleSounds = new(diver);
    }

    void WaveOrSwimBack(Func<bool> mayWave)
    {
        if (diver.IsDragged || !mayWave() || !Animator.IsInState("Idle")) return;
        // A tap may have interrupted the diver on the way back.
        if (TrySwimBack()) return;
        diver.aSource!.PlayOneShot(waveClip);
        WaveAtViewer();
    }

    void StartDrift(Vector3 velocity)
    {
        float speed = MathF.Min(velocity.Length(), MaxDriftSpeed);
        RunCoroutine(Drift(velocity.Normalized() * speed));
    }

    /// <summary>
    /// Coroutine that makes the diver drift on after a drag, slowing down gradually. A new drag does not stop it, so several short pushes
    /// add up.
    /// </summary>
    IEnumerator<Wait> Drift(Vector3 initialVelocity)
    {
        const float SlowdownPerSecond = .45f;
        for (float speedFactor = 1; speedFactor > 0; speedFactor -= SlowdownPerSecond * Time.Delta)
        {
            Transform.Position = ClampToWater(Transform.Position + initialVelocity * (speedFactor * Time.Delta));
            yield return Wait.NextFrame;
        }
        if (!diver.IsDragged) TrySwimBack();
    }

    /// <summary>
    /// Coroutine that makes the diver swim to a position. On arrival, or when interrupted by the player, the diver turns to the camera.
    /// </summary>
    IEnumerator<Wait> SwimTo(Vector3 target)
    {
        var generation = swimGeneration.StartNew();
        var start = Transform.Position;
        var lean = Angle.Euler(dragAngleOffset, 0, 0);
        var rotation = Transform.GetHeading(target - start) * lean;
        isSwimmingBack = true;
        yield return Over(SwimSeconds, progress =>
        {
            Animator.SetFloat("swimSpeed", 1);
            Transform.TurnTowards(rotation, ref turnVelocity, SwimTurnSeconds);
            Transform.Position = Vector3.Lerp(start, target, progress);
            bubbleSounds.PlayIfDue(swimClip, bubbleIntervals.Swimming);
        }, asLongAs: () => generation.IsCurrent);
        if (generation.IsCurrent) isSwimmingBack = false;
        Animator.SetFloat("swimSpeed", 0);
        diver.TurnTo(CameraTransform);
    }

    Vector3 ClampToWater(Vector3 position) => position with { Y = Math.Clamp(position.Y, diver.floorLevel, maxHeight) };
}
