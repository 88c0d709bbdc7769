namespace Mobbi.SummerAdventure;

using static CongaAnimal;

/// <summary>Levels of the conga patterns, and the dancers of which the patterns consist.</summary>
static class PatternLevels
{
    /// <summary>Settings of the levels. The patterns get longer and more varied.</summary>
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

    /// <summary>Renders a picture of each dancer's head for the panel.</summary>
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
