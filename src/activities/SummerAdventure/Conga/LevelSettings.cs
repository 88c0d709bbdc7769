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
    const int MinAmount = 3, MaxAmount = 5;

    /// <summary>Draws a random pattern, and returns its dancers from left to right.</summary>
    public List<AnimalOption> Draw(IEnumerable<AnimalOption> options)
    {
        var draw = new AnimalDraw(options);
        int amount = Math.Clamp(AnimalAmount, MinAmount, MaxAmount);
        bool canRepeat = amount > MinAmount;
        if (canRepeat && RandomThrees) draw.AddTriple();
        if (canRepeat && RandomPairs)
        {
            for (int i = 0; i < GetPairCount(amount); i++) draw.AddPair();
        }
        return draw.Complete(amount);
    }

    /// <summary>Returns the number of pairs (species that occur twice) in a pattern with the given number of dancers.</summary>
    int GetPairCount(int amount)
    {
        bool hasSpaceForTwo = amount - AnimalVariation >= 2 && !RandomThrees;
        return hasSpaceForTwo ? 2 : 1;
    }

    /// <summary>Random selection of dancers for a pattern.</summary>
    /// <param name="options">Dancers that can be selected.</param>
    sealed class AnimalDraw(IEnumerable<AnimalOption> options)
    {
        /// <summary>Pool of the dancers that can still be drawn.</summary>
        readonly List<AnimalOption> pool = [.. options];

        readonly List<AnimalOption> drawn = [];

        public void AddTriple()
        {
            var animal = TakeRandom(static option => !IsChild(option));
            drawn.AddRange([animal, animal, animal]);
        }

        public void AddPair()
        {
            var previous = drawn.LastOrDefault();
            var first = TakeRandom(option => option.AnimalID != previous?.AnimalID);
            drawn.AddRange([first, TakePartnerOf(first)]);
        }

        /// <summary>Adds different dancers up to the given number, and returns all selected dancers in random order.</summary>
        public List<AnimalOption> Complete(int amount)
        {
            if (drawn.Exists(IsChild)) pool.RemoveAll(IsChild);
            while (drawn.Count < amount) drawn.Add(TakeRandom(static _ => true));
            GameRandom.Shuffle(drawn);
            return drawn;
        }

        static bool IsChild(AnimalOption option) => option.AnimalID == CongaAnimalID.Human;

        AnimalOption TakeRandom(Predicate<AnimalOption> isAllowed)
        {
            var option = GameRandom.Pick(pool.FindAll(isAllowed));
            pool.Remove(option);
            return option;
        }

        /// <summary>Returns the second dancer of a pair in the pattern: the same animal again, or another child.</summary>
        AnimalOption TakePartnerOf(AnimalOption first)
        {
            if (!IsChild(first) || pool.Find(IsChild) is not { } otherChild) return first;
            pool.Remove(otherChild);
            return otherChild;
        }
    }
}
