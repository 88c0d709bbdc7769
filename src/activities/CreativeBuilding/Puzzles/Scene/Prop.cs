namespace Mobbi.CreativeBuilding;

/// <summary>Definition of an object on a puzzle page, which plays a sound when tapped.</summary>
/// <param name="X">Horizontal distance from the centre of the page, in units. Negative on the left.</param>
/// <param name="Z">Distance behind the brick model, in units.</param>
/// <param name="Yaw">Rotation about the vertical axis, in degrees.</param>
/// <param name="Up">Height above the ground, in units.</param>
/// <param name="Sound">Name of the sound for a tap.</param>
readonly record struct Prop(Toy Toy, float X, float Z, string Sound, float Scale = 1, float Yaw = 0, float Up = 0)
{
    /// <summary>Creates an object in the sky, such as the sun, the moon or a cloud, far behind everything else on the page.</summary>
    public static Prop CreateInSky(Toy toy, float x, float up, string sound, float size = 1) => new(toy, x, 30, sound, size, Up: up);
}
