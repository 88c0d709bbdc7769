namespace Mobbi.SpringToLife;

/// <summary>
/// Garden sub-scene controller. The player taps four giant flowers to make them grow. Each new part melts more snow and raises the sun, and
/// each fully grown flower adds instruments to the music. Then the memory game with the bee begins.
/// </summary>
public sealed class SceneController_SPUP : AbstractSceneController<SceneController_SPUP>
{
    const string LowerMusicVolumeEvent = "lower_springup_music_volume";

    /// <summary>Delay before a plant's first part grows, before the next plant appears, and after a spoken number, in seconds.</summary>
    const float StepDelay = 1;

    /// <summary>Delay between the celebration of the fully grown plants and the memory game, in seconds.</summary>
    const float GameDelay = 4;

    readonly string springAmbience = SFX.stl_ambience_springup_spring_loop;
    readonly string winterAmbience = SFX.stl_ambience_springup_winter_loop;

    public Tottle_SPUP tottle = null!;

    /// <summary>Plants in the garden, in the order in which they are counted aloud, from 1.</summary>
    public Plant_SPUP[] plants = [];

    public Bee_SPUP bee = null!;

    public Transform tottleSeekPosition = null!;

    public MeltingSnow snow = null!;

    /// <summary>Renderers of the ice and the frost on the pond.</summary>
    public ModelRenderer[] ice = [];

    public ParticleSystem butterflies = null!;

    public MemoryGameController_SPUP memoryGameController = null!;

    public CelebrationConfetti celebrationConfetti = null!;
    public CelebrationConfetti bigCelebrationConfetti = null!;

    public SplashController_SPUP splashController = null!;

    public RisingSunController sun = null!;

    readonly GardenGrowth growth;
    readonly GardenMusic music;
    readonly GardenThaw thaw;
    readonly MemoryGameAudience audience;
    NumberReader numbers = null!;
    Coroutine? delayedGameStart;

    bool invitationToPlayTriggered;

    public SceneController_SPUP()
    {
        growth = new(this);
        music = new(springAmbience, winterAmbience);
        thaw = new(this);
        audience = new(this);
    }

    /// <summary>Progress from winter (0) to spring (1), equal to the fraction of all plant parts that have grown.</summary>
    public float SpringPercentage => growth.SpringPercentage;

    public bool IsFullyGrown => plants.All(static plant => plant.IsFullyGrown);

    protected override void OnStarted()
    {
        numbers = new(Object.GetOrAdd<SoundSource>());
        tottle.Object.IsActive = false;
        foreach (var plant in plants)
        {
            plant.OnTap += _ => HandlePlantTapped(plant);
            plant.OnPlantFullyGrown += HandlePlantFullyGrown;
        }
        bee.OnTap += _ => HandleBeeTapped();
        memoryGameController.OnBeeStarted += _ => audience.HandleBeeStarted();
        memoryGameController.OnBeeLanding += PlayNumberForPlant;
        memoryGameController.OnGameStarted += HandleGameStarted;
        memoryGameController.OnCorrectSelection += ResetTimeout;
        memoryGameController.OnWrongSelection += HandleWrongSelection;
        memoryGameController.OnSequenceComplete += HandleSequenceComplete;
        base.OnStarted();
    }

    void HandlePlantTapped(Plant_SPUP plant)
    {
        ResetTimeout();
        if (!plant.IsPlantActive) return;
        if (memoryGameController is { IsPlaying: true, CanTap: true }) SelectInMemoryGame(plant);
        else if (!plant.IsFullyGrown) GrowByTap(plant);
        else if (!memoryGameController.IsPlaying) CelebrateByTap(plant);
    }

    void SelectInMemoryGame(Plant_SPUP plant)
    {
        memoryGameController.PlantSelected(plant);
        SayNumber(plant);
    }

    void CelebrateByTap(Plant_SPUP plant)
    {
        plant.Celebration(playSfx: false);
        SayNumber(plant);
    }

    // Plays the spoken number of a plant, which ignores taps until then.
    void SayNumber(Plant_SPUP plant)
    {
        plant.IsTouchable = false;
        PlayNumberForPlant(plant);
        After(StepDelay, () => plant.IsTouchable = true);
    }

    void PlayNumberForPlant(Plant_SPUP plant) => numbers.PlayNumberVO(Array.IndexOf(plants, plant) + 1);

    void GrowByTap(Plant_SPUP plant)
    {
        if (!plant.CanGrow) return;
        growth.Grow(plant);
        bool isOnlyFlowerMissing = plant.NumActiveParts == plant.NumParts - 1;
        if (isOnlyFlowerMissing) PlayNumberForPlant(plant);
        if (growth.IsFirstTap) PlayMusicLoop();
        thaw.IncreaseMeltAmount(SpringPercentage);
    }

    /// <summary>Plays the music and ambience for the current number of fully grown plants.</summary>
    void PlayMusicLoop()
    {
        int grownPlants = plants.Count(static plant => plant.IsFullyGrown);
        music.Play(grownPlants, plants.Length, growth.IsFirstTap);
    }

    void HandlePlantFullyGrown(Plant_SPUP plant)
    {
        ResetTimeout();
        // A plant may finish growing after the player has left. The music then continues on the next visit.
        if (IsActiveScene) PlayMusicLoop();
        var nextPlant = Array.Find(plants, static plant => !plant.IsFullyGrown);
        if (nextPlant is null) PlayFinale();
        else After(StepDelay, () => growth.Grow(nextPlant));
    }

    /// <summary>Plays the finale: the pond thaws, and a figure runs in and celebrates with the plants.</summary>
    void PlayFinale()
    {
        thaw.ThawLake();
        tottle.Object.IsActive = true;
        tottle.IsTouchable = false;
        NextFrame(() => tottle.SeekAndCelebrate(tottleSeekPosition, Camera.GetCameraOf(this).Transform, CelebrateWithPlants));
    }

    void CelebrateWithPlants()
    {
        tottle.IsTouchable = true;
        if (!IsActiveAndEnabled) return;
        foreach (var plant in plants) plant.Celebration(playSfx: true);
        // If the player has left the sub-scene, the memory game begins on the next visit.
        if (IsActiveScene) After(ref delayedGameStart, GameDelay, InitializeMemoryGame);
    }

    void InitializeMemoryGame()
    {
        if (memoryGameController.IsPlaying) return;
        CancelTimeout();
        Sound.RaiseEvent(LowerMusicVolumeEvent, Transform);
        memoryGameController.Init();
    }

    void HandleBeeTapped()
    {
        ResetTimeout();
        bee.TapBee();
    }

    void HandleGameStarted()
    {
        ResetTimeout();
        audience.WatchPlayer();
    }

    void HandleWrongSelection()
    {
        CancelTimeout();
        audience.Fret();
    }

    void HandleSequenceComplete()
    {
        CancelTimeout();
        audience.Celebrate();
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        PlayMusicLoop();
        sun.TweenSunPosition(SpringPercentage, canAnimate: false);
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (!invitationToPlayTriggered)
        {
            invitationToPlayTriggered = true;
            After(StepDelay, growth.InvitationToPlay);
        }
        else if (IsFullyGrown) InitializeMemoryGame();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        music.Stop();
        delayedGameStart?.Stop();
        sun.TweenSunPosition(1, canAnimate: false);
        if (IsFullyGrown) memoryGameController.StopGame();
    }

    /// <summary>
    /// Prompts an idle player: wobbles a plant that can still grow or, in the memory game, the next plant in the sequence.
    /// </summary>
    public override void HandleTimeOut()
    {
        if (!growth.TryWobbleGrowingPlant()) memoryGameController.Timeout();
    }
}
