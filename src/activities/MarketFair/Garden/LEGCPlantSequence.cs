namespace Mobbi.MarketFair;

/// <summary>Controls the gardeners, who bring seeds, throw one onto each raised bed, and carry the grown vegetables away.</summary>
public sealed class LEGCPlantSequence : Component
{
    /// <summary>Distance of the gardeners' entry point from the right edge of the screen, in units. The point is off-screen.</summary>
    const float EntryMargin = 1;

    public List<LEGCPlinth> plinths = [];

    /// <summary>Seeds, one for each raised bed. The gardener carries them as a stack, with the first one at the bottom.</summary>
    public List<BaseProp> seeds = [];

    /// <summary>Attach points on the seeds, which each hold the next seed of the gardener's stack.</summary>
    public List<AttachPoint> points = [];

    /// <summary>Position where the gardener stops to throw the seeds onto the beds.</summary>
    public Transform plantPosition = null!;

    /// <summary>Off-screen position for seeds that are not in use.</summary>
    public Transform seedPosition = null!;

    /// <summary>Gardeners' exit point, just off-screen on the left.</summary>
    public Transform exitPosition = null!;

    public float throwDuration = .25f;
    public float hideDelay = .3f;

    readonly SeedPlanting planting;
    readonly Harvesting harvesting;

    public LEGCPlantSequence()
    {
        planting = new(this);
        harvesting = new(this);
    }

    /// <summary>
    /// Makes a gardener bring seeds and plant them. A gardener who is already holding seeds continues from the current position. Any other
    /// gardener enters from the right edge of the screen.
    /// </summary>
    /// <param name="onSeedPlanted">Called once, after all seeds have landed on the beds.</param>
    public void StartSequence(MarketFairTottle figure, Action onSeedPlanted)
    {
        if (!IsSeed(figure.Held)) figure.Transform.Position = Camera.GetCameraOf(this).GetRightEdge(figure.Transform.Position, EntryMargin);
        figure.StartTask(task => planting.BringSeeds(task, figure, onSeedPlanted));
    }

    /// <summary>Makes a gardener pick a grown vegetable and carry it off-screen.</summary>
    /// <param name="onExit">Called when the gardener is off-screen with the vegetable.</param>
    /// <param name="onGivenUp">Called if the gardener is interrupted before picking the vegetable.</param>
    public void TryWalkToCrop(MarketFairTottle figure, LEGCPlinth plinth, LEGCGrowable veggie, Action onExit, Action onGivenUp) =>
        figure.StartTask(task => harvesting.FetchVeggie(task, figure, plinth, veggie, onExit, onGivenUp));

    /// <summary>Makes a gardener carry the held vegetable off-screen.</summary>
    /// <param name="onExit">Called when the gardener is off-screen.</param>
    public void ExitScene(MarketFairTottle figure, LEGCGrowable veggie, Action onExit) =>
        figure.StartTask(task => harvesting.Exit(task, veggie, onExit));

    /// <summary>Makes a gardener run back to the raised beds for the next vegetable.</summary>
    public void ReturnToHarvest(MarketFairTottle figure) => figure.StartTask(harvesting.ReturnToPlace);

    /// <summary>Stops the planting and hides all seeds.</summary>
    public void ResetSeed() => planting.Reset();

    public bool IsSeed(BaseProp? prop) => prop is not null && seeds.Contains(prop);
}
