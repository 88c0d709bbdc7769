namespace Mobbi.MarketFair;

/// <summary>Harvests the raised beds. Gardeners pick the ripe vegetables and carry them away, one by one.</summary>
sealed class Harvesting(LEGCPlantSequence sequence)
{
    const float StoppingDistance = .5f;

    /// <summary>Stopping distance at a bed's harvest position, in units.</summary>
    const float ArrivalDistance = .1f;

    /// <summary>Distance of the gardeners' exit point from the left edge of the screen, in units. The point is off-screen.</summary>
    const float ExitMargin = 1.5f;

    /// <summary>Coroutine that makes a gardener pick a ripe vegetable and carry it off-screen.</summary>
    /// <param name="onExit">Called when the gardener is off-screen with the vegetable.</param>
    /// <param name="onGivenUp">Called if the gardener is interrupted before picking the vegetable.</param>
    public IEnumerator<Wait> FetchVeggie(FigureTask task, MarketFairTottle figure, LEGCPlinth plinth, LEGCGrowable veggie, Action onExit,
        Action onGivenUp)
    {
        try
        {
            yield return task.TurnTo(plinth.harvestPosition);
            yield return task.Seek(plinth.harvestPosition, ArrivalDistance);
            yield return task.TurnTo(plinth.plinthCenter);
            veggie.HopInto(figure.HoldPoint);
        }
        finally
        {
            if (!HasVeggie()) onGivenUp();
        }
        if (HasVeggie()) yield return Wait.For(Exit(task, veggie, onExit));

        bool HasVeggie() => figure.Held == veggie.Prop;
    }

    /// <summary>Coroutine that makes a gardener carry a vegetable off-screen.</summary>
    /// <param name="onExit">Called when the gardener is off-screen.</param>
    public IEnumerator<Wait> Exit(FigureTask task, LEGCGrowable veggie, Action onExit)
    {
        var exitPosition = sequence.exitPosition;
        exitPosition.Position = Camera.GetCameraOf(sequence).GetLeftEdge(exitPosition.Position, ExitMargin);
        yield return task.TurnTo(exitPosition);
        yield return task.Seek(exitPosition, StoppingDistance);
        veggie.Prop.Detach();
        onExit();
    }

    /// <summary>Coroutine that makes a gardener run back to the raised beds.</summary>
    public IEnumerator<Wait> ReturnToPlace(FigureTask task)
    {
        yield return task.Seek(sequence.plantPosition, StoppingDistance, doRun: true);
        yield return task.TurnTo(Camera.GetCameraOf(sequence).Transform);
    }
}
