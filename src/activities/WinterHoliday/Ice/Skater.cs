namespace Mobbi.WinterHoliday;

/// <summary>
/// Skates around the lake in wide arcs: pushes off, glides, and has a breather. A tap asks for a trick. Two who meet spin hand in hand, and
/// whoever runs into somebody slides off on the seat of his trousers. Left alone for a while he stops, and waves until he is tapped.
/// </summary>
public class Skater : Human, IClipEventListener, IRepositionable
{
    /// <summary>Nearer ones spin together, after having skated by themselves for so many seconds.⧉2</summary>
    const float PartnerDistance = 1.5f;
    const float MinSoloTime = 1.5f;

    /// <summary>Whoever is so near and ahead, within so many degrees, is run into.⧉2</summary>
    const float Bumping = .75f;
    const float BumpAngle = 45;

    /// <summary>Two who spin are so far from each other.</summary>
    const float SpinRadius = 1;

    /// <summary>As wide as somebody is. Whoever is nearer is pressed aside, by so many times of what is missing in a second.⧉2</summary>
    const float PersonalSpace = 1;
    const float SeparationSpeed = 5;

    /// <summary>Seconds for which somebody who has come to rest in the air or on the ice is waited for.</summary>
    const float MinSlideTime = 1.5f;

    static readonly int isSkatingHash = Animator.Hash("isSkating");
    static readonly int isSpinningHash = Animator.Hash("isSpinningWithPartner");

    /// <summary>Units a second.</summary>
    public float maxSkateSpeed = 3;

    public float maxSkateStrokesPerSecond = 3;

    /// <summary>What a stroke adds to the speed, and by what it then multiplies it.⧉2</summary>
    public float baseSkateStrokeSpeedIncrement = .2f;
    public float skateStrokeSpeedMultiplier = 1.2f;

    /// <summary>Speed lost in a second.</summary>
    public float iceFriction = .33f;

    public float breatherTimeMin = 3;
    public float breatherTimeMax = 5;

    public int tricksCount = 5;

    /// <summary>Seconds without a touch after which he slows down and stops.</summary>
    public float inputTimeOut = 5;

    public SoundClip[] excitedClips = [];
    public SoundClip[] joyClips = [];
    public SoundClip[] loosingBallanceClips = [];
    public SoundClip[] skateStrokeClips = [];

    public SoundClip jumpClip = null!;
    public SoundClip skateLoopClip = null!;

    protected Coroutine? motion;

    readonly SkatingMotion skating;
    Skater? partner;
    VelocityTracker hand;
    float skateDir = 1;
    float promptForInputCountdown;
    bool isSkating;

    public Skater() => skating = new(this);

    public Vector3 SkateVelocity => skating.velocity;

    public bool IsSkating
    {
        get => isSkating;
        private set => animator.SetBool(isSkatingHash, isSkating = value);
    }

    /// <summary>He spins with somebody.</summary>
    public bool IsDoingTrick => partner is not null;

    /// <summary>He stands on his feet, or could.</summary>
    public bool CanSkate => !IsDragged && !IsInAir && !IsSliding;

    /// <summary>He sits on the ice.</summary>
    public bool IsSliding { get; private set; }

    protected static SkateController Controller => SkateController.Instance;

    static FrozenLake Lake => Controller.frozenLake;

    /// <summary>Sets out around the lake.</summary>
    /// <param name="dir">1 is clockwise seen from above, -1 the other way.</param>
    public void Skate(float dir) => Restart(ref motion, Skating(dir));

    /// <summary>He has had enough, and asks to be played with.</summary>
    public void StopSkating() => Restart(ref motion, Prompting());

    public void ChangeSkatingDir() => skateDir = -GetSkateDir(skating.velocity);

    /// <summary>After a trick he may go on the other way round.</summary>
    public void TrickFinished()
    {
        if (Chance.Happens(.5f)) ChangeSkatingDir();
    }

    /// <summary>The sense that fits a velocity.</summary>
    public float GetSkateDir(Vector3 velocity)
    {
        var from = Transform.Position - Lake.Transform.Position;
        return velocity.Z * from.X - velocity.X * from.Z >= 0 ? -1 : 1;
    }

    /// <summary>Somebody who would spin with him.</summary>
    public virtual Skater? GetOtherSkaterWithinDistance(float minDistance) => Array.Find(Controller.skaters,
        other => other != this && other.IsFree && Vector3.Distance(Transform.Position, other.Transform.Position) < minDistance);

    /// <summary>Takes somebody by the hands.</summary>
    public virtual void TurnAroundSkater(Skater otherSkater, float turnDir, float spinTime) =>
        Restart(ref motion, Spinning(otherSkater, turnDir, spinTime));

    /// <summary>Falls on his bottom, and slides.</summary>
    public virtual void BumpOff(Vector3 bumpVelocity)
    {
        Trigger("Land", .5f);
        PlayOnce(landAudio);
        PlayOnce(buttDropClip);
        Restart(ref motion, Sliding(bumpVelocity));
    }

    Vector3 IRepositionable.ClampToBounds(Vector3 position) => Lake.ClampToLake(position);

    public override void OpenEyes() { }

    public override Plane GetDraggingPlane() => DragPlane.Through(Transform.Position);

    public override void OnPointerUp(PointerEvent eventData)
    {
        base.OnPointerUp(eventData);
        promptForInputCountdown = inputTimeOut;
    }

    public override void OnTap(PointerEvent eventData) => PlayTrick();

    /// <summary>A trick, or the first stroke if he stands.</summary>
    public void PlayTrick()
    {
        promptForInputCountdown = inputTimeOut;
        if (IsDoingTrick || !CanSkate)
        {
            PlayRandom(joyClips);
            return;
        }
        if (IsSkating)
        {
            animator.SetInt("skateTrickID", Chance.Range(0, tricksCount));
            Trigger("DoSkateTrick", .3f);
            Sound.Play(WinterSounds.Book["stroke"], Transform);
            skating.velocity *= .75f;
            return;
        }
        skating.speed = maxSkateSpeed / 2;
        Skate(Chance.Happens(.5f) ? 1 : -1);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        if (!IsInAir && SnapPeg is null) GoSkating();
        base.DragEnd(eventData);
    }

    public override void Land()
    {
        base.Land();
        Run(WaitForIdleCoroutine(GoSkating));
    }

    void IClipEventListener.OnClipEvent(string name)
    {
        switch (name)
        {
            case SkateMoves.Push: PlayRandom(skateStrokeClips); break;
            case SkateMoves.Leap: PlayOnce(jumpClip); break;
            case SkateMoves.Landed: PlayOnce(brickClickAudio); break;
            case SkateMoves.Wow: PlayRandom(excitedClips); break;
            case SkateMoves.Wobble: PlayRandom(loosingBallanceClips); break;
            case SkateMoves.Turned: ChangeSkatingDir(); break;
            case SkateMoves.Done: TrickFinished(); break;
            case FigureClips.Step: PlayFootStepAudioClip(); break;
        }
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        promptForInputCountdown = inputTimeOut;
        skating.PutOn();
        Skate(1);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        skating.UpdateSound(Lake);
        KeepApart();
        if (!IsSkating || skating.speed <= 0) return;
        foreach (var other in Controller.skaters)
        {
            if (other == this || other == partner || other.IsInAir) continue;
            var offset = other.Transform.Position - Transform.Position;
            if (offset.Length() >= Bumping || Angle.Between(skating.velocity, offset) >= BumpAngle) continue;
            BumpOff(-.8f * skating.velocity);
            return;
        }
    }

    // Nobody stands in somebody else.
    void KeepApart()
    {
        if (IsDragged || IsInAir) return;
        foreach (var other in Controller.skaters)
        {
            var offset = (Transform.Position - other.Transform.Position).With(y: 0);
            if (other != this && !other.IsDragged && !other.IsInAir && offset.Length() is > 0 and < PersonalSpace and var near)
                Transform.Position += offset / near * ((PersonalSpace - near) * SeparationSpeed * Time.Delta);
        }
    }

    /// <summary>A finger ends all that he does on the ice.</summary>
    protected override void HandleLetGo()
    {
        base.HandleLetGo();
        motion?.Stop();
        skating.Stop();
    }

    protected override void HandleOnDragBegin(PointerEvent eventData)
    {
        draggingPlane = GetDraggingPlane();
        hand = new(Transform.Position);
    }

    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData)
    {
        base.HandleOnDragUpdate(position, rotation, eventData);
        hand.Update(position);
    }

    protected void PlayRandom(SoundClip[] clips)
    {
        if (clips.Length > 0) PlayOnce(Chance.Pick(clips));
    }

    protected override bool IsOnFloor => !IsSkating && !IsSliding && base.IsOnFloor;

    /// <summary>He skates by himself, and so has his hands free.</summary>
    protected bool IsFree => IsSkating && !IsDoingTrick && CanSkate;

    // As he was let go.
    void GoSkating()
    {
        skating.velocity = new(hand.Velocity.X, 0, 0);
        Skate(GetSkateDir(skating.velocity));
    }

    IEnumerator<Wait> Skating(float dir)
    {
        float radius = Chance.Range(Lake.innerRadius, Lake.outerRadius);
        float nextRadius = radius;
        float radiusSpeed = 0;
        float skated = 0;
        float change = Chance.Range(4, 8f);
        double lastStroke = double.NegativeInfinity;
        skateDir = dir;
        IsSkating = true;
        ResetNeckRotations();
        skating.Play();
        try
        {
            while (true)
            {
                float far = Lake.DistanceTo(Transform.Position);
                bool isInRing = far > Lake.innerRadius && far < Lake.outerRadius;
                bool isTired = isInRing && promptForInputCountdown <= 0;
                if (skating.speed < maxSkateSpeed && !isTired && Time.Now - lastStroke > 1 / maxSkateStrokesPerSecond)
                {
                    skating.Stroke();
                    lastStroke = Time.Now;
                    if (skating.speed > maxSkateSpeed) lastStroke += Chance.Range(breatherTimeMin, breatherTimeMax);
                }
                skating.speed -= (isTired ? 3 : 1) * iceFriction * Time.Delta;
                if (skating.speed < 0)
                {
                    skating.speed = 0;
                    if (isTired)
                    {
                        StopSkating();
                        yield break;
                    }
                }
                if (isInRing && skated > MinSoloTime && GetOtherSkaterWithinDistance(PartnerDistance) is { } other)
                {
                    if (Meet(other)) yield break;
                    skated = 0;
                }
                skating.Steer(Lake.Transform.Position, radius, skateDir, .5f);
                if ((change -= Time.Delta) < 0)
                {
                    nextRadius = Chance.Range(Lake.innerRadius, Lake.outerRadius);
                    change = Chance.Range(4, 8f);
                }
                radius = Smooth.Damp(radius, nextRadius, ref radiusSpeed, 1);
                promptForInputCountdown -= Time.Delta;
                skated += Time.Delta;
                yield return Wait.Frame;
            }
        }
        finally
        {
            skating.Stop();
            IsSkating = false;
            skating.Straighten();
        }
    }

    // True when they spin. The clumsy one is mostly startled out of his balance.
    bool Meet(Skater other)
    {
        if (other is ClumsySkater && Chance.Happens(.8f))
        {
            other.Trigger("LooseBalance", .5f);
            return false;
        }
        float seconds = Chance.Range(2, 3.5f);
        float dir = skateDir;
        PlayRandom(joyClips);
        other.TurnAroundSkater(this, dir, seconds);
        TurnAroundSkater(other, dir, seconds);
        return true;
    }

    IEnumerator<Wait> Spinning(Skater other, float turnDir, float spinTime)
    {
        float speedChange = 0;
        bool isThrough = false;
        partner = other;
        animator.SetBool(isSpinningHash, true);
        animator.SetTrigger(turnDir < 0 ? "SpinWithPartner_Left" : "SpinWithPartner_Right");
        try
        {
            yield return Over(spinTime, _ =>
            {
                // What he did before, and has just left, said that he stands.
                IsSkating = true;
                skating.speed = Smooth.Damp(skating.speed, .75f * maxSkateSpeed, ref speedChange, .3f);
                skating.Steer(other.Transform.Position, SpinRadius, turnDir, .25f);
            });
            isThrough = true;
        }
        finally
        {
            animator.SetBool(isSpinningHash, false);
            IsSkating = false;
            partner = null;
            // Nobody spins on with empty hands.
            if (!isThrough && other is { IsActiveAndEnabled: true, IsDoingTrick: true } && Controller.IsAlive())
                other.Skate(other.GetSkateDir(other.skating.velocity));
        }
        Skate(GetSkateDir(skating.velocity));
    }

    IEnumerator<Wait> Sliding(Vector3 bump)
    {
        bump.Y = 0;
        if (bump == default) bump = Vector3.Transform(Vector3.UnitZ, Angle.Euler(0, Chance.Range(0, 360f), 0));
        var direction = bump.Normalized();
        skating.speed = Math.Clamp(bump.Length(), .5f * maxSkateSpeed, .85f * maxSkateSpeed);
        float angle = MathF.Max(skating.speed, 1.5f) * 90 * (Chance.Happens(.5f) ? 1 : -1);
        IsSliding = true;
        try
        {
            yield return Wait.Frame;
            for (float time = 0; (skating.speed > 0 || time < MinSlideTime) && !IsIdle(); time += Time.Delta)
            {
                skating.speed = MathF.Max(skating.speed - 4 * iceFriction * Time.Delta, 0);
                skating.velocity = direction * skating.speed;
                Transform.Position += skating.velocity * Time.Delta;
                angle -= 8 * iceFriction * Time.Delta;
                Transform.Rotation = Quaternion.Concatenate(Transform.Rotation, Angle.Euler(0, angle * Time.Delta, 0));
                yield return Wait.Frame;
            }
            while (!IsIdle()) yield return Wait.Frame;
        }
        finally
        {
            IsSliding = false;
        }
        Skate(GetSkateDir(bump));
    }

    IEnumerator<Wait> Prompting()
    {
        TurnToCamera();
        yield return Wait.Seconds(.5f);
        while (!IsIdle()) yield return Wait.Frame;
        while (true)
        {
            WaveAt(Camera.For(this).Transform);
            yield return Wait.Seconds(Chance.Range(6, 10f));
        }
    }
}
