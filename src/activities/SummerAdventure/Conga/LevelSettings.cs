using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure;

/// <summary>
/// Definition of a conga dancer that can be part of a pattern. All children count as the same species, but each child has a different head.
/// </summary>
/// <param name="AnimalHead">Picture of the head for the panel.</param>
/// <param name="Name">Name of the dancer that has this head.</param>
sealed record AnimalOption(CongaAnimalID AnimalID, Texture AnimalHead, string Name);

/// <summary>Settings for the random patterns of a conga level.</summary>
/// <param name="AnimalAmount">Number of dancers in the pattern: 3, 4 or 5.</param>
/// <param name="AnimalVariation">Number of different species. Together with <paramref name="RandomPairs"/>, it determines the number of
/// pairs.</param>
/// <param name="RandomPairs">Whether some species occur twice.</param>
/// <param name="RandomThrees">Whether a species occurs three times.</param>
sealed record LevelSettings(int AnimalAmount, int AnimalVariation, bool RandomPairs = false, bool RandomThrees = false)
{
    /// <summary>Creates a new random pattern, and returns its dancers from left to right.</summary>
    public List<AnimalOption> Draw(IEnumerable<AnimalOption> options)
    {
        List<AnimalOption> pool = [.. options];
        List<AnimalOption> drawn = [];
        int amount = Math.Clamp(AnimalAmount, 3, 5);
        bool canRepeat = amount > 3;
        if (canRepeat && RandomThrees) DrawTriple();
        if (canRepeat && RandomPairs)
        {
            for (int i = 0; i < GetPairCount(amount); i++) DrawPair();
        }
        if (drawn.Exists(IsChild)) pool.RemoveAll(IsChild);
        while (drawn.Count < amount) drawn.Add(TakeRandom(static _ => true));
        GameRandom.Shuffle(drawn);
        return drawn;

        void DrawTriple()
        {
            var animal = TakeRandom(static option => !IsChild(option));
            drawn.AddRange([animal, animal, animal]);
        }

        void DrawPair()
        {
            var previous = drawn.LastOrDefault();
            var first = TakeRandom(option => option.AnimalID != previous?.AnimalID);
            drawn.AddRange([first, TakePartnerOf(first)]);
        }

        AnimalOption TakeRandom(Predicate<AnimalOption> isAllowed)
        {
            var option = GameRandom.Pick(pool.FindAll(isAllowed));
            pool.Remove(option);
            return option;
        }

        // Returns the second dancer of a pair in the pattern: the same animal again, or another child.
        AnimalOption TakePartnerOf(AnimalOption first)
        {
            if (!IsChild(first) || pool.Find(IsChild) is not { } otherChild) return first;
            pool.Remove(otherChild);
            return otherChild;
        }
    }

    static bool IsChild(AnimalOption option) => option.AnimalID == CongaAnimalID.Human;

    /// <summary>Returns the number of species that occur twice in a pattern with the given number of dancers.</summary>
    int GetPairCount(int amount)
    {
        bool hasSpaceForTwo = amount - AnimalVariation >= 2 && !RandomThrees;
        return hasSpaceForTwo ? 2 : 1;
    }
}
