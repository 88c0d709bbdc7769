using Toybox.Toys.Household;

namespace Mobbi.MarketFair;

/// <summary>
/// Garden controller. A gardener plants seeds, and the player gives them rain, water and sun. The gardener then carries the grown
/// vegetables away, and the next gardener takes over.
/// </summary>
public sealed class LEGCSceneController : AbstractSceneController<LEGCSceneController>
{
    /// <summary>Delay of the confetti after the start of a grown vegetable's music, in seconds.</summary>
    const float PartyDelay = 2.3f;

    /// <summary>Delay before the watering can is raised clear of a growing vegetable, in seconds.</summary>
    const float LiftDelay = .5f;

    /// <summary>Minimum clearance between the watering can and the vegetables below it, in units.</summary>
    const float Clearance = .25f;

    /// <summary>Gardeners, who take turns planting and harvesting.</summary>
    public List<MarketFairTottle> figs = [];

    public LEGCPlantSequence plantSequence = null!;

    public LEGCGrowSystem growSystem = null!;

    public LEGCRain rainBrick = null!;

    public LEGCSun sunBrick = null!;

    public WateringCan waterBrick = null!;

    public VFXHelper confettiEffect = null!;

    readonly List<LEGCGrowable> grownVeggies = [];
    MarketFairTottle? currentFig;
    int figIndex;
    bool isReadyToGrow;

    /// <summary>Fully grown vegetables that have not been carried away yet.</summary>
    public IReadOnlyList<LEGCGrowable> GrownVeggies => grownVeggies;

    /// <summary>Whether the raised beds are planted.</summary>
    public bool IsReadyToGrow => isReadyToGrow;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        StartPlantSequence(ActivateNextFigure());
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        foreach (var figure in figs) figure.CancelDragging();
        waterBrick.ResetGroundLevel();
        confettiEffect.Stop();
        sunBrick.Stop();
    }

    /// <summary>
    /// Prompts an idle player to pick a grown vegetable or, if there is none, to use the rain cloud, the sun or the watering can.
    /// </summary>
    public override void HandleTimeOut()
    {
        if (grownVeggies.Count > 0) GameRandom.Pick(grownVeggies).Signal();
        else WobbleRandomTool();
    }

    /// <summary>Resets the garden: hides the gardeners, puts the watering can in its place and clears the raised beds.</summary>
    protected override void Prepare()
    {
        foreach (var figure in figs)
        {
            figure.Held?.Detach();
            figure.ResetToIdle();
            figure.Object.IsActive = false;
        }
        plantSequence.ResetSeed();
        waterBrick.StopWatering();
        SetSparkles(false);
        foreach (var veggie in grownVeggies) veggie.Tapped -= HandleVeggieTap;
        grownVeggies.Clear();
        growSystem.ResetVeggies();
        isReadyToGrow = false;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        foreach (var tool in (BaseProp[])[rainBrick, waterBrick])
        {
            tool.OnDragBegin += (_, _) => CancelTimeout();
            tool.OnDragEnd += (_, _) => ResetTimeout();
        }
        waterBrick.OnTap += _ => ResetTimeout();
        waterBrick.OnWaterHit += HandleWaterHit;
        sunBrick.OnShine += HandleSun;
        foreach (var crop in growSystem.crops)
        {
            crop.plinth.OnWet += HandleWet;
            crop.plinth.OnTap += _ => WobbleRandomTool();
        }
        foreach (var figure in figs) figure.OnDragEnd += (_, _) => HandleFigDragEnd(figure);
    }

    MarketFairTottle ActivateNextFigure()
    {
        foreach (var figure in figs) figure.Object.IsActive = false;
        currentFig = figs[figIndex];
        figIndex = (figIndex + 1) % figs.Count;
        currentFig.Object.IsActive = true;
        return currentFig;
    }

    /// <summary>Makes a gardener bring seeds and plant the raised beds.</summary>
    void StartPlantSequence(MarketFairTottle figure)
    {
        CancelTimeout();
        plantSequence.StartSequence(figure, StartGrowing);
    }

    void StartGrowing()
    {
        ResetTimeout();
        isReadyToGrow = true;
        SetSparkles(true);
        growSystem.StartNewPlantation();
    }

    void SetSparkles(bool arePlaying)
    {
        foreach (var crop in growSystem.crops) crop.plinth.PlaySparkles(arePlaying);
    }

    void HandleWet(LEGCGrowable? veggie)
    {
        if (veggie is null) return;
        veggie.Wet();
        HandleCare(veggie);
    }

    void HandleWaterHit(Transform target)
    {
        if (target.Get<LEGCPlinth>() is not { Growable: { } veggie }) return;
        veggie.Fertilize();
        HandleCare(veggie);
    }

    // Called when a vegetable has been watered: stops the sparkles that highlight its bed, and lets the vegetables grow.
    void HandleCare(LEGCGrowable veggie)
    {
        growSystem.GetPlinthByGrowable(veggie)?.PlaySparkles(play: false);
        GrowVeggies();
    }

    void HandleSun()
    {
        growSystem.SunBath();
        SetSparkles(false);
        GrowVeggies();
        ResetTimeout();
    }

    void GrowVeggies()
    {
        if (isReadyToGrow && IsActiveScene) growSystem.NextStage(HandleGrown);
    }

    void HandleGrown(LEGCGrowable veggie)
    {
        growSystem.GetPlinthByGrowable(veggie)?.PlayGrow();
        Routines.Add(After(LiftDelay, RaiseWateringCan));
        if (!veggie.IsFullyGrown()) return;
        veggie.Tapped += HandleVeggieTap;
        grownVeggies.Add(veggie);
        Celebrate(veggie.musicId);
        ResetTimeout();
    }

    // Keep the watering can above all plants while the player drags it over the beds.
    void RaiseWateringCan()
    {
        if (!growSystem.IsGrowing()) return;
        float top = growSystem.GrowingVeggies.Max(static veggie => veggie.GetHighestPoint()) + Clearance;
        if (top > waterBrick.groundLevel) waterBrick.ChangeGroundLevel(top);
    }

    void Celebrate(string music)
    {
        if (growSystem.veggieList.Exists(static veggie => Sound.IsPlaying(veggie.musicId))) return;
        Sound.Play(music);
        Routines.Add(After(PartyDelay, () =>
        {
            Sound.PlayIfIdle(SFX.default_fireworks_mixed);
            Sound.PlayIfIdle(SFX.mf_kids_cheer);
            confettiEffect.Play();
            currentFig?.Celebrate();
        }));
    }

    void HandleVeggieTap(LEGCGrowable veggie, BaseProp prop)
    {
        if (currentFig is not { IsIdle: true, IsBusy: false } figure || prop.IsAttached) return;
        if (growSystem.GetPlinthByGrowable(veggie) is not { } plinth) return;
        CancelTimeout();
        plantSequence.TryWalkToCrop(figure, plinth, veggie, () => HandleFigureExit(figure, veggie), ResetTimeout);
    }

    // Called when the player has dragged a gardener: the gardener continues its work with the object that it carries.
    void HandleFigDragEnd(MarketFairTottle figure)
    {
        if (figure.Held is not { } held) return;
        var veggie = held.Get<LEGCGrowable>();
        if (veggie is null) StartPlantSequence(figure);
        else plantSequence.ExitScene(figure, veggie, () => HandleFigureExit(figure, veggie));
    }

    void HandleFigureExit(MarketFairTottle figure, LEGCGrowable veggie)
    {
        veggie.Tapped -= HandleVeggieTap;
        grownVeggies.Remove(veggie);
        growSystem.Harvest(veggie);
        if (growSystem.IsGrowing())
        {
            plantSequence.ReturnToHarvest(figure);
            ResetTimeout();
            return;
        }
        isReadyToGrow = false;
        growSystem.ResetVeggies();
        waterBrick.ResetGroundLevel();
        StartPlantSequence(ActivateNextFigure());
    }

    void WobbleRandomTool()
    {
        const float RainLimit = -.4f;
        const float SunLimit = .4f;
        switch (GameRandom.Range(-1, 1f))
        {
            case < RainLimit: rainBrick.Signal(); break;
            case < SunLimit: sunBrick.Signal(); break;
            default: waterBrick.AttractAttention(); break;
        }
    }
}
