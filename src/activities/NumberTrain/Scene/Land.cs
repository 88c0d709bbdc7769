namespace Mobbi.NumberTrain;

/// <summary>
/// Adds the landscape along the track. Each station has its own section, separated from the next one by a river and a hill. The first and
/// the last section are repeated at the opposite end, so that the player does not notice when the train jumps around the loop.
/// </summary>
static class Land
{
    /// <summary>Distance between two stations, in world units.</summary>
    public const float StationSpacing = 50;

    /// <summary>Number of track pieces between two stations.</summary>
    const int TracksPerStation = 2;

    /// <summary>Number of additional track pieces at each end of the loop.</summary>
    const int SpareTracks = 2;

    /// <summary>Width of a station's section, in toy units.</summary>
    const float LandWidth = 100;

    /// <summary>Z coordinate of the front edge of the ground, in toy units.</summary>
    const float FrontZ = -30;

    /// <summary>Z coordinate of the back edge of the ground, in toy units.</summary>
    const float BackZ = 17;

    static readonly Colour villageGround = new(0xC4E2A8);
    static readonly Colour harbourGround = new(0xDFD0B0);
    static readonly Colour woodGround = new(0xE4B872);
    static readonly Colour partyGround = new(0x8A6FA6);

    /// <summary>Lighting, ground pattern and skyline for each station, from left to right.</summary>
    static readonly (LightingPreset Light, Pattern Ground, Skyline Far)[] landscapes =
    [
        (LightingPresets.Morning, Pattern.Grass(villageGround, Palette.Milk),
            Skyline.Hills(new(0xB4DCB0), new(0xA9CFE0)) with { Height = .62f }),
        (LightingPresets.Noon, Pattern.Slabs(harbourGround), Skyline.Sea(new(0x7CCBE6), new(0xA8CDBE)) with { Height = .8f }),
        (LightingPresets.Golden, Pattern.Strewn(woodGround, new(0xD8813C)),
            Skyline.Trees(new(0xE6A65C), new(0xF0CF96)) with { Height = .5f }),
        (LightingPresets.Sunset with { SkyTop = new(0x54408F), SkyMiddle = new(0xC06AA6), SkyBottom = new(0xFFA98C), Stars = .3f },
            Pattern.Cobbles(partyGround, new(0x9C82B8)), Skyline.Town(new(0x7E5FA6), new(0xB07CB4)) with { Height = .55f }),
    ];

    /// <summary>Model of a group of hills behind a river.</summary>
    static readonly Model hill = BackdropParts.CreateModel(static mesh =>
    {
        mesh.Paint = new Colour(0x8FBFA4).WithGloss(.1f);
        mesh.AddSphere(new(0, -1.5f, 0), new Vector3(13, 9.5f, 4), detail: 12);
        mesh.Paint = new Colour(0xA5CDB0).WithGloss(.1f);
        mesh.AddSphere(new(-9, -1.5f, -1.5f), new Vector3(8, 6, 3), detail: 10);
        mesh.AddSphere(new(10, -1.5f, -1.5f), new Vector3(7, 5, 3), detail: 10);
    });

    /// <summary>Adds the landscapes and the track.</summary>
    /// <param name="stationCount">Number of stations.</param>
    public static void AddLand(this Scene scene, int stationCount)
    {
        // The first and the last section are repetitions of the opposite ends.
        for (int i = -1; i <= stationCount; i++) AddLandscape(scene, Utils.Mod(i, stationCount), i * StationSpacing);
        for (int i = -SpareTracks; i < TracksPerStation * stationCount + SpareTracks; i++)
            scene.Add(Toy.Track(StationSpacing), new((i + .5f) * StationSpacing / TracksPerStation, 0, 0), yaw: 90);
    }

    /// <summary>
    /// Adds an object to the surroundings of a station. It plays a sound when it is tapped, and figures can pass through it.
    /// </summary>
    public static void AddTappable(this Scene scene, Transform ground, Toy toy, Vector3 position, string sound, float yaw = 0,
        float scale = 1) =>
        scene.Add(toy, position, yaw, scale, parent: ground).MakeCollidersTriggers().AddTapResponse(sound);

    static void AddLandscape(Scene scene, int stationIndex, float x)
    {
        var (light, ground, skyline) = landscapes[stationIndex];
        var land = scene.Add("Country", new(x, 0, 0));
        land.Transform.Sizing = Sizing.Toy;
        var zone = land.Add<LightingZone>();
        zone.Lighting = light;
        zone.ShadowBounds = new(new(-17, -1, -12), new(17, 13, 10));
        land.AddScaledPrefab(new FloorPanel(ground) { Width = LandWidth, FrontZ = FrontZ, BackZ = BackZ });
        foreach (int side in stackalloc[] { -1, 1 })
            land.AddScaledPrefab(skyline with { Width = Skyline.RepeatLength }, new(side * Skyline.RepeatLength / 2, 0, BackZ));
        var river = land.AddChild("River", new(LandWidth / 2, 0, 0));
        river.AddModel("Hill", hill, new(0, 0, BackZ - 1));
        AddRiver(river);
        AddPlants(scene, stationIndex, x);
    }

    static void AddRiver(SceneObject river)
    {
        var water = new FloorPanel(Pattern.Water(new(0x86CFEA))) { Width = 8, FrontZ = FrontZ, BackZ = BackZ, IsSolid = false };
        river.AddScaledPrefab(water, new(0, .04f, 0));
        var bank = new FloorPanel(Pattern.Sand(new(0xEAD9AE))) { Width = 2.4f, FrontZ = FrontZ, BackZ = BackZ, IsSolid = false };
        foreach (int side in stackalloc[] { -1, 1 }) river.AddScaledPrefab(bank, new(side * 4.6f, .07f, 0));
    }

    // Adds the plants of a station's section. Some of them are close to the rivers, so that the view between two stations is not empty.
    static void AddPlants(Scene scene, int stationIndex, float stationX)
    {
        switch (stationIndex)
        {
            case 0:
                Add(Toy.AppleTree(), tapSound: "leaves_rustle", scale: 1, (-8.5f, 5.6f), (9.4f, 5.2f), (-16, 4.4f), (18, 4.8f));
                Add(Toy.Bush(new(0x9CCB8A)), tapSound: "leaves_rustle", scale: 1, (-12, 3.2f), (13.5f, 3), (20, 2.6f));
                Add(Toy.Tulip(Palette.Blossom), tapSound: "pop", scale: 1, (-10.4f, -2.4f), (10.8f, -2.8f), (-17, -2.2f), (15, -2.6f));
                break;
            case 1:
                Add(Toy.Palm(), tapSound: "leaves_rustle", scale: .8f, (-12.5f, 4.6f), (14, 4.2f));
                Add(Toy.Boulder(new(0xD9D2C6)), tapSound: "stone_knock", scale: .8f, (-18, 3.4f), (19, 3.6f), (11, -2.6f));
                break;
            case 2:
                Add(Toy.AutumnTree(), tapSound: "leaves_rustle", scale: .85f,
                    (-7.6f, 6), (7.8f, 5.6f), (-13.5f, 4.2f), (13, 4.8f), (19, 4.2f), (-19, 5));
                Add(Toy.Mushroom(), tapSound: "boing_small", scale: 1, (-10.2f, -2.4f), (10.6f, -2.6f));
                Add(Toy.Stump(), tapSound: "wood_knock", scale: .9f, (16, 2.8f), (-16.6f, 2.6f));
                break;
            case 3:
                Add(Toy.LampPost(Palette.Plum), tapSound: "lamp_click", scale: 1, (-9.6f, 3.6f), (10.4f, 3.6f), (-17, 3.4f), (18, 3.4f));
                Add(Toy.Bush(new(0x7E6BB0)), tapSound: "leaves_rustle", scale: 1, (-13, 3), (14, 2.8f));
                break;
        }

        void Add(IPrefab plant, string tapSound, float scale, params ReadOnlySpan<(float X, float Z)> positions)
        {
            foreach (var (x, z) in positions)
            {
                float yaw = 20 * MathF.Sin(x);
                scene.Add(plant, new(stationX + x, 0, z), yaw, scale).MakeCollidersTriggers().AddTapResponse(tapSound);
            }
        }
    }
}
