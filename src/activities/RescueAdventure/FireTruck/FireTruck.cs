namespace Mobbi.RescueAdventure;

/// <summary>
/// Fire engine that the player drives by tapping it. It stays on the screen while the landscape scrolls past. Each tap makes it faster, and
/// keeps it driving for a few more seconds.
/// </summary>
public sealed class FireTruck : Component, IPointerDown, IPointerUp
{
    /// <summary>Speed of the fire engine after the first tap, in the unit of <see cref="CurrentSpeed"/>.</summary>
    public const float FirstTapSpeed = 1.5f;

    /// <summary>Speed increase per further tap, in the unit of <see cref="CurrentSpeed"/>.</summary>
    const float SpeedPerTap = .5f;

    /// <summary>Maximum speed of the fire engine, in the unit of <see cref="CurrentSpeed"/>.</summary>
    public const float TopSpeed = 2.5f;

    /// <summary>Deceleration while the fire engine rolls to a stop, in the unit of <see cref="CurrentSpeed"/> per second.</summary>
    const float Deceleration = 2;

    /// <summary>Deceleration during the approach to the finish, in the unit of <see cref="CurrentSpeed"/> per second.</summary>
    const float FinishDeceleration = .05f;

    /// <summary>How long the fire engine keeps driving after a tap, in seconds.</summary>
    const float TapDuration = 4;

    /// <summary>Remaining drive time below which a fast trip slows down, in seconds.</summary>
    const float SlowProgressTime = 3;

    public Animator animator = null!;

    public FireTruckSceneController game = null!;

    public FireTruckDriver driver = null!;

    public SirenController siren = null!;

    /// <summary>Normal position of the fire engine on the screen.</summary>
    public Transform vehicleArrivePoint = null!;

    /// <summary>Screen position that the fire engine dashes to after a tap on its siren.</summary>
    public Transform sirenPos = null!;

    /// <summary>Screen position that the fire engine sometimes dashes to after a tap.</summary>
    public Transform tapDrivePos = null!;

    public SoundSource aSourceLoop = null!;
    public SoundSource aSourceOneShot = null!;

    public SoundClip arrivedClip = null!;
    public SoundClip beepBeepClip = null!;
    public SoundClip ftBrake = null!;

    /// <summary>Particle systems of the tyre smoke during braking.</summary>
    public ParticleSystem[] brakeParticles = [];

    /// <summary>Particle system of the dust trail while driving.</summary>
    public ParticleSystem particleStationary = null!;

    readonly TripProgress trip = new();
    readonly ScreenDash dash;
    readonly CrewReactions crew;
    readonly TruckEffects effects;
    readonly BikeOvertaking bikeOvertaking;
    PointerEvent? pressingPointer;

    /// <summary>Remaining drive time until the fire engine stops, unless it is tapped again, in seconds.</summary>
    float remainingDriveTime;

    bool isFirstTapOfTrip = true;

    public FireTruck()
    {
        dash = new(this, onArrival: Arrive);
        crew = new(this, dash);
        effects = new(this);
        bikeOvertaking = new(this);
    }

    public TruckState State { get; private set; }

    /// <summary>
    /// Speed of the fire engine in arbitrary units, from 0 to <see cref="TopSpeed"/>. It also affects the road's scroll speed.
    /// </summary>
    public float CurrentSpeed { get; private set; }

    /// <summary>Progress of the fire engine's trip to the finish, from 0 to 1.</summary>
    public float Progress => trip.Value;

    /// <summary>Whether the fire engine is driving. This includes the approach to the finish.</summary>
    public bool IsDriving => State is TruckState.Driving or TruckState.Finishing;

    /// <summary>Whether the fire engine is approaching the finish, or celebrating there.</summary>
    public bool IsFinishing => State is TruckState.Finishing or TruckState.Celebrating;

    /// <summary>
    /// Whether the player has started to drive on this trip, or has had enough time to do so. The police bike does not appear before.
    /// </summary>
    public bool OnBoardingOver { get; internal set; }

    /// <summary>Whether the fire engine is in the middle of a dash ahead on the screen.</summary>
    public bool IsDashing => dash.IsRunning;

    /// <summary>Sprung body of the fire engine, which the crew stands on.</summary>
    public Transform Body => animator.Require<RiggedModelRenderer>()[Joint.Body]!;

    /// <summary>Whether the next tap starts the fire engine, instead of making it faster.</summary>
    bool HasToSetOut => State != TruckState.Driving;

    public void OnPointerDown(PointerEvent pointer) => pressingPointer = pointer;

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pressingPointer != pointer) return;
        pressingPointer = null;
        if (State == TruckState.Celebrating && game.CanRestart) BeginNewTrip();
        else TruckDrive();
    }

    /// <summary>Drives the fire engine onto the screen from the left, and brakes it at its normal position.</summary>
    public void Enter()
    {
        State = TruckState.Entering;
        Object.IsActive = true;
        Transform.Position = Animal.ScreenLeftPosition(vehicleArrivePoint).Add(x: -5);
        CurrentSpeed = FirstTapSpeed;
        aSourceLoop.Play();
        aSourceOneShot.PlayOneShot(beepBeepClip, volume: .8f);
        dash.Enter(() =>
        {
            State = TruckState.Parked;
            Stop();
        });
    }

    /// <summary>Instantly parks the fire engine at its normal position. If it was approaching the finish, the trip ends.</summary>
    public void Park()
    {
        dash.StopMoving();
        Transform.Position = vehicleArrivePoint.Position;
        CurrentSpeed = 0;
        if (IsFinishing) ResetProgress();
        State = IsFinishing ? TruckState.Celebrating : TruckState.Parked;
    }

    /// <summary>Stops the fire engine's movements and sounds when the player leaves the sub-scene.</summary>
    public void HandleTransitionAway()
    {
        pressingPointer = null;
        dash.StopMoving();
        dash.Cancel();
        bikeOvertaking.Stop();
        siren.TurnOffSiren();
        aSourceLoop.Stop();
    }

    /// <summary>
    /// Starts the fire engine, or makes it faster. Called when the player taps it. Has no effect at the finish, or before the crew is on
    /// board.
    /// </summary>
    public void TruckDrive()
    {
        if (!game.IsTruckLoaded || IsFinishing) return;
        if (State == TruckState.Braked) dash.ReturnHome();
        bool isSettingOut = HasToSetOut;
        TapInitiated();
        if (isFirstTapOfTrip) game.finishLine.MoveOffScreen();
        isFirstTapOfTrip = false;
        if (isSettingOut) game.ZoomIn();
    }

    /// <summary>Applies the effects of a tap: more speed and drive time, and a reaction of the crew.</summary>
    public void TapInitiated()
    {
        bool isSettingOut = HasToSetOut;
        crew.ReactToTap(isSettingOut);
        OnBoardingOver = true;
        remainingDriveTime = TapDuration;
        effects.StartDriving();
        driver.StopGreeting();
        if (isSettingOut) SetOut();
        else Accelerate();
        game.background.TapSpeedIncrease();
    }

    /// <summary>Makes the fire engine dash far ahead on the screen and return. It then drives at top speed.</summary>
    public void OnSiren()
    {
        // Keeps the fire engine driving until it has returned, without further taps.
        remainingDriveTime = ScreenDash.SirenDashSeconds + 1;
        dash.DashFarAhead(onReturn: () =>
        {
            if (State != TruckState.Driving) return;
            remainingDriveTime = TapDuration;
            CurrentSpeed = TopSpeed;
        });
    }

    /// <summary>Brakes the fire engine to an immediate stop, with tyre smoke. Called when the player presses its wheels.</summary>
    public void Brake()
    {
        InactiveStop();
        Stop();
        State = TruckState.Braked;
        dash.Cancel();
        dash.ReturnHome();
    }

    /// <summary>Resets the trip progress. The progress bar should be hidden at this moment.</summary>
    public void ResetProgress() => trip.Reset();

    /// <summary>Stops the fire engine at the finish for the celebration.</summary>
    public void StopAtFinish()
    {
        State = TruckState.Celebrating;
        Stop();
    }

    protected override void OnCreated() => Object.IsActive = false;

    protected override void OnUpdate()
    {
        if (game.IsTruckLoaded) bikeOvertaking.StartOnce();
        switch (State)
        {
            case TruckState.Driving:
                Drive();
                break;
            case TruckState.Finishing:
                SlowDown(FinishDeceleration);
                trip.Advance();
                break;
            case TruckState.Entering:
                break;
            default:
                SlowDown(Deceleration);
                break;
        }
        effects.Update();
    }

    void SlowDown(float deceleration) => CurrentSpeed = MathF.Max(CurrentSpeed - deceleration * Time.Delta, 0);

    void Drive()
    {
        remainingDriveTime -= Time.Delta;
        if (remainingDriveTime <= 0)
        {
            InactiveStop();
            return;
        }
        if (remainingDriveTime < SlowProgressTime) trip.SlowDown();
        trip.Advance();
        if (trip.IsFinishVisible) BeginFinish();
    }

    void SetOut()
    {
        State = TruckState.Driving;
        CurrentSpeed = FirstTapSpeed;
        trip.SetOut();
        dash.DashAhead();
    }

    void Accelerate()
    {
        if (CurrentSpeed < TopSpeed) CurrentSpeed += SpeedPerTap;
        trip.SpeedUp();
    }

    void BeginFinish()
    {
        State = TruckState.Finishing;
        CurrentSpeed = FirstTapSpeed;
        game.RevealFinish();
    }

    /// <summary>Lets the fire engine roll to a stop. The next tap starts it again.</summary>
    void InactiveStop()
    {
        State = TruckState.Coasting;
        animator.SetTrigger("slowDown");
        if (game.policeBike.IsDryBesideTruck) game.policeBike.Overtake();
        siren.TurnOffSiren();
        aSourceLoop.Stop();
        foreach (var fireman in game.Firemen) fireman.SetWaving(true);
    }

    void Stop()
    {
        CurrentSpeed = 0;
        effects.Brake();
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
        bikeOvertaking.Reset();
        crew.ResetCooldown();
        if (game.firemanCorvane.IsOnTruck) TruckDrive();
        else game.firemanCorvane.JumpOnto(TruckDrive);
    }
}
