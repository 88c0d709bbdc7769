namespace Mobbi.NumberTrain;

/// <summary>Seasonal theme of the hidden-object game: the hidden toys, and the surprises in the gift boxes at the end.</summary>
sealed record HuntTheme
{
    /// <summary>Toys to hide along the track, used in rotation.</summary>
    public required Toy[] HiddenToys { get; init; }

    /// <summary>Scale of the hidden toys.</summary>
    public required float ToySize { get; init; }

    /// <summary>Adds inactive prefabs of the surprises in the gift boxes to a scene.</summary>
    public required Func<Scene, SceneObject[]> AddSurprises { get; init; }

    /// <summary>Whether strings of bunting appear during the celebration.</summary>
    public bool HasBunting { get; init; }

    static HuntTheme Easter => new()
    {
        HiddenToys =
        [
            Toy.PaintedEgg(Palette.Plum, Palette.Honey),
            Toy.PaintedEgg(Palette.Sky, Palette.Blossom),
            Toy.PaintedEgg(Palette.Lime, Palette.Poppy),
        ],
        ToySize = 1.2f,
        AddSurprises = static scene => [scene.AddRabbit()],
        HasBunting = true,
    };

    static HuntTheme Halloween => new()
    {
        HiddenToys = [Toy.PumpkinLantern()],
        ToySize = .74f,
        AddSurprises = static scene => [scene.AddGhost(), scene.AddBats()],
    };

    /// <summary>Returns the theme for a season, or null if the season has no hidden-object game.</summary>
    public static HuntTheme? ForSeason(Seasons season) => season switch
    {
        Seasons.Easter => Easter,
        Seasons.Halloween => Halloween,
        _ => null,
    };
}
