namespace Mobbi.SummerAdventure;

/// <summary>Adds the gorge at sunset, with the tall trees that hold the vine.</summary>
static class CongaGorge
{
    /// <summary>Adds the two river banks and their plants.</summary>
    /// <param name="nearShore">Z coordinate of the near bank.</param>
    /// <param name="farShore">Z coordinate of the far bank.</param>
    public static void AddGorge(this SubScene scene, float nearShore, float farShore)
    {
        Colour moss = new(0x4F8A6A);
        Colour nearMoss = moss.Mix(Palette.Night, .15f);
        float toyScale = scene.ToyScale;
        scene.Add(new FloorPanel(Pattern.Strewn(moss, new(0x6FA67C))) { FrontZ = farShore / toyScale, BackZ = 34 });
        scene.Add(new FloorPanel(Pattern.Strewn(nearMoss, new(0x5C9070))) { FrontZ = -32, BackZ = nearShore / toyScale });
        scene.Add("Far bank", new(0, 0, farShore)).AddRenderer(RiverToys.CreateBank(new(0x3E6E5C)));
        scene.Add("Near bank", new(0, 0, nearShore), new(0, 180, 0)).AddRenderer(RiverToys.CreateBank(new(0x355F55)));
        scene.Add(Skyline.Trees(new(0x8E3F72), new(0xE0708C)) with { Height = 1.5f }, new(0, -.2f, 15));
        foreach (float side in (float[])[-1, 1])
        {
            scene.Add("Tree", new(side * 6.1f, 0, .9f), new(0, 40 * side, 0)).AddRenderer(JungleTree.Model);
            scene.Add("Tree", new(side * 8.4f, 0, 6.5f), new(0, 100 * side, 0), scale: 1.15f).AddRenderer(JungleTree.Model);
        }
        scene.Scatter(Toy.BroadLeaf(new(0x3C7F6C)), sound: "leaves_rustle", scale: 1.5f, (-5.2f, 5.8f), (3.4f, 6.4f), (-1, 7.4f));
        scene.Scatter(Toy.BroadLeaf(new(0x2A5B58)), sound: "leaves_rustle", scale: 1.3f, (-5.9f, -3.6f), (6.2f, -3.4f));
    }
}
