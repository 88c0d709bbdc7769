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
            int pairs = amount - AnimalVariation < 2 || RandomThrees ? 1 : 2;
            for (int i = 0; i < pairs; i++) DrawPair();
        }
        if (drawn.Exists(static option => option.AnimalID == CongaAnimalID.Human))
            pool.RemoveAll(static option => option.AnimalID == CongaAnimalID.Human);
        while (drawn.Count < amount) drawn.Add(Take(static _ => true));
        GameRandom.Shuffle(drawn);
        return drawn;

        void DrawTriple()
        {
            var animal = Take(static option => option.AnimalID != CongaAnimalID.Human);
            drawn.AddRange([animal, animal, animal]);
        }

        void DrawPair()
        {
            var previous = drawn.LastOrDefault();
            var first = Take(option => option.AnimalID != previous?.AnimalID);
            drawn.AddRange([first, PartnerOf(first)]);
        }

        AnimalOption Take(Predicate<AnimalOption> isAllowed)
        {
            var option = GameRandom.Pick(pool.FindAll(isAllowed));
            pool.Remove(option);
            return option;
        }

        // Returns the second dancer of a pair in the pattern: the same animal again, or another child.
        AnimalOption PartnerOf(AnimalOption first)
        {
            if (first.AnimalID != CongaAnimalID.Human) return first;
            var otherChild = pool.Find(static option => option.AnimalID == CongaAnimalID.Human);
            if (otherChild is null) return first;
            pool.Remove(otherChild);
            return otherChild;
        }
    }
}
