using SkiaSharp;

namespace Mobbi.FamilyCamping;

/// <summary>Sounds and a texture for the scenery of the camping scenes, and methods that add copies of its plants and stones.</summary>
static class OutdoorScenery
{
    /// <summary>Name of the rustling sound of trees, bushes and reeds.</summary>
    public const string RustleSound = "sfx_leaves_rustle";

    /// <summary>Name of the knocking sound of stones and boulders.</summary>
    public const string StoneKnockSound = "sfx_stone_knock";

    /// <summary>Name of the bouncy sound of flowers, mushrooms and other soft things.</summary>
    public const string BoingSound = "sfx_boing_small";

    /// <summary>Texture of a white cloud, for exhaust, smoke and foam.</summary>
    public static readonly Texture CloudTexture = Texture.FromDrawing(width: 128, height: 128, static canvas =>
    {
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        foreach (var (x, y, radius) in new[] { (64, 64, 34), (34, 72, 24), (95, 72, 25), (48, 42, 22), (80, 44, 24), (64, 88, 22) })
            canvas.DrawCircle(x, y, radius, paint);
    });

    /// <summary>Adds several instances of a model on the ground, which wobble and play a sound when the player touches them.</summary>
    /// <param name="sound">Name of the sound.</param>
    /// <param name="spots">X and z coordinate and scale of each instance.</param>
    public static void AddCopies(this Scene scene, Toy toy, string sound, params (float X, float Z, float Size)[] spots) =>
        scene.AddCopies(toy, sound, parent: null, 0, spots);

    /// <summary>
    /// Adds several instances of a model at a height <paramref name="y"/>, which wobble and play a sound when the player touches them.
    /// </summary>
    /// <param name="sound">Name of the sound.</param>
    /// <param name="spots">X and z coordinate and scale of each instance.</param>
    public static void AddCopies(this Scene scene, Toy toy, string sound, Transform? parent, float y,
        params (float X, float Z, float Size)[] spots)
    {
        foreach (var (x, z, size) in spots) scene.Add(toy, new(x, y, z), GetVariedYaw(x), size, parent).AddTapResponse(sound);

        // The position also determines the rotation, so that the copies do not all look the same.
        static float GetVariedYaw(float x) => x * 37 % 30;
    }
}
