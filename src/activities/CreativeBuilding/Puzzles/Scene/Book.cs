namespace Mobbi.CreativeBuilding;

/// <summary>Pack of puzzles: its pages, and the settings that they share.</summary>
/// <param name="Tune">Name of the music in <see cref="BuildingSounds"/>.</param>
/// <param name="Ambience">Name of the pack's ambient sound.</param>
/// <param name="Pages">Pages in the order in which the player sees them.</param>
sealed record Book(string Tune, string Ambience, params Page[] Pages)
{
    /// <summary>Width of a <see cref="Backdrop"/> that is visible on all of five pages, in units.</summary>
    public const float Width = 124;

    /// <summary>Returns windows for a room: one between each two pages, and one at each end.</summary>
    public static WallWindow[] GetWindowsBetweenPages(WallWindow window) =>
        [.. Enumerable.Range(0, 6).Select(i => window with { X = (i - 2.5f) * FreeBuildLevelTransition.transitionDistance })];

    /// <summary>Prefab of the backdrop that all pages share. If null, each page has its own <see cref="Page.Land"/>.</summary>
    public IPrefab? Backdrop { get; init; }

    public LightingPreset Lighting { get; init; } = LightingPresets.Day;

    /// <summary>Particles that move with the camera, such as falling snow. Null for none.</summary>
    public ParticleEffect? Weather { get; init; }

    /// <summary>Colour of the base plates, unless a page has its own.</summary>
    public Colour BoardColour { get; init; } = Palette.Lime;

    /// <summary>Draws the decoration on the front of the base plates, unless a page has its own.</summary>
    public Action<MeshBuilder, Vector2> DrawFront { get; init; } = BasePlates.AddGarden;

    /// <summary>Creates the object on which each character stands. It is high enough for loose bricks not to hide the character.</summary>
    public Func<Toy> CreatePerch { get; init; } = Toy.Stump;

    /// <summary>Name of the sound that a perch plays when tapped.</summary>
    public string PerchSound { get; init; } = "wood_knock";

    /// <summary>
    /// Whether earned stars fall from the sky (<see cref="StarController"/>), instead of appearing in the usual star counter.
    /// </summary>
    public bool HasFallingStars { get; init; }
}
