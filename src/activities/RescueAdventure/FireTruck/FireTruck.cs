namespace Mobbi.RescueAdventure;

/// <summary>
/// The fire engine. It stays in the picture while the road passes it. Each tap makes it faster and keeps it going for some seconds; as long
/// as it drives, the trip goes on.
/// </summary>
public sealed class FireTruck : Component, IPointerDown, IPointerUp
{
    /// <summary>Speeds: of the first tap, that each further one adds, and the most.⧉3</summary>
    const float FirstTap = 1.5f;
    const float SpeedPerTap = .5f;
    const float TopSpeed = 2.5f;

    /// <summary>Speed that it loses in a second when it rolls to a stop, and in sight of the finish.⧉2</summary>
    const float Deceleration = 2;
    const float FinishDeceleration = .05f;

    /// <summary>Seconds that a tap keeps it going; below the second of them it hurries less.⧉2</summary>
    const float TapDuration = 4;
    const float TiredThreshold = 3;

    /// <summary>
    /// Share of the trip in a second, times how often it was tapped: at most so often, and so much less when nobody does.
    /// ⧉4</summary>
    const float ProgressPerSecond = 1.45f / 100;
    const float MaxEagerness = 3;
    const float EagerThreshold = 2;
    const float TiredEagerness = 1.75f;

    /// <summary>How far the trip is when the finish comes in sight.</summary>
    const float FinishVisibleProgress = .95f;

    /// <summary>Seconds until the police bike may come by, and how far a trip is too far for that.⧉2</summary>
    const float BikeAppearance = 4.5f;
    const float BikeLimit = .12f;

    /// <summary>Seconds for each unit, when it takes its time and when it rushes.⧉2</summary>
    const float SlowSecondsPerUnit = 1.5f;
    const float FastSecondsPerUnit = .15f;

    /// <summary>Seconds that it stays ahead after the siren.</summary>
    const float SirenDash = 4.25f;

    /// <summary>Seconds in which the firemen do not mind a tap, after they have.</summary>
    const float ReactionTime = 2.5f;

    public Animator animator = null!;

    public FireTruckSceneController game = null!;

    public FireTruckDriver driver = null!;

    public SirenController siren = null!;

    /// <summary>Its usual place, and those to which it darts ahead.⧉3</summary>
    public Transform vehicleArrivePoint = null!;
    public Transform sirenPos = null!;
    public Transform tapDrivePos = null!;

    public SoundSource aSourceLoop = null!;
    public SoundSource aSourceOneShot = null!;

    public SoundClip arrivedClip = null!;
    public SoundClip beepBeepClip = null!;
    public SoundClip ftBrake = null!;

    /// <summary>Smoke from the tyres, and dust from the road.</summary>
    public ParticleSystem[] particleBrake = [];

    public ParticleSystem particleStationary = null!;

    Coroutine? moving;
    Coroutine? darting;
    Coroutine? driveBy;
    PointerEvent? press;
    float inactiveSlowDown;
    float eagerness;
    double nextReactionTime;
    bool isFirstOfTrip = true;
    bool isFirstOfDrive = true;

    public TruckState State { get; private set; }

    /// <summary>Up to 2.5; the road passes faster still.</summary>
    public float CurrentSpeed { get; private set; }

    /// <summary>From 0 to 1 over a trip.</summary>
    public float Progress { get; private set; }

    public bool IsDriving => State is TruckState.Driving or TruckState.Finishing;

    /// <summary>The trip is over, and the next one has not begun.</summary>
    public bool IsFinishing => State is TruckState.Finishing or TruckState.Celebrating;

    /// <summary>The child has begun to drive, or had the time to.</summary>
    public bool OnBoardingOver { get; private set; }

    /// <summary>It has darted ahead, and is not back yet.</summary>
    public bool IsDarting => darting is { IsRunning: true };

    public void OnPointerDown(PointerEvent pointer) => press = pointer;

    public void OnPointerUp(PointerEvent pointer)
    {
        if (press != pointer) return;
        press = null;
        if (State == TruckState.Celebrating && game.MayRestart) BeginNewTrip();
        else TruckDrive();
    }

    /// <summary>Comes in from the left, as fast as it can, and stops with smoking tyres.</summary>
    public void Enter()
    {
        State = TruckState.Entering;
        Object.IsActive = true;
        Transform.Position = Animal.ScreenLeftPosition(vehicleArrivePoint).Add(x: -5);
        CurrentSpeed = FirstTap;
        aSourceLoop.Play();
        aSourceOneShot.PlayOneShot(beepBeepClip, .8f);
        GoTo(vehicleArrivePoint, FastSecondsPerUnit, () =>
        {
            State = TruckState.Parked;
            Stop();
        });
    }

    /// <summary>Stands at its place, with everybody on board or at the party.</summary>
    public void Park()
    {
        moving?.Stop();
        Transform.Position = vehicleArrivePoint.Position;
        CurrentSpeed = 0;
        isFirstOfDrive = true;
        if (IsFinishing) ResetProgress();
        State = IsFinishing ? TruckState.Celebrating : TruckState.Parked;
    }

    public void HandleTransitionAway()
    {
        press = null;
        moving?.Stop();
        darting?.Stop();
        driveBy?.Stop();
        siren.TurnOffSiren();
        aSourceLoop.Stop();
    }

    /// <summary>Somebody wants it to drive. It waits for its firemen.</summary>
    public void TruckDrive()
    {
        if (!game.IsTruckLoaded || IsFinishing) return;
        if (State == TruckState.Braked) GoTo(vehicleArrivePoint, SlowSecondsPerUnit, Arrive);
        bool setsOut = isFirstOfDrive;
        TapInitiated();
        if (isFirstOfTrip) game.finish.Leave();
        isFirstOfTrip = false;
        if (setsOut) game.ZoomIn();
    }

    /// <summary>What a single tap does.</summary>
    public void TapInitiated()
    {
        React();
        OnBoardingOver = true;
        inactiveSlowDown = TapDuration;
        State = TruckState.Driving;
        if (!aSourceLoop.IsPlaying) aSourceLoop.Play();
        particleStationary.Play();
        driver.StopEmoting();
        if (isFirstOfDrive)
        {
            CurrentSpeed = FirstTap;
            eagerness = 1;
            Dart(tapDrivePos, SlowSecondsPerUnit, 2.25f, null);
        }
        else
        {
            if (CurrentSpeed < TopSpeed) CurrentSpeed += SpeedPerTap;
            eagerness = MathF.Min(eagerness + .25f, MaxEagerness);
        }
        isFirstOfDrive = false;
        game.background.TapSpeedIncrease();
    }

    /// <summary>The siren makes it dart ahead, and then it is as fast as it can be.</summary>
    public void OnSiren()
    {
        // Nobody has to tap meanwhile.
        inactiveSlowDown = SirenDash + 1;
        Dart(sirenPos, FastSecondsPerUnit, SirenDash, () =>
        {
            if (State != TruckState.Driving) return;
            inactiveSlowDown = TapDuration;
            CurrentSpeed = TopSpeed;
        });
    }

    /// <summary>A finger holds the wheels: it stops at once, with smoke.</summary>
    public void Brake()
    {
        InactiveStop();
        Stop();
        State = TruckState.Braked;
        darting?.Stop();
        GoTo(vehicleArrivePoint, SlowSecondsPerUnit, Arrive);
    }

    /// <summary>The bar that shows it is out of sight, and comes back for the next trip.</summary>
    public void ResetProgress() => Progress = eagerness = 0;

    public void StopAtFinish()
    {
        State = TruckState.Celebrating;
        Stop();
    }

    protected override void OnCreated() => Object.IsActive = false;

    protected override void OnUpdate()
    {
        if (game.IsTruckLoaded && driveBy is null) Restart(ref driveBy, LetBikePass());
        if (State == TruckState.Driving) Drive();
        else if (State == TruckState.Finishing)
        {
            CurrentSpeed = MathF.Max(CurrentSpeed - FinishDeceleration * Time.Delta, 0);
            Advance();
        }
        else if (State != TruckState.Entering) CurrentSpeed = MathF.Max(CurrentSpeed - Deceleration * Time.Delta, 0);
        animator.SetFloat("currentSpeed", CurrentSpeed);
        particleStationary.Rate = IsDriving ? 3 * CurrentSpeed : 0;
        particleStationary.SpeedFactor = 2 * CurrentSpeed / TopSpeed;
    }

    void Drive()
    {
        inactiveSlowDown -= Time.Delta;
        if (inactiveSlowDown <= 0)
        {
            InactiveStop();
            return;
        }
        if (inactiveSlowDown < TiredThreshold && eagerness > EagerThreshold) eagerness = TiredEagerness;
        Advance();
        if (Progress <= FinishVisibleProgress) return;
        State = TruckState.Finishing;
        CurrentSpeed = FirstTap;
        game.RevealFinish();
    }

    void Advance() => Progress = MathF.Min(Progress + ProgressPerSecond * eagerness * Time.Delta, 1);

    /// <summary>It rolls to a stop. The next tap is a first one again.</summary>
    void InactiveStop()
    {
        State = TruckState.Coasting;
        isFirstOfDrive = true;
        animator.SetTrigger("slowDown");
        if (game.policeBike.IsDryBesideTruck) game.policeBike.DriveBy();
        siren.TurnOffSiren();
        aSourceLoop.Stop();
        game.corvane.FiremanWave(true);
        game.durrin.FiremanWave(true);
    }

    void Stop()
    {
        CurrentSpeed = 0;
        foreach (var smoke in particleBrake) smoke.Play();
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
        eagerness = 0;
        Progress = 0;
        OnBoardingOver = false;
        isFirstOfTrip = true;
        isFirstOfDrive = true;
        driveBy?.Stop();
        driveBy = null;
        nextReactionTime = 0;
        if (game.corvane.IsOnTruck) TruckDrive();
        else game.corvane.JumpOnto(TruckDrive);
    }

    void React()
    {
        if (Time.Now < nextReactionTime) return;
        var corvaneController = game.corvane;
        var other = game.durrin;
        corvaneController.FiremanWave(false);
        other.FiremanWave(false);
        float luck = Chance.Range(0, 3f);
        if (isFirstOfDrive || luck is > 1.3f and <= 2)
        {
            corvaneController.InitialSpeedUp();
            other.InitialSpeedUp();
        }
        else if (luck > 2)
        {
            corvaneController.SetSpeedUp(true);
            other.SetSpeedUp(true);
        }
        if (isFirstOfDrive || luck <= 1.3f) return;
        nextReactionTime = Time.Now + ReactionTime;
        if (luck <= 2) Dart(tapDrivePos, SlowSecondsPerUnit, 2.25f, null);
    }

    void Dart(Transform to, float secondsEach, float seconds, Action? onComplete)
    {
        if (!IsDarting && siren.IsReady) Restart(ref darting, DartAhead(to, secondsEach, seconds, onComplete));
    }

    IEnumerator<Wait> DartAhead(Transform to, float secondsEach, float seconds, Action? onComplete)
    {
        animator.SetTrigger("siren");
        siren.TurnOnSiren();
        GoTo(to, secondsEach, Arrive);
        yield return Wait.Seconds(seconds);
        onComplete?.Invoke();
        GoTo(vehicleArrivePoint, SlowSecondsPerUnit, Arrive);
    }

    void GoTo(Transform target, float secondsEach, Action onComplete)
    {
        var from = Transform.Position;
        Over(ref moving, secondsEach * Vector3.Distance(from, target.Position),
            progress => Transform.Position = Vector3.Lerp(from, target.Position, progress), onComplete);
    }

    // Who has driven off at once meets it a little later.
    IEnumerator<Wait> LetBikePass()
    {
        yield return Wait.Seconds(BikeAppearance);
        if (Progress >= BikeLimit) yield return Wait.Seconds(BikeAppearance);
        if (CurrentSpeed < FirstTap) game.policeBike.DriveBy();
        OnBoardingOver = true;
    }
}
