namespace Mobbi.NumberTrain;

/// <summary>Season of the hidden-object game: what is hidden, and what comes out of the boxes when everything has been found.</summary>
sealed record HuntTheme
{
    /// <summary>Toys that are hidden along the track, in turn.</summary>
    public required Toy[] HiddenToys { get; init; }

    /// <summary>Scale of the hidden toys.</summary>
    public required float ToySize { get; init; }

    /// <summary>Adds the inactive prefabs of the surprises in the boxes to a scene.</summary>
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

    /// <summary>Returns the theme for a season, or null if there is no hidden-object game in that season.</summary>
    public static HuntTheme? ForSeason(Seasons season) => season switch
    {
        Seasons.Easter => Easter,
        Seasons.Halloween => Halloween,
        _ => null,
    };
}
