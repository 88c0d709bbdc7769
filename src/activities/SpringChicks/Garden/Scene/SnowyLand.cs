namespace Mobbi.SpringToLife;

/// <summary>Adds the landscape around the garden, which is snow-covered at first.</summary>
static class SnowyLand
{
    static readonly (float X, float Z, float Width)[] heaps =
    [
        (-5.6f, 3.4f, 4),
        (-2.5f, 4.2f, 5),
        (2.4f, 4.4f, 5),
        (5.6f, 3.6f, 4),
        (-5.2f, -1.6f, 2.6f),
        (4.9f, .4f, 3),
        (0, 3.6f, 3),
    ];

    /// <summary>Adds the ground, snow heaps and three bushes, and returns the component that melts their snow.</summary>
    public static MeltingSnow AddSnowyLand(this SubScene scene)
    {
        var skyline = Skyline.Trees(new(0xA8D98A), new(0xBFE3C8)) with { Height = .8f };
        var land = scene.Add(new LandBackdrop(Pattern.Grass(new(0x8ED06A), Palette.Milk), skyline) { FrontZ = -20 });
        var snow = scene.Add<MeltingSnow>(name: "Snow");
        snow.lightingZone = scene.LightingZone;
        snow.winter = LightingPresets.Dawn.Mix(LightingPresets.Snow, .55f);
        snow.spring = LightingPresets.Morning.Mix(LightingPresets.Day, .75f);
        snow.snowCoveredRenderers = [.. land.GetAllInChildren<Renderer>()];
        foreach (var (x, z, width) in heaps) snow.snowHeaps.Add(scene.Add(Toy.SnowMound(width), new(x, 0, z)).Transform);
        scene.AddBush(snow, -5.3f, 2.9f, Palette.Leaf);
        scene.AddBush(snow, 5.4f, 3.1f, Palette.Leaf);
        scene.AddBush(snow, 2.6f, 4.6f, Palette.Lime);
        return snow;
    }

    static void AddBush(this SubScene scene, MeltingSnow snow, float x, float z, Colour colour)
    {
        var bush = scene.Add(Toy.Bush(colour), new(x, 0, z), scale: 1.5f);
        bush.AddTapResponse(sound: "sfx_leaves_rustle");
        snow.snowCoveredRenderers.AddRange(bush.GetAllInChildren<Renderer>());
    }
}
