namespace Mobbi.SummerAdventure;

/// <summary>Adds the misty forest around the clearings.</summary>
static class MistyForest
{
    /// <summary>Positions and scales of the tree trunks in the forest.</summary>
    static readonly (float X, float Z, float Scale)[] trunks =
    [
        (-6.6f, 4.2f, 1.15f),
        (6.7f, 3.6f, 1.2f),
        (-3.1f, 7.4f, 1.1f),
        (2.2f, 8, 1.15f),
        (-8.5f, 9.5f, 1.2f),
        (6.3f, 9.8f, 1),
        (-.8f, 12, 1.1f),
        (10.5f, 7, 1.3f),
        (-12, 6, 1.3f),
        (-5.6f, 13.5f, 1),
        (4.1f, 14, 1),
    ];

    /// <summary>Adds the ground, the trees and floating dust motes.</summary>
    public static void AddForest(this SubScene scene)
    {
        var ground = Pattern.Strewn(new(0x7DB59B), new(0x9CCDB0));
        var firs = Skyline.Firs(new(0x8CC8BE), new(0xB4DED2)) with { Height = 1.5f };
        scene.Add(new LandBackdrop(ground, firs) { BackZ = 34 });
        foreach (var (x, z, scale) in trunks) scene.AddTrunk(x, z, scale);
        scene.Add(Weather.Specks);
    }

    static void AddTrunk(this SubScene scene, float x, float z, float scale)
    {
        var trunk = scene.Add("Trunk", new(x, 0, z), new(0, x * 40, 0), scale);
        trunk.Transform.Sizing = Sizing.Toy;
        trunk.AddRenderer(ForestToys.Trunk);
    }
}
