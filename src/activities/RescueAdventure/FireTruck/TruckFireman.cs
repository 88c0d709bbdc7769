namespace Mobbi.RescueAdventure;

/// <summary>
/// Base class for the firemen on the fire engine. They jump onto the engine, and spray water while the player holds them. Dragging up
/// raises the jet. They also react to the engine's speed, wave while it stands, and cheer at the finish.
/// </summary>
public abstract class TruckFireman : Human
{
    /// <summary>Duration of the crouch before a jump, in seconds.</summary>
    const float CrouchTime = .5f;

    /// <summary>Duration of a jump, in seconds.</summary>
    const float FlyTime = .6f;

    const float JumpHeight = 1.75f;

    /// <summary>Speed at which the arms rise for each pixel that the pointer has moved up in the last frame.</summary>
    const float LiftPerPixel = .2f;

    /// <summary>Speed at which the arms sink when the fireman is released. The lift ranges from 0 to 1.</summary>
    const float LiftDecay = .75f;

    /// <summary>Time between two waves while the fire engine stands, in seconds.</summary>
    const float WaveInterval = 8;

    const float ShoutVolume = .85f;

    /// <summary>Time in which the sound of the water fades, in seconds.</summary>
    const float FadeTime = .5f;

    /// <summary>Place of the fireman on the fire engine.</summary>
    public Transform firetruckAttachPoint = null!;

    public FireTruckSceneController game = null!;

    /// <summary>Minimum lift of the arms with the nozzle, from 0 to 1.</summary>
    public float minArmAngle = .35f;

    /// <summary>Initial lift of the arms with the nozzle, from 0 to 1.</summary>
    public float startLift = .5f;

    public Transform nozzle = null!;
    public Transform hand = null!;

    /// <summary>Particle systems of the water. The first one is the main jet.</summary>
    public ParticleSystem[] particleWater = [];

    /// <summary>Number of drops per second that each particle system emits.</summary>
    public float emission = 20;

    /// <summary>Decrease of the emission rate per second after the fireman is released.</summary>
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
    float lastPointerY;
    bool isFirstCheer;

    public bool IsOnTruck { get; private set; }

    public bool IsSquirtingWater { get; private set; }

    /// <summary>Whether any water is still emitted, also while the jet fades out.</summary>
    public bool IsWaterActive => emissionAmount > 0;

    protected virtual bool CanSpray => IsOnTruck;

    /// <summary>Whether the fireman is on his way onto the fire engine or off it.</summary>
    protected bool IsOnHisWay => boarding is { IsRunning: true };

    // The firemen have to stay on the fire engine.
    public override bool CanBeDragged => false;

    /// <summary>Makes the fireman come on board by himself. Called when the fire engine has arrived.</summary>
    public void JumpOnDelay() => Restart(ref boarding, ComeOnBoard());

    /// <summary>
    /// Puts the fireman in his place on the fire engine immediately. This also stops the coroutine that brought him there, so steps after
    /// this call do not run.
    /// </summary>
    public virtual void Board()
    {
        boarding?.Stop();
        IsInAir = false;
        Transform.Parent = firetruckAttachPoint;
        Transform.SetPose(firetruckAttachPoint.Position, firetruckAttachPoint.Rotation);
        IsOnTruck = true;
        FiremanWave(true);
    }

    /// <summary>Puts the fireman at a place beside the fire engine immediately.</summary>
    public void StandAt(Transform target)
    {
        boarding?.Stop();
        IsInAir = false;
        Leave();
        Transform.SetPose(target.Position, target.Rotation);
    }

    /// <summary>Makes the fireman jump off the fire engine to a place.</summary>
    public void JumpTo(Transform target)
    {
        Leave();
        isFirstCheer = true;
        Restart(ref boarding, Jump(target));
    }

    /// <summary>Makes the fireman jump onto the fire engine.</summary>
    public void JumpOnto(Action? onComplete = null) => Restart(ref boarding, JumpAndBoard(onComplete));

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        if (!CanSpray || !IsHeldBy(eventData)) return;
        lastPointerY = eventData.Position.Y;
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

    /// <summary>Reacts to the start of the fire engine.</summary>
    public void InitialSpeedUp()
    {
        this.LookAtViewer(2);
        RandomHappyFace();
        Trigger("initialStart", .2f);
    }

    /// <summary>Reacts to a sudden change of the fire engine's speed.</summary>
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

    /// <summary>Starts or stops waving at intervals. The waving ends when the fire engine drives.</summary>
    public void FiremanWave(bool waves)
    {
        waving?.Stop();
        if (waves && !IsSquirtingWater) Restart(ref waving, WaveNowAndThen());
    }

    /// <summary>Changes the animation when water from the other fireman starts or stops hitting this one.</summary>
    public void SetHitByWater(bool isHit)
    {
        animator.SetBool("hit", isHit);
        if (isHit) ExpressionChange(HumanExpression.Winking, 120);
        else ExpressionChange(HumanExpression.Pleased, 1);
    }

    /// <summary>Waves at the player.</summary>
    protected virtual void Greet() => this.WaveAtViewer();

    protected override void OnCreated()
    {
        base.OnCreated();
        autoTurnToCamera = false;
        // On the fire engine, the nozzle points higher, so that the water passes over the cab.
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

    /// <summary>Returns the steps that bring the fireman to the fire engine for the first time.</summary>
    protected abstract IEnumerator<Wait> ComeOnBoard();

    /// <summary>Called when the last water has been emitted.</summary>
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

    /// <summary>Moves the arms with the pointer. When the fireman is released, the arms sink.</summary>
    void MoveArms()
    {
        float lift = arms.Lift;
        if (IsSquirtingWater && touchEventData is { } pointer)
        {
            lift += (pointer.Position.Y - lastPointerY) * Time.Delta * LiftPerPixel;
            lastPointerY = pointer.Position.Y;
        }
        else lift -= LiftDecay * Time.Delta;
        arms.Lift = Math.Clamp(lift, minArmAngle, 1);
    }

    void RandomHappyFace()
    {
        ExpressionChange(Chance.Pick([HumanExpression.Singing, HumanExpression.Laughing, HumanExpression.Surprised]), 2);
        PlayOnce(Chance.Pick(characterWOWNoises));
    }

    /// <summary>Plays the fireman's shout.</summary>
    protected void Shout(float volume) => aSource.OrNull()?.PlayOneShot(shoutClip, volume * ShoutVolume);

    IEnumerator<Wait> Jump(Transform target)
    {
        // A fireman who is already in the air does not crouch.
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
