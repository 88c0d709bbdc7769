namespace Mobbi.MarketFair;

/// <summary>What the gardener does: brings seeds, throws one onto each bed, fetches what is ripe and carries it away.</summary>
public sealed class LEGCPlantSequence : Component
{
    const float StoppingDistance = .5f;
    const float ArrivalDistance = .1f;
    const float ExitMargin = 1.5f;
    const float EntryMargin = 1;
    const float ThrowHeight = 1.5f;
    const float Pause = 1.5f;

    public List<LEGCPlinth> plinths = [];

    /// <summary>One for each bed. The first is carried, and the others ride on <see cref="points"/>.</summary>
    public List<BaseProp> seeds = [];

    /// <inheritdoc cref="seeds"/>
    public List<AttachPoint> points = [];

    /// <summary>Where the gardener stands to plant, where seeds wait unseen, and the way out.⧉3</summary>
    public Transform plantPosition = null!;
    public Transform seedPosition = null!;
    public Transform exitPosition = null!;

    public float throwDuration = .25f;
    public float hideDelay = .3f;

    Coroutine? planting;

    /// <summary>From the right edge, or from wherever a finger has put the gardener down with the seeds.</summary>
    public void StartSequence(MarketFairTottle fig, Action onSeedPlanted)
    {
        if (!IsSeed(fig.Held)) fig.Transform.Position = Camera.For(this).RightEdge(fig.Transform.Position, EntryMargin);
        fig.Do(task => BringSeeds(task, onSeedPlanted));
    }

    /// <summary>Walks to a ripe vegetable, takes it and leaves with it.</summary>
    /// <param name="onExit">Once both are out of sight.</param>
    /// <param name="onGivenUp">It has not got so far as to hold it.</param>
    public void TryWalkToCrop(MarketFairTottle fig, LEGCPlinth plinth, LEGCGrowable crop, Action onExit, Action onGivenUp) =>
        fig.Do(task => Fetch(task, plinth, crop, onExit, onGivenUp));

    /// <summary>Leaves with what it holds.</summary>
    public void ExitScene(MarketFairTottle fig, LEGCGrowable crop, Action onExit) => fig.Do(task => Exit(task, crop, onExit));

    public void ReturnToHarvest(MarketFairTottle fig) => fig.Do(Return);

    /// <summary>Nobody sows any more.</summary>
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

    IEnumerator<Wait> BringSeeds(FigureTask task, Action onSeedPlanted)
    {
        var fig = (MarketFairTottle)task.Figure;
        yield return task.Idle();
        if (!IsSeed(fig.Held))
        {
            ResetSeed();
            foreach (var seed in seeds) seed.Object.IsActive = true;
            fig.HoldPoint.Attach(seeds[0]);
            for (int i = 1; i < seeds.Count; i++) points[i - 1].Attach(seeds[i]);
        }
        yield return task.Seek(plantPosition, StoppingDistance);
        Restart(ref planting, Plant(onSeedPlanted));
        yield return Wait.Seconds(Pause);
        yield return task.TurnTo(Camera.For(this).Transform);
        yield return task.Gesture(() => fig.WaveAt(null));
    }

    // It goes on whatever becomes of the gardener.
    IEnumerator<Wait> Plant(Action onSeedPlanted)
    {
        Sound.PlayIfIdle(SFX.default_item_transition);
        // The uppermost first: they ride on each other.
        for (int i = seeds.Count - 1; i >= 0; i--)
        {
            var seed = seeds[i];
            var plinth = plinths[i];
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
        yield return Wait.Seconds(throwDuration + hideDelay);
        foreach (var seed in seeds)
        {
            seed.Object.IsActive = false;
            seed.Transform.Position = seedPosition.Position;
        }
        yield return Wait.Seconds(2 * Pause - throwDuration - hideDelay);
        onSeedPlanted();
    }

    IEnumerator<Wait> Fetch(FigureTask task, LEGCPlinth plinth, LEGCGrowable crop, Action onExit, Action onGivenUp)
    {
        var fig = (MarketFairTottle)task.Figure;
        try
        {
            yield return task.TurnTo(plinth.harvestPosition);
            yield return task.Seek(plinth.harvestPosition, ArrivalDistance);
            yield return task.TurnTo(plinth.plinthCenter);
            fig.HoldPoint.Attach(crop.Prop);
        }
        finally
        {
            if (fig.Held != crop.Prop) onGivenUp();
        }
        if (fig.Held != crop.Prop) yield break;
        yield return Wait.For(Exit(task, crop, onExit));
    }

    IEnumerator<Wait> Exit(FigureTask task, LEGCGrowable crop, Action onExit)
    {
        exitPosition.Position = Camera.For(this).LeftEdge(exitPosition.Position, ExitMargin);
        yield return task.TurnTo(exitPosition);
        yield return task.Seek(exitPosition, StoppingDistance);
        crop.Prop.Detach();
        onExit();
    }

    IEnumerator<Wait> Return(FigureTask task)
    {
        yield return task.Seek(plantPosition, StoppingDistance, doRun: true);
        yield return task.TurnTo(Camera.For(this).Transform);
    }
}
