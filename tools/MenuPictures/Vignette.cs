namespace Toybox.MenuPictures;

/// <summary>Description of a small scene that represents an activity in the menu.</summary>
sealed record Vignette(MobbiIAPProductID Id, Land Land, params IReadOnlyList<Prop> Props)
{
    public bool IsPuzzle => Land == Land.Puzzle;

    /// <summary>Backdrop and lighting of the puzzle, which the picture of a puzzle activity reuses. Null for other activities.</summary>
    public (IPrefab Backdrop, LightingPreset Light)? PuzzleBackdrop { get; init; }
}

enum Land { Meadow, Shore, SeaBed, Snow, Space, Dusk, Street, Room, Puzzle }

/// <summary>Model in the picture of an activity.</summary>
/// <param name="Height">Height to which the model is scaled, in units.</param>
/// <param name="Up">Height above the ground, in units.</param>
/// <param name="Animation">Animator trigger to set, or empty for none.</param>
sealed record Prop(IPrefab Toy, float X, float Z, float Yaw, float Height, float Up = 0, string Animation = "");
