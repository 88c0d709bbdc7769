namespace Mobbi.CreativeBuilding;

/// <summary>A toy on a page, with the sound by which it answers a finger. Places count from the middle of the page.</summary>
readonly record struct Prop(Toy Toy, float X, float Z, string Sound, float Size = 1, float Yaw = 0, float Up = 0)
{
    /// <summary>Far behind all the others: the sun, the moon or a cloud.</summary>
    public static Prop InSky(Toy toy, float x, float up, string sound, float size = 1) => new(toy, x, 30, sound, size, Up: up);
}
