namespace Mobbi.RescueAdventure;

/// <summary>
/// Fireman with a hose, who sprays water while the player presses him. He automatically aims at the fire, or at the other fireman if there
/// is no fire. Too much water makes him run away.
/// </summary>
public sealed class Fireman : Human, IHitByWaterHandler
{
    /// <summary>How long a tap makes the fireman spray water, in seconds.</summary>
    const float TapTime = .3f;

    /// <summary>Smoothing time of the fireman's turns while he runs or worries, in seconds.</summary>
    public const float TurnTime = .3f;

    /// <summary>Distance from the fire where the fireman stops when he returns after running away, in units.</summary>
    const float FireDistance = 3;

    public Fire fireRef = null!;

    /// <summary>Water emitter at the nozzle of the fireman's hose.</summary>
    public WaterSquirter waterSquirter = null!;

    public Transform nozzle = null!;
    public Transform hand = null!;

    /// <summary>Minimum distance between the dragged fireman and his target, in units.</summary>
    public float minDistFromSquirtTarget = 2;

    /// <summary>Whether it is this fireman's turn to wave for help once the fire has reached its maximum.</summary>
    public bool firemanWave;

    public SoundClip ahClip = null!;
    public SoundClip worriedClip = null!;
    public SoundClip happyClip = null!;
    public SoundClip laughClip2 = null!;

    public SoundClip[] gaspClip = [];

    readonly FirePanic panic;
    readonly FiremanMood mood;
    HoseHandling hose = null!;
    WetReaction wetReaction = null!;
    EscapeMovement escape = null!;
    float zPos;
    bool isAutoSquirting;

    /// <summary>Coroutine of the fireman's current action. Interrupted by a touch, a hit by water or a new action.</summary>
    Coroutine? behaviour;

    Coroutine? worrying;
    Coroutine? hopping;
    Coroutine? celebration;

    public Fireman()
    {
        panic = new(this);
        mood = new(this);
    }

    /// <summary>Target of the fireman's hose: the fire, or the head of the other fireman.</summary>
    public Transform SquirtTargetTransform { get; set; } = null!;

    public bool IsCelebrating => celebration is { IsRunning: true };

    /// <summary>Whether the fireman is running away from the water, or running back afterwards.</summary>
    public bool IsRunningAway => escape.IsRunning;

    bool IsStartled => hopping is { IsRunning: true };

    /// <summary>Whether the fireman is wet from recent hits by water.</summary>
    public bool IsSoaked => wetReaction.Hits > 0;

    /// <summary>Whether the fireman is idle: he neither sprays water nor reacts to the alarm bell.</summary>
    public bool IsAvailable => IsIdle() && !waterSquirter.IsSquirting && !IsStartled;

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        celebration?.Stop();
        hose.BeginAiming();
        // Starts the drag immediately, so that the fireman sprays from the start of the press.
        OnBeginDrag(eventData);
        mood.PickMischievousFace();
    }

    /// <summary>Does nothing, because taps are already handled on release.</summary>
    public override void OnPointerClick(PointerEvent eventData) { }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        base.OnBeginDrag(eventData);
        if (isDragged) waterSquirter.Squirt();
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        LowerHose();
        Transform.Position = Transform.Position with { Z = zPos };
    }

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        Restart(ref behaviour, AutoSquirtOnTarget(TapTime));
    }

    public override void TurnToCamera()
    {
        if (!waterSquirter.IsSquirting) base.TurnToCamera();
    }

    public void OnHitByWater(WaterSquirter sourceWaterSquirter)
    {
        if (escape.IsRunning) return;
        behaviour?.Stop();
        celebration?.Stop();
        wetReaction.HandleHitByWater(sourceWaterSquirter);
    }

    /// <summary>Makes the fireman worry until the fire is out.</summary>
    public void Worry()
    {
        PlayOnce(worriedClip);
        Restart(ref worrying, panic.WorryWhileFireBurns());
    }

    /// <summary>Makes the fireman jump with fright when the alarm bell rings.</summary>
    public void AlarmStartled()
    {
        if (IsStartled) return;
        PlayOnce(ahClip);
        Restart(ref hopping, HopWithFright());
    }

    /// <summary>Makes the fireman celebrate after the fire has been put out. Ends any drag.</summary>
    public void FireExtinguished()
    {
        if (IsCelebrating) return;
        if (isDragged && touchEventData is { } pointer) EndDragWithoutTurn(pointer);
        LowerHose();
        Restart(ref celebration, Celebrate());
    }

    void EndDragWithoutTurn(PointerEvent pointer)
    {
        var rotation = Transform.Rotation;
        OnPointerUp(pointer);
        Transform.Rotation = rotation;
    }

    /// <summary>Makes the fireman laugh at a character who runs away from the water, unless he is running away himself.</summary>
    public void Laugh()
    {
        if (escape.IsRunning) return;
        mood.Laugh();
        PlayOnce(laughClip2);
    }

    /// <summary>Makes the fireman wave at the player from time to time, until he is touched or a fire starts.</summary>
    /// <param name="delay">Delay before the first wave, in seconds.</param>
    public void InviteToPlay(float delay)
    {
        if (IsAvailable && !fireRef.IsBurning) Restart(ref behaviour, WaitAndWave(delay));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        hose = new(this);
        wetReaction = new(this, dryingDelay: .35f, maxHits: 21);
        wetReaction.Hit += ReactToHit;
        wetReaction.LimitReached += squirter => RunAway(squirter.Transform);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        zPos = Transform.Position.Z;
        turnToCamDelay = 3;
        escape = new(this, TurnTime);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        hose.Update();
    }

    protected override void OnLateUpdate()
    {
        bool wantsToAim = !IsCelebrating && (isDragged || isAutoSquirting);
        bool reachesTarget = wantsToAim && hose.TryAim();
        if (mood.GetExpression(reachesTarget) is { } expression) ExpressionChange(expression, Time.Delta, smileSeconds: 0);
        base.OnLateUpdate();
        hose.UpdateNozzle();
    }

    protected override void HandleActionsCancelled()
    {
        base.HandleActionsCancelled();
        behaviour?.Stop();
    }

    /// <summary>Makes the fireman yell at the first hit by water, and gasp and yell again if the hits continue.</summary>
    /// <param name="hits">Number of hits since he was last dry.</param>
    void ReactToHit(int hits)
    {
        const int GaspingHits = 7;
        const int DesperateHits = 15;
        if (hits is 1 or DesperateHits) PlayOnce(ahClip);
        if (hits == GaspingHits) PlayOnce(GameRandom.Pick(gaspClip));
    }

    void RunAway(Transform water)
    {
        wetReaction.End();
        PlayOnce(GameRandom.Pick(gaspClip));
        Restart(ref behaviour, RunAwayAndBack(water));
        FireGameController.Instance.ActorRunningAway(this);
    }

    void LowerHose()
    {
        if (!isAutoSquirting) hose.Lower();
    }

    IEnumerator<Wait> AutoSquirtOnTarget(float duration)
    {
        var targetRotation = hose.GetRotationTowardsTarget();
        if (Angle.Between(Transform.Forward, Vector3.Transform(Vector3.UnitZ, targetRotation)) > 90) ResetNeckRotations();
        Transform.Rotation = targetRotation;
        isAutoSquirting = true;
        try
        {
            hose.Squirt();
            yield return Wait.Seconds(duration);
        }
        finally
        {
            isAutoSquirting = false;
            hose.Lower();
        }
    }

    IEnumerator<Wait> RunAwayAndBack(Transform water)
    {
        yield return Wait.For(escape.RunAwayFrom(water));
        yield return Wait.For(escape.RunBackTo(fireRef.Transform, FireDistance));
        TurnToCamera();
    }

    IEnumerator<Wait> HopWithFright()
    {
        const float HopHeight = .5f;
        const float HopTime = .7f;
        yield return Wait.Seconds(GameRandom.Range(0, .25f));
        animator.SetTrigger("Freak");
        yield return Over(HopTime, progress =>
        {
            // A fireman who is dragged or falling cannot hop.
            bool isOnFloor = !isDragged && !isInAir;
            if (isOnFloor) Transform.Position = Transform.Position with { Y = floorLevel + HopHeight * Curves.Arc(progress) };
        });
    }

    IEnumerator<Wait> Celebrate()
    {
        while (!IsIdle() || waterSquirter.IsSquirting) yield return Wait.NextFrame;
        TurnToCamera();
        SetTriggerBriefly("Happy", resetAfter: .2f);
        PlayOnce(happyClip);
        yield return Wait.Seconds(2);
    }

    IEnumerator<Wait> WaitAndWave(float delay)
    {
        yield return Wait.Seconds(delay);
        while (!fireRef.IsBurning)
        {
            if (IsVisible) this.WaveAtViewer();
            yield return Wait.Seconds(GameRandom.Range(3, 6f));
        }
    }
}
