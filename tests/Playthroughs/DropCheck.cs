namespace Toybox.Playthroughs;

/// <summary>Drags one kind of object to one kind of place several times, and checks that it usually arrives.</summary>
sealed class DropCheck(TrialRun run)
{
    // Number of arrivals after which the check is passed.
    const int SufficientArrivals = 2;

    // Number of misses after which the check fails. Single ones are normal, because the aim is imprecise.
    const int MaxMisses = 3;

    // Maximum number of drags. Some neither arrive nor miss, for example because the place moves away.
    const int MaxDrops = 6;

    static readonly DropAim[] aims = Enum.GetValues<DropAim>();

    readonly List<string> misses = [];

    // Index of the next aim. The first one is chosen at random, and the others follow in turn.
    int aimIndex = run.Random.Next(aims.Length);

    int drops;
    int arrivals;

    public bool IsComplete => arrivals == SufficientArrivals || drops == MaxDrops;

    /// <summary>Drags an object to a place. Throws an exception if this kind hardly ever arrives.</summary>
    public void Try(DropPair pair)
    {
        var drop = new Drop(run, pair, aims[aimIndex++ % aims.Length]);
        drops++;
        bool? hasArrived = drop.Perform();
        if (hasArrived == true) arrivals++;
        if (hasArrived == false) misses.Add($"{drop}");
        if (misses.Count == MaxMisses) throw run.Failure($"An object hardly ever gets to a free place:\n{string.Join("\n", misses)}");
    }
}
