using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure;

/// <summary>Somebody who may be asked for. Each child has a head of its own, and all count as one kind.</summary>
/// <param name="Name">Of the dancer with that head.</param>
sealed record AnimalOption(CongaAnimalID AnimalID, Texture AnimalHead, string Name);

/// <summary>What the patterns of a level are like.</summary>
/// <param name="AnimalAmount">How many hang on the vine in the end: 3, 4 or 5.</param>
/// <param name="AnimalVariation">How many kinds they are; with <paramref name="RandomPairs"/> it says how many pairs there are.</param>
/// <param name="RandomPairs">Somebody comes twice.</param>
/// <param name="RandomThrees">Somebody comes three times.</param>
sealed record LevelSettings(int AnimalAmount, int AnimalVariation, bool RandomPairs = false, bool RandomThrees = false)
{
    /// <summary>Draws whom the pattern asks for, in any order.</summary>
    public List<AnimalOption> Draw(IEnumerable<AnimalOption> options)
    {
        List<AnimalOption> pool = [.. options];
        List<AnimalOption> drawn = [];
        int amount = Math.Clamp(AnimalAmount, 3, 5);
        if (amount > 3)
        {
            int pairs = amount - AnimalVariation < 2 || RandomThrees ? 1 : 2;
            if (RandomThrees)
            {
                var three = Take(static option => option.AnimalID != CongaAnimalID.Human);
                drawn.AddRange([three, three, three]);
            }
            for (int i = 0; RandomPairs && i < pairs; i++)
            {
                var first = drawn.LastOrDefault();
                var one = Take(option => option.AnimalID != first?.AnimalID);
                drawn.AddRange([one, PartnerOf(one)]);
            }
        }
        if (drawn.Exists(static option => option.AnimalID == CongaAnimalID.Human))
            pool.RemoveAll(static option => option.AnimalID == CongaAnimalID.Human);
        while (drawn.Count < amount) drawn.Add(Take(static _ => true));
        Chance.Shuffle(drawn);
        return drawn;

        AnimalOption Take(Predicate<AnimalOption> fits)
        {
            var option = Chance.Pick(pool.FindAll(fits));
            pool.Remove(option);
            return option;
        }

        // An animal comes as itself again, and a child with another one.
        AnimalOption PartnerOf(AnimalOption one)
        {
            if (one.AnimalID != CongaAnimalID.Human || pool.Find(static option => option.AnimalID == CongaAnimalID.Human) is not { } other)
                return one;
            pool.Remove(other);
            return other;
        }
    }
}
