namespace Mobbi.SpringToLife;

/// <summary>Builds the clearing with its birches and bluebells.</summary>
static class BirchClearing
{
    static readonly (float X, float Z, float Scale)[] birches =
    [
        (-9.2f, 9.5f, 1.15f), (-6, 13, 1), (8.8f, 10, 1.2f), (5.6f, 13.5f, .95f), (-12.5f, 12, 1), (12.6f, 12.5f, 1.05f),
    ];

    static readonly (float X, float Z)[] bluebells =
    [
        (-7.4f, 4.8f), (-6.6f, 6), (7.2f, 5.4f), (6.5f, 7), (-8.4f, 7), (8.5f, 7.4f), (-3.4f, 9.5f), (3.6f, 9.8f),
    ];

    /// <summary>Adds the ground and the plants of the clearing.</summary>
    public static void AddClearing(this SubScene scene)
    {
        var grass = Pattern.Grass(new(0xA9DDB0), new(0x6C8EF0));
        scene.Add(new LandBackdrop(grass, Skyline.Trees(new(0xB9E0D2), new(0xCFE6F2)) with { Height = 1.2f }));
        foreach (var (x, z, scale) in birches)
            scene.Add(BirchModels.Birch, new(x, 0, z), scale: scale).AddTapResponse(sound: "sfx_leaves_rustle");
        foreach (var (x, z) in bluebells)
            scene.Add(Toy.Bluebell(), new(x, 0, z), yaw: x * 20, scale: 1.5f).AddTapResponse(sound: "sfx_flower");
    }
}
