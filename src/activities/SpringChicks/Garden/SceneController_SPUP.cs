namespace Mobbi.SpringToLife;

/// <summary>
/// The garden wakes up: taps let four flowers grow, and with each the snow melts, the sun rises and another player joins the tune. Then a
/// bee shows the way from flower to flower.
/// </summary>
public sealed class SceneController_SPUP : AbstractSceneController<SceneController_SPUP>
{
    const string LowerMusicVolumeEvent = "lower_springup_music_volume";

    const float Rest = 1;
    const float InvitationWobble = 1.5f;
    const float GameDelay = 4;
    const float MeltTime = .75f;

    /// <summary>One for each number of flowers that are open.</summary>
    static readonly string[] musicLoops = [SFX.stl_springup_level_01_loop, SFX.stl_springup_level_02_loop, SFX.stl_springup_level_03_loop,
        SFX.stl_springup_level_04_loop, SFX.stl_springup_level_05_loop];

    readonly string springAmbience = SFX.stl_ambience_springup_spring_loop;
    readonly string winterAmbience = SFX.stl_ambience_springup_winter_loop;

    public Tottle_SPUP tottle = null!;

    /// <summary>Each says its number, from 1 on.</summary>
    public Plant_SPUP[] plants = [];

    public Bee_SPUP bee = null!;

    public Transform tottleSeekPosition = null!;

    public MeltingSnow snow = null!;

    /// <summary>The ice and the stars of frost on it.</summary>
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

    // Those that the child has a part in: the very first one comes up by itself, as an invitation.
    int currentGrownSegments;
    bool invitationToPlayTriggered;

    /// <summary>How much of all plants has grown.</summary>
    public float SpringPercentage => (float)plants.Sum(static plant => plant.NumActiveParts) / plants.Sum(static plant => plant.NumParts);

    public bool IsFullyGrown => plants.All(static plant => plant.IsFullyGrown);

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
            After(Rest, InvitationToPlay);
        }
        else if (IsFullyGrown) InitializeMemoryGame();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        foreach (string loop in (string[])[.. musicLoops, springAmbience, winterAmbience]) Sound.Stop(loop);
        delayedGameStart?.Stop();
        sun.TweenSunPosition(1, canAnimate: false);
        if (IsFullyGrown) memoryGameController.StopGame();
    }

    /// <summary>Something that can grow wobbles, or else the flower that is next in the game.</summary>
    public override void HandleTimeOut()
    {
        var growing = plants.Where(static plant => plant is { IsPlantActive: true, IsFullyGrown: false }).ToArray();
        if (growing.Length > 0) Chance.Pick(growing).Wobble();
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
        After(InvitationWobble, () =>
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
            plant.Celebration(false);
            SayNumber(plant);
        }
    }

    void GrowByTap(Plant_SPUP plant)
    {
        if (!plant.CanGrow) return;
        plant.AddPart();
        if (plant.NumActiveParts == plant.NumParts - 1) PlayNumberForPlant(plant);
        if (++currentGrownSegments == 1) PlayMusicLoop();
        IncreaseMeltAmount();
    }

    // It is heard out before the next tap counts.
    void SayNumber(Plant_SPUP plant)
    {
        plant.IsTouchable = false;
        PlayNumberForPlant(plant);
        After(Rest, () => plant.IsTouchable = true);
    }

    void PlayNumberForPlant(Plant_SPUP plant) => numbers.PlayNumberVO(Array.IndexOf(plants, plant) + 1);

    /// <summary>One more player for each flower that is open.</summary>
    void PlayMusicLoop()
    {
        int grown = plants.Count(static plant => plant.IsFullyGrown);
        if (grown < plants.Length && !Sound.IsPlaying(winterAmbience)) Sound.Play(winterAmbience);
        if (grown >= 2 && !Sound.IsPlaying(springAmbience)) Sound.Play(springAmbience);
        if (grown == plants.Length) Sound.Stop(winterAmbience);
        if (!BackgroundMusic.IsAllowed || (grown == 0 && currentGrownSegments != 1)) return;
        if (grown > 0) Sound.Stop(musicLoops[grown - 1]);
        Sound.Play(musicLoops[grown]);
    }

    void IncreaseMeltAmount()
    {
        float progress = SpringPercentage;
        melting?.Kill();
        float melted = float.Lerp(MeltingSnow.MinSnowAmount, MeltingSnow.MaxSnowAmount, progress);
        melting = Tweening.To(this, () => snow.DissolveAmount, melted, MeltTime, amount => snow.DissolveAmount = amount);
        sun.TweenSunPosition(progress, canAnimate: true);
        if (progress > .5f && !butterflies.IsPlaying) butterflies.Play();
    }

    void HandlePlantFullyGrown(Plant_SPUP plant)
    {
        ResetTimeout();
        PlayMusicLoop();
        if (Array.Find(plants, static plant => !plant.IsFullyGrown) is { } next)
            After(Rest, () =>
            {
                next.AddPart();
                currentGrownSegments++;
            });
        else Finale();
    }

    void Finale()
    {
        ThawLake();
        tottle.Object.IsActive = true;
        tottle.IsTouchable = false;
        NextFrame(() => tottle.SeekAndCelebrate(tottleSeekPosition, Camera.For(this).Transform, () =>
        {
            tottle.IsTouchable = true;
            if (!IsActiveAndEnabled) return;
            foreach (var plant in plants) plant.Celebration(true);
            // Whoever has left meanwhile finds the game on the way back.
            if (IsActiveScene) After(ref delayedGameStart, GameDelay, InitializeMemoryGame);
        }));
    }

    void ThawLake()
    {
        splashController.IsMelted = true;
        float[] opacity = [.. ice.Select(static renderer => renderer.Opacity)];
        Tweening.Value(this, 1, 0, 1, left =>
        {
            for (int i = 0; i < ice.Length; i++) ice[i].Opacity = left * opacity[i];
        }).WhenDone(() =>
        {
            // Else it would go on throwing its shadow.
            foreach (var renderer in ice) renderer.Object.IsActive = false;
        });
    }

    void InitializeMemoryGame()
    {
        if (memoryGameController.IsPlaying) return;
        CancelTimeout();
        Sound.Fire(LowerMusicVolumeEvent, Transform);
        memoryGameController.Init();
    }

    void HandleBeeStarted()
    {
        if (memoryGameController.CanTap) return;
        tottle.WhenIdle(() => tottle.TurnTo(bee.Transform, () => tottle.WhenIdle(() =>
        {
            if (!memoryGameController.CanTap) tottle.head.ObjectOfInterest = bee.Transform;
        })));
    }

    void HandleGameStarted()
    {
        ResetTimeout();
        tottle.head.LookAround();
        tottle.WhenIdle(() => tottle.TurnTo(Camera.For(this).Transform));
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
            foreach (var plant in plants) plant.Celebration(false);
        tottle.WhenIdle(() => tottle.Celebrate());
    }

    void PlayConfetti(bool isBigConfetti)
    {
        Sound.Play(SFX.rem_kids_cheer);
        Sound.Play(SFX.rem_fireworks_mixed);
        (isBigConfetti ? bigCelebrationConfetti : celebrationConfetti).RevealConfetti();
    }

    void HandleBeeTapped()
    {
        ResetTimeout();
        bee.TapBee();
    }
}
