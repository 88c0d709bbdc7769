namespace Mobbi.NumberTrain;

/// <summary>
/// Adds the plants around a station, and similar objects such as boulders. Some stand close to the rivers, to fill the view between two
/// stations.
/// </summary>
/// <param name="stationX">X coordinate of the station, in world space.</param>
sealed class TracksidePlants(Scene scene, float stationX)
{
    public void AddVillagePlants()
    {
        Add(Toy.AppleTree(), tapSound: "leaves_rustle", scale: 1, (-8.5f, 5.6f), (9.4f, 5.2f), (-16, 4.4f), (18, 4.8f));
        Add(Toy.Bush(new(0x9CCB8A)), tapSound: "leaves_rustle", scale: 1, (-12, 3.2f), (13.5f, 3), (20, 2.6f));
        Add(Toy.Tulip(Palette.Blossom), tapSound: "pop", scale: 1, (-10.4f, -2.4f), (10.8f, -2.8f), (-17, -2.2f), (15, -2.6f));
    }

    public void AddHarbourPlants()
    {
        Add(Toy.Palm(), tapSound: "leaves_rustle", scale: .8f, (-12.5f, 4.6f), (14, 4.2f));
        Add(Toy.Boulder(new(0xD9D2C6)), tapSound: "stone_knock", scale: .8f, (-18, 3.4f), (19, 3.6f), (11, -2.6f));
    }

    public void AddWoodPlants()
    {
        Add(Toy.AutumnTree(), tapSound: "leaves_rustle", scale: .85f,
            (-7.6f, 6), (7.8f, 5.6f), (-13.5f, 4.2f), (13, 4.8f), (19, 4.2f), (-19, 5));
        Add(Toy.Mushroom(), tapSound: "boing_small", scale: 1, (-10.2f, -2.4f), (10.6f, -2.6f));
        Add(Toy.Stump(), tapSound: "wood_knock", scale: .9f, (16, 2.8f), (-16.6f, 2.6f));
    }

    public void AddPartyPlants()
    {
        Add(Toy.LampPost(Palette.Plum), tapSound: "lamp_click", scale: 1, (-9.6f, 3.6f), (10.4f, 3.6f), (-17, 3.4f), (18, 3.4f));
        Add(Toy.Bush(new(0x7E6BB0)), tapSound: "leaves_rustle", scale: 1, (-13, 3), (14, 2.8f));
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
