namespace Mobbi.MarketFair;

/// <summary>Harvest of the raised beds: the gardeners carry the grown vegetables away one by one.</summary>
sealed class Harvesting(LEGCPlantSequence sequence)
{
    const float StoppingDistance = .5f;

    /// <summary>Maximum distance from the place beside a bed at which the gardener takes the vegetable, in units.</summary>
    const float ArrivalDistance = .1f;

    /// <summary>Distance from the left edge of the view at which the gardener has left, in units.</summary>
    const float ExitMargin = 1.5f;

    /// <summary>Coroutine in which a gardener takes a grown vegetable out of its bed, and leaves with it.</summary>
    /// <param name="onExit">Called when the gardener has left the view with the vegetable.</param>
    /// <param name="onGivenUp">Called if the gardener is interrupted before it has taken the vegetable.</param>
    public IEnumerator<Wait> FetchVeggie(FigureTask task, MarketFairTottle figure, LEGCPlinth plinth, LEGCGrowable veggie, Action onExit,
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

    /// <summary>Coroutine in which a gardener carries a vegetable out of the view.</summary>
    public IEnumerator<Wait> Exit(FigureTask task, LEGCGrowable veggie, Action onExit)
    {
        var exitPosition = sequence.exitPosition;
        exitPosition.Position = Camera.GetCameraOf(sequence).GetLeftEdge(exitPosition.Position, ExitMargin);
        yield return task.TurnTo(exitPosition);
        yield return task.Seek(exitPosition, StoppingDistance);
        veggie.Prop.Detach();
        onExit();
    }

    /// <summary>Coroutine in which a gardener runs back to the raised beds.</summary>
    public IEnumerator<Wait> ReturnToPlace(FigureTask task)
    {
        yield return task.Seek(sequence.plantPosition, StoppingDistance, doRun: true);
        yield return task.TurnTo(Camera.GetCameraOf(sequence).Transform);
    }
}
