namespace Mobbi.SummerAdventure;

using static CongaAnimal;

/// <summary>Levels of the conga pattern game, in which the player recreates a pattern of dancers on the vine.</summary>
static class PatternLevels
{
    /// <summary>Settings for each level, from easiest to hardest.</summary>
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

    /// <summary>Creates the dancers to choose from for the patterns, each with a picture of its head.</summary>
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
