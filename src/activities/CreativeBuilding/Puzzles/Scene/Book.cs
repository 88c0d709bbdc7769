namespace Mobbi.CreativeBuilding;

/// <summary>Puzzle pack: a book with one brick model per page, and the settings that the pages share.</summary>
/// <param name="MusicName">Name of the music in <see cref="BuildingSounds"/>.</param>
/// <param name="Ambience">Name of the pack's ambient sound.</param>
/// <param name="Pages">Pages in display order.</param>
sealed record Book(string MusicName, string Ambience, params Page[] Pages)
{
    /// <summary>Minimum width of a <see cref="Backdrop"/> that spans all five pages of a pack, in units.</summary>
    public const float Width = 124;

    /// <summary>Returns copies of a window for an indoor backdrop: one between every two neighbouring pages, and one at each end.</summary>
    public static WallWindow[] GetWindowsBetweenPages(WallWindow window) =>
        [.. Enumerable.Range(0, 6).Select(i => window with { X = (i - 2.5f) * FreeBuildLevelTransition.transitionDistance })];

    /// <summary>Backdrop prefab shared by all pages of the puzzle pack. Null if each page has its own <see cref="Page.Land"/>.</summary>
    public IPrefab? Backdrop { get; init; }

    public LightingPreset Lighting { get; init; } = LightingPresets.Day;

    /// <summary>Weather effect that moves with the camera, such as falling snow. Null for none.</summary>
    public ParticleEffect? Weather { get; init; }

    /// <summary>Default colour of the base plates. Pages can override it.</summary>
    public Colour BasePlateColour { get; init; } = Palette.Lime;

    /// <summary>Draws the default decoration on the front of the base plates. Pages can override it.</summary>
    public Action<MeshBuilder, Vector2> DrawFront { get; init; } = BasePlates.AddGarden;

    /// <summary>Creates a perch: an object on which a character stands, high enough not to be hidden by loose bricks.</summary>
    public Func<Toy> CreatePerch { get; init; } = Toy.Stump;

    /// <summary>Name of the sound that a perch plays when tapped.</summary>
    public string PerchSound { get; init; } = "wood_knock";

    /// <summary>
    /// Whether earned stars fall from the sky (<see cref="StarController"/>) instead of appearing in the default star counter.
    /// </summary>
    public bool HasFallingStars { get; init; }
}
