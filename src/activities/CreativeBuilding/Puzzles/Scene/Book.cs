namespace Mobbi.CreativeBuilding;

/// <summary>Puzzle pack: its pages with a brick model each, and the settings that the pages share.</summary>
/// <param name="MusicName">Name of the music in <see cref="BuildingSounds"/>.</param>
/// <param name="Ambience">Name of the pack's ambient sound.</param>
/// <param name="Pages">Pages in the order in which the player sees them.</param>
sealed record Book(string MusicName, string Ambience, params Page[] Pages)
{
    /// <summary>Width that a <see cref="Backdrop"/> needs to be visible on all pages of a pack with five pages, in units.</summary>
    public const float Width = 124;

    /// <summary>Returns the windows of a backdrop with a room: one between every two neighbouring pages, and one at each end.</summary>
    public static WallWindow[] GetWindowsBetweenPages(WallWindow window) =>
        [.. Enumerable.Range(0, 6).Select(i => window with { X = (i - 2.5f) * FreeBuildLevelTransition.transitionDistance })];

    /// <summary>
    /// Prefab of the backdrop that all pages of the puzzle pack share. If null, each page has its own <see cref="Page.Land"/>.
    /// </summary>
    public IPrefab? Backdrop { get; init; }

    public LightingPreset Lighting { get; init; } = LightingPresets.Day;

    /// <summary>Weather effect that moves with the camera, such as falling snow. Null for none.</summary>
    public ParticleEffect? Weather { get; init; }

    /// <summary>Default colour of the base plates. Each page can override it.</summary>
    public Colour BasePlateColour { get; init; } = Palette.Lime;

    /// <summary>Draws the default decoration on the front of the base plates. Each page can override it.</summary>
    public Action<MeshBuilder, Vector2> DrawFront { get; init; } = BasePlates.AddGarden;

    /// <summary>
    /// Creates a perch, the object on which a character stands. It is high enough for loose bricks not to hide the character.
    /// </summary>
    public Func<Toy> CreatePerch { get; init; } = Toy.Stump;

    /// <summary>Name of the sound that a character's perch plays when tapped.</summary>
    public string PerchSound { get; init; } = "wood_knock";

    /// <summary>
    /// Whether earned stars fall from the sky (<see cref="StarController"/>) instead of appearing in the usual star counter.
    /// </summary>
    public bool HasFallingStars { get; init; }
}
