using SkiaSharp;

namespace Mobbi.FamilyCamping;

/// <summary>Shared sounds and a cloud texture for the camping scenery, and extension methods that scatter plants and stones.</summary>
static class OutdoorScenery
{
    /// <summary>Name of the rustling sound for trees, bushes and reeds.</summary>
    public const string RustleSound = "sfx_leaves_rustle";

    /// <summary>Name of the knocking sound for stones and boulders.</summary>
    public const string StoneKnockSound = "sfx_stone_knock";

    /// <summary>Name of the springy sound for flowers, mushrooms and other soft things.</summary>
    public const string BoingSound = "sfx_boing_small";

    /// <summary>White cloud texture for exhaust, smoke and foam.</summary>
    public static readonly Texture CloudTexture = Texture.FromDrawing(width: 128, height: 128, static canvas =>
    {
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        foreach (var (x, y, radius) in new[] { (64, 64, 34), (34, 72, 24), (95, 72, 25), (48, 42, 22), (80, 44, 24), (64, 88, 22) })
            canvas.DrawCircle(x, y, radius, paint);
    });

    /// <summary>Adds several instances of a toy on the ground, which wobble and make a sound when touched.</summary>
    /// <param name="sound">Name of the sound.</param>
    /// <param name="spots">X and z coordinates and scale of each instance.</param>
    public static void AddCopies(this Scene scene, Toy toy, string sound, params (float X, float Z, float Size)[] spots) =>
        scene.AddCopies(toy, sound, parent: null, 0, spots);

    /// <summary>Adds several instances of a toy at a height <paramref name="y"/>, which wobble and make a sound when touched.</summary>
    /// <param name="sound">Name of the sound.</param>
    /// <param name="spots">X and z coordinates and scale of each instance.</param>
    public static void AddCopies(this Scene scene, Toy toy, string sound, Transform? parent, float y,
        params (float X, float Z, float Size)[] spots)
    {
        foreach (var (x, z, size) in spots) scene.Add(toy, new(x, y, z), GetVariedYaw(x), size, parent).AddTapResponse(sound);

        // The position also determines the rotation, so that the copies do not all look the same.
        static float GetVariedYaw(float x) => x * 37 % 30;
    }
}
