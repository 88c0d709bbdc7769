namespace Mobbi.WorldAnimals;

/// <summary>
/// Component for a penguin that waits in a queue, climbs the steps to the slide, and slides down on its belly when the player taps it at
/// the top. It knocks the penguins in the row at the end of the slide into the pond. A penguin in the water swims back to a free place in
/// the queue or the row.
/// </summary>
public sealed class Penguin : Animal
{
    /// <summary>Half the minimum distance between two penguins in a line, in units.</summary>
    public const float MinSpaceRadius = .5f;

    /// <summary>Y coordinate at which penguins swim.</summary>
    const float SwimDepth = -1.5f;

    /// <summary>Distance from its future place in the line at which a swimming penguin jumps out of the water, in units.</summary>
    const float ShoreDistance = 1.2f;

    /// <summary>Drag coefficient of a penguin in the water: relative loss of speed per second.</summary>
    const float WaterDrag = 5;

    /// <summary>Minimum interval between two penguins that jump out of the water into the same line, in seconds.</summary>
    const double ShoreGap = .35;

    /// <summary>
    /// Minimum distance to the next penguin in the line, below which a penguin steps back, in units. Slightly smaller than the initial
    /// spacing.
    /// </summary>
    const float MinSpacing = .899f;

    /// <summary>Speed at or above which a penguin in a line counts as walking, in units per second.</summary>
    const float MinWalkSpeed = .01f;

    /// <summary>Factor by which the speed of a penguin in a line is multiplied in each physics step.</summary>
    const float QueueFriction = .98f;

    /// <summary>Distance within which a sliding penguin knocks down others, in units.</summary>
    const float BumpDistance = .75f;

    /// <summary>Minimum delay after which a penguin on the steps becomes impatient, in seconds.</summary>
    const float MinPatience = 3;

    /// <summary>Maximum delay after which a penguin on the steps becomes impatient, in seconds.</summary>
    const float MaxPatience = 8;

    static readonly int swimSpeedHash = Animator.Hash("swimSpeed");

    static readonly Quaternion facingCamera = Angle.LookRotation(-Vector3.UnitZ);

    Coroutine? behaviour;
    QueueLine activeQueueLine = null!;
    float turnVelocity;
    float swimSpeed;
    RandomTimer patience;
    RandomTimer chatPause;

    /// <summary>Smoothing time for the penguin's rotation on land, in seconds.</summary>
    public float turnSmoothTime = .3f;

    /// <summary>Smoothing time for the penguin's rotation in the water, in seconds.</summary>
    public float swimTurnSmoothTime = .1f;

    /// <summary>Multiplier of the acceleration with which a penguin steps back from the next penguin in the line.</summary>
    public float repulsionMultiplier = 2;

    /// <summary>Z coordinate of the plane in which the player drags the penguin, above the pond.</summary>
    public float overrideZDragCoordinate = -3.2f;

    public float swimAcceleration = 5;
    public float swimMaxSpeed = 5;

    /// <summary>Minimum delay after which a waiting penguin becomes impatient, in seconds.</summary>
    public float idleDurationToExcitementMin = 8;

    /// <summary>Maximum delay after which a waiting penguin becomes impatient, in seconds.</summary>
    public float idleDurationToExcitementMax = 20;

    public SoundClip[] squaks = [];
    public SoundClip[] chatters = [];
    public SoundClip[] jumpClips = [];
    public SoundClip[] knockDownClips = [];
    public SoundClip[] slideClips = [];

    /// <summary>Particle system of the ripples above a swimming penguin, which is itself invisible.</summary>
    public ParticleSystem wake = null!;

    /// <summary>0-based index of the penguin in its line. The penguin with the highest index is the next to climb the steps.</summary>
    public int QueueIndex { get; set; }

    /// <summary>Distance of the penguin from the start of its line, in units.</summary>
    public float QueuedDistance { get; set; }

    /// <summary>Next penguin ahead in the line, or null.</summary>
    public Penguin? NextPenguin { get; set; }

    /// <summary>Step of the slide's stairs on which the penguin stands, or null.</summary>
    public Step? OccupiedStep { get; set; }

    /// <summary>Whether the penguin is in a line, walking or standing.</summary>
    public bool IsQueueing { get; set; }

    public bool IsSliding { get; private set; }

    /// <summary>Speed of the penguin on the slide, in units per second.</summary>
    public float SlideSpeed { get; private set; }

    static PenguinsGameController Game => PenguinsGameController.Instance!;

    bool IsOnTopStep => OccupiedStep is not null && OccupiedStep == activeQueueLine.steps.LastOrDefault();

    /// <summary>Whether there is enough space for the penguin to move forward in the line.</summary>
    public bool CanQueueForward() => QueuedDistance < activeQueueLine.Line.Length
        && (NextPenguin is null || NextPenguin.QueuedDistance - QueuedDistance > 2 * MinSpaceRadius);

    public void SetActiveQueueLine(QueueLine qLine) => activeQueueLine = qLine;

    /// <summary>Turns the penguin towards the camera immediately.</summary>
    public void TurnToCamera() => Transform.Rotation = facingCamera;

    /// <summary>Makes the penguin climb the steps to the slide.</summary>
    public void JumpSteps() => Restart(ref behaviour, ClimbSteps());

    public void Slide()
    {
        LeaveStep();
        behaviour?.Stop();
        Game.FirstSlideDone = true;
        RunCoroutine(SlideDown());
    }

    /// <summary>Throws the penguin into the pond. Called when a sliding penguin hits it.</summary>
    /// <param name="knockMagnitude">Speed of the sliding penguin, in units per second.</param>
    public void KnockDown(float knockMagnitude)
    {
        LeaveLine();
        CurrentWalkSpeed = 0;
        if (isInAir) animator.SetTrigger("Land");
        Restart(ref behaviour, FlyIntoPond(knockMagnitude));
    }

    /// <summary>Makes the penguin sink into the water. Called when it lands, which is only possible in the pond.</summary>
    public override void Land()
    {
        base.Land();
        Restart(ref behaviour, Sink());
    }

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, overrideZDragCoordinate));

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

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (IsSliding || eventData != touchEventData) return;
        LeaveLine();
        behaviour?.Stop();
        LeaveStep();
        base.OnBeginDrag(eventData);
    }

    protected override void OnStarted()
    {
        lookAroundIntervalMin = .5f;
        lookAroundIntervalMax = 1.5f;
        base.OnStarted();
        patience.Start(idleDurationToExcitementMin, idleDurationToExcitementMax);
        chatPause.Start(1, 5);
    }

    protected override void OnUpdate()
    {
        if (IsQueueing) WaitInLine();
        chatPause.Advance();
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (!IsQueueing) return;
        CurrentWalkSpeed = Math.Clamp(QueueFriction * GetNextSpeedInLine(), -walkMaxSpeed, walkMaxSpeed);
    }

    float GetNextSpeedInLine()
    {
        if (CanQueueForward()) return currentWalkSpeed + acceleration * Time.PhysicsStep;
        if (NextPenguin is null) return 0;
        float distance = Math.Clamp(NextPenguin.QueuedDistance - QueuedDistance, -1, 1);
        if (distance >= MinSpacing) return 0;
        return currentWalkSpeed - (1 - distance) * repulsionMultiplier * acceleration * Time.PhysicsStep;
    }

    void HandleTap()
    {
        // Stops only a penguin that is in the queue. A penguin that is about to climb a step continues.
        if (IsQueueing) behaviour?.Stop();
        SetTriggerBriefly("Tap", resetAfter: .15f);
        patience.StartAgain();
        PlayRandomClip(squaks);
    }

    void WaitInLine()
    {
        var line = activeQueueLine.Line;
        QueuedDistance += currentWalkSpeed * Time.Delta;
        Transform.Position = line.GetPoint(QueuedDistance);
        if (MathF.Abs(currentWalkSpeed) > MinWalkSpeed) TurnAlongLine();
        if (QueuedDistance >= line.Length)
        {
            CurrentWalkSpeed = 0;
            QueuedDistance = line.Length;
            if (activeQueueLine.steps.Length > 0)
            {
                IsQueueing = false;
                JumpSteps();
                return;
            }
        }
        if (MathF.Abs(currentWalkSpeed) >= MinWalkSpeed) return;
        if (activeQueueLine == Game.queueLine) TurnSmoothlyTo(facingCamera);
        if (patience.IsOver) ShowImpatience(idleDurationToExcitementMin, idleDurationToExcitementMax);
        if (chatPause.IsOver && activeQueueLine == Game.skittleLine) ChatWithNeighbour();
        patience.Advance();
    }

    void TurnAlongLine()
    {
        var line = activeQueueLine.Line;
        var rotation = line.GetRotation(MathF.Min(QueuedDistance, line.Length - .01f));
        if (currentWalkSpeed < 0)
        {
            // A penguin that steps back turns around, with its face towards the camera.
            rotation = Blend.Lerp(Quaternion.Concatenate(Angle.Euler(0, 180, 0), rotation), facingCamera, .05f);
        }
        TurnSmoothlyTo(rotation);
    }

    void ChatWithNeighbour()
    {
        PlayQuietly(chatters);
        chatPause.Start(5, 16);
        Restart(ref behaviour, TurnToNeighbour());
    }

    /// <summary>Makes the penguin call and flap its wings, and chooses a random delay until the next time.</summary>
    /// <param name="min">Minimum delay, in seconds.</param>
    /// <param name="max">Maximum delay, in seconds.</param>
    void ShowImpatience(float min, float max)
    {
        patience.Start(min, max);
        if (Game.FirstSlideDone) animator.SetTrigger("Excited0");
        PlayQuietly(squaks);
    }

    void PlayRandomClip(SoundClip[] clips) => PlayOnce(GameRandom.Pick(clips));

    /// <summary>
    /// Plays one of the given calls at a low volume, so that the calls of the whole queue do not mask a penguin that responds to a tap.
    /// </summary>
    void PlayQuietly(SoundClip[] clips) => aSource.AliveOrNull()?.PlayOneShot(GameRandom.Pick(clips), volume: .4f);

    void TurnSmoothlyTo(Quaternion target) =>
        Transform.Rotation = GeometryClasses.SmoothDampRotation(Transform.Rotation, target, ref turnVelocity, turnSmoothTime);

    void LeaveLine()
    {
        IsQueueing = false;
        activeQueueLine.Remove(this);
    }

    void LeaveStep()
    {
        if (OccupiedStep is not { } step) return;
        if (step.Occupant == this) step.Vacate();
        OccupiedStep = null;
    }

    // Shows or hides the penguin. A hidden penguin is under water and cannot be touched. Only its wake is visible.
    void SetBodyVisible(bool isShown)
    {
        if (!IsAlive) return;
        bodyRenderer?.IsEnabled = isShown;
        this.Require<Collider>().IsEnabled = isShown;
        if (isShown) wake.Stop();
        else wake.Play();
    }

    IEnumerator<Wait> ClimbSteps()
    {
        var steps = activeQueueLine.steps;
        int firstStep = (OccupiedStep?.Index ?? -1) + 1;
        for (int i = firstStep; i < steps.Length; i++)
        {
            patience.Start(MinPatience, MaxPatience);
            while (steps[i].IsOccupied)
            {
                if (patience.IsOver) ShowImpatience(MinPatience, MaxPatience);
                TurnSmoothlyTo(facingCamera);
                yield return Wait.NextFrame;
                patience.Advance();
            }
            yield return Wait.For(HopOnto(steps[i]));
            yield return Wait.NextFrame;
        }
        yield return Wait.Seconds(.25f);
        yield return Wait.For(ShowExcitement());
    }

    IEnumerator<Wait> HopOnto(Step step)
    {
        // Distance from the centre of a step at which the penguin lands, in units.
        const float LandingOffset = .1f;
        Vector3 target = step.Transform.Position;
        Vector3 direction = ((target - Transform.Position) with { Y = 0 }).Normalized();
        var facing = Angle.LookRotation(direction);
        animator.SetTrigger("Hop");
        PlayRandomClip(jumpClips);
        yield return LeanForward(direction, facing);
        if (step.Index == 0) LeaveLine();
        yield return HopTo(target.Add(x: -LandingOffset), facing);
        LeaveStep();
        step.Occupy(this);
        yield return MoveToCentre(target);
    }

    /// <summary>Makes the penguin on the top step flap and call until the player taps it.</summary>
    IEnumerator<Wait> ShowExcitement()
    {
        int animation = 0;
        while (true)
        {
            animation = PickExcitedAnimation(animation);
            animator.SetTrigger($"Excited{animation}");
            PlayRandomClip(squaks);
            yield return Over(2, _ => TurnSmoothlyTo(facingCamera));
        }
    }

    Wait LeanForward(Vector3 direction, Quaternion facing)
    {
        const float Duration = .4f;
        const float Speed = .1f;
        Vector3 start = Transform.Position;
        return Over(Duration, progress =>
        {
            Transform.Position = start + direction * (Speed * Duration * progress);
            TurnSmoothlyTo(facing);
        });
    }

    Wait HopTo(Vector3 target, Quaternion facing)
    {
        const float Duration = .35f;
        const float Height = .75f;
        Vector3 start = Transform.Position;
        return Over(Duration, progress =>
        {
            Transform.Position = Curves.GetThrowPosition(start, target, Height, progress);
            TurnSmoothlyTo(facing);
        });
    }

    Wait MoveToCentre(Vector3 target)
    {
        const float Duration = .2f;
        Vector3 start = Transform.Position;
        return Over(Duration, progress => Transform.Position = Vector3.Lerp(start, target, progress));
    }

    /// <summary>Returns the index of a random animation for excited penguins, from 0 to 2.</summary>
    /// <param name="previous">Index of the previous animation, which is not returned.</param>
    static int PickExcitedAnimation(int previous)
    {
        const int ExcitedAnimationCount = 3;
        int next = previous;
        while (next == previous) next = GameRandom.Range(0, ExcitedAnimationCount);
        return next;
    }

    // This coroutine is not stored in the behaviour field, so that nothing can stop a penguin on the slide.
    IEnumerator<Wait> SlideDown()
    {
        IsSliding = true;
        activeQueueLine = Game.skittleLine;
        var line = Game.slideLine.Line;
        yield return JumpOntoSlide(line);

        SlideSpeed = 2 * walkMaxSpeed;
        PlayRandomClip(slideClips);
        float distance = 0;
        while (distance < line.Length)
        {
            distance = SlideOn(line, distance);
            KnockDownOthers();
            yield return Wait.NextFrame;
        }
        IsSliding = false;
        bodyVelocity = Transform.Forward * SlideSpeed;
        SlideSpeed = 0;
        Land();
    }

    Wait JumpOntoSlide(Line line)
    {
        const float Duration = .5f;
        const float Height = 1;
        Vector3 startPosition = Transform.Position;
        Vector3 slideStart = line.GetPoint(0);
        Quaternion startRotation = Transform.Rotation;
        Quaternion slideRotation = GetSlideRotation(line, distance: 0);
        SetTriggerBriefly("JumpToSlide", resetAfter: .1f);
        PlayRandomClip(jumpClips);
        return Over(Duration, progress =>
        {
            var position = Curves.GetThrowPosition(startPosition, slideStart, Height, progress);
            Transform.SetPose(position, Blend.Lerp(startRotation, slideRotation, progress));
        });
    }

    /// <summary>Moves the penguin down the slide for one frame, and returns its new distance from the start of the slide.</summary>
    float SlideOn(Line line, float distance)
    {
        // Acceleration on a vertical slope, in units per second squared.
        const float Gravity = 20;

        // Fraction of the speed that the penguin loses per second.
        const float Drag = .5f;

        Transform.Rotation = GetSlideRotation(line, distance);
        float steepness = (90 - Angle.Between(-Vector3.UnitY, Transform.Forward)) / 90;
        SlideSpeed += steepness * Gravity * Time.Delta;
        float newDistance = distance + SlideSpeed * Time.Delta;
        Transform.Position = line.GetPoint(newDistance);
        SlideSpeed *= 1 - Drag * Time.Delta;
        return newDistance;
    }

    static Quaternion GetSlideRotation(Line line, float distance) =>
        line.GetRotation(distance, Line.RotationCalculationMode.LinePointRotations);

    void KnockDownOthers()
    {
        var row = Game.skittleLine.QueueingPenguins;
        // Iterates backward, because penguins that are knocked down leave the line.
        for (int i = row.Count - 1; i >= 0; i--)
        {
            var other = row[i];
            if (other == this || !IsHitting(other.Transform.Position)) continue;
            other.PlayRandomClip(other.knockDownClips);
            other.KnockDown(SlideSpeed);
        }
    }

    bool IsHitting(Vector3 position) =>
        position.X > Transform.Position.X && Vector3.Distance(position, Transform.Position) <= BumpDistance;

    IEnumerator<Wait> FlyIntoPond(float speed)
    {
        // Height of the point about which the penguin rotates, above its feet.
        const float PivotHeight = .63f;
        const float Gravity = 30;
        int side = Game.SwitchSide();
        Vector3 velocity = new(speed * GameRandom.Range(.15f, .35f), 2 * speed, side * speed * GameRandom.Range(.2f, .4f));
        var pivot = Transform.Position + Transform.Up * PivotHeight;
        animator.SetTrigger("Tumble");
        while (pivot.Y > SwimDepth)
        {
            pivot += velocity * Time.Delta;
            velocity.Y -= Gravity * Time.Delta;
            Transform.RotateInWorld(x: side * 100 * Time.Delta, z: 100 * speed * Time.Delta);
            Transform.Position = pivot - Transform.Up * PivotHeight;
            yield return Wait.NextFrame;
        }
        bodyVelocity = velocity;
        Land();
    }

    IEnumerator<Wait> Sink()
    {
        float speed = bodyVelocity.Y;
        while (speed < -.1f)
        {
            Transform.Position += new Vector3(0, speed * Time.Delta, 0);
            yield return Wait.NextFrame;
            speed *= 1 - WaterDrag * Time.Delta;
        }
        Restart(ref behaviour, SwimBack());
    }

    IEnumerator<Wait> SwimBack()
    {
        swimSpeed = MathF.Abs(bodyVelocity.Y);
        SetBodyVisible(false);
        try
        {
            while (true)
            {
                var (line, side) = GetApproach(Game.SwitchSide() > 0 ? Game.queueLine : Game.skittleLine);
                var detour = GetRandomPointBesideRow(side);
                while (!SwimToward(detour)) yield return Wait.NextFrame;

                Vector3 freePosition;
                do
                {
                    // Another penguin may have taken the last free place in the line.
                    if (!line.SpotAvailable()) (line, side) = GetApproach(GetOtherLine(line));
                    freePosition = line.GetClosestOpenQueueSpotPosition(Transform.Position);
                    yield return Wait.NextFrame;
                }
                while (!SwimToward(new(freePosition.X, SwimDepth, freePosition.Z + ShoreDistance * side)));

                bool canJumpOut = Time.Now - line.TimeOfLastAdd > ShoreGap && line.SpotAvailable();
                if (!canJumpOut) continue;
                yield return Wait.For(JumpInto(line, freePosition));
                yield break;
            }
        }
        finally
        {
            SetBodyVisible(true);
            IsInAir = false;
        }
    }

    static QueueLine GetOtherLine(QueueLine line) => line == Game.skittleLine ? Game.queueLine : Game.skittleLine;

    /// <summary>
    /// Returns a line together with the side from which a penguin jumps into it: -1 for the front, 1 for the back. Penguins can reach the
    /// queue only from the front.
    /// </summary>
    static (QueueLine Line, int Side) GetApproach(QueueLine line) => (line, line == Game.queueLine ? -1 : GetRandomSide());

    static int GetRandomSide() => GameRandom.Happens(.5f) ? 1 : -1;

    /// <summary>Returns a random position in the water next to the row of penguins at the end of the slide.</summary>
    /// <param name="side">-1 for the front of the row, 1 for its back.</param>
    static Vector3 GetRandomPointBesideRow(int side)
    {
        var row = Game.skittleLine.Line;
        var point = row.GetPoint(GameRandom.Range(0, row.Length));
        return point.Add(z: GameRandom.Range(1.2f, 2.5f) * side) with { Y = SwimDepth };
    }

    /// <summary>Moves the swimming penguin towards a position by one frame's distance. Returns whether it has arrived.</summary>
    bool SwimToward(Vector3 target)
    {
        const float SquaredArrivalDistance = .01f;
        var direction = (target - Transform.Position).Normalized();
        SteerTo(direction);
        Accelerate(direction);
        Transform.Position += Transform.Forward * (swimSpeed * Time.Delta);
        animator.SetFloat(swimSpeedHash, swimSpeed);
        wake.Transform.Position = Transform.Position with { Y = .03f };
        return Vector3.DistanceSquared(Transform.Position, target) < SquaredArrivalDistance;
    }

    void SteerTo(Vector3 direction)
    {
        var facing = Angle.LookRotation(direction);
        Transform.Rotation = GeometryClasses.SmoothDampRotation(Transform.Rotation, facing, ref turnVelocity, swimTurnSmoothTime);
    }

    // Accelerates the swimming penguin. It slows down while it is not facing the given direction.
    void Accelerate(Vector3 direction)
    {
        swimSpeed += Time.Delta * swimAcceleration * Vector3.Dot(direction, Transform.Forward);
        swimSpeed = Math.Clamp(swimSpeed * (1 - WaterDrag * Time.Delta), 0, swimMaxSpeed);
    }

    /// <summary>Makes the penguin jump out of the water to a free place in a line.</summary>
    IEnumerator<Wait> JumpInto(QueueLine line, Vector3 landingPosition)
    {
        const float JumpTime = .5f;

        // Progress at which the penguin reaches the top of the jump.
        const float TopProgress = .67f;

        activeQueueLine = line;
        line.Add(this, landingPosition);
        // The penguin already has its place in the line, but does not stand there yet.
        IsQueueing = false;
        var start = Transform.Position;
        Vector3 highPoint = ((start + landingPosition) / 2).Add(y: 3);
        Quaternion jumpRotation = Angle.LookRotation(highPoint - start);
        Quaternion landRotation = Angle.LookRotation((landingPosition - start) with { Y = 0 });
        swimSpeed = 0;
        animator.SetFloat(swimSpeedHash, 0);
        IsInAir = true;
        SetBodyVisible(true);
        yield return Over(JumpTime, progress =>
        {
            float height = progress < TopProgress
                ? Tween.QuadOut(progress, 0, 1, TopProgress)
                : Tween.QuadIn(progress - TopProgress, 1, -1, 1 - TopProgress);
            var jumpPosition = Vector3.Lerp(start, landingPosition, progress).Add(y: height);
            Transform.SetPose(jumpPosition, Blend.Lerp(jumpRotation, landRotation, progress));
        });
        Transform.Rotation = landRotation;
        animator.SetTrigger("Land");
        // Makes the penguin turn to its neighbours immediately.
        chatPause.End();
        IsQueueing = true;
    }

    IEnumerator<Wait> TurnToNeighbour()
    {
        animator.SetBool("turning", true);
        try
        {
            const float SecondsPerDegree = .0075f;
            float yaw = GetRandomChatYaw();
            var from = Transform.Rotation;
            var to = Angle.Euler(0, yaw, 0);
            yield return Over(Angle.Between(from, to) * SecondsPerDegree, progress => Transform.Rotation = Blend.Lerp(from, to, progress));
        }
        finally
        {
            animator.SetBool("turning", false);
        }
    }

    /// <summary>Returns a random yaw angle at which the penguin faces one of its neighbours in the line, in degrees.</summary>
    float GetRandomChatYaw()
    {
        int side = GetRandomSide();
        if (QueueIndex < 1) return -GameRandom.Range(90, 180f);
        bool turnsAround = GameRandom.Range(0, 3) == 0;
        float angle = turnsAround ? GameRandom.Range(165, 180f) : GameRandom.Range(90, 115f);
        return side * angle;
    }
}
