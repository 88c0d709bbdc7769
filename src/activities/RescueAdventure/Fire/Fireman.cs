namespace Mobbi.RescueAdventure;

/// <summary>
/// Sprays for as long as a finger holds him, and aims by himself: at the fire, or at his friend when there is none. A tap is a short jet.
/// He worries while the fire burns, minds being soaked, and is glad when it is out.
/// </summary>
public sealed class Fireman : Human, IHitByWaterHandler
{
    /// <summary>Seconds that a tap sprays, and that a laugh stays on his face.⧉2</summary>
    const float TapTime = .3f;
    const float LaughTime = 1.5f;

    /// <summary>Seconds in which he turns about when he runs or worries.</summary>
    const float TurnTime = .3f;

    /// <summary>He comes back so near to the fire.</summary>
    const float FireDistance = 3;

    /// <summary>Units that he keeps from the edge of the picture.</summary>
    const float ScreenMargin = .5f;

    public Fire fireRef = null!;

    /// <summary>At the tip of the nozzle, which hangs from his hand.</summary>
    public WaterSquirter waterSquirter = null!;

    public Transform nozzle = null!;
    public Transform hand = null!;

    /// <summary>A finger brings him no nearer to his target.</summary>
    public float minDistFromSquirtTarget = 2;

    /// <summary>He will wave for help the next time that the fire is at its highest.</summary>
    public bool firemanWave;

    public SoundClip ahClip = null!;
    public SoundClip worriedClip = null!;
    public SoundClip happyClip = null!;
    public SoundClip laughClip2 = null!;

    public SoundClip[] gaspClip = [];

    HeldNozzle arms = null!;
    HoseAim aim = null!;
    Soaking soaking = null!;
    Escape escape = null!;
    float zPos;
    float turnVelocity;
    double lastLaughTime = double.NegativeInfinity;
    bool isAutoSquirting;
    Vector3 mischievousFace = HumanExpression.Mischievous;
    Vector3? face;

    /// <summary>What he is about, until a finger, water or something newer ends that.</summary>
    Coroutine? behaviour;

    Coroutine? worrying;
    Coroutine? hopping;
    Coroutine? celebration;

    /// <summary>What he aims at.</summary>
    public Transform SquirtTargetTransform { get; set; } = null!;

    public bool IsCelebrating => celebration is { IsRunning: true };

    /// <summary>He runs from water, or back.</summary>
    public bool IsRunningAway => escape.IsRunning;

    bool IsStartled => hopping is { IsRunning: true };

    bool IsAvailable => IsIdle() && !waterSquirter.IsSquirting && !IsStartled;

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        celebration?.Stop();
        aim.Begin();
        // A press is a drag from its first moment.
        OnBeginDrag(eventData);
        mischievousFace = Chance.Happens(.5f) ? HumanExpression.Mischievous : HumanExpression.Silly;
    }

    /// <summary>The end of the press has said already that it was a tap.</summary>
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
        soaking.HitBy(sourceWaterSquirter);
    }

    /// <summary>The fire has been lit.</summary>
    public void Worry()
    {
        PlayOnce(worriedClip);
        Restart(ref worrying, WorryWhileItBurns());
    }

    public void AlarmStartled()
    {
        if (IsStartled) return;
        PlayOnce(ahClip);
        Restart(ref hopping, HopWithFright());
    }

    /// <summary>The fire is out. He lets go of the hose, even if a finger still holds him.</summary>
    public void FireExtinguished()
    {
        if (IsCelebrating) return;
        if (isDragged && touchEventData is { } pointer)
        {
            var rotation = Transform.Rotation;
            OnPointerUp(pointer);
            Transform.Rotation = rotation;
        }
        LowerHose();
        Restart(ref celebration, Celebrate());
    }

    /// <summary>Somebody else runs from water.</summary>
    public void Laugh()
    {
        if (escape.IsRunning) return;
        lastLaughTime = Time.Now;
        PlayOnce(laughClip2);
    }

    /// <summary>Waves now and then until somebody plays, or the fire is lit.</summary>
    public void InviteToPlay(float delay)
    {
        if (IsAvailable && fireRef.CurrentFireLevel <= 0) Restart(ref behaviour, WaitAndWave(delay));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        arms = new(animator, nozzle, hand);
        aim = new(arms, waterSquirter);
        soaking = new(this, dryAfter: .35f, enough: 21);
        soaking.Hit += hits =>
        {
            if (hits is 1 or 15) PlayOnce(ahClip);
            if (hits == 7) PlayOnce(Chance.Pick(gaspClip));
        };
        soaking.StoppedMinding += squirter => RunAway(squirter.Transform);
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
        arms.Update();
        face = null;
    }

    protected override void OnLateUpdate()
    {
        bool isAtTarget = isDragged && !IsCelebrating && KeepAway();
        if ((isDragged || isAutoSquirting) && !IsCelebrating) Aim(isAtTarget);
        if (IsCelebrating || Time.Now < lastLaughTime + LaughTime) face = HumanExpression.Laughing2;
        else if (fireRef.CurrentFireLevel > 0 && IsIdle() && !waterSquirter.IsSquirting) face = HumanExpression.ScaredNervous;
        if (face is { } expression) ExpressionChange(expression, Time.Delta, smile: 0);
        base.OnLateUpdate();
        arms.Point();
        waterSquirter.UpdatePosition();
    }

    protected override void HandleLetGo()
    {
        base.HandleLetGo();
        behaviour?.Stop();
    }

    void RunAway(Transform water)
    {
        soaking.End();
        PlayOnce(Chance.Pick(gaspClip));
        Restart(ref behaviour, RunAwayAndBack(water));
        FireGameController.Instance.ActorRunningAway(this);
    }

    /// <returns>Whether the finger would bring him nearer.</returns>
    bool KeepAway()
    {
        var away = Transform.Position - SquirtTargetTransform.Position;
        if (away.Length() >= minDistFromSquirtTarget) return false;
        var position = SquirtTargetTransform.Position + away.Normalized() * minDistFromSquirtTarget;
        if (position.Y < floorLevel)
        {
            // On the ground he is as far away, on the side where he is.
            float down = floorLevel - SquirtTargetTransform.Position.Y;
            float left = minDistFromSquirtTarget * minDistFromSquirtTarget - down * down - away.Z * away.Z;
            position = new(SquirtTargetTransform.Position.X + MathF.CopySign(MathF.Sqrt(MathF.Max(left, 0)), away.X), floorLevel,
                Transform.Position.Z);
        }
        // Beside the picture no finger would find him again. There is room on the other side.
        if (!Camera.For(this).IsInView(position, ScreenMargin)) position.X = 2 * SquirtTargetTransform.Position.X - position.X;
        Transform.Position = position;
        return true;
    }

    // On the ground he sprays wherever he is pulled, but aims only at what is before him, or at what he is pulled to.
    void Aim(bool isAtTarget)
    {
        bool isBefore = SquirtTargetTransform.Position.X >= Transform.Position.X == Transform.Forward.X >= 0;
        arms.IsUp = soaking.Hits == 0 && (isInAir || isBefore || isAtTarget);
        ObjectOfInterest = waterSquirter.SquirtTarget = arms.IsUp ? SquirtTargetTransform : null;
        if (!arms.IsUp) return;
        Transform.Rotation = GetRotationTowardsSquirtTarget();
        if (aim.Follow(SquirtTargetTransform)) face = fireRef.CurrentFireLevel > 0 ? HumanExpression.Heroic : mischievousFace;
    }

    /// <summary>He holds the hose beside his body, so he faces a point beside the target.</summary>
    Quaternion GetRotationTowardsSquirtTarget()
    {
        var target = SquirtTargetTransform.Position;
        var aside = Vector3.Transform((Transform.Position - target).Normalized(), Angle.Euler(0, 90, 0)) * (Transform.Scale.X * .5f);
        return Angle.LookRotation((target + aside - Transform.Position).With(y: 0));
    }

    void LowerHose()
    {
        if (isAutoSquirting) return;
        arms.IsUp = false;
        waterSquirter.SquirtTarget = null;
        ObjectOfInterest = null;
        waterSquirter.Stop();
    }

    IEnumerator<Wait> AutoSquirtOnTarget(float duration)
    {
        var targetRotation = GetRotationTowardsSquirtTarget();
        if (Angle.Between(Transform.Forward, Vector3.Transform(Vector3.UnitZ, targetRotation)) > 90) ResetNeckRotations();
        Transform.Rotation = targetRotation;
        isAutoSquirting = true;
        try
        {
            arms.IsUp = true;
            waterSquirter.Squirt();
            yield return Wait.Seconds(duration);
        }
        finally
        {
            isAutoSquirting = false;
            LowerHose();
        }
    }

    IEnumerator<Wait> RunAwayAndBack(Transform water)
    {
        yield return Wait.For(escape.AwayFrom(water));
        yield return Wait.For(escape.BackTo(fireRef.Transform, FireDistance));
        TurnToCamera();
    }

    IEnumerator<Wait> WorryWhileItBurns()
    {
        bool Burns() => fireRef.CurrentFireLevel > 0;
        while (Burns())
        {
            while (!IsAvailable) yield return Wait.Frame;
            if (Burns()) SetTemporaryObjectOfInterest(SquirtTargetTransform, 3, true);
            yield return Wait.For(FaceTheFire());
            if (Burns() && IsAvailable)
                if (fireRef.CurrentFireLevel < 1)
                {
                    animator.SetTrigger("Freak");
                    PlayOnce(Chance.Pick(gaspClip));
                }
                else
                {
                    if (firemanWave)
                    {
                        TurnToCamera();
                        this.WaveAtViewer();
                    }
                    yield return Wait.Seconds(2);
                    if (firemanWave) yield return Wait.For(FaceTheFire());
                    // They take turns.
                    firemanWave = !firemanWave;
                }
            while (!IsAvailable) yield return Wait.Frame;
            if (Burns() && Camera.Main is { } viewer) SetTemporaryObjectOfInterest(viewer.Transform, .5f, true);
            yield return Wait.Seconds(6);
        }
    }

    IEnumerator<Wait> FaceTheFire()
    {
        try
        {
            while (IsAvailable && fireRef.CurrentFireLevel > 0)
            {
                var offset = (SquirtTargetTransform.Position - Transform.Position).With(y: 0);
                if (Angle.Between(Transform.Forward, offset) <= 10) break;
                Transform.Rotation = GeometryClasses.SmoothDampRotation(Transform.Rotation, Angle.LookRotation(offset), ref turnVelocity,
                    TurnTime);
                CurrentWalkSpeed = walkMaxSpeed;
                yield return Wait.Frame;
            }
        }
        finally
        {
            if (!isDragged && !escape.IsRunning) CurrentWalkSpeed = 0;
        }
    }

    IEnumerator<Wait> HopWithFright()
    {
        const float Up = .5f, Half = .35f;
        yield return Wait.Seconds(Chance.Range(0, .25f));
        animator.SetTrigger("Freak");
        yield return Over(2 * Half, progress =>
        {
            // Whoever hangs from a finger has no ground to hop from.
            if (!isDragged && !isInAir) Transform.Position = Transform.Position with { Y = floorLevel + Up * Curves.Arc(progress) };
        });
    }

    IEnumerator<Wait> Celebrate()
    {
        while (!IsIdle() || waterSquirter.IsSquirting) yield return Wait.Frame;
        TurnToCamera();
        Trigger("Happy", .2f);
        PlayOnce(happyClip);
        yield return Wait.Seconds(2);
    }

    IEnumerator<Wait> WaitAndWave(float delay)
    {
        yield return Wait.Seconds(delay);
        while (fireRef.CurrentFireLevel <= 0)
        {
            if (IsVisible) this.WaveAtViewer();
            yield return Wait.Seconds(Chance.Range(3, 6f));
        }
    }
}
