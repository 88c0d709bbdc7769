namespace Mobbi.SummerAdventure;

/// <summary>Builder for random patterns of conga dancers.</summary>
/// <param name="options">Dancers to choose from.</param>
sealed class PatternBuilder(IEnumerable<AnimalOption> options)
{
    /// <summary>Dancers that can still be picked.</summary>
    readonly List<AnimalOption> pool = [.. options];

    readonly List<AnimalOption> selected = [];

    public void AddTriple()
    {
        var animal = TakeRandom(static option => !option.IsChild);
        selected.AddRange([animal, animal, animal]);
    }

    /// <summary>Adds two dancers of the same species, which differs from that of the previous dancer.</summary>
    public void AddPair()
    {
        var previous = selected.LastOrDefault();
        var first = TakeRandom(option => option.AnimalID != previous?.AnimalID);
        selected.AddRange([first, TakePartnerOf(first)]);
    }

    /// <summary>Fills the pattern up to the given number of dancers, and returns them in random order.</summary>
    public List<AnimalOption> Complete(int amount)
    {
        if (selected.Exists(static option => option.IsChild)) pool.RemoveAll(static option => option.IsChild);
        while (selected.Count < amount) selected.Add(TakeRandom(static _ => true));
        GameRandom.Shuffle(selected);
        return selected;
    }

    AnimalOption TakeRandom(Predicate<AnimalOption> isAllowed)
    {
        var option = GameRandom.Pick(pool.FindAll(isAllowed));
        pool.Remove(option);
        return option;
    }

    /// <summary>Returns the second dancer of a pair: the same animal again or, for a kid, another kid.</summary>
    AnimalOption TakePartnerOf(AnimalOption first)
    {
        if (!first.IsChild || pool.Find(static option => option.IsChild) is not { } otherChild) return first;
        pool.Remove(otherChild);
        return otherChild;
    }
}
