namespace Mobbi.RescueAdventure;

/// <summary>
/// Base class for the two firemen on the fire engine. They spray water while pressed, and dragging up raises the jet. They also react to
/// changes of speed, wave while the fire engine is stationary, and celebrate at the finish.
/// </summary>
public abstract class TruckFireman : Human
{
    /// <summary>Duration of the fireman's crouch before a jump, in seconds.</summary>
    const float CrouchTime = .5f;

    /// <summary>Mid-air time of the fireman's jump onto or off the fire engine, in seconds.</summary>
    const float FlyTime = .6f;

    const float JumpHeight = 1.75f;

    /// <summary>Interval between the fireman's waves while the fire engine is stationary, in seconds.</summary>
    const float WaveInterval = 8;

    const float ShoutVolume = .85f;

    /// <summary>
    /// Duration of the fireman's squint while he is sprayed, in seconds. Always ends early, because the water stops before.
    /// </summary>
    const float SquintTime = 120;

    /// <summary>Attach point for the fireman on the fire engine.</summary>
    public Transform firetruckAttachPoint = null!;

    public FireTruckSceneController game = null!;

    /// <summary>Minimum height of the arms with the nozzle, from 0 (lowered) to 1 (fully raised).</summary>
    public float minArmAngle = .35f;

    /// <summary>Initial height of the arms with the nozzle, from 0 (lowered) to 1 (fully raised).</summary>
    public float startLift = .5f;

    public Transform nozzle = null!;
    public Transform hand = null!;

    /// <summary>Particle systems of the fireman's water. The first one is the main jet.</summary>
    public ParticleSystem[] particleWater = [];

    /// <summary>Emission rate per water particle system, in drops per second.</summary>
    public float emission = 20;

    /// <summary>Decrease of the water's emission rate after the player lets go, in drops per second squared.</summary>
    public float emissionFade = 40;

    public SoundSource audioSourceLoop = null!;

    public SoundClip shoutClip = null!;
    public SoundClip jumpClip = null!;

    public SoundClip[] characterWOWNoises = [];

    HeldNozzle heldNozzle = null!;
    HoseLift hoseLift = null!;
    HoseWater water = null!;
    Coroutine? boarding;
    Coroutine? waving;
    bool isFirstCheer;

    public bool IsOnTruck { get; private set; }

    public bool IsSquirtingWater => water.IsOpen;

    /// <summary>Whether water is coming out of the hose. Remains true for a moment after the player lets go.</summary>
    public bool IsWaterActive => water.IsFlowing;

    protected virtual bool CanSpray => IsOnTruck;

    /// <summary>Whether the fireman is on his way onto or off the fire engine.</summary>
    protected bool IsBoarding => boarding is { IsRunning: true };

    // Always false, because the firemen have to stay on the fire engine.
    public override bool CanBeDragged => false;

    /// <summary>Makes the fireman board the fire engine for the first time, after he has waved or run to it.</summary>
    public void JumpOnDelay() => Restart(ref boarding, WalkAndBoard());

    /// <summary>
    /// Instantly places the fireman on the fire engine. Stops the coroutine of his jump, so its remaining steps do not run.
    /// </summary>
    public virtual void StandOnTruck()
    {
        boarding?.Stop();
        IsInAir = false;
        Transform.Parent = firetruckAttachPoint;
        Transform.SetPose(firetruckAttachPoint.Position, firetruckAttachPoint.Rotation);
        IsOnTruck = true;
        SetWaving(true);
    }

    /// <summary>Instantly places the fireman at a position beside the fire engine.</summary>
    public void StandAt(Transform target)
    {
        boarding?.Stop();
        IsInAir = false;
        LeaveTruck();
        Transform.SetPose(target.Position, target.Rotation);
    }

    /// <summary>Makes the fireman jump off the fire engine to a target position.</summary>
    public void JumpTo(Transform target)
    {
        LeaveTruck();
        isFirstCheer = true;
        Restart(ref boarding, Jump(target));
    }

    /// <summary>Makes the fireman jump onto the fire engine.</summary>
    public void JumpOnto(Action? onComplete = null) => Restart(ref boarding, JumpAndBoard(onComplete));

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        if (!CanSpray || !IsHeldBy(eventData)) return;
        hoseLift.StartFollowing(eventData);
        StartSpraying();
    }

    public override void OnPointerUp(PointerEvent eventData)
    {
        base.OnPointerUp(eventData);
        if (touchEventData is null) water.Close();
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (IsOnTruck && GameRandom.Happens(.55f)) PlayShout(1);
    }

    /// <summary>Plays the fireman's cheer when the fire engine sets off or dashes ahead.</summary>
    public void ReactToStart()
    {
        this.LookAtViewer(2);
        ShowRandomHappyFace();
        SetTriggerBriefly("initialStart", resetAfter: .2f);
    }

    /// <summary>Plays the fireman's reaction to sudden acceleration or braking.</summary>
    /// <param name="isFaster">True for acceleration, false for braking.</param>
    public void SetSpeedUp(bool isFaster)
    {
        if (GameRandom.Happens(.5f)) this.LookAtViewer(2);
        if (isFaster) ShowRandomHappyFace();
        else ExpressionChange(HumanExpression.Surprised, seconds: 2);
        SetTriggerBriefly(isFaster ? "suddenSpeed" : "suddenStop", resetAfter: .2f);
    }

    public void PlayCelebration()
    {
        SetTriggerBriefly("Happy", resetAfter: .3f);
        this.LookAtViewer(2);
        ExpressionChange(HumanExpression.Laughing2, seconds: 2);
        if (isFirstCheer || GameRandom.Happens(.5f)) PlayShout(.8f);
        isFirstCheer = false;
    }

    /// <summary>Starts or stops the fireman's regular waving, which also ends when the fire engine sets off.</summary>
    public void SetWaving(bool waves)
    {
        waving?.Stop();
        if (waves && !IsSquirtingWater) Restart(ref waving, WavePeriodically());
    }

    /// <summary>Starts or ends the fireman's reaction to being sprayed by his colleague.</summary>
    public void SetHitByWater(bool isHit)
    {
        animator.SetBool("hit", isHit);
        if (isHit) ExpressionChange(HumanExpression.Winking, seconds: SquintTime);
        else ExpressionChange(HumanExpression.Pleased, seconds: 1);
    }

    /// <summary>Makes the fireman wave at the player from the fire engine.</summary>
    protected virtual void WaveFromTruck() => this.WaveAtViewer();

    protected override void OnCreated()
    {
        base.OnCreated();
        autoTurnToCamera = false;
        // The nozzle points higher than usual, so that the water passes over the cab of the fire engine.
        heldNozzle = new(animator, nozzle, hand, loweredAngle: 24) { Lift = startLift };
        hoseLift = new(heldNozzle, minArmAngle);
        water = new(particleWater, audioSourceLoop, emission, emissionFade);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        hoseLift.Update(IsSquirtingWater ? touchEventData : null);
        heldNozzle.Update();
        if (!IsSquirtingWater && IsWaterActive) FadeWater();
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (CanSpray) heldNozzle.UpdateRotation();
    }

    /// <summary>Coroutine for the fireman's first boarding: he waves or runs to the fire engine, and then jumps on.</summary>
    protected abstract IEnumerator<Wait> WalkAndBoard();

    /// <summary>Called when the fireman's water jet has ended. By default, he looks around.</summary>
    protected virtual void HandleWaterStopped() => LookAround();

    protected IEnumerator<Wait> JumpAndBoard(Action? onComplete = null)
    {
        yield return Wait.For(Jump(firetruckAttachPoint));
        StandOnTruck();
        onComplete?.Invoke();
    }

    /// <summary>Plays the fireman's shout.</summary>
    /// <param name="volume">Volume, from 0 to 1.</param>
    protected void PlayShout(float volume) => aSource.AliveOrNull()?.PlayOneShot(shoutClip, volume * ShoutVolume);

    void LeaveTruck()
    {
        water.Close();
        SetWaving(false);
        IsOnTruck = false;
        Transform.Parent = null;
    }

    void StartSpraying()
    {
        // Otherwise the first drops would fall through the cab.
        heldNozzle.RaiseInstantly();
        water.Open();
        waving?.Stop();
        ExpressionChange(HumanExpression.Singing, seconds: 1);
        SetTemporaryObjectOfInterest(particleWater[0].Transform, timeOut: 1, overrideCurrent: true);
    }

    /// <summary>
    /// Gradually weakens the water jet after the player lets go, and lowers the nozzle at the end. Must be called once per frame.
    /// </summary>
    void FadeWater()
    {
        water.Weaken();
        if (IsWaterActive) return;
        heldNozzle.IsUp = false;
        HandleWaterStopped();
    }

    void ShowRandomHappyFace()
    {
        ExpressionChange(GameRandom.Pick([HumanExpression.Singing, HumanExpression.Laughing, HumanExpression.Surprised]), seconds: 2);
        PlayOnce(GameRandom.Pick(characterWOWNoises));
    }

    IEnumerator<Wait> Jump(Transform target)
    {
        // A fireman who is already in mid-air does not crouch before the jump.
        if (!IsInAir)
        {
            SetTriggerBriefly("Jump", resetAfter: .3f);
            yield return Wait.Seconds(CrouchTime);
        }
        PlayOnce(jumpClip);
        IsInAir = true;
        var position = Transform.Position;
        var rotation = Transform.Rotation;
        yield return Over(FlyTime, progress =>
        {
            Transform.Position = Curves.GetThrowPosition(position, target.Position, JumpHeight, progress);
            Transform.Rotation = Quaternion.Slerp(rotation, target.Rotation, progress);
        });
        IsInAir = false;
        SetTriggerBriefly("Land", resetAfter: .3f);
        HandleLandAudio();
    }

    IEnumerator<Wait> WavePeriodically()
    {
        while (!game.fireTruck.IsDriving)
        {
            yield return Wait.Seconds(WaveInterval);
            if (!IsSquirtingWater) WaveFromTruck();
        }
    }
}
