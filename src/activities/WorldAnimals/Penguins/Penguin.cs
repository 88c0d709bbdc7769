namespace Mobbi.WorldAnimals;

/// <summary>
/// Waits in a line, hops up the steps, and slides down on its belly when it is tapped at the top. Whoever stands at the foot of the slide
/// flies into the pond. From there all swim back to a free place.
/// </summary>
public sealed class Penguin : Animal
{
    /// <summary>Half the distance that they keep.</summary>
    public const float MinSpaceRadius = .5f;

    /// <summary>How deep they swim, and how far from a place they come out of the water.⧉2</summary>
    const float SwimDepth = -1.5f;
    const float ShoreDistance = 1.2f;

    /// <summary>The share of its speed that water takes from it each second.</summary>
    const float WaterDrag = 5;

    /// <summary>Seconds between two who leave the water at the same line.</summary>
    const double ShoreGap = .35;

    /// <summary>The share of its room within which it backs off: a little less than the places in which all are lined up.</summary>
    const float MinSpacing = .899f;

    /// <summary>Within this distance a slider bowls others over.</summary>
    const float BumpDistance = .75f;

    static readonly int swimSpeedHash = Animator.Hash("swimSpeed");

    static readonly Quaternion facingChild = Angle.LookRotation(-Vector3.UnitZ);

    Coroutine? behaviour;
    QueueLine activeQueueLine = null!;
    float turnVelocity;
    float swimSpeed;
    float idleTimeElapsed;
    float durationToExcitement;
    float durationToSocialBehaviour;
    float socialTimeElapsed;

    /// <summary>Softness of turns, in seconds: on land and in the water.⧉2</summary>
    public float turnSmoothTime = .3f;
    public float swimTurnSmoothTime = .1f;

    /// <summary>How strongly it backs off from one who is too near.</summary>
    public float repulsionMultiplier = 2;

    /// <summary>The depth in which it is carried: above the pond.</summary>
    public float overrideZDragCoordinate = -3.2f;

    public float swimAcceleration = 5;
    public float swimMaxSpeed = 5;

    /// <summary>Seconds until one who waits gets impatient.⧉2</summary>
    public float idleDurationToExcitementMin = 8;
    public float idleDurationToExcitementMax = 20;

    public SoundClip[] squaks = [];
    public SoundClip[] chatters = [];
    public SoundClip[] jumpClips = [];
    public SoundClip[] knockDownClips = [];
    public SoundClip[] slideClips = [];

    /// <summary>What is seen of it while it swims. It stays on the water.</summary>
    public ParticleSystem wake = null!;

    public int QueueIndex { get; set; }

    /// <summary>Along its line.</summary>
    public float QueuedDistance { get; set; }

    /// <summary>The one before it.</summary>
    public Penguin? NextPenguin { get; set; }

    public Step? OccupiedStep { get; set; }

    /// <summary>It walks or stands in a line.</summary>
    public bool IsQueueing { get; set; }

    public bool IsSliding { get; private set; }

    public float SlideSpeed { get; private set; }

    static PenguinsGameController Game => PenguinsGameController.Instance!;

    bool IsOnTopStep => OccupiedStep is { } step && activeQueueLine.steps is [.., var top] && step == top;

    public bool CanQueueForward() => QueuedDistance < activeQueueLine.Line.Length
        && (NextPenguin is null || NextPenguin.QueuedDistance - QueuedDistance > 2 * MinSpaceRadius);

    public void SetActiveQueueLine(QueueLine qLine) => activeQueueLine = qLine;

    public void FaceChild() => Transform.Rotation = facingChild;

    public void JumpSteps() => Restart(ref behaviour, ClimbSteps());

    public void Slide()
    {
        LeaveStep();
        behaviour?.Stop();
        Game.FirstSlideDone = true;
        Run(SlideDown());
    }

    /// <summary>Something has hit it that was so fast.</summary>
    public void KnockDown(float knockMagnitude)
    {
        LeaveLine();
        CurrentWalkSpeed = 0;
        if (isInAir) animator.SetTrigger("Land");
        Restart(ref behaviour, FlyIntoPond(knockMagnitude));
    }

    /// <summary>There is only water where it comes down.</summary>
    public override void Land()
    {
        base.Land();
        Restart(ref behaviour, Sink());
    }

    public override Plane GetDraggingPlane() => DragPlane.Through(new(0, 0, overrideZDragCoordinate));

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
        else if (OccupiedStep is not null || activeQueueLine.QueueingPenguins.Contains(this))
        {
            // Whoever is about to climb goes on with that.
            if (IsQueueing) behaviour?.Stop();
            Trigger("Tap", .15f);
            idleTimeElapsed = 0;
            Say(squaks);
        }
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
        durationToExcitement = Chance.Range(idleDurationToExcitementMin, idleDurationToExcitementMax);
        durationToSocialBehaviour = Chance.Range(1, 5f);
    }

    protected override void OnUpdate()
    {
        if (IsQueueing) WaitInLine();
        socialTimeElapsed += Time.Delta;
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (!IsQueueing) return;
        float speed = 0;
        if (CanQueueForward()) speed = currentWalkSpeed + acceleration * Time.PhysicsStep;
        else if (NextPenguin is { } next && Math.Clamp(next.QueuedDistance - QueuedDistance, -1, 1) is < MinSpacing and var room)
            speed = currentWalkSpeed - (1 - room) * repulsionMultiplier * acceleration * Time.PhysicsStep;
        CurrentWalkSpeed = Math.Clamp(.98f * speed, -walkMaxSpeed, walkMaxSpeed);
    }

    void WaitInLine()
    {
        var line = activeQueueLine.Line;
        QueuedDistance += currentWalkSpeed * Time.Delta;
        Transform.Position = line.GetPoint(QueuedDistance);
        if (MathF.Abs(currentWalkSpeed) > .01f)
        {
            var ahead = line.GetRotation(MathF.Min(QueuedDistance, line.Length - .01f));
            // One who backs off looks where it goes, and turns round with its face to the child.
            TurnSmoothlyTo(currentWalkSpeed < 0
                ? Blend.Lerp(Quaternion.Concatenate(Angle.Euler(0, 180, 0), ahead), facingChild, .05f) : ahead);
        }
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
        if (MathF.Abs(currentWalkSpeed) >= .01f) return;
        if (activeQueueLine == Game.queueLine) TurnSmoothlyTo(facingChild);
        if (idleTimeElapsed > durationToExcitement) GetImpatient(idleDurationToExcitementMin, idleDurationToExcitementMax);
        if (socialTimeElapsed > durationToSocialBehaviour && activeQueueLine == Game.skittleLine)
        {
            Mutter(chatters);
            socialTimeElapsed = 0;
            durationToSocialBehaviour = Chance.Range(5, 16f);
            Restart(ref behaviour, TurnToNeighbour());
        }
        idleTimeElapsed += Time.Delta;
    }

    void GetImpatient(float min, float max)
    {
        idleTimeElapsed = 0;
        durationToExcitement = Chance.Range(min, max);
        if (Game.FirstSlideDone) animator.SetTrigger("Excited0");
        Mutter(squaks);
    }

    void Say(SoundClip[] clips) => PlayOnce(Chance.Pick(clips));

    /// <summary>Plays a call softly. Without it, the calls of the whole queue would mask the penguin that responds to a tap.</summary>
    void Mutter(SoundClip[] clips) => aSource.OrNull()?.PlayOneShot(Chance.Pick(clips), .4f);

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
        if (step.Occupant == this) step.Occupant = null;
        OccupiedStep = null;
    }

    // Under water it is neither seen nor touched.
    void ShowBody(bool isShown)
    {
        if (!IsAlive) return;
        bodyRenderer?.IsEnabled = isShown;
        this.Require<Collider>().IsEnabled = isShown;
        if (isShown) wake.Stop();
        else wake.Play();
    }

    IEnumerator<Wait> ClimbSteps()
    {
        const float Width = .1f;
        const float LeanTime = .4f;
        const float HopTime = .35f;
        const float HopHeight = .75f;
        const float SettleTime = .2f;
        var steps = activeQueueLine.steps;
        for (int next = (OccupiedStep?.Index ?? -1) + 1; next < steps.Length; next++)
        {
            idleTimeElapsed = 0;
            durationToExcitement = Chance.Range(3, 8f);
            for (; steps[next].IsOccupied; idleTimeElapsed += Time.Delta)
            {
                if (idleTimeElapsed > durationToExcitement) GetImpatient(3, 8);
                TurnSmoothlyTo(facingChild);
                yield return Wait.Frame;
            }
            Vector3 target = steps[next].Transform.Position;
            Vector3 start = Transform.Position;
            Vector3 direction = ((target - start) with { Y = 0 }).Normalized();
            var facing = Angle.LookRotation(direction);
            animator.SetTrigger("Hop");
            Say(jumpClips);
            yield return Over(LeanTime, progress =>
            {
                Transform.Position = start + direction * (Width * LeanTime * progress);
                TurnSmoothlyTo(facing);
            });
            if (next == 0) LeaveLine();
            start = Transform.Position;
            yield return Over(HopTime, progress =>
            {
                Transform.Position = Curves.Throw(start, target.Add(x: -Width), HopHeight, progress);
                TurnSmoothlyTo(facing);
            });
            LeaveStep();
            steps[next].Occupant = this;
            start = Transform.Position;
            yield return Over(SettleTime, progress => Transform.Position = Vector3.Lerp(start, target, progress));
            yield return Wait.Frame;
        }
        yield return Wait.Seconds(.25f);
        for (int roll = 0, last = 0; ; last = roll)
        {
            while (roll == last) roll = Chance.Range(0, 3);
            animator.SetTrigger($"Excited{roll}");
            Say(squaks);
            yield return Over(2, _ => TurnSmoothlyTo(facingChild));
        }
    }

    // Nothing stops it.
    IEnumerator<Wait> SlideDown()
    {
        const float JumpTime = .5f;
        const float JumpHeight = 1;
        const float Pull = 20;
        const float Drag = .5f;
        IsSliding = true;
        var line = Game.slideLine.Line;
        activeQueueLine = Game.skittleLine;
        Vector3 start = Transform.Position;
        Vector3 end = line.GetPoint(0);
        Quaternion from = Transform.Rotation;
        Quaternion to = TurnAt(0);
        Trigger("JumpToSlide", .1f);
        Say(jumpClips);
        yield return Over(JumpTime,
            progress => Transform.SetPose(Curves.Throw(start, end, JumpHeight, progress), Blend.Lerp(from, to, progress)));
        SlideSpeed = 2 * walkMaxSpeed;
        Say(slideClips);
        for (float way = 0; way < line.Length;)
        {
            Transform.Rotation = TurnAt(way);
            SlideSpeed += (90 - Angle.Between(-Vector3.UnitY, Transform.Forward)) / 90 * Pull * Time.Delta;
            way += SlideSpeed * Time.Delta;
            Transform.Position = line.GetPoint(way);
            SlideSpeed *= 1 - Drag * Time.Delta;
            BowlOver();
            yield return Wait.Frame;
        }
        IsSliding = false;
        bodyVelocity = Transform.Forward * SlideSpeed;
        SlideSpeed = 0;
        Land();

        Quaternion TurnAt(float way) => line.GetRotation(way, Line.RotationCalculationMode.LinePointRotations);
    }

    void BowlOver()
    {
        var row = Game.skittleLine.QueueingPenguins;
        for (int i = row.Count - 1; i >= 0; i--)
        {
            var other = row[i];
            var position = other.Transform.Position;
            if (other == this || position.X <= Transform.Position.X
                || Vector3.Distance(position, Transform.Position) > BumpDistance) continue;
            other.Say(other.knockDownClips);
            other.KnockDown(SlideSpeed);
        }
    }

    IEnumerator<Wait> FlyIntoPond(float amount)
    {
        const float Middle = .63f, Gravity = 30;
        int side = Game.Alternate();
        Vector3 speed = new(amount * Chance.Range(.15f, .35f), 2 * amount, side * amount * Chance.Range(.2f, .4f));
        var pivot = Transform.Position + Transform.Up * Middle;
        animator.SetTrigger("Tumble");
        while (pivot.Y > SwimDepth)
        {
            pivot += speed * Time.Delta;
            speed.Y -= Gravity * Time.Delta;
            Transform.RotateInWorld(x: side * 100 * Time.Delta, z: 100 * amount * Time.Delta);
            Transform.Position = pivot - Transform.Up * Middle;
            yield return Wait.Frame;
        }
        bodyVelocity = speed;
        Land();
    }

    IEnumerator<Wait> Sink()
    {
        for (float speed = bodyVelocity.Y; speed < -.1f; speed *= 1 - WaterDrag * Time.Delta)
        {
            Transform.Position += new Vector3(0, speed * Time.Delta, 0);
            yield return Wait.Frame;
        }
        Restart(ref behaviour, SwimBack());
    }

    IEnumerator<Wait> SwimBack()
    {
        swimSpeed = MathF.Abs(bodyVelocity.Y);
        ShowBody(false);
        try
        {
            while (true)
            {
                var (line, side) = ChooseLine();
                var row = Game.skittleLine.Line;
                var fun = row.GetPoint(Chance.Range(0, row.Length)).Add(z: Chance.Range(1.2f, 2.5f) * side);
                while (!SwimToward(fun with { Y = SwimDepth })) yield return Wait.Frame;

                Vector3 position;
                do
                {
                    // Somebody may have been faster.
                    if (!line.SpotAvailable())
                        (line, side) = line == Game.skittleLine ? (Game.queueLine, -1) : (Game.skittleLine, RandomSide());
                    position = line.GetClosestOpenQueueSpotPosition(Transform.Position);
                    yield return Wait.Frame;
                }
                while (!SwimToward(new(position.X, SwimDepth, position.Z + ShoreDistance * side)));
                if (Time.Now - line.TimeOfLastAdd <= ShoreGap || !line.SpotAvailable()) continue;
                activeQueueLine = line;
                line.Add(this, position);
                IsQueueing = false;
                yield return Wait.For(JumpOut(position));
                IsQueueing = true;
                yield break;
            }
        }
        finally
        {
            ShowBody(true);
            IsInAir = false;
        }
    }

    (QueueLine Line, int Side) ChooseLine() => Game.Alternate() > 0 ? (Game.queueLine, -1) : (Game.skittleLine, RandomSide());

    static int RandomSide() => Chance.Happens(.5f) ? 1 : -1;

    /// <summary>A step in the water. True if it is there.</summary>
    bool SwimToward(Vector3 target)
    {
        var direction = (target - Transform.Position).Normalized();
        Transform.Rotation = GeometryClasses.SmoothDampRotation(Transform.Rotation, Angle.LookRotation(direction), ref turnVelocity,
            swimTurnSmoothTime);
        swimSpeed += Time.Delta * swimAcceleration * Vector3.Dot(direction, Transform.Forward);
        swimSpeed = Math.Clamp(swimSpeed * (1 - WaterDrag * Time.Delta), 0, swimMaxSpeed);
        Transform.Position += Transform.Forward * (swimSpeed * Time.Delta);
        animator.SetFloat(swimSpeedHash, swimSpeed);
        wake.Transform.Position = Transform.Position with { Y = .03f };
        return Vector3.DistanceSquared(Transform.Position, target) < .01f;
    }

    IEnumerator<Wait> JumpOut(Vector3 position)
    {
        const float JumpTime = .5f, Rise = .67f;
        var start = Transform.Position;
        Quaternion from = Angle.LookRotation(((start + position) / 2).Add(y: 3) - start);
        Quaternion to = Angle.LookRotation((position - start) with { Y = 0 });
        swimSpeed = 0;
        animator.SetFloat(swimSpeedHash, 0);
        IsInAir = true;
        ShowBody(true);
        yield return Over(JumpTime, progress =>
        {
            float height = progress < Rise ? Tween.QuadOut(progress, 0, 1, Rise) : Tween.QuadIn(progress - Rise, 1, -1, 1 - Rise);
            Transform.SetPose(Vector3.Lerp(start, position, progress).Add(y: height), Blend.Lerp(from, to, progress));
        });
        Transform.Rotation = to;
        animator.SetTrigger("Land");
        // Whoever comes back has something to tell.
        socialTimeElapsed = float.PositiveInfinity;
    }

    IEnumerator<Wait> TurnToNeighbour()
    {
        animator.SetBool("turning", true);
        try
        {
            int side = Chance.Happens(.5f) ? 1 : -1;
            float yaw = QueueIndex < 1 ? -Chance.Range(90, 180f)
                : side * (Chance.Range(0, 3) == 0 ? Chance.Range(165, 180f) : Chance.Range(90, 115f));
            var from = Transform.Rotation;
            var to = Angle.Euler(0, yaw, 0);
            yield return Over(Angle.Between(from, to) * .0075f, progress => Transform.Rotation = Blend.Lerp(from, to, progress));
        }
        finally
        {
            animator.SetBool("turning", false);
        }
    }
}
