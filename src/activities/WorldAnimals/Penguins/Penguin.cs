namespace Mobbi.WorldAnimals;

/// <summary>
/// Penguin that queues for the slide, climbs its steps, and slides down on its belly when tapped at the top. It knocks the penguins in the
/// row at the end of the slide into the pond. From the pond, penguins swim back to a free place in the queue or the row.
/// </summary>
public sealed class Penguin : Animal
{
    /// <summary>Half the minimum distance between two penguins in a line, in units.</summary>
    public const float MinSpaceRadius = .5f;

    /// <summary>Rotation of a penguin facing the camera.</summary>
    internal static readonly Quaternion FacingCamera = Angle.LookRotation(-Vector3.UnitZ);

    internal static readonly int swimSpeedHash = Animator.Hash("swimSpeed");

    /// <summary>Smoothing time for the penguin's rotation on land, in seconds.</summary>
    public float turnSmoothTime = .3f;

    /// <summary>Smoothing time for the penguin's rotation in the water, in seconds.</summary>
    public float swimTurnSmoothTime = .1f;

    /// <summary>Acceleration multiplier for stepping back from the next penguin in the line.</summary>
    public float repulsionMultiplier = 2;

    /// <summary>Z coordinate of the penguin while dragged, above the pond.</summary>
    public float overrideZDragCoordinate = -3.2f;

    public float swimAcceleration = 5;
    public float swimMaxSpeed = 5;

    /// <summary>Minimum waiting time before the penguin becomes impatient, in seconds.</summary>
    public float idleDurationToExcitementMin = 8;

    /// <summary>Maximum waiting time before the penguin becomes impatient, in seconds.</summary>
    public float idleDurationToExcitementMax = 20;

    public SoundClip[] squaks = [];
    public SoundClip[] chatters = [];
    public SoundClip[] jumpClips = [];
    public SoundClip[] knockDownClips = [];
    public SoundClip[] slideClips = [];

    /// <summary>Particle system for the ripples above a swimming penguin, which is itself invisible.</summary>
    public ParticleSystem wake = null!;

    readonly QueueWalk queueWalk;
    readonly Impatience impatience;
    readonly PenguinChat chat;
    readonly StairClimb climb;
    readonly PenguinSwimming swimming;
    readonly PenguinJumps jumps;
    readonly SlideRide ride;
    Coroutine? behaviour;
    QueueLine activeQueueLine = null!;
    float turnVelocity;

    public Penguin()
    {
        queueWalk = new(this);
        impatience = new(this);
        chat = new(this);
        climb = new(this, impatience);
        jumps = new(this);
        swimming = new(this, jumps);
        ride = new(this, jumps);
    }

    /// <summary>Zero-based index of the penguin in its line. The penguin with the highest index is the next to climb the steps.</summary>
    public int QueueIndex { get; set; }

    /// <summary>Distance of the penguin from the start of its line, in units.</summary>
    public float QueuedDistance { get; set; }

    /// <summary>Next penguin ahead in the line, or null.</summary>
    public Penguin? NextPenguin { get; set; }

    /// <summary>Step on the way up to the slide where the penguin stands, or null.</summary>
    public Step? OccupiedStep { get; set; }

    /// <summary>Whether the penguin is in a line, walking or standing.</summary>
    public bool IsQueueing { get; set; }

    public bool IsSliding => ride.IsInProgress;

    /// <summary>Speed of the penguin on the slide, in units per second.</summary>
    public float SlideSpeed => ride.Speed;

    static PenguinsGameController Game => PenguinsGameController.Instance!;

    bool IsOnTopStep => OccupiedStep is not null && OccupiedStep == activeQueueLine.steps.LastOrDefault();

    protected override void OnStarted()
    {
        lookAroundIntervalMin = .5f;
        lookAroundIntervalMax = 1.5f;
        base.OnStarted();
        impatience.Start(idleDurationToExcitementMin, idleDurationToExcitementMax);
        chat.StartPause(1, 5);
    }

    protected override void OnUpdate()
    {
        if (IsQueueing) WaitInLine();
        chat.AdvancePause();
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (IsQueueing) queueWalk.UpdateSpeed();
    }

    public void SetActiveQueueLine(QueueLine line) => activeQueueLine = line;

    /// <summary>Whether the penguin has space to move forward in the line.</summary>
    public bool CanQueueForward() => QueuedDistance < activeQueueLine.Line.Length
        && (NextPenguin is null || NextPenguin.QueuedDistance - QueuedDistance > 2 * MinSpaceRadius);

    void WaitInLine()
    {
        var line = activeQueueLine.Line;
        queueWalk.Advance(line);
        bool hasArrived = QueuedDistance >= line.Length;
        if (hasArrived)
        {
            CurrentWalkSpeed = 0;
            QueuedDistance = line.Length;
        }
        bool isAtStairs = hasArrived && activeQueueLine.steps.Length > 0;
        if (isAtStairs)
        {
            IsQueueing = false;
            JumpSteps();
        }
        else if (queueWalk.IsStanding) IdleInLine();
    }

    void IdleInLine()
    {
        if (activeQueueLine == Game.queueLine) TurnSmoothlyToCamera();
        impatience.ShowIfDue(idleDurationToExcitementMin, idleDurationToExcitementMax);
        if (chat.IsDue && activeQueueLine == Game.skittleLine) ChatWithNeighbour();
        impatience.Advance();
    }

    void ChatWithNeighbour()
    {
        PlayQuietly(chatters);
        chat.StartPause(5, 16);
        Restart(ref behaviour, chat.TurnToNeighbour());
    }

    /// <summary>Starts the penguin's wait in a line, once it has jumped to its place there.</summary>
    internal void ArriveInLine()
    {
        animator.SetTrigger("Land");
        chat.EndPause();
        IsQueueing = true;
    }

    internal void LeaveLine()
    {
        IsQueueing = false;
        activeQueueLine.Remove(this);
    }

    /// <summary>Makes the penguin climb the steps to the slide.</summary>
    public void JumpSteps() => Restart(ref behaviour, climb.Climb(activeQueueLine.steps));

    internal void LeaveStep()
    {
        if (OccupiedStep is not { } step) return;
        if (step.Occupant == this) step.Vacate();
        OccupiedStep = null;
    }

    public void Slide()
    {
        LeaveStep();
        behaviour?.Stop();
        Game.FirstSlideDone = true;
        // This coroutine is not stored in the behaviour field, so that nothing can stop a penguin on the slide.
        RunCoroutine(ride.Run());
    }

    /// <summary>Knocks the penguin into the pond when a sliding penguin hits it.</summary>
    /// <param name="knockMagnitude">Speed of the sliding penguin, in units per second.</param>
    public void KnockDown(float knockMagnitude)
    {
        LeaveLine();
        CurrentWalkSpeed = 0;
        if (isInAir) animator.SetTrigger("Land");
        Restart(ref behaviour, Tumble(knockMagnitude));
    }

    IEnumerator<Wait> Tumble(float speed)
    {
        var tumble = new PenguinTumble(Transform, speed, Game.SwitchSide());
        animator.SetTrigger("Tumble");
        while (tumble.IsAboveWater)
        {
            tumble.Advance();
            yield return Wait.NextFrame;
        }
        FallIntoPond(tumble.Velocity);
    }

    /// <summary>Makes the penguin fall into the pond with an initial velocity, in units per second.</summary>
    internal void FallIntoPond(Vector3 velocity)
    {
        bodyVelocity = velocity;
        Land();
    }

    /// <summary>Makes the penguin sink into the water. Called when it lands, which only happens in the pond.</summary>
    public override void Land()
    {
        base.Land();
        Restart(ref behaviour, Sink());
    }

    IEnumerator<Wait> Sink()
    {
        float speed = bodyVelocity.Y;
        while (speed < -.1f)
        {
            Transform.Position += new Vector3(0, speed * Time.Delta, 0);
            yield return Wait.NextFrame;
            speed *= 1 - PenguinSwimming.WaterDrag * Time.Delta;
        }
        Restart(ref behaviour, swimming.SwimBack());
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        if (!IsSliding && IsOnTopStep) Slide();
        else base.OnPointerDown(eventData);
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (IsSliding) return;
        base.OnTap(eventData);
        if (IsOnTopStep) Slide();
        else if (OccupiedStep is not null || activeQueueLine.QueueingPenguins.Contains(this)) HandleTap();
    }

    void HandleTap()
    {
        // Stops only a penguin that is in the queue. A penguin that is about to climb a step continues.
        if (IsQueueing) behaviour?.Stop();
        SetTriggerBriefly("Tap", resetAfter: .15f);
        impatience.Restart();
        PlayRandomClip(squaks);
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (IsSliding || eventData != touchEventData) return;
        LeaveLine();
        behaviour?.Stop();
        LeaveStep();
        base.OnBeginDrag(eventData);
    }

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, overrideZDragCoordinate));

    /// <summary>Turns the penguin towards the camera immediately.</summary>
    public void TurnToCamera() => Transform.Rotation = FacingCamera;

    internal void TurnSmoothlyToCamera() => TurnSmoothlyTo(FacingCamera);

    internal void TurnSmoothlyTo(Quaternion target) => TurnSmoothlyTo(target, turnSmoothTime);

    /// <summary>Turns the penguin smoothly towards a rotation for one frame.</summary>
    /// <param name="smoothTime">Smoothing time of the rotation, in seconds.</param>
    internal void TurnSmoothlyTo(Quaternion target, float smoothTime) =>
        Transform.Rotation = GeometryClasses.SmoothDampRotation(Transform.Rotation, target, ref turnVelocity, smoothTime);

    internal void PlayRandomClip(SoundClip[] clips) => PlayOnce(GameRandom.Pick(clips));

    /// <summary>Plays a random call at a low volume, so that the whole queue does not drown out a penguin that responds to a tap.</summary>
    internal void PlayQuietly(SoundClip[] clips) => aSource.AliveOrNull()?.PlayOneShot(GameRandom.Pick(clips), volume: .4f);
}
