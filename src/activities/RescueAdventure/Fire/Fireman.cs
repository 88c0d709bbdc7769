namespace Mobbi.RescueAdventure;

/// <summary>
/// Component for a fireman with a hose. He sprays water while the player presses him, and briefly after a tap. He aims automatically at the
/// fire, or at the other fireman if there is no fire. After too many hits by water, he runs away.
/// </summary>
public sealed class Fireman : Human, IHitByWaterHandler
{
    /// <summary>Time that the fireman sprays water after a tap, in seconds.</summary>
    const float TapTime = .3f;

    /// <summary>Smoothing time of the fireman's turns while he is running or worrying, in seconds.</summary>
    public const float TurnTime = .3f;

    /// <summary>Distance from the fire within which the fireman stops when he returns after running away, in units.</summary>
    const float FireDistance = 3;

    public Fire fireRef = null!;

    /// <summary>Component at the nozzle of the fireman's hose that emits the water.</summary>
    public WaterSquirter waterSquirter = null!;

    public Transform nozzle = null!;
    public Transform hand = null!;

    /// <summary>Minimum distance of the dragged fireman from his squirt target, in units.</summary>
    public float minDistFromSquirtTarget = 2;

    /// <summary>Whether this fireman waves for help the next time the fire reaches its maximum.</summary>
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

    /// <summary>Coroutine of the fireman's current action. A touch, water or a new action stops it.</summary>
    Coroutine? behaviour;

    Coroutine? worrying;
    Coroutine? hopping;
    Coroutine? celebration;

    public Fireman()
    {
        panic = new(this);
        mood = new(this);
    }

    /// <summary>Target at which the fireman aims his hose.</summary>
    public Transform SquirtTargetTransform { get; set; } = null!;

    public bool IsCelebrating => celebration is { IsRunning: true };

    /// <summary>Whether the fireman is running off the screen after too many hits by water, or running back.</summary>
    public bool IsRunningAway => escape.IsRunning;

    bool IsStartled => hopping is { IsRunning: true };

    /// <summary>Whether the fireman has recently been hit by water.</summary>
    public bool IsSoaked => wetReaction.Hits > 0;

    /// <summary>Whether the fireman is free to play an idle animation.</summary>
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

    /// <summary>Does nothing, because taps are already detected on release.</summary>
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

    /// <summary>Makes the fireman worry. Called when the fire has started.</summary>
    public void Worry()
    {
        PlayOnce(worriedClip);
        Restart(ref worrying, panic.WorryWhileFireBurns());
    }

    /// <summary>Makes the fireman hop with fright. Called when the player rings the alarm bell.</summary>
    public void AlarmStartled()
    {
        if (IsStartled) return;
        PlayOnce(ahClip);
        Restart(ref hopping, HopWithFright());
    }

    /// <summary>Ends a drag, and makes the fireman celebrate. Called when the fire has been put out.</summary>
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

    /// <summary>Makes the fireman laugh, unless he is running away. Called when another character runs away from the water.</summary>
    public void Laugh()
    {
        if (escape.IsRunning) return;
        mood.Laugh();
        PlayOnce(laughClip2);
    }

    /// <summary>Makes the fireman wave from time to time, until the player touches him or the fire starts.</summary>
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

    /// <summary>Makes the fireman yell at the first hit by water, and gasp and yell again if the player does not stop.</summary>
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
