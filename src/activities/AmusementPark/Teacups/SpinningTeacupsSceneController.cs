namespace Mobbi.AmusementPark;

/// <summary>
/// Controller of the teacup ride. In each round, the player seats three riders and gives each of them a balloon in the colour of their cup.
/// Then the ride celebrates, and new riders arrive.
/// </summary>
sealed class SpinningTeacupsSceneController : AbstractSceneController<SpinningTeacupsSceneController>
{
    enum RidePhase
    {
        NotStarted,
        Onboarding,
        Playing,
        Celebrating,
    }

    public static class AudioId
    {
        public const string Prompt = "default_prompt";
        public const string Jump = "default_jump";
        public const string CameraClick = "camera_click";
        public const string Brick_Click = "brick_click";
        public const string Celebrate = "item_tap_gliss";
        public const string StarTap = "teacups_star_on_tap";
        public const string StarTapClip = "sfx_ap_teacups_star_on_tap";
        public const string CelebrationMusic = "mus_teacups_celebration";
    }

    /// <summary>Duration of the celebration ride after a completed round, in seconds.</summary>
    public const float RideTime = 6;

    /// <summary>Number of full turns in the celebration ride after a completed round.</summary>
    public const int RideTurns = 2;

    /// <summary>All riders that can appear. Those who are not in the scene are inactive.</summary>
    public List<TeacupTottle> castOfCharacters = [];

    public List<SpinningTeacup> teacups = [];

    /// <summary>Balloon stands, each with its own colour. The last stand is only used in later rounds.</summary>
    public List<TeacupBalloonSpawner> balloonSpawners = [];

    public Colour[] balloonAndCupColors = [];

    /// <summary>Possible colours of the distractor balloon, which matches no teacup.</summary>
    public Colour[] distractorColors = [];

    /// <summary>Z coordinates of the planes in which the player drags the riders, one per rider in a round.</summary>
    public float[] dragXPositions = [];

    public SpinningTeacupRide ride = null!;
    public SpinningTeacupLightBrick lightBrick = null!;
    public Transform queuePoint = null!;
    public Transform jumpOutPoint = null!;
    public Transform exitPoint = null!;
    public SoundSource oneShotAudio = null!;
    public SoundClip gearClickAudio = null!;
    public AP_Train train = null!;
    public AP_Photographer photographer = null!;
    public Transform photographerEntryPoint = null!;
    public Transform photographerExitPoint = null!;

    readonly List<TeacupTottle> correctTottles = [];
    RidePhase phase;
    PhotographerVisits photographerVisits = null!;
    BalloonStands stands = null!;
    RoundColours colours = null!;
    RiderQueue queue = null!;
    GearClicks gearClicks = null!;
    TeacupCelebration celebration = null!;

    static SpinningTeacupsSceneController() => World.Ended += static () => HasOnboarded = false;

    /// <summary>Whether the player has seen the first round, which demonstrates the teacup ride, since the app was started.</summary>
    public static bool HasOnboarded { get; private set; }

    public int CurrentRound { get; private set; }

    public bool IsSettingUpOnboardLevel => phase == RidePhase.Onboarding;

    public bool IsCelebrating => phase == RidePhase.Celebrating;

    /// <summary>Whether the camera shows the teacup scene or is moving to it.</summary>
    public bool IsInView { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        CurrentRound = HasOnboarded ? 1 : 0;
    }

    protected override void OnStarted()
    {
        foreach (var rider in castOfCharacters) rider.Object.IsActive = false;
        photographerVisits = new(photographer, photographerEntryPoint, photographerExitPoint);
        photographerVisits.SetUp();
        stands = new(this);
        colours = new(this, stands);
        queue = new(ride, queuePoint, stands);
        gearClicks = new(oneShotAudio, gearClickAudio);
        celebration = new(this, stands, queue, photographerVisits);
        ride.RotateToCup(GameRandom.Pick(teacups), isImmediate: true);
        base.OnStarted();
    }

    protected override void Prepare()
    {
        train.HandleSceneTransitionAway();
        ride.largeGear.OnRotate += gearClicks.HandleLargeGearRotation;
        photographerVisits.Prepare();
        ride.SetSeatsToFaceCamera(true);
        ride.SetInteractive(phase == RidePhase.Playing);
        if (phase == RidePhase.NotStarted && CurrentRound == 0) BeginGame();
    }

    void BeginGame()
    {
        phase = RidePhase.Playing;
        InitRound(CurrentRound);
    }

    void InitRound(int round)
    {
        correctTottles.Clear();
        stands.ClearHoldPoints();
        colours.SetColorsForRound(round);
        if (round == 0) InitOnboardingRound();
        else InitGeneralRound();
    }

    // Prepares the first round, which begins with a ride: all riders already sit in their teacups with balloons.
    void InitOnboardingRound()
    {
        phase = RidePhase.Onboarding;
        var riders = GetCharacters(teacups.Count);
        for (int i = 0; i < teacups.Count; i++)
        {
            var rider = riders[i];
            rider.Object.IsActive = true;
            stands.AddHoldPoints(rider.balloonHoldPoints);
            var balloon = stands.CreateBalloon(balloonAndCupColors[i]);
            teacups[i].AttachTottle(rider);
            var hand = GameRandom.Pick(rider.balloonHoldPoints);
            rider.WhenIdle(() => balloon.AttachToPoint(hand));
        }
        After(1, () => ride.PerformCelebrationRotation(RideTime, RideTurns, () => FinishOnboardingRide(riders)));
    }

    // Returns random teacup riders who are not in the scene, after preparing them for the next round.
    List<TeacupTottle> GetCharacters(int count)
    {
        GameRandom.Shuffle(castOfCharacters);
        var riders = castOfCharacters.FindAll(static rider => !rider.Object.IsActiveInHierarchy);
        if (riders.Count < count)
        {
            throw new ArgumentOutOfRangeException(nameof(count),
                "[SpinningTeacupsSceneController::GetCharacters] Requesting too many characters");
        }
        riders.RemoveRange(count, riders.Count - count);
        for (int i = 0; i < count; i++) PrepareRider(riders[i], dragXPositions[i]);
        return riders;
    }

    static void PrepareRider(TeacupTottle rider, float depth)
    {
        rider.DraggingPlane = DragPlane.CreateThrough(new(0, 0, depth));
        rider.IsTouchable = false;
    }

    void FinishOnboardingRide(List<TeacupTottle> riders)
    {
        const float FirstBalloonDelay = .75f;
        foreach (var rider in riders) rider.ReleaseBalloon(withSadness: false);
        var activeRider = ride.ActiveTottle;
        activeRider?.WhenIdle(() => activeRider.WaveAtCamera());
        phase = RidePhase.Playing;
        After(FirstBalloonDelay, stands.SpawnBalloons);
    }

    void InitGeneralRound()
    {
        const float BalloonDelay = 3.5f;
        const float RiderDelay = 4.5f;
        ride.SetInteractive(true);
        After(BalloonDelay, () =>
        {
            phase = RidePhase.Playing;
            // The ride may still be locked if the player has returned during the celebration.
            ride.SetInteractive(true);
            stands.SpawnBalloonsInTurn();
        });
        After(RiderDelay, () => RunCoroutine(queue.AddCharacters(GetCharacters(teacups.Count))));
    }

    public override void HandleTransitionIn()
    {
        IsInView = true;
        base.HandleTransitionIn();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        HasOnboarded = true;
        OffscreenMarker.PlaceLeft(exitPoint, distanceBeyond: 2, jumpOutPoint.Position);
        if (phase == RidePhase.NotStarted) BeginGame();
        else if (CurrentRound != 0) ride.ActiveTottle?.WaveAtCamera();
        stands.StartRandomReleases();
        photographerVisits.Begin();
        train.HandleSceneTransitionComplete();
    }

    public override void HandleTransitionAway()
    {
        IsInView = false;
        base.HandleTransitionAway();
        photographerVisits.End();
        ride.largeGear.OnRotate -= gearClicks.HandleLargeGearRotation;
        ride.SetSeatsToFaceCamera(false);
        stands.StopRandomReleases();
    }

    public void PlayStarSound()
    {
        if (!Sound.IsPlaying(AudioId.StarTapClip)) PlayAudio(AudioId.StarTap);
    }

    /// <summary>Records that a rider holds a balloon in the colour of their teacup. Once all riders do, the ride celebrates.</summary>
    public void AddCorrectTottle(TeacupTottle rider)
    {
        if (correctTottles.Contains(rider)) return;
        correctTottles.Add(rider);
        if (correctTottles.Count == teacups.Count) NextFrame(Celebrate);
    }

    void Celebrate()
    {
        phase = RidePhase.Celebrating;
        CancelTimeout();
        celebration.Begin(correctTottles, onComplete: StartNextRound);
    }

    void StartNextRound()
    {
        CurrentRound++;
        InitRound(CurrentRound);
    }

    public override void HandleTimeOut()
    {
        var waitingRider = castOfCharacters.Find(static rider => rider.Object.IsActiveInHierarchy && !rider.IsAttached);
        if (waitingRider is not null)
        {
            waitingRider.WaveAtCamera();
            return;
        }
        PlayAudio(AudioId.Prompt);
        Routines.AddRange(stands.Prompt());
    }

    /// <summary>Calls an action for each item in turn, at regular intervals.</summary>
    /// <param name="interval">Delay between two calls, in seconds.</param>
    /// <param name="startsImmediately">Whether to make the first call without a delay.</param>
    public void ForEachInTurn<T>(IEnumerable<T> items, float interval, Action<T> action, bool startsImmediately = true)
    {
        int firstInterval = startsImmediately ? 0 : 1;
        foreach (var (i, item) in items.Index()) After((i + firstInterval) * interval, () => action(item));
    }
}
