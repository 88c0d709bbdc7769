namespace Mobbi.WinterHoliday;

/// <summary>
/// Character who skates around the frozen lake in wide arcs, and does a trick when tapped. Two skaters who meet start a pair spin. A skater
/// who bumps into another falls and slides away. When not touched for a while, a skater stops and waves at the player.
/// </summary>
public class Skater : Human, IClipEventListener, IRepositionable
{
    /// <summary>Maximum distance between two skaters for a pair spin to start, in units.</summary>
    const float PartnerDistance = 1.5f;

    /// <summary>Cooldown between pair spins, in seconds.</summary>
    const float MinSoloTime = 1.5f;

    // Speed of the skater after a bump, as a multiple of the speed before. Negative, because the skater slides back.
    const float BumpRebound = -.8f;

    /// <summary>Friction multiplier for a skater who is about to stop.</summary>
    const float TiredFriction = 3;

    const string TrickTrigger = "DoSkateTrick";

    static readonly int isSkatingHash = Animator.Hash("isSkating");

    /// <summary>Speed at which the skater stops pushing off, in units per second.</summary>
    public float maxSkateSpeed = 3;

    public float maxSkateStrokesPerSecond = 3;

    /// <summary>Speed added by each push, before <see cref="skateStrokeSpeedMultiplier"/> is applied, in units per second.</summary>
    public float baseSkateStrokeSpeedIncrement = .2f;

    /// <summary>Speed multiplier applied by each push.</summary>
    public float skateStrokeSpeedMultiplier = 1.2f;

    /// <summary>Deceleration of a gliding skater, in units per second squared.</summary>
    public float iceFriction = .33f;

    /// <summary>Minimum time that the skater glides after reaching maximum speed, in seconds.</summary>
    public float breatherTimeMin = 3;

    /// <summary>Maximum time that the skater glides after reaching maximum speed, in seconds.</summary>
    public float breatherTimeMax = 5;

    public int tricksCount = 5;

    /// <summary>Idle time before the skater slows down and stops to prompt the player, in seconds.</summary>
    public float inputTimeOut = 5;

    public SoundClip[] excitedClips = [];
    public SoundClip[] joyClips = [];
    public SoundClip[] loosingBallanceClips = [];
    public SoundClip[] skateStrokeClips = [];

    public SoundClip jumpClip = null!;
    public SoundClip skateLoopClip = null!;

    protected Coroutine? motion;

    readonly SkatingMotion skatingMotion;
    readonly SkateSound sound;
    readonly SkaterCollisions collisions;
    readonly IceSlide slide;
    readonly PairSpin pairSpin;
    VelocityTracker dragTracker;

    /// <summary>Skating direction around the lake, seen from above: 1 for clockwise, -1 for anticlockwise.</summary>
    float skateDirection = 1;

    /// <summary>Remaining time before the skater stops to prompt the player, in seconds.</summary>
    float promptForInputCountdown;

    SkatingArc arc;
    bool isSkating;

    public Skater()
    {
        skatingMotion = new(this);
        sound = new(this);
        collisions = new(this);
        slide = new(this, skatingMotion);
        pairSpin = new(this, skatingMotion);
    }

    public Vector3 SkateVelocity => skatingMotion.Velocity;

    public bool IsSkating
    {
        get => isSkating;
        internal set
        {
            isSkating = value;
            animator.SetBool(isSkatingHash, value);
        }
    }

    /// <summary>Whether the skater is in a pair spin.</summary>
    public bool IsDoingTrick => Partner is not null;

    /// <summary>Whether the skater is doing a trick alone.</summary>
    public bool IsDoingSoloTrick => animator.CurrentState()?.Trigger == TrickTrigger;

    /// <summary>Whether the skater is standing on the ice, rather than being dragged, falling or sliding.</summary>
    public bool CanSkate => !IsDragged && !IsInAir && !IsSliding;

    /// <summary>Whether the skater is sliding across the ice after a fall.</summary>
    public bool IsSliding => slide.IsSliding;

    protected static SkateController Controller => SkateController.Instance;

    protected override bool IsFreeOnFloor => !IsSkating && !IsSliding && base.IsFreeOnFloor;

    /// <summary>Whether the skater is skating alone, without doing a trick, and free for a pair spin.</summary>
    protected bool IsFree => IsSkating && !IsDoingTrick && !IsDoingSoloTrick && CanSkate;

    Skater? Partner => pairSpin.Partner;

    static FrozenLake Lake => Controller.frozenLake;

    bool HasStopped => skatingMotion.Speed == 0;

    bool IsInRing => Lake.IsInRing(Transform.Position);

    // Whether the player has left the skater alone for too long. A tired skater only stops within the ring.
    bool IsTired => IsInRing && promptForInputCountdown <= 0;

    protected override void OnStarted()
    {
        base.OnStarted();
        promptForInputCountdown = inputTimeOut;
        sound.AddSource();
        Skate(1);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        sound.Update(Lake, skatingMotion.Speed);
        collisions.KeepDistance();
        if (IsSkating && skatingMotion.Speed > 0 && collisions.IsBumpingIntoAnyone(Partner)) BumpOff(BumpRebound * skatingMotion.Velocity);
    }

    /// <summary>Moves the skater for one frame, as far as the snowy rim of the lake.</summary>
    /// <param name="velocity">Velocity in units per second.</param>
    internal void MoveOnIce(Vector3 velocity) =>
        Transform.Position = Lake.StopAtRim(Transform.Position, Transform.Position + velocity * Time.Delta);

    /// <summary>Makes the skater skate around the lake.</summary>
    /// <param name="direction">Skating direction, seen from above: 1 for clockwise, -1 for anticlockwise.</param>
    public void Skate(float direction) => Restart(ref motion, Skating(direction));

    IEnumerator<Wait> Skating(float direction)
    {
        float soloTime = 0;
        arc.Start();
        skatingMotion.ResetStrokes();
        skateDirection = direction;
        IsSkating = true;
        ResetNeckRotations();
        sound.Play();
        try
        {
            while (true)
            {
                PushOffOrSlowDown();
                if (HasStopped && IsTired)
                {
                    StopSkating();
                    yield break;
                }
                bool isReadyForPartner = IsInRing && soloTime > MinSoloTime && !IsDoingSoloTrick;
                if (isReadyForPartner && GetOtherSkaterWithinDistance(PartnerDistance) is { } other)
                {
                    if (pairSpin.TryStartWith(other, skateDirection)) yield break;
                    soloTime = 0;
                }
                skatingMotion.SteerAround(Lake.Transform.Position, arc.Radius, skateDirection, smoothTime: .5f);
                arc.Update();
                promptForInputCountdown -= Time.Delta;
                soloTime += Time.Delta;
                yield return Wait.NextFrame;
            }
        }
        finally
        {
            sound.Stop();
            IsSkating = false;
            skatingMotion.ResetLean();
        }
    }

    // Updates the skater's speed: pushes off, and applies friction. A tired skater only glides, and soon stops. During a trick, the skater
    // does not push off either, because that would interrupt the trick.
    void PushOffOrSlowDown()
    {
        if (!IsTired && !IsDoingSoloTrick) skatingMotion.PushOff();
        skatingMotion.SlowDown(IsTired ? TiredFriction : 1);
    }

    /// <summary>Stops the skater, who then waves at the player at intervals until tapped.</summary>
    public void StopSkating() => Restart(ref motion, PromptPeriodically());

    IEnumerator<Wait> PromptPeriodically()
    {
        const float MinPause = 6;
        const float MaxPause = 10;
        TurnToCamera();
        yield return Wait.Seconds(.5f);
        while (!IsIdle()) yield return Wait.NextFrame;
        while (true)
        {
            WaveAt(Camera.GetCameraOf(this).Transform);
            yield return Wait.Seconds(GameRandom.Range(MinPause, MaxPause));
        }
    }

    public void ChangeSkatingDir() => skateDirection = -GetSkateDir(skatingMotion.Velocity);

    /// <summary>
    /// Returns the skating direction around the lake for a velocity: 1 for clockwise, seen from above, or -1 for anticlockwise.
    /// </summary>
    public float GetSkateDir(Vector3 velocity)
    {
        var offset = Transform.Position - Lake.Transform.Position;
        return velocity.Z * offset.X - velocity.X * offset.Z >= 0 ? -1 : 1;
    }

    /// <summary>Returns another skater nearby who is free for a pair spin, or null.</summary>
    /// <param name="minDistance">Maximum distance to the other skater, in units.</param>
    public virtual Skater? GetOtherSkaterWithinDistance(float minDistance) => Array.Find(Controller.skaters,
        other => other != this && other.IsFree && Vector3.Distance(Transform.Position, other.Transform.Position) < minDistance);

    /// <summary>Makes the skater circle around another skater in a pair spin.</summary>
    public virtual void TurnAroundSkater(Skater otherSkater, float direction, float spinTime) =>
        Restart(ref motion, pairSpin.SpinWith(otherSkater, direction, spinTime));

    /// <summary>Makes the skater fall and slide across the ice.</summary>
    public virtual void BumpOff(Vector3 bumpVelocity)
    {
        SetTriggerBriefly("Land", resetAfter: .5f);
        PlayOnce(landAudio);
        PlayOnce(buttDropClip);
        Restart(ref motion, slide.Slide(bumpVelocity with { Y = 0 }));
    }

    public override void OnTap(PointerEvent eventData) => PlayTrick();

    /// <summary>
    /// Plays a random trick, unless the skater is already doing one. If standing still, the skater starts skating instead.
    /// </summary>
    public void PlayTrick()
    {
        promptForInputCountdown = inputTimeOut;
        if (IsDoingTrick || IsDoingSoloTrick || !CanSkate) PlayRandom(joyClips);
        else if (IsSkating) StartRandomTrick();
        else
        {
            skatingMotion.Speed = maxSkateSpeed / 2;
            Skate(GameRandom.Happens(.5f) ? 1 : -1);
        }
    }

    void StartRandomTrick()
    {
        // Speed at the beginning of a trick, as a fraction of the previous speed.
        const float RemainingSpeed = .75f;
        animator.SetInt("skateTrickID", GameRandom.Range(0, tricksCount));
        SetTriggerBriefly(TrickTrigger, resetAfter: .3f);
        Sound.Play(WinterSounds.Book["stroke"], Transform);
        skatingMotion.CancelStroke();
        skatingMotion.Velocity *= RemainingSpeed;
    }

    /// <summary>Randomly reverses the skater's direction around the lake at the end of a trick.</summary>
    public void TrickFinished()
    {
        if (GameRandom.Happens(.5f)) ChangeSkatingDir();
    }

    void IClipEventListener.OnClipEvent(string name)
    {
        switch (name)
        {
            case SkateEvents.Push: PlayRandom(skateStrokeClips); break;
            case SkateEvents.Leap: PlayOnce(jumpClip); break;
            case SkateEvents.Landed: PlayOnce(brickClickAudio); break;
            case SkateEvents.Wow: PlayRandom(excitedClips); break;
            case SkateEvents.Wobble: PlayRandom(loosingBallanceClips); break;
            case SkateEvents.Turned: ChangeSkatingDir(); break;
            case SkateEvents.Done: TrickFinished(); break;
            case FigureClips.Step: PlayFootStepAudioClip(); break;
        }
    }

    internal void PlayRandom(SoundClip[] clips)
    {
        if (clips.Length > 0) PlayOnce(GameRandom.Pick(clips));
    }

    protected override void HandleOnDragBegin(PointerEvent eventData)
    {
        draggingPlane = GetDraggingPlane();
        dragTracker = new(Transform.Position);
    }

    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData)
    {
        base.HandleOnDragUpdate(position, rotation, eventData);
        dragTracker.Update(position);
    }

    /// <summary>Stops the skater's movement on the ice when a drag begins.</summary>
    protected override void HandleActionsCancelled()
    {
        base.HandleActionsCancelled();
        motion?.Stop();
        sound.Stop();
    }

    public override void OnPointerUp(PointerEvent eventData)
    {
        base.OnPointerUp(eventData);
        promptForInputCountdown = inputTimeOut;
    }

    public override void DragEnd(PointerEvent eventData)
    {
        if (!IsInAir && SnapPeg is null) GoSkating();
        base.DragEnd(eventData);
    }

    public override void Land()
    {
        base.Land();
        RunCoroutine(WaitForIdleCoroutine(GoSkating));
    }

    // Makes the skater continue in the direction in which he was dragged.
    void GoSkating()
    {
        skatingMotion.Velocity = new(dragTracker.Velocity.X, 0, 0);
        Skate(GetSkateDir(skatingMotion.Velocity));
    }

    Vector3 IRepositionable.ClampToBounds(Vector3 position) => Lake.ClampToLake(position);

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(Transform.Position);

    public override void OpenEyes() { }
}
