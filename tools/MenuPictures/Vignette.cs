namespace Toybox.MenuPictures;

/// <summary>Description of a small scene that represents an activity in the menu.</summary>
sealed record Vignette(MobbiIAPProductID Id, Land Land, params IReadOnlyList<Prop> Props)
{
    /// <summary>Backdrop and lighting of the activity itself. Only used for <see cref="Land.Custom"/>.</summary>
    public (IPrefab Backdrop, LightingPreset Light)? CustomBackdrop { get; init; }
}

enum Land { Meadow, Shore, SeaBed, Snow, Space, Dusk, Street, Room, Custom }

/// <summary>Model in the picture of an activity.</summary>
/// <param name="Height">Height to which the model is scaled, in units.</param>
/// <param name="Up">Height above the ground, in units.</param>
/// <param name="Animation">Animator trigger to set, or empty for none.</param>
sealed record Prop(IPrefab Toy, float X, float Z, float Yaw, float Height, float Up = 0, string Animation = "");
