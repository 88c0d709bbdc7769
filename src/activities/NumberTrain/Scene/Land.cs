namespace Mobbi.NumberTrain;

/// <summary>
/// The land along the track. Each station has a country of its own, with a river and a hill between it and the next, and beyond both ends
/// lies what is seen at the other one: nobody notices that the train comes round.
/// </summary>
static class Land
{
    /// <summary>From station to station, in the world.</summary>
    public const float StationSpacing = 50;

    // In units of toys, of which a country is a hundred wide.
    const float LandWidth = 100;
    const float FrontZ = -30;
    const float Back = 17;

    static readonly Colour village = new(0xC4E2A8);
    static readonly Colour quay = new(0xDFD0B0);
    static readonly Colour wood = new(0xE4B872);
    static readonly Colour dusk = new(0x8A6FA6);

    static readonly (LightingPreset Light, Pattern Ground, Skyline Far)[] landscapes =
    [
        (LightingPresets.Morning, Pattern.Grass(village, Palette.Milk), Skyline.Hills(new(0xB4DCB0), new(0xA9CFE0)) with { Height = .62f }),
        (LightingPresets.Noon, Pattern.Slabs(quay), Skyline.Sea(new(0x7CCBE6), new(0xA8CDBE)) with { Height = .8f }),
        (LightingPresets.Golden, Pattern.Strewn(wood, new(0xD8813C)), Skyline.Trees(new(0xE6A65C), new(0xF0CF96)) with { Height = .5f }),
        (LightingPresets.Sunset with { SkyTop = new(0x54408F), SkyMiddle = new(0xC06AA6), SkyBottom = new(0xFFA98C), Stars = .3f },
            Pattern.Cobbles(dusk, new(0x9C82B8)), Skyline.Town(new(0x7E5FA6), new(0xB07CB4)) with { Height = .55f }),
    ];

    static readonly Model hill = BackdropParts.Draw(static mesh =>
    {
        mesh.Paint = new Colour(0x8FBFA4).Shine(.1f);
        mesh.AddSphere(new(0, -1.5f, 0), new Vector3(13, 9.5f, 4), 12);
        mesh.Paint = new Colour(0xA5CDB0).Shine(.1f);
        mesh.AddSphere(new(-9, -1.5f, -1.5f), new Vector3(8, 6, 3), 10);
        mesh.AddSphere(new(10, -1.5f, -1.5f), new Vector3(7, 5, 3), 10);
    });

    public static void AddLand(this Scene scene, int places)
    {
        for (int at = -1; at <= places; at++)
        {
            int place = Utils.Mod(at, places);
            var (light, ground, far) = landscapes[place];
            var country = scene.Add("Country", new(at * StationSpacing, 0, 0));
            country.Transform.Sizing = Sizing.Toy;
            var zone = country.Add<LightingZone>();
            zone.Lighting = light;
            zone.ShadowBounds = new(new(-17, -1, -12), new(17, 13, 10));
            country.Put(new FloorPanel(ground) { Width = LandWidth, FrontZ = FrontZ, Back = Back });
            foreach (int half in stackalloc[] { -1, 1 })
                country.Put(far with { Width = Skyline.RepeatLength }, new(half * Skyline.RepeatLength / 2, 0, Back));
            AddRiver(country.AddChild("River", new(LandWidth / 2, 0, 0)));
            Grow(scene, place, at * StationSpacing);
        }
        for (int length = -2; length < 2 * places + 2; length++)
            scene.Add(Toy.Track(StationSpacing), new((length + .5f) * StationSpacing / 2, 0, 0), 90);
    }

    static void AddRiver(SceneObject river)
    {
        river.Show("Hill", hill, new(0, 0, Back - 1));
        river.Put(new FloorPanel(Pattern.Water(new(0x86CFEA))) { Width = 8, FrontZ = FrontZ, Back = Back, IsSolid = false },
            new(0, .04f, 0));
        foreach (int side in stackalloc[] { -1, 1 })
            river.Put(new FloorPanel(Pattern.Sand(new(0xEAD9AE))) { Width = 2.4f, FrontZ = FrontZ, Back = Back, IsSolid = false },
                new(side * 4.6f, .07f, 0));
    }

    // Some of it stands near the rivers, so that the way is never empty.
    static void Grow(Scene scene, int place, float x)
    {
        (IPrefab Toy, string Sound, float Size, (float X, float Z)[] Spots)[] plants = place switch
        {
            0 =>
            [
                (Toy.AppleTree(), "leaves_rustle", 1, [(-8.5f, 5.6f), (9.4f, 5.2f), (-16, 4.4f), (18, 4.8f)]),
                (Toy.Bush(new(0x9CCB8A)), "leaves_rustle", 1, [(-12, 3.2f), (13.5f, 3), (20, 2.6f)]),
                (Toy.Tulip(Palette.Blossom), "pop", 1, [(-10.4f, -2.4f), (10.8f, -2.8f), (-17, -2.2f), (15, -2.6f)]),
            ],
            1 =>
            [
                (Toy.Palm(), "leaves_rustle", .8f, [(-12.5f, 4.6f), (14, 4.2f)]),
                (Toy.Boulder(new(0xD9D2C6)), "stone_knock", .8f, [(-18, 3.4f), (19, 3.6f), (11, -2.6f)]),
            ],
            2 =>
            [
                (Toy.AutumnTree(), "leaves_rustle", .85f, [(-7.6f, 6), (7.8f, 5.6f), (-13.5f, 4.2f), (13, 4.8f), (19, 4.2f), (-19, 5)]),
                (Toy.Mushroom(), "boing_small", 1, [(-10.2f, -2.4f), (10.6f, -2.6f)]),
                (Toy.Stump(), "wood_knock", .9f, [(16, 2.8f), (-16.6f, 2.6f)]),
            ],
            _ =>
            [
                (Toy.LampPost(Palette.Plum), "lamp_click", 1, [(-9.6f, 3.6f), (10.4f, 3.6f), (-17, 3.4f), (18, 3.4f)]),
                (Toy.Bush(new(0x7E6BB0)), "leaves_rustle", 1, [(-13, 3), (14, 2.8f)]),
            ],
        };
        foreach (var (toy, sound, size, spots) in plants)
            foreach (var (sideOffset, depth) in spots)
                scene.Add(toy, new(x + sideOffset, 0, depth), 20 * MathF.Sin(sideOffset), size).PassThrough().WithTapResponse(sound);
    }
}
