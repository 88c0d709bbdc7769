namespace Mobbi.CreativeBuilding;

/// <summary>Scenery object on a puzzle page that plays a sound when tapped.</summary>
/// <param name="X">Horizontal offset from the centre of the page, in units. Negative to the left.</param>
/// <param name="Z">Distance behind the brick model, in units.</param>
/// <param name="Yaw">Rotation about the vertical axis, in degrees.</param>
/// <param name="Up">Height above the ground, in units.</param>
/// <param name="Sound">Name of the sound that plays when the object is tapped.</param>
readonly record struct Prop(Toy Toy, float X, float Z, string Sound, float Scale = 1, float Yaw = 0, float Up = 0)
{
    /// <summary>Creates a sky object, such as the sun, the moon or a cloud, far behind everything else on the page.</summary>
    public static Prop CreateInSky(Toy toy, float x, float up, string sound, float size = 1) => new(toy, x, 30, sound, size, Up: up);
}
