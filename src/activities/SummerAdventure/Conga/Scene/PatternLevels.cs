namespace Mobbi.SummerAdventure;

using static CongaAnimal;

/// <summary>Levels of the pattern game, in which the dancers on the vine have to match a given pattern.</summary>
static class PatternLevels
{
    /// <summary>Settings of the levels, from the easiest to the hardest.</summary>
    public static readonly LevelSettings[] Settings =
    [
        new(AnimalAmount: 3, AnimalVariation: 3),
        new(AnimalAmount: 3, AnimalVariation: 3),
        new(AnimalAmount: 3, AnimalVariation: 3),
        new(AnimalAmount: 4, AnimalVariation: 4),
        new(AnimalAmount: 4, AnimalVariation: 3, RandomPairs: true),
        new(AnimalAmount: 5, AnimalVariation: 4, RandomPairs: true),
        new(AnimalAmount: 5, AnimalVariation: 3, RandomPairs: true),
        new(AnimalAmount: 5, AnimalVariation: 2, RandomPairs: true, RandomThrees: true),
    ];

    /// <summary>Creates the options from which the patterns are composed: each dancer, with a picture of its head.</summary>
    public static List<AnimalOption> CreateAnimalOptions() =>
    [
        .. CongaCast.Species.Select(static kind => CreateOption(kind.Id, Toy.AnimalFigure(kind.Species))),
        .. CongaCast.Children.Select(static child => CreateOption(CongaAnimalID.Human, Toy.Person(child))),
    ];

    static AnimalOption CreateOption(CongaAnimalID id, Toy toy)
    {
        Portrait head = new(toy) { Width = 192, CloseUpJoint = Joint.Head, Margin = .02f };
        return new(id, head.CreateTexture(), toy.Name);
    }
}
