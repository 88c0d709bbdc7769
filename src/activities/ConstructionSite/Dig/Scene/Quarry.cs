namespace Mobbi.ConstructionSite;

/// <summary>Builds the quarry: the sand, the steps of its wall, and everything that stands around the digger.</summary>
static class Quarry
{
    /// <summary>Height of the lower step of the quarry wall, in units.</summary>
    const float LedgeHeight = 1.35f;

    /// <summary>Colour of the sand and its dust.</summary>
    public static readonly Colour Ochre = new(0xF0CC86);

    /// <summary>Adds the quarry with its scenery.</summary>
    public static void AddQuarry(this SubScene scene)
    {
        scene.Add(new RoomBackdrop(Pattern.Sand(Ochre), Pattern.Plain(new(0xFCEACB))) { WallZ = 24, HasSkirting = false });
        scene.AddQuarryWalls();
        scene.AddLedgeScenery();
        AddBoulder(-6.6f, 4.4f, size: 1.7f, yaw: -264);
        AddBoulder(-5.2f, 4.7f, size: 1, yaw: -208);
        AddBoulder(6.4f, 4.2f, size: 1.9f, yaw: 256);
        AddBoulder(4.9f, 4.6f, size: 1.1f, yaw: 196);
        AddSandHeap(-3.2f, 5.2f, new(0xC47A48));
        AddSandHeap(3.3f, 5.5f, new(0xB8624A));
        scene.Add(Toy.RoadBarrier(Palette.Poppy), new(2.6f, 0, 3.7f), yaw: -8, scale: 1.2f).AddTapResponse(sound: "cone");
        scene.Add(Toy.TrafficCone(Palette.Poppy), new(-5.75f, 0, 3.1f), scale: 1.2f).AddTapResponse(sound: "cone");
        scene.Add(Toy.Animal("mole"), new(3.4f, 0, -2.5f), yaw: 200).AddTapResponse(sound: "mole");

        void AddBoulder(float x, float z, float size, float yaw) =>
            scene.Add(Toy.Boulder(new Colour(0xD89A5C), kind: 1), new(x, 0, z), yaw, size).AddTapResponse(sound: "stone",
            movement: "Shake");

        void AddSandHeap(float x, float z, Colour colour) =>
            scene.Add(QuarryModels.CreateHeap(colour), new(x, 0, z), scale: 1.25f).AddTapResponse(sound: "stone_small", movement: "Shake");
    }

    /// <summary>Adds the two steps of the quarry wall, which become paler with distance.</summary>
    static void AddQuarryWalls(this SubScene scene)
    {
        var walls = scene.Add("Quarry walls");
        walls.AddPart("Ledge", QuarryModels.CreateTerrace(LedgeHeight, new(0xE6A868), wavePhase: 1), new(0, 0, 5.9f));
        walls.AddPart("Ledge", QuarryModels.CreateTerrace(2 * LedgeHeight, new(0xF2CC98), wavePhase: 3), new(0, 0, 8.6f));
    }

    /// <summary>Adds the props on the lower step of the quarry wall.</summary>
    static void AddLedgeScenery(this SubScene scene)
    {
        AddCactus(-4.4f, 6.7f, size: .55f, yaw: -132);
        AddCactus(-3.7f, 7.1f, size: .4f, yaw: -111);
        AddCactus(5.6f, 6.8f, size: .5f, yaw: 168);
        scene.Add(Toy.Dumper(Palette.Lagoon, Palette.Milk), new(2.1f, LedgeHeight, 7.1f), yaw: 100, scale: .32f)
            .AddTapResponse(sound: "truck_horn");

        void AddCactus(float x, float z, float size, float yaw) =>
            scene.Add(Toy.Cactus(Palette.Blossom), new(x, LedgeHeight, z), yaw, size).AddTapResponse(sound: "bush");
    }
}
