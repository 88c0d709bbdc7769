namespace Toybox.MenuPictures;

/// <summary>A small picture of what an activity is about.</summary>
sealed record Vignette(MobbiIAPProductID Id, Land Land, params IReadOnlyList<Prop> Props)
{
    /// <summary>For <see cref="Land.Own"/>: the activity's land and light.</summary>
    public (IPrefab Land, LightingPreset Light)? Own { get; init; }
}

enum Land { Meadow, Shore, SeaBed, Snow, Space, Dusk, Street, Room, Own }

/// <summary>A toy on the stage.</summary>
/// <param name="High">How high it stands there, whatever it measures elsewhere.</param>
/// <param name="Up">How far it floats.</param>
/// <param name="Does">A movement for those who can.</param>
sealed record Prop(IPrefab Toy, float X, float Z, float Yaw, float High, float Up = 0, string Does = "");
