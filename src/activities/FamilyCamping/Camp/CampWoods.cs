namespace Mobbi.FamilyCamping;

/// <summary>Adds the sandy ground of the camp, with birches, reeds and bushes, and the woods behind it.</summary>
static class CampWoods
{
    static readonly (float X, float Z, float Size)[] birchPlaces =
    [
        (-6.6f, 3.2f, 1.25f), (-5.2f, 4.4f, 1.05f), (-8.4f, 4.2f, 1.1f), (1.8f, 9.4f, 1), (4.2f, 8.6f, 1.15f), (7.6f, 6.4f, 1.2f),
        (9.2f, 4, 1.1f), (-2.6f, 9.8f, .95f), (-9.5f, 9.4f, 1),
    ];

    static readonly (float X, float Z, float Size)[] reedPlaces = [(2.9f, 3.4f, .8f), (7, 2, 1), (6.3f, 5.6f, .9f)];
    static readonly (float X, float Z, float Size)[] bushPlaces = [(-7.4f, 1.6f, 1.1f), (.2f, 8.8f, 1), (8.4f, 2.2f, 1)];

    /// <summary>Adds trees, reeds, flowers and stones around the camp.</summary>
    public static void AddCampWoods(this Scene scene)
    {
        scene.Add(new FloorPanel(Pattern.Sand(new(0xF3DBA2))) { BackZ = 14 }).Tag = CampingFunBall.GroundTag;
        scene.Add(new FloorPanel(Pattern.Grass(new(0x9AD25E))) { FrontZ = 14, BackZ = 24, Width = 96, IsSolid = false });
        scene.Add(Skyline.Trees(new(0xA4D878), new(0x8CCCB0)) with { Height = .75f }, new(0, 0, 12));
        scene.AddCopies(OutdoorPlants.Birch, OutdoorScenery.RustleSound, birchPlaces);
        scene.AddCopies(OutdoorPlants.Reeds, OutdoorScenery.RustleSound, reedPlaces);
        scene.AddCopies(Toy.Bush(), OutdoorScenery.RustleSound, bushPlaces);
        scene.AddCopies(Toy.Daisy(), OutdoorScenery.BoingSound, (X: -5.3f, Z: -2.9f, Size: .6f), (X: -4.8f, Z: -3.2f, Size: .5f));
        scene.AddCopies(Toy.Stone(), OutdoorScenery.StoneKnockSound, (X: 3.1f, Z: -3.1f, Size: .6f), (X: 2.7f, Z: -3.3f, Size: .4f));
        scene.Add(CloudPrefabs.WanderingCloud, new(4, 4.3f, 16));
    }
}
