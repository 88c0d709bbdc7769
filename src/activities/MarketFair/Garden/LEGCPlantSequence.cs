namespace Mobbi.MarketFair;

/// <summary>
/// Component that controls the gardeners: they bring seeds, throw one onto each raised bed, and carry grown vegetables away.
/// </summary>
public sealed class LEGCPlantSequence : Component
{
    const float StoppingDistance = .5f;
    const float ArrivalDistance = .1f;
    const float ExitMargin = 1.5f;
    const float EntryMargin = 1;
    const float ThrowHeight = 1.5f;
    const float Pause = 1.5f;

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

    Coroutine? planting;

    /// <summary>
    /// Makes a gardener bring seeds and plant them. A gardener that already holds seeds continues from its current position; any other
    /// gardener enters at the right edge of the view.
    /// </summary>
    /// <param name="onSeedPlanted">Called once, after all seeds have landed on the beds.</param>
    public void StartSequence(MarketFairTottle figure, Action onSeedPlanted)
    {
        if (!IsSeed(figure.Held)) figure.Transform.Position = Camera.GetCameraOf(this).GetRightEdge(figure.Transform.Position, EntryMargin);
        figure.StartTask(task => BringSeeds(task, figure, onSeedPlanted));
    }

    /// <summary>Makes the gardener fetch a grown vegetable from its bed and leave with it.</summary>
    /// <param name="onExit">Called when the gardener has left the view with the vegetable.</param>
    /// <param name="onGivenUp">Called if the gardener is interrupted before it has taken the vegetable.</param>
    public void TryWalkToCrop(MarketFairTottle figure, LEGCPlinth plinth, LEGCGrowable veggie, Action onExit, Action onGivenUp) =>
        figure.StartTask(task => FetchVeggie(task, figure, plinth, veggie, onExit, onGivenUp));

    /// <summary>Makes the gardener leave with the vegetable in its hands.</summary>
    /// <param name="onExit">Called when the gardener has left the view.</param>
    public void ExitScene(MarketFairTottle figure, LEGCGrowable veggie, Action onExit) =>
        figure.StartTask(task => Exit(task, veggie, onExit));

    /// <summary>Makes the gardener run back to the raised beds to harvest.</summary>
    public void ReturnToHarvest(MarketFairTottle figure) => figure.StartTask(ReturnToPlace);

    /// <summary>Stops the planting of seeds, and hides all seeds.</summary>
    public void ResetSeed()
    {
        planting?.Stop();
        foreach (var seed in seeds)
        {
            Tweening.Kill(seed.Transform);
            seed.Detach();
            seed.Object.IsActive = false;
            seed.Transform.Position = seedPosition.Position;
        }
    }

    public bool IsSeed(BaseProp? prop) => prop is not null && seeds.Contains(prop);

    IEnumerator<Wait> BringSeeds(FigureTask task, MarketFairTottle figure, Action onSeedPlanted)
    {
        yield return task.WaitUntilReady();
        if (!IsSeed(figure.Held)) GiveSeedsTo(figure);
        yield return task.Seek(plantPosition, StoppingDistance);
        Restart(ref planting, Plant(onSeedPlanted));
        yield return Wait.Seconds(Pause);
        yield return task.TurnTo(Camera.GetCameraOf(this).Transform);
        yield return task.PlayGesture(figure.WaveAtCamera);
    }

    /// <summary>Puts a new stack of seeds into the gardener's hands.</summary>
    void GiveSeedsTo(MarketFairTottle figure)
    {
        ResetSeed();
        foreach (var seed in seeds) seed.Object.IsActive = true;
        figure.HoldPoint.Attach(seeds[0]);
        foreach (var (seed, point) in seeds.Skip(1).Zip(points)) point.Attach(seed);
    }

    // This coroutine is independent of the gardener's task, so that all seeds land even if the gardener is interrupted.
    IEnumerator<Wait> Plant(Action onSeedPlanted)
    {
        Sound.PlayIfIdle(SFX.default_item_transition);
        // Start with the uppermost seed, because each seed carries the ones above it.
        for (int i = seeds.Count - 1; i >= 0; i--) ThrowSeed(seeds[i], plinths[i]);
        float hiddenAfter = throwDuration + hideDelay;
        yield return Wait.Seconds(hiddenAfter);
        HideSeeds();
        float remainingPause = 2 * Pause - throwDuration - hideDelay;
        yield return Wait.Seconds(remainingPause);
        onSeedPlanted();
    }

    void HideSeeds()
    {
        foreach (var seed in seeds)
        {
            seed.Object.IsActive = false;
            seed.Transform.Position = seedPosition.Position;
        }
    }

    void ThrowSeed(BaseProp seed, LEGCPlinth plinth)
    {
        seed.Detach();
        Tweening.Sequence(seed.Transform)
            .Append(seed.Transform.JumpTo(plinth.plinthCenter.Position, ThrowHeight, throwDuration))
            .Join(seed.Transform.RotateTo(plinth.plinthCenter.Rotation, throwDuration))
            .WhenDone(() =>
            {
                plinth.PlayDust();
                Sound.Play(SFX.mf_seed_planted, plinth.Transform);
            });
    }

    IEnumerator<Wait> FetchVeggie(FigureTask task, MarketFairTottle figure, LEGCPlinth plinth, LEGCGrowable veggie, Action onExit,
        Action onGivenUp)
    {
        try
        {
            yield return task.TurnTo(plinth.harvestPosition);
            yield return task.Seek(plinth.harvestPosition, ArrivalDistance);
            yield return task.TurnTo(plinth.plinthCenter);
            figure.HoldPoint.Attach(veggie.Prop);
        }
        finally
        {
            if (!HasVeggie()) onGivenUp();
        }
        if (HasVeggie()) yield return Wait.For(Exit(task, veggie, onExit));

        bool HasVeggie() => figure.Held == veggie.Prop;
    }

    IEnumerator<Wait> Exit(FigureTask task, LEGCGrowable veggie, Action onExit)
    {
        exitPosition.Position = Camera.GetCameraOf(this).GetLeftEdge(exitPosition.Position, ExitMargin);
        yield return task.TurnTo(exitPosition);
        yield return task.Seek(exitPosition, StoppingDistance);
        veggie.Prop.Detach();
        onExit();
    }

    IEnumerator<Wait> ReturnToPlace(FigureTask task)
    {
        yield return task.Seek(plantPosition, StoppingDistance, doRun: true);
        yield return task.TurnTo(Camera.GetCameraOf(this).Transform);
    }
}
