namespace Mobbi.Farm;

/// <summary>
/// Controller of the bedtime scene. A sleepy animal walks in, the tractor delivers the bricks for its bed, and the animal's dream becomes a
/// star. Continues while the player is in another scene.
/// </summary>
public sealed class TimeForBedSceneController : FarmController<TimeForBedSceneController>
{
    /// <summary>Prefabs of the sleepy animals. Needs at least two, because the same animal never comes twice in a row.</summary>
    public IPrefab[] animalChoices = [];

    /// <summary>Spot where an animal waits for its bed.</summary>
    public Transform idlePosition = null!;

    /// <summary>Transform at the camera position, which a waiting animal turns towards.</summary>
    public Transform cameraRefPosition = null!;

    public TimeForBedBuildController buildController = null!;
    public TimeForBedDeliveryTractor tractor = null!;
    public SecondaryCharacterController secondaryCharacterController = null!;
    public ThoughtBubble thoughtBubble = null!;
    public DreamSequence dream = null!;
    public StarRewards stars = null!;
    public NightView view = null!;

    /// <summary>Prefab of the latest animal, which must not come twice in a row. Null before the player first enters the scene.</summary>
    IPrefab? previousAnimal;
    bool isFirstPlay = true;

    /// <summary>Animal currently going to bed. Null before the player first enters the scene.</summary>
    public SleepyAnimal? ActiveAnimal { get; private set; }

    /// <summary>Whether the player is in the bedtime scene. False during the transition into it.</summary>
    public bool IsCurrentScene { get; private set; }

    /// <summary>Whether an animal's dream sequence is playing, including the star celebration at the end.</summary>
    public bool IsInCelebrationSequence { get; private set; }

    protected override void OnStarted()
    {
        tractor.DeliveryFinshed += HandleTractorDeliveryFinshed;
        base.OnStarted();
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        view.ResetBackgroundMaterials();
        dream.DisableCelebrationSequence();
        thoughtBubble.ResetThoughtBubbles();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        IsCurrentScene = true;
        if (ActiveAnimal is null) NewBuild();
        else thoughtBubble.HandleTransitionInComplete();
        buildController.ActiveBuild?.SetEdgeBounds();
        // The tractor keeps driving while the player is in another scene, but its engine falls silent.
        if (tractor.IsOnTrip) StartTractorEngine();
        view.FadeToNight(seconds: 1);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        IsCurrentScene = false;
        dream.DisableCelebrationSequence();
        view.FadeToDay();
        ActiveAnimal?.StopSnoring();
        ActiveAnimal?.ForcePointerUp();
        buildController.ForceBricksPointerUp();
    }

    public override void HandleTimeOut()
    {
        if (ActiveAnimal is { IsInBed: true }) buildController.ActiveBuild?.SignalDoor();
        secondaryCharacterController.ActiveSheep?.Signal();
    }

    /// <summary>Brings in the next sleepy animal, for which the player builds a new bed.</summary>
    public void NewBuild()
    {
        CreateAnimal();
        view.SetBaseRenderCameraActive();
        IsInCelebrationSequence = false;
    }

    void CreateAnimal()
    {
        ActiveAnimal?.Object.Destroy();
        previousAnimal = animalChoices.Except([previousAnimal]).RandomElement()!;
        var offScreenLeft = Camera.GetCameraOf(this).GetLeftEdge(idlePosition.Position, distance: 1.75f);
        ActiveAnimal = previousAnimal.Instantiate(position: offScreenLeft).Require<SleepyAnimal>();
        ActiveAnimal.SleepyWalk(idlePosition.Position, ActiveAnimal.AtIdlePosition);
    }

    /// <summary>Calls the tractor with the bricks. The farmer drives the first time; after that, it is sometimes the pug.</summary>
    public void NewVehicle()
    {
        const float FarmerChance = .7f;
        tractor.SetupDriverSeat(isFarmer: isFirstPlay || GameRandom.Happens(FarmerChance));
        isFirstPlay = false;
        tractor.RunCoroutine(tractor.CallVehicleDriveOn());
    }

    public void StartTractorEngine()
    {
        sfxAudioAsset.Play(AudioSFX.Tractor_EngineLoop, fadeDuration: 1);
        StartSFXPitchChange(AudioSFX.Tractor_EngineLoop, startPitch: 1.5f, targetPitch: 1, fadeDuration: 1);
    }

    public void StopTractorEngine() => sfxAudioAsset.Stop(AudioSFX.Tractor_EngineLoop, fadeDuration: 1);

    // Unloads the bricks of the bed, and calls the next sheep. Sheep only come after the first star, when the player knows how to build
    // beds. Called when the tractor has arrived.
    void HandleTractorDeliveryFinshed()
    {
        buildController.ExplodeBlocks();
        if (stars.StarCount > 0) secondaryCharacterController.NewSheepReady();
    }

    /// <summary>Starts the animal's dream, which ends with a new star. Called when the door of the bed has closed.</summary>
    public void StartDreamSequence()
    {
        IsInCelebrationSequence = true;
        RunCoroutine(DreamAndReward());
    }

    IEnumerator<Wait> DreamAndReward()
    {
        var sleeper = ActiveAnimal!;
        yield return Wait.For(dream.FollowDreamBubblePath(sleeper));
        sleeper.Object.IsActive = false;
        buildController.DisableBuild();
        yield return Wait.Seconds(2);

        sleeper.StopSnoring();
        if (IsActiveScene) yield return Wait.For(dream.RevealStarAndFly(stars.NextStarPosition));
        dream.DisableCelebrationSequence();
        yield return Wait.For(stars.ShowNextStar());
        NewBuild();
    }

    public void SetVolumeVO(string sound, float volume) => voAudioAsset.GetAudioSource(sound)?.Volume = volume;

    public static class AudioSFX
    {
        public const string Animal_Jump = "animal_jump";
        public const string Character_Fart = "character_fart";
        public const string Bubble_Pop = "bubble_pop";
        public const string Door_Open = "door_open";
        public const string Door_Close = "door_close";
        public const string Brick_Click = "brick_click";
        public const string Brick_Unclick = "brick_unclick";
        public const string Brick_Prompt = "brick_prompt";
        public const string Brick_Transition = "brick_transition";
        public const string Tractor_EngineLoop = "tractor_engine_loop";
        public const string Tractor_DepositBrick = "tractor_deposit_brick";
        public const string Tractor_Tap = "tractor_tap";
        public const string Tractor_Honk = "tractor_crazy_honk";
        public const string Dream_Reveal = "dream_reveal";
        public const string Star_Reveal = "star_reveal";
        public const string Star_Transition = "star_transition";
        public const string Star_Twinkle = "star_twinkle";
        public const string Star_Celebration = "star_celebration";

        internal static readonly string[] All =
        [
            Animal_Jump, Character_Fart, Bubble_Pop, Door_Open, Door_Close, Brick_Click, Brick_Unclick, Brick_Prompt, Brick_Transition,
            Tractor_EngineLoop, Tractor_DepositBrick, Tractor_Tap, Tractor_Honk, Dream_Reveal, Star_Reveal, Star_Transition, Star_Twinkle,
            Star_Celebration,
        ];
    }

    /// <summary>
    /// Ids of the voice clips shared by all bedtime characters. Animals have further ids in their <see cref="SleeperDefinition"/>.
    /// </summary>
    public static class AudioVO
    {
        public const string Lamb_Call = "lamb_call";
        public const string Animal_Eating = "animal_Eating";
        public const string AdultVO_Wave = "adultVO_Wave";
        public const string AdultVO_Laugh = "adultVO_Laugh";
        public const string AdultVO_Startled = "adultVO_Startled";
        public const string AdultVO_SleepStartled = "adultVO_SleepStartled";
        public const string AdultVO_Snore = "adultVO_Snore";
        public const string AdultVO_Cheer = "adultVO_Cheer";
        public const string PugVO_Wave = "pugVO_Wave";
        public const string PugVO_Laugh = "pugVO_Laugh";
        public const string PugVO_Startled = "pugVO_Startled";

        internal static readonly string[] All =
        [
            Lamb_Call, Animal_Eating, AdultVO_Wave, AdultVO_Laugh, AdultVO_Startled, AdultVO_SleepStartled, AdultVO_Snore, AdultVO_Cheer,
            PugVO_Wave, PugVO_Laugh, PugVO_Startled,
        ];
    }
}
