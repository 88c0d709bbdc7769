namespace Mobbi.RescueAdventure;

/// <summary>Door, window and gate openings in the front wall of the fire station.</summary>
static class FireStationOpenings
{
    public static readonly WallOpening Door = new(-6.6f, Bottom: 0, Width: 2.5f, Height: 4.3f);

    /// <summary>Opening of the shuttered window.</summary>
    public static readonly WallOpening Shutter = new(-3.2f, Bottom: 4.6f, Width: 2.3f, Height: 2.3f);

    /// <summary>Opening of the garage gate.</summary>
    public static readonly WallOpening Gate = new(6, Bottom: 0, Width: 6, Height: 5);

    /// <summary>Opening of the window above the garage gate.</summary>
    public static readonly WallOpening UpperWindow = new(6, Bottom: 6.3f, Width: 2.8f, Height: 2.3f);

    public static readonly WallOpening[] All = [Door, Shutter, Gate, UpperWindow];
}
