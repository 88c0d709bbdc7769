namespace Mobbi.SummerAdventure;

/// <summary>Builder for a random pattern of dancers.</summary>
/// <param name="options">Dancers that can be selected.</param>
sealed class PatternBuilder(IEnumerable<AnimalOption> options)
{
    /// <summary>Pool of the dancers that can still be selected.</summary>
    readonly List<AnimalOption> pool = [.. options];

    readonly List<AnimalOption> selected = [];

    public void AddTriple()
    {
        var animal = TakeRandom(static option => !option.IsChild);
        selected.AddRange([animal, animal, animal]);
    }

    /// <summary>Adds a pair: two dancers of the same species, which differs from the species of the previous dancer.</summary>
    public void AddPair()
    {
        var previous = selected.LastOrDefault();
        var first = TakeRandom(option => option.AnimalID != previous?.AnimalID);
        selected.AddRange([first, TakePartnerOf(first)]);
    }

    /// <summary>Adds different dancers up to the given number, and returns all selected dancers in random order.</summary>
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

    /// <summary>Returns the second dancer of a pair in the pattern: the same animal again, or another child.</summary>
    AnimalOption TakePartnerOf(AnimalOption first)
    {
        if (!first.IsChild || pool.Find(static option => option.IsChild) is not { } otherChild) return first;
        pool.Remove(otherChild);
        return otherChild;
    }
}
