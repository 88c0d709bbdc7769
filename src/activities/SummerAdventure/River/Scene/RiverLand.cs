namespace Mobbi.SummerAdventure;

/// <summary>Adds the sandy landscape behind the river, with a waterfall, palms and a sign.</summary>
static class RiverLand
{
    /// <summary>Adds the ground, hills, waterfall and plants behind the river.</summary>
    /// <param name="shoreZ">Z coordinate of the shore.</param>
    public static void AddRiverLand(this SubScene scene, float shoreZ)
    {
        scene.Add(new FloorPanel(Pattern.Sand(new(0xF7DFAE))) { FrontZ = shoreZ / scene.ToyScale, BackZ = 30 });
        scene.Add(Skyline.Hills(new(0x9AD68C), new(0x8CCFC4)) with { Height = 1.15f }, new(0, -.2f, 15));
        scene.Add(Toy.Waterfall(new(0xB9C3CC)), new(-3.4f, 0, 9.5f), scale: 2.3f).AddTapResponse(sound: "river_splash");
        scene.AddPalm(-8.4f, 5, scale: 1.7f);
        scene.AddPalm(8.3f, 6.5f, scale: 1.8f);
        scene.AddPalm(6.2f, 9, scale: 1.5f);
        scene.Scatter(Toy.BroadLeaf(), sound: "leaves_rustle", scale: 1.4f, (-6.3f, 3.2f), (1.6f, 8), (7.4f, 3.4f));
    }

    /// <summary>Adds the sign and returns the renderer of its picture.</summary>
    public static SpriteRenderer AddPictureSign(this SubScene scene)
    {
        var sign = scene.Add("Sign", new(4.6f, 0, 2.7f), new(0, 7, 0));
        sign.AddRenderer(RiverToys.Sign);
        var picture = sign.AddChild("Picture", new(0, RiverToys.PictureHeight, -.04f))
            .AddRenderer(Texture.FromDrawing(width: 1, height: 1, static _ => { }), RiverToys.PictureSize);
        sign.AddTouchArea(new Vector3(3, 2.2f, .3f), new(0, RiverToys.PictureHeight, 0));
        sign.AddTapResponse(sound: "sfx_wood_knock");
        return picture;
    }

    static void AddPalm(this SubScene scene, float x, float z, float scale) =>
        scene.Add(Toy.Palm(), new(x, 0, z), yaw: x * 20, scale).AddTapResponse(sound: "leaves_rustle");
}
