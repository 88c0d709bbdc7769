namespace Mobbi.MarketFair;

/// <summary>Plants the raised beds. A gardener brings a stack of seeds and throws one onto each bed.</summary>
sealed class SeedPlanting(LEGCPlantSequence sequence)
{
    /// <summary>Height of a thrown seed's arc, in units.</summary>
    const float ThrowHeight = 1.5f;

    /// <summary>Time that the gardener watches the thrown seeds, in seconds. The seeds are ready to grow after twice this time.</summary>
    const float Pause = 1.5f;

    Coroutine? planting;

    List<BaseProp> Seeds => sequence.seeds;

    /// <summary>Stops the planting and hides all seeds.</summary>
    public void Reset()
    {
        planting?.Stop();
        foreach (var seed in Seeds)
        {
            Tweening.Kill(seed.Transform);
            seed.Detach();
            Hide(seed);
        }
    }

    /// <summary>Coroutine that makes a gardener carry the seeds to the raised beds and throw one onto each.</summary>
    /// <param name="onSeedPlanted">Called once, after all seeds have landed on the beds.</param>
    public IEnumerator<Wait> BringSeeds(FigureTask task, MarketFairTottle figure, Action onSeedPlanted)
    {
        yield return task.WaitUntilReady();
        if (!sequence.IsSeed(figure.Held)) GiveSeedsTo(figure);
        yield return task.Seek(sequence.plantPosition, stoppingDistance: .5f);
        sequence.Restart(ref planting, Plant(onSeedPlanted));
        yield return Wait.Seconds(Pause);
        yield return task.TurnTo(Camera.GetCameraOf(sequence).Transform);
        yield return task.PlayGesture(figure.WaveAtCamera);
    }

    /// <summary>Puts a new stack of seeds in the gardener's hands.</summary>
    void GiveSeedsTo(MarketFairTottle figure)
    {
        Reset();
        foreach (var seed in Seeds) seed.Object.IsActive = true;
        figure.HoldPoint.Attach(Seeds[0]);
        foreach (var (seed, point) in Seeds.Skip(1).Zip(sequence.points)) point.Attach(seed);
    }

    // This coroutine is independent of the gardener's task, so that all seeds land even if the gardener is interrupted.
    IEnumerator<Wait> Plant(Action onSeedPlanted)
    {
        Sound.PlayIfIdle(SFX.default_item_transition);
        // Start with the uppermost seed, because each seed carries the ones above it.
        for (int i = Seeds.Count - 1; i >= 0; i--) ThrowSeed(Seeds[i], sequence.plinths[i]);
        float hiddenAfter = sequence.throwDuration + sequence.hideDelay;
        yield return Wait.Seconds(hiddenAfter);
        foreach (var seed in Seeds) Hide(seed);
        float remainingPause = 2 * Pause - sequence.throwDuration - sequence.hideDelay;
        yield return Wait.Seconds(remainingPause);
        onSeedPlanted();
    }

    void Hide(BaseProp seed)
    {
        seed.Object.IsActive = false;
        seed.Transform.Position = sequence.seedPosition.Position;
    }

    void ThrowSeed(BaseProp seed, LEGCPlinth plinth)
    {
        seed.Detach();
        Tweening.Sequence(seed.Transform)
            .Append(seed.Transform.JumpTo(plinth.plinthCenter.Position, ThrowHeight, sequence.throwDuration))
            .Join(seed.Transform.RotateTo(plinth.plinthCenter.Rotation, sequence.throwDuration))
            .WhenDone(() =>
            {
                plinth.PlayDust();
                Sound.Play(SFX.mf_seed_planted, plinth.Transform);
            });
    }
}
