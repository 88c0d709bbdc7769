namespace Mobbi.MarketFair;

/// <summary>
/// Component that controls the gardeners: they bring seeds, throw one onto each raised bed, and carry grown vegetables away.
/// </summary>
public sealed class LEGCPlantSequence : Component
{
    /// <summary>Distance of the gardeners' entry point beyond the right edge of the screen, in units.</summary>
    const float EntryMargin = 1;

    public List<LEGCPlinth> plinths = [];

    /// <summary>Seeds, one for each raised bed. The gardener holds the first seed, on which the others are stacked.</summary>
    public List<BaseProp> seeds = [];

    /// <summary>Attach points on the seeds. Each point holds the next seed of the stack that the gardener carries.</summary>
    public List<AttachPoint> points = [];

    /// <summary>Position at which the gardener stops to throw the seeds onto the beds.</summary>
    public Transform plantPosition = null!;

    /// <summary>Position outside the view where unused seeds are kept.</summary>
    public Transform seedPosition = null!;

    /// <summary>Position at the left edge of the view, to which the gardener walks to leave.</summary>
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
    /// Makes a gardener bring seeds and plant them. A gardener that already holds seeds continues from its current position; any other
    /// gardener enters at the right edge of the view.
    /// </summary>
    /// <param name="onSeedPlanted">Called once, after all seeds have landed on the beds.</param>
    public void StartSequence(MarketFairTottle figure, Action onSeedPlanted)
    {
        if (!IsSeed(figure.Held)) figure.Transform.Position = Camera.GetCameraOf(this).GetRightEdge(figure.Transform.Position, EntryMargin);
        figure.StartTask(task => planting.BringSeeds(task, figure, onSeedPlanted));
    }

    /// <summary>Makes the gardener fetch a grown vegetable from its bed and leave with it.</summary>
    /// <param name="onExit">Called when the gardener has left the view with the vegetable.</param>
    /// <param name="onGivenUp">Called if the gardener is interrupted before it has taken the vegetable.</param>
    public void TryWalkToCrop(MarketFairTottle figure, LEGCPlinth plinth, LEGCGrowable veggie, Action onExit, Action onGivenUp) =>
        figure.StartTask(task => harvesting.FetchVeggie(task, figure, plinth, veggie, onExit, onGivenUp));

    /// <summary>Makes the gardener leave with the vegetable in its hands.</summary>
    /// <param name="onExit">Called when the gardener has left the view.</param>
    public void ExitScene(MarketFairTottle figure, LEGCGrowable veggie, Action onExit) =>
        figure.StartTask(task => harvesting.Exit(task, veggie, onExit));

    /// <summary>Makes the gardener run back to the raised beds to harvest.</summary>
    public void ReturnToHarvest(MarketFairTottle figure) => figure.StartTask(harvesting.ReturnToPlace);

    /// <summary>Stops the planting of seeds, and hides all seeds.</summary>
    public void ResetSeed() => planting.Reset();

    public bool IsSeed(BaseProp? prop) => prop is not null && seeds.Contains(prop);
}
