namespace Mobbi.RescueAdventure;

/// <summary>
/// Component for the fire engine that the player drives. It stays on the screen while the landscape scrolls past. Each tap makes it faster,
/// and keeps it driving for a few more seconds. The trip progresses while the engine is driving.
/// </summary>
public sealed class FireTruck : Component, IPointerDown, IPointerUp
{
    /// <summary>Speed of the fire engine after the first tap, in the unit of <see cref="CurrentSpeed"/>.</summary>
    const float FirstTapSpeed = 1.5f;

    /// <summary>Increase of the fire engine's speed with each further tap, in the unit of <see cref="CurrentSpeed"/>.</summary>
    const float SpeedPerTap = .5f;

    const float TopSpeed = 2.5f;

    /// <summary>Deceleration when the fire engine rolls to a stop, in the unit of <see cref="CurrentSpeed"/> per second.</summary>
    const float Deceleration = 2;

    /// <summary>Deceleration during the approach to the finish, in the unit of <see cref="CurrentSpeed"/> per second.</summary>
    const float FinishDeceleration = .05f;

    /// <summary>Time that the fire engine keeps driving after a tap, in seconds.</summary>
    const float TapDuration = 4;

    /// <summary>Remaining driving time below which the fire engine's trip progresses more slowly, in seconds.</summary>
    const float SlowProgressTime = 3;

    /// <summary>Progress of the fire engine's trip per second at a multiplier of 1. The trip is complete at a progress of 1.</summary>
    const float ProgressPerSecond = 1.45f / 100;

    /// <summary>Increase of the trip's progress multiplier with each tap on the fire engine.</summary>
    const float ProgressFactorPerTap = .25f;

    /// <summary>Maximum progress multiplier of the fire engine's trip.</summary>
    const float MaxProgressFactor = 3;

    /// <summary>Progress multiplier above which the trip slows down if the player does not tap the fire engine.</summary>
    const float FastProgressFactor = 2;

    /// <summary>Value to which the trip's progress multiplier drops if the player does not tap the fire engine.</summary>
    const float TiredProgressFactor = 1.75f;

    /// <summary>Progress of the trip at which the finish gate appears, from 0 to 1.</summary>
    const float FinishVisibleProgress = .95f;

    /// <summary>Delay before the police bike can pass the fire engine for the first time, in seconds.</summary>
    const float BikeDelaySeconds = 4.5f;

    /// <summary>Progress from which the police bike waits twice as long before it appears, from 0 to 1.</summary>
    const float LateBikeProgress = .12f;

    /// <summary>Time per unit of distance when the fire engine moves slowly across the screen, in seconds.</summary>
    const float SlowSecondsPerUnit = 1.5f;

    /// <summary>Time per unit of distance when the fire engine moves quickly across the screen, in seconds.</summary>
    const float FastSecondsPerUnit = .15f;

    /// <summary>Time that the fire engine stays ahead on the screen after a tap, in seconds.</summary>
    const float TapDashSeconds = 2.25f;

    /// <summary>Time that the fire engine stays ahead on the screen after a tap on the siren, in seconds.</summary>
    const float SirenDashSeconds = 4.25f;

    /// <summary>Cooldown after a reaction of the firemen during which they ignore further taps, in seconds.</summary>
    const float ReactionTime = 2.5f;

    /// <summary>Emission rate of the dust, in particles per second and unit of <see cref="CurrentSpeed"/>.</summary>
    const float DustPerSpeed = 3;

    /// <summary>Speed factor of the dust at the fire engine's top speed.</summary>
    const float MaxDustSpeedFactor = 2;

    public Animator animator = null!;

    public FireTruckSceneController game = null!;

    public FireTruckDriver driver = null!;

    public SirenController siren = null!;

    /// <summary>Normal position of the fire engine on the screen.</summary>
    public Transform vehicleArrivePoint = null!;

    /// <summary>Screen position to which the fire engine dashes ahead when the player taps the siren.</summary>
    public Transform sirenPos = null!;

    /// <summary>Screen position to which the fire engine sometimes dashes ahead when the player taps it.</summary>
    public Transform tapDrivePos = null!;

    public SoundSource aSourceLoop = null!;
    public SoundSource aSourceOneShot = null!;

    public SoundClip arrivedClip = null!;
    public SoundClip beepBeepClip = null!;
    public SoundClip ftBrake = null!;

    /// <summary>Particle systems of the smoke from the braking tyres.</summary>
    public ParticleSystem[] brakeParticles = [];

    /// <summary>Particle system of the dust behind the moving fire engine.</summary>
    public ParticleSystem particleStationary = null!;

    Coroutine? moving;
    Coroutine? dashing;
    Coroutine? driveBy;
    PointerEvent? pressingPointer;

    /// <summary>Time that the fire engine keeps driving without another tap, in seconds.</summary>
    float remainingDriveTime;

    /// <summary>Multiplier of the trip's progress per second. Increases with each tap.</summary>
    float progressFactor;

    double nextReactionTime;
    bool isFirstTapOfTrip = true;

    public TruckState State { get; private set; }

    /// <summary>Speed of the fire engine in arbitrary units, from 0 to 2.5. It also affects the speed of the road.</summary>
    public float CurrentSpeed { get; private set; }

    /// <summary>Progress of the fire engine's trip to the finish, from 0 to 1.</summary>
    public float Progress { get; private set; }

    /// <summary>Whether the fire engine is driving, or approaching the finish.</summary>
    public bool IsDriving => State is TruckState.Driving or TruckState.Finishing;

    /// <summary>Whether the fire engine is approaching the finish or standing there, before the next trip.</summary>
    public bool IsFinishing => State is TruckState.Finishing or TruckState.Celebrating;

    /// <summary>Whether the next tap makes the fire engine set out, and not just drive faster.</summary>
    bool IsStanding => State != TruckState.Driving;

    /// <summary>Whether the player has started to drive the fire engine, or has had enough time to do so.</summary>
    public bool OnBoardingOver { get; private set; }

    /// <summary>Whether the fire engine has dashed ahead on the screen and has not returned yet.</summary>
    public bool IsDashing => dashing is { IsRunning: true };

    public void OnPointerDown(PointerEvent pointer) => pressingPointer = pointer;

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pressingPointer != pointer) return;
        pressingPointer = null;
        if (State == TruckState.Celebrating && game.CanRestart) BeginNewTrip();
        else TruckDrive();
    }

    /// <summary>Makes the fire engine enter the screen from the left at full speed, and brake at its normal position.</summary>
    public void Enter()
    {
        State = TruckState.Entering;
        Object.IsActive = true;
        Transform.Position = Animal.ScreenLeftPosition(vehicleArrivePoint).Add(x: -5);
        CurrentSpeed = FirstTapSpeed;
        aSourceLoop.Play();
        aSourceOneShot.PlayOneShot(beepBeepClip, volume: .8f);
        GoTo(vehicleArrivePoint, FastSecondsPerUnit, () =>
        {
            State = TruckState.Parked;
            Stop();
        });
    }

    /// <summary>Moves the fire engine to its normal position immediately. If it was near the finish, the trip is over.</summary>
    public void Park()
    {
        moving?.Stop();
        Transform.Position = vehicleArrivePoint.Position;
        CurrentSpeed = 0;
        if (IsFinishing) ResetProgress();
        State = IsFinishing ? TruckState.Celebrating : TruckState.Parked;
    }

    /// <summary>Stops the movements and the sounds of the fire engine. Called when the player leaves the scene.</summary>
    public void HandleTransitionAway()
    {
        pressingPointer = null;
        moving?.Stop();
        dashing?.Stop();
        driveBy?.Stop();
        siren.TurnOffSiren();
        aSourceLoop.Stop();
    }

    /// <summary>
    /// Starts the fire engine or makes it faster. Called when the player taps it. Does nothing at the finish, and while the firemen are not
    /// on board yet.
    /// </summary>
    public void TruckDrive()
    {
        if (!game.IsTruckLoaded || IsFinishing) return;
        if (State == TruckState.Braked) GoTo(vehicleArrivePoint, SlowSecondsPerUnit, Arrive);
        bool isSettingOut = IsStanding;
        TapInitiated();
        if (isFirstTapOfTrip) game.finishLine.MoveOffScreen();
        isFirstTapOfTrip = false;
        if (isSettingOut) game.ZoomIn();
    }

    /// <summary>Applies the effect of a tap on the fire engine: a higher speed and a longer driving time.</summary>
    public void TapInitiated()
    {
        PlayTapReaction();
        OnBoardingOver = true;
        remainingDriveTime = TapDuration;
        if (!aSourceLoop.IsPlaying) aSourceLoop.Play();
        particleStationary.Play();
        driver.StopGreeting();
        if (IsStanding) SetOut();
        else Accelerate();
        game.background.TapSpeedIncrease();
    }

    void SetOut()
    {
        State = TruckState.Driving;
        CurrentSpeed = FirstTapSpeed;
        progressFactor = 1;
        StartDash(tapDrivePos, SlowSecondsPerUnit, TapDashSeconds);
    }

    void Accelerate()
    {
        if (CurrentSpeed < TopSpeed) CurrentSpeed += SpeedPerTap;
        progressFactor = MathF.Min(progressFactor + ProgressFactorPerTap, MaxProgressFactor);
    }

    /// <summary>
    /// Makes the fire engine dash ahead on the screen and return to its normal position. Afterwards it drives at top speed.
    /// </summary>
    public void OnSiren()
    {
        // Keeps the fire engine driving until it has returned, without further taps.
        remainingDriveTime = SirenDashSeconds + 1;
        StartDash(sirenPos, FastSecondsPerUnit, SirenDashSeconds, () =>
        {
            if (State != TruckState.Driving) return;
            remainingDriveTime = TapDuration;
            CurrentSpeed = TopSpeed;
        });
    }

    /// <summary>Stops the fire engine immediately, with smoking tyres. Called when the player presses its wheels.</summary>
    public void Brake()
    {
        InactiveStop();
        Stop();
        State = TruckState.Braked;
        dashing?.Stop();
        GoTo(vehicleArrivePoint, SlowSecondsPerUnit, Arrive);
    }

    /// <summary>Resets the progress of the fire engine's trip. Call this while the progress bar is hidden.</summary>
    public void ResetProgress()
    {
        progressFactor = 0;
        Progress = 0;
    }

    /// <summary>Stops the fire engine at the finish for the celebration.</summary>
    public void StopAtFinish()
    {
        State = TruckState.Celebrating;
        Stop();
    }

    protected override void OnCreated() => Object.IsActive = false;

    protected override void OnUpdate()
    {
        if (game.IsTruckLoaded && driveBy is null) Restart(ref driveBy, LetBikePass());
        switch (State)
        {
            case TruckState.Driving:
                Drive();
                break;
            case TruckState.Finishing:
                CurrentSpeed = MathF.Max(CurrentSpeed - FinishDeceleration * Time.Delta, 0);
                IncreaseProgress();
                break;
            case TruckState.Entering:
                break;
            default:
                CurrentSpeed = MathF.Max(CurrentSpeed - Deceleration * Time.Delta, 0);
                break;
        }
        UpdateEffects();
    }

    void UpdateEffects()
    {
        animator.SetFloat("currentSpeed", CurrentSpeed);
        particleStationary.Rate = IsDriving ? DustPerSpeed * CurrentSpeed : 0;
        particleStationary.SpeedFactor = MaxDustSpeedFactor * CurrentSpeed / TopSpeed;
    }

    void Drive()
    {
        remainingDriveTime -= Time.Delta;
        if (remainingDriveTime <= 0)
        {
            InactiveStop();
            return;
        }
        bool isTiring = remainingDriveTime < SlowProgressTime;
        if (isTiring && progressFactor > FastProgressFactor) progressFactor = TiredProgressFactor;
        IncreaseProgress();
        if (Progress > FinishVisibleProgress) BeginFinish();
    }

    void BeginFinish()
    {
        State = TruckState.Finishing;
        CurrentSpeed = FirstTapSpeed;
        game.RevealFinish();
    }

    void IncreaseProgress() => Progress = MathF.Min(Progress + ProgressPerSecond * progressFactor * Time.Delta, 1);

    /// <summary>Makes the fire engine roll to a stop. The next tap starts it again.</summary>
    void InactiveStop()
    {
        State = TruckState.Coasting;
        animator.SetTrigger("slowDown");
        if (game.policeBike.IsDryBesideTruck) game.policeBike.DriveBy();
        siren.TurnOffSiren();
        aSourceLoop.Stop();
        foreach (var fireman in game.Firemen) fireman.SetWaving(true);
    }

    void Stop()
    {
        CurrentSpeed = 0;
        foreach (var smoke in brakeParticles) smoke.Play();
        aSourceLoop.Stop();
        aSourceOneShot.PlayOneShot(ftBrake);
        Arrive();
    }

    void Arrive()
    {
        aSourceOneShot.PlayOneShot(arrivedClip);
        if (IsDriving) return;
        animator.SetTrigger("brake");
        driver.OnArrival();
    }

    void BeginNewTrip()
    {
        game.EndCelebration();
        State = TruckState.Parked;
        ResetProgress();
        OnBoardingOver = false;
        isFirstTapOfTrip = true;
        driveBy?.Stop();
        driveBy = null;
        nextReactionTime = 0;
        if (game.firemanCorvane.IsOnTruck) TruckDrive();
        else game.firemanCorvane.JumpOnto(TruckDrive);
    }

    /// <summary>Plays a random reaction of the firemen to a tap. Sometimes, the fire engine also dashes ahead.</summary>
    void PlayTapReaction()
    {
        if (Time.Now < nextReactionTime) return;
        foreach (var fireman in game.Firemen) fireman.SetWaving(false);
        float random = GameRandom.Range(0, 3f);
        if (IsStanding)
        {
            MakeFiremenCheer();
            return;
        }
        bool isUnimpressed = random <= 1.3f;
        if (isUnimpressed) return;
        nextReactionTime = Time.Now + ReactionTime;
        bool isCaughtByJolt = random > 2;
        if (isCaughtByJolt)
        {
            foreach (var fireman in game.Firemen) fireman.SetSpeedUp(isFaster: true);
            return;
        }
        MakeFiremenCheer();
        StartDash(tapDrivePos, SlowSecondsPerUnit, TapDashSeconds);
    }

    void MakeFiremenCheer()
    {
        foreach (var fireman in game.Firemen) fireman.ReactToStart();
    }

    /// <summary>Makes the fire engine dash ahead and return. Does nothing if it is already ahead or the siren is on.</summary>
    /// <param name="seconds">Delay before the fire engine returns, in seconds.</param>
    /// <param name="onComplete">Called when the engine returns.</param>
    void StartDash(Transform target, float secondsPerUnit, float seconds, Action? onComplete = null)
    {
        if (!IsDashing && siren.IsSilent) Restart(ref dashing, DashAhead(target, secondsPerUnit, seconds, onComplete));
    }

    IEnumerator<Wait> DashAhead(Transform target, float secondsPerUnit, float seconds, Action? onComplete)
    {
        animator.SetTrigger("siren");
        siren.TurnOnSiren();
        GoTo(target, secondsPerUnit, Arrive);
        yield return Wait.Seconds(seconds);
        onComplete?.Invoke();
        GoTo(vehicleArrivePoint, SlowSecondsPerUnit, Arrive);
    }

    void GoTo(Transform target, float secondsPerUnit, Action onComplete)
    {
        var startPosition = Transform.Position;
        Over(ref moving, secondsPerUnit * Vector3.Distance(startPosition, target.Position),
            progress => Transform.Position = Vector3.Lerp(startPosition, target.Position, progress), onComplete);
    }

    // Makes the police bike pass by after a delay, which is longer if the player has started early.
    IEnumerator<Wait> LetBikePass()
    {
        yield return Wait.Seconds(BikeDelaySeconds);
        if (Progress >= LateBikeProgress) yield return Wait.Seconds(BikeDelaySeconds);
        if (CurrentSpeed < FirstTapSpeed) game.policeBike.DriveBy();
        OnBoardingOver = true;
    }
}
