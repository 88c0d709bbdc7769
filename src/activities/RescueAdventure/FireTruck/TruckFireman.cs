namespace Mobbi.RescueAdventure;

/// <summary>
/// A fireman who jumps onto the engine. There a finger makes him spray, higher the further it goes up. He minds how the engine drives,
/// waves while it stands, and cheers at the finish.
/// </summary>
public abstract class TruckFireman : Human
{
    /// <summary>Seconds to crouch and to fly, and units of height.⧉3</summary>
    const float CrouchTime = .5f;
    const float FlyTime = .6f;
    const float JumpHeight = 1.75f;

    /// <summary>Lift of the arms that a finger adds for each pixel and second, and that they lose in a second without one.⧉2</summary>
    const float LiftPerPixel = .2f;
    const float LiftDecay = .75f;

    const float WaveInterval = 8;
    const float ShoutVolume = .85f;

    /// <summary>Seconds for which the water is still heard.</summary>
    const float FadeTime = .5f;

    /// <summary>His place on the engine.</summary>
    public Transform firetruckAttachPoint = null!;

    public FireTruckSceneController game = null!;

    /// <summary>Lowest lift of the arms with the nozzle, and how high they are at first.⧉2</summary>
    public float minArmAngle = .35f;
    public float startLift = .5f;

    public Transform nozzle = null!;
    public Transform hand = null!;

    /// <summary>The jet first, then what flies beside it.</summary>
    public ParticleSystem[] particleWater = [];

    /// <summary>Drops a second for each system, and how many fewer each second afterwards.⧉2</summary>
    public float emission = 20;
    public float emissionFade = 40;

    public SoundSource audioSourceLoop = null!;

    public SoundClip shoutClip = null!;
    public SoundClip jumpClip = null!;

    public SoundClip[] characterWOWNoises = [];

    HeldNozzle arms = null!;
    Coroutine? boarding;
    Coroutine? waving;
    Coroutine? fading;
    float emissionAmount;
    float lastY;
    bool isFirstCheer;

    public bool IsOnTruck { get; private set; }

    public bool IsSquirtingWater { get; private set; }

    /// <summary>Water still flies.</summary>
    public bool IsWaterActive => emissionAmount > 0;

    protected virtual bool CanSpray => IsOnTruck;

    /// <summary>Onto the engine, or off it.</summary>
    protected bool IsOnHisWay => boarding is { IsRunning: true };

    /// <summary>Nobody carries him off: he has work to do.</summary>
    public override bool CanBeDragged => false;

    /// <summary>Goes on board by himself, a moment after the engine has come.</summary>
    public void JumpOnDelay() => Restart(ref boarding, ComeOnBoard());

    /// <summary>Is on board at once. That ends the errand that has brought him there: it never gets to what comes after this.</summary>
    public virtual void Board()
    {
        boarding?.Stop();
        IsInAir = false;
        Transform.Parent = firetruckAttachPoint;
        Transform.SetPose(firetruckAttachPoint.Position, firetruckAttachPoint.Rotation);
        IsOnTruck = true;
        FiremanWave(true);
    }

    /// <summary>Is there at once.</summary>
    public void StandAt(Transform target)
    {
        boarding?.Stop();
        IsInAir = false;
        Leave();
        Transform.SetPose(target.Position, target.Rotation);
    }

    /// <summary>Jumps off the engine.</summary>
    public void JumpTo(Transform target)
    {
        Leave();
        isFirstCheer = true;
        Restart(ref boarding, Jump(target));
    }

    /// <summary>Jumps onto the engine.</summary>
    public void JumpOnto(Action? onComplete = null) => Restart(ref boarding, JumpAndBoard(onComplete));

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        if (!CanSpray || !IsHeldBy(eventData)) return;
        lastY = eventData.Position.Y;
        arms.IsUp = true;
        IsSquirtingWater = true;
        SetWater(emission);
        fading?.Stop();
        audioSourceLoop.Volume = 1;
        audioSourceLoop.Play();
        waving?.Stop();
        ExpressionChange(HumanExpression.Singing, 1);
        SetTemporaryObjectOfInterest(particleWater[0].Transform, 1, true);
    }

    public override void OnPointerUp(PointerEvent eventData)
    {
        base.OnPointerUp(eventData);
        if (touchEventData is null) StopSpraying();
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (IsOnTruck && Chance.Happens(.55f)) Shout(1);
    }

    /// <summary>The engine sets out.</summary>
    public void InitialSpeedUp()
    {
        this.LookAtViewer(2);
        RandomHappyFace();
        Trigger("initialStart", .2f);
    }

    public void SetSpeedUp(bool isFaster)
    {
        if (Chance.Happens(.5f)) this.LookAtViewer(2);
        if (isFaster) RandomHappyFace();
        else ExpressionChange(HumanExpression.Surprised, 2);
        Trigger(isFaster ? "suddenSpeed" : "suddenStop", .2f);
    }

    public void FiremanCelebration()
    {
        Trigger("Happy", .3f);
        this.LookAtViewer(2);
        ExpressionChange(HumanExpression.Laughing2, 2);
        if (isFirstCheer || Chance.Happens(.5f)) Shout(.8f);
        isFirstCheer = false;
    }

    /// <summary>Waves now and then while the engine stands.</summary>
    public void FiremanWave(bool waves)
    {
        waving?.Stop();
        if (waves && !IsSquirtingWater) Restart(ref waving, WaveNowAndThen());
    }

    /// <summary>Water of the other one hits him, or no longer.</summary>
    public void SetHitByWater(bool isHit)
    {
        animator.SetBool("hit", isHit);
        if (isHit) ExpressionChange(HumanExpression.Winking, 120);
        else ExpressionChange(HumanExpression.Pleased, 1);
    }

    protected virtual void Greet() => this.WaveAtViewer();

    protected override void OnCreated()
    {
        base.OnCreated();
        autoTurnToCamera = false;
        // On the deck one sprays over the cab.
        arms = new(animator, nozzle, hand, min: 24) { Lift = startLift };
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        MoveArms();
        arms.Update();
        if (IsSquirtingWater || !IsWaterActive) return;
        SetWater(MathF.Max(emissionAmount - emissionFade * Time.Delta, 0));
        if (IsWaterActive) return;
        arms.IsUp = false;
        HandleWaterOver();
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (CanSpray) arms.Point();
    }

    /// <summary>All that he does until he is on board.</summary>
    protected abstract IEnumerator<Wait> ComeOnBoard();

    protected virtual void HandleWaterOver() => LookAround();

    protected IEnumerator<Wait> JumpAndBoard(Action? onComplete = null)
    {
        yield return Wait.For(Jump(firetruckAttachPoint));
        Board();
        onComplete?.Invoke();
    }

    void Leave()
    {
        StopSpraying();
        FiremanWave(false);
        IsOnTruck = false;
        Transform.Parent = null;
    }

    void StopSpraying()
    {
        if (!IsSquirtingWater) return;
        IsSquirtingWater = false;
        Over(ref fading, FadeTime, progress => audioSourceLoop.Volume = 1 - progress, audioSourceLoop.Stop);
    }

    void SetWater(float amount)
    {
        emissionAmount = amount;
        foreach (var system in particleWater)
        {
            if (amount > 0 && !system.IsEmitting) system.Play();
            system.Rate = amount;
        }
    }

    void MoveArms()
    {
        float lift = arms.Lift;
        if (IsSquirtingWater && touchEventData is { } pointer)
        {
            lift += (pointer.Position.Y - lastY) * Time.Delta * LiftPerPixel;
            lastY = pointer.Position.Y;
        }
        else lift -= LiftDecay * Time.Delta;
        arms.Lift = Math.Clamp(lift, minArmAngle, 1);
    }

    void RandomHappyFace()
    {
        ExpressionChange(Chance.Pick([HumanExpression.Singing, HumanExpression.Laughing, HumanExpression.Surprised]), 2);
        PlayOnce(Chance.Pick(characterWOWNoises));
    }

    protected void Shout(float volume) => aSource.OrNull()?.PlayOneShot(shoutClip, volume * ShoutVolume);

    IEnumerator<Wait> Jump(Transform target)
    {
        // Whoever flies already needs no ground.
        if (!IsInAir)
        {
            Trigger("Jump", .3f);
            yield return Wait.Seconds(CrouchTime);
        }
        PlayOnce(jumpClip);
        IsInAir = true;
        var position = Transform.Position;
        var rotation = Transform.Rotation;
        yield return Over(FlyTime, progress =>
        {
            Transform.Position = Curves.Throw(position, target.Position, JumpHeight, progress);
            Transform.Rotation = Quaternion.Slerp(rotation, target.Rotation, progress);
        });
        IsInAir = false;
        Trigger("Land", .3f);
        HandleLandAudio();
    }

    IEnumerator<Wait> WaveNowAndThen()
    {
        while (!game.fireTruck.IsDriving)
        {
            yield return Wait.Seconds(WaveInterval);
            if (!IsSquirtingWater) Greet();
        }
    }
}
