namespace Mobbi.RescueAdventure;

/// <summary>Seaside street with a pedestrian crossing and beach huts.</summary>
static class SeasideStreet
{
    /// <summary>Z coordinate of the near kerb.</summary>
    public const float NearKerbZ = 0;

    /// <summary>Z coordinate of the traffic lane.</summary>
    public const float LaneZ = 1.3f;

    /// <summary>Z coordinate of the far kerb.</summary>
    public const float FarKerbZ = 2.6f;

    /// <summary>Z coordinate of the beach huts.</summary>
    const float HutsZ = 6.5f;

    /// <summary>X coordinate of the pedestrian crossing.</summary>
    public const float CrossingX = .55f;

    static readonly (Colour Stripe, Colour Roof, Colour Door)[] hutColours =
    [
        (new(0x8FD0E8), new(0xF08CA8), Palette.Honey),
        (new(0xF6A8BC), new(0x68B8C8), Palette.Milk),
        (new(0xFFD98C), new(0xE88C70), new(0x58A8C0)),
        (new(0xB4DCA0), new(0xF4B45C), new(0xE87C94)),
        (new(0xC8B4E8), new(0x7CC0A8), Palette.Honey),
    ];

    /// <summary>Adds the road, the pavements, and the beach with its huts and plants.</summary>
    public static void AddStreet(this SubScene scene)
    {
        scene.AddGround();
        scene.Add(Skyline.Sea(new(0x3CC4DC), new(0x8AD0A8)), new(0, 0, 12));
        scene.Add(Toy.Road(TileShape.Stripes), new(CrossingX, .02f, (NearKerbZ + FarKerbZ) / 2), scale: 1.22f).DisableColliders();
        scene.AddKerb(NearKerbZ);
        scene.AddKerb(FarKerbZ);
        scene.AddBeachHuts();
        scene.AddPalm(-5.1f);
        scene.AddPalm(4.9f);
        scene.Add(Toy.FlowerTub(), new(-2.4f, 0, HutsZ - 1.35f)).AddTapResponse(sound: "sfx_leaves_rustle");
    }

    static void AddGround(this SubScene scene)
    {
        // Floor panels are measured in toy units, which are half as long as the units of the scene.
        float nearKerb = NearKerbZ / scene.ToyScale;
        float farKerb = FarKerbZ / scene.ToyScale;
        scene.Add(new FloorPanel(Pattern.Slabs(new(0xF6DDB8))) { FrontZ = -14, BackZ = nearKerb });
        scene.Add(new FloorPanel(Pattern.Plain(new(0x8C96B4))) { FrontZ = nearKerb, BackZ = farKerb });
        scene.Add(new FloorPanel(Pattern.Slabs(new(0xF8E4D0))) { FrontZ = farKerb, BackZ = 13 });
        scene.Add(new FloorPanel(Pattern.Sand()) { FrontZ = 13, BackZ = 24 });
    }

    static void AddKerb(this SubScene scene, float z) =>
        scene.Add("Kerb", new(0, 0, z), scale: scene.ToyScale).WithModel(CrossingToys.Kerb);

    /// <summary>Adds a row of eight beach huts in repeating colours.</summary>
    static void AddBeachHuts(this SubScene scene)
    {
        for (int i = 0; i < 8; i++)
        {
            var (stripe, roof, door) = hutColours[i % hutColours.Length];
            var hut = scene.Add(Toy.BeachHut(stripe, roof, door), new(2.55f * (i - 3.6f), 0, HutsZ), yaw: 0, scale: 1.12f);
            hut.AddTapResponse(sound: "sfx_wood_knock").Add<SwipeSurface>();
        }
    }

    static void AddPalm(this SubScene scene, float x) =>
        scene.Add(Toy.Palm(), new(x, 0, HutsZ - 1.2f), scale: 1.15f).AddTapResponse(sound: "sfx_leaves_rustle").Add<SwipeSurface>();
}
