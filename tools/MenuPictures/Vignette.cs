namespace Toybox.MenuPictures;

/// <summary>A small picture of what an activity is about.</summary>
sealed record Vignette(MobbiIAPProductID Id, Land Land, params IReadOnlyList<Prop> Props)
{
    /// <summary>For <see cref="Land.Custom"/>: the activity's land and light.</summary>
    public (IPrefab Land, LightingPreset Light)? CustomBackdrop { get; init; }
}

enum Land { Meadow, Shore, SeaBed, Snow, Space, Dusk, Street, Room, Custom }

/// <summary>A toy on the stage.</summary>
/// <param name="Height">How high it stands there, whatever it measures elsewhere.</param>
/// <param name="Up">How far it floats.</param>
/// <param name="Animation">A movement for those who can.</param>
sealed record Prop(IPrefab Toy, float X, float Z, float Yaw, float Height, float Up = 0, string Animation = "");
