namespace Mobbi.CreativeBuilding;

/// <summary>A pack of puzzles: its pages in the order in which they are turned, and what all of them have in common.</summary>
/// <param name="Tune">One of the set's sounds, as the ambience is one of the shared ones.</param>
sealed record Book(string Tune, string Ambience, params Page[] Pages)
{
    /// <summary>A backdrop so wide fills the picture on five pages.</summary>
    public const float Width = 124;

    /// <summary>For a room: a window between each two pages, and beyond the outer ones.</summary>
    public static WallWindow[] WindowsBetweenPages(WallWindow window) =>
        [.. Enumerable.Range(0, 6).Select(i => window with { X = (i - 2.5f) * FreeBuildLevelTransition.transitionDistance })];

    /// <summary>It stands behind the middle page. Without it, every page has a <see cref="Page.Land"/> of its own.</summary>
    public IPrefab? Backdrop { get; init; }

    public LightingPreset Lighting { get; init; } = LightingPresets.Day;

    /// <summary>It goes along with the view.</summary>
    public ParticleEffect? Weather { get; init; }

    /// <summary>The colour of the boards, and what is drawn on their fronts.</summary>
    public Colour Board { get; init; } = Palette.Lime;

    /// <inheritdoc cref="Board"/>
    public Action<MeshBuilder, Vector2> Front { get; init; } = Boards.Garden;

    /// <summary>What each who lives on a page stands on, to see all.</summary>
    public Func<Toy> Perch { get; init; } = Toy.Stump;

    /// <summary>Name of the sound that a tap on a perch plays.</summary>
    public string PerchSound { get; init; } = "wood_knock";

    /// <summary>Its stars fall from the sky, by a <see cref="StarController"/>.</summary>
    public bool HasFallingStars { get; init; }
}
