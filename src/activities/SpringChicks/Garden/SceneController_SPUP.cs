namespace Mobbi.SpringToLife;

/// <summary>
/// Controller of the garden sub-scene. Taps make four flowers grow. With each new part, more snow melts and the sun rises, and with each
/// complete flower, instruments are added to the music. Afterwards, the memory game with the bee begins.
/// </summary>
public sealed class SceneController_SPUP : AbstractSceneController<SceneController_SPUP>
{
    const string LowerMusicVolumeEvent = "lower_springup_music_volume";

    /// <summary>
    /// Delay in seconds before the first part of a flower grows, before the next flower appears, and after a spoken number.
    /// </summary>
    const float StepDelay = 1;

    /// <summary>Delay before the first part of a flower wobbles as a hint, in seconds.</summary>
    const float WobbleDelay = 1.5f;

    /// <summary>Delay between the celebration for the completed flowers and the start of the memory game, in seconds.</summary>
    const float GameDelay = 4;

    const float MeltTime = .75f;

    /// <summary>Names of the music loops, indexed by the number of complete flowers.</summary>
    static readonly string[] musicLoops = [SFX.stl_springup_level_01_loop, SFX.stl_springup_level_02_loop, SFX.stl_springup_level_03_loop,
        SFX.stl_springup_level_04_loop, SFX.stl_springup_level_05_loop];

    readonly string springAmbience = SFX.stl_ambience_springup_spring_loop;
    readonly string winterAmbience = SFX.stl_ambience_springup_winter_loop;

    public Tottle_SPUP tottle = null!;

    /// <summary>Flowers of the garden, in the order of their spoken numbers, which start with 1.</summary>
    public Plant_SPUP[] plants = [];

    public Bee_SPUP bee = null!;

    public Transform tottleSeekPosition = null!;

    public MeltingSnow snow = null!;

    /// <summary>Renderers of the pond's ice and of the frost on it.</summary>
    public ModelRenderer[] ice = [];

    public ParticleSystem butterflies = null!;

    public MemoryGameController_SPUP memoryGameController = null!;

    public CelebrationConfetti celebrationConfetti = null!;
    public CelebrationConfetti bigCelebrationConfetti = null!;

    public SplashController_SPUP splashController = null!;

    public RisingSunController sun = null!;

    NumberReader numbers = null!;
    Tweener? melting;
    Coroutine? delayedGameStart;

    // Number of flower parts that the player has made grow. Does not include the very first part, which grows on its own.
    int currentGrownSegments;
    bool invitationToPlayTriggered;

    /// <summary>Progress of the garden from winter to spring: the fraction of all flower parts that have grown, from 0 to 1.</summary>
    public float SpringPercentage
    {
        get
        {
            int grownParts = plants.Sum(static plant => plant.NumActiveParts);
            return (float)grownParts / plants.Sum(static plant => plant.NumParts);
        }
    }

    public bool IsFullyGrown => plants.All(static plant => plant.IsFullyGrown);

    IEnumerable<string> AllLoops => musicLoops.Append(springAmbience).Append(winterAmbience);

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
            After(StepDelay, InvitationToPlay);
        }
        else if (IsFullyGrown) InitializeMemoryGame();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        foreach (string loop in AllLoops) Sound.Stop(loop);
        delayedGameStart?.Stop();
        sun.TweenSunPosition(1, canAnimate: false);
        if (IsFullyGrown) memoryGameController.StopGame();
    }

    /// <summary>
    /// Called when the player has been idle: makes an incomplete flower or, during the memory game, the next flower of the sequence wobble
    /// as a hint.
    /// </summary>
    public override void HandleTimeOut()
    {
        var growing = plants.Where(static plant => plant is { IsPlantActive: true, IsFullyGrown: false }).ToArray();
        if (growing.Length > 0) GameRandom.Pick(growing).Wobble();
        else memoryGameController.Timeout();
    }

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
        memoryGameController.OnBeeStarted += _ => HandleBeeStarted();
        memoryGameController.OnBeeLanding += PlayNumberForPlant;
        memoryGameController.OnGameStarted += HandleGameStarted;
        memoryGameController.OnCorrectSelection += ResetTimeout;
        memoryGameController.OnWrongSelection += HandleWrongSelection;
        memoryGameController.OnSequenceComplete += HandleSequenceComplete;
        base.OnStarted();
    }

    void InvitationToPlay()
    {
        plants[0].AddPart();
        After(WobbleDelay, () =>
        {
            foreach (var plant in plants)
                if (plant.IsPlantActive) plant.Wobble();
        });
    }

    void HandlePlantTapped(Plant_SPUP plant)
    {
        ResetTimeout();
        if (!plant.IsPlantActive) return;
        if (memoryGameController is { IsPlaying: true, CanTap: true })
        {
            memoryGameController.PlantSelected(plant);
            SayNumber(plant);
        }
        else if (!plant.IsFullyGrown) GrowByTap(plant);
        else if (!memoryGameController.IsPlaying)
        {
            plant.Celebration(playSfx: false);
            SayNumber(plant);
        }
    }

    void GrowByTap(Plant_SPUP plant)
    {
        if (!plant.CanGrow) return;
        plant.AddPart();
        if (plant.NumActiveParts == plant.NumParts - 1) PlayNumberForPlant(plant);
        currentGrownSegments++;
        if (currentGrownSegments == 1) PlayMusicLoop();
        IncreaseMeltAmount();
    }

    // Plays the spoken number of a flower, which ignores taps until then.
    void SayNumber(Plant_SPUP plant)
    {
        plant.IsTouchable = false;
        PlayNumberForPlant(plant);
        After(StepDelay, () => plant.IsTouchable = true);
    }

    void PlayNumberForPlant(Plant_SPUP plant) => numbers.PlayNumberVO(Array.IndexOf(plants, plant) + 1);

    /// <summary>Plays the music and the ambient sound for the current number of complete flowers.</summary>
    void PlayMusicLoop()
    {
        int completeFlowers = plants.Count(static plant => plant.IsFullyGrown);
        if (completeFlowers < plants.Length && !Sound.IsPlaying(winterAmbience)) Sound.Play(winterAmbience);
        if (completeFlowers >= 2 && !Sound.IsPlaying(springAmbience)) Sound.Play(springAmbience);
        if (completeFlowers == plants.Length) Sound.Stop(winterAmbience);

        // The music starts with the first tap.
        bool hasMusic = completeFlowers > 0 || currentGrownSegments == 1;
        if (!BackgroundMusic.IsAllowed || !hasMusic) return;
        if (completeFlowers > 0) Sound.Stop(musicLoops[completeFlowers - 1]);
        Sound.Play(musicLoops[completeFlowers]);
    }

    /// <summary>Updates the snow and the sun to match the growth of the flowers.</summary>
    void IncreaseMeltAmount()
    {
        float progress = SpringPercentage;
        melting?.Kill();
        float dissolveAmount = float.Lerp(MeltingSnow.FullSnowDissolve, MeltingSnow.NoSnowDissolve, progress);
        melting = Tweening.To(this, () => snow.DissolveAmount, dissolveAmount, MeltTime, amount => snow.DissolveAmount = amount);
        sun.TweenSunPosition(progress, canAnimate: true);
        if (progress > .5f && !butterflies.IsPlaying) butterflies.Play();
    }

    void HandlePlantFullyGrown(Plant_SPUP plant)
    {
        ResetTimeout();
        // A flower may finish growing after the player has left. The music then continues on the next visit.
        if (IsActiveScene) PlayMusicLoop();
        var nextPlant = Array.Find(plants, static plant => !plant.IsFullyGrown);
        if (nextPlant is null)
        {
            PlayFinale();
            return;
        }
        After(StepDelay, () =>
        {
            nextPlant.AddPart();
            currentGrownSegments++;
        });
    }

    /// <summary>Plays the finale: the ice on the pond melts, and a figure comes and celebrates with the flowers.</summary>
    void PlayFinale()
    {
        ThawLake();
        tottle.Object.IsActive = true;
        tottle.IsTouchable = false;
        NextFrame(() => tottle.SeekAndCelebrate(tottleSeekPosition, Camera.GetCameraOf(this).Transform, CelebrateWithFlowers));
    }

    void CelebrateWithFlowers()
    {
        tottle.IsTouchable = true;
        if (!IsActiveAndEnabled) return;
        foreach (var plant in plants) plant.Celebration(playSfx: true);
        // If the player has left the sub-scene, the memory game begins on the next visit.
        if (IsActiveScene) After(ref delayedGameStart, GameDelay, InitializeMemoryGame);
    }

    void ThawLake()
    {
        splashController.IsMelted = true;
        float[] startOpacities = [.. ice.Select(static renderer => renderer.Opacity)];
        Tweening.FromTo(this, 1, 0, seconds: 1, factor =>
        {
            for (int i = 0; i < ice.Length; i++) ice[i].Opacity = factor * startOpacities[i];
        }).WhenDone(() =>
        {
            // Deactivates the ice, because invisible ice would still cast a shadow.
            foreach (var renderer in ice) renderer.Object.IsActive = false;
        });
    }

    void InitializeMemoryGame()
    {
        if (memoryGameController.IsPlaying) return;
        CancelTimeout();
        Sound.RaiseEvent(LowerMusicVolumeEvent, Transform);
        memoryGameController.Init();
    }

    void HandleBeeStarted()
    {
        if (memoryGameController.CanTap) return;
        tottle.WhenIdle(() => tottle.TurnTo(bee.Transform, () => tottle.WhenIdle(LookAtBee)));
    }

    void LookAtBee()
    {
        if (!memoryGameController.CanTap) tottle.head.ObjectOfInterest = bee.Transform;
    }

    void HandleGameStarted()
    {
        ResetTimeout();
        tottle.head.LookAround();
        tottle.WhenIdle(() => tottle.TurnTo(Camera.GetCameraOf(this).Transform));
    }

    void HandleWrongSelection()
    {
        CancelTimeout();
        tottle.WhenIdle(() => tottle.Fret());
    }

    void HandleSequenceComplete()
    {
        CancelTimeout();
        bool isBig = memoryGameController.IsMaxLevel;
        PlayConfetti(isBig);
        if (isBig)
            foreach (var plant in plants) plant.Celebration(playSfx: false);
        tottle.WhenIdle(() => tottle.Celebrate());
    }

    void PlayConfetti(bool isBigConfetti)
    {
        Sound.Play(SFX.rem_kids_cheer);
        Sound.Play(SFX.rem_fireworks_mixed);
        var confetti = isBigConfetti ? bigCelebrationConfetti : celebrationConfetti;
        confetti.RevealConfetti();
    }

    void HandleBeeTapped()
    {
        ResetTimeout();
        bee.TapBee();
    }
}
