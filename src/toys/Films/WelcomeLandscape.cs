namespace Toybox.Toys.Films;

/// <summary>Landscape of the welcome video: meadows with plants and a road.</summary>
static class WelcomeLandscape
{
    public static void AddTo(Scene scene)
    {
        scene.AddGroundTiles(halfWidth: 14, firstRow: -2, lastRow: 3, (x, z, progress) =>
        {
            bool isRoad = x >= 2 && z == 0;
            return isRoad ? Palette.Straw.Mix(Palette.Honey, progress * .12f) : GroundColours.MixGrass(progress);
        });
        scene.AddHills();
        scene.AddSunAndClouds(new(-8, 11, 44), isNight: false, new(7, 9.6f, 40), new(21, 11, 42), new(33, 9.4f, 40));
        AddPlants(scene);
    }

    static void AddPlants(Scene scene)
    {
        Toy fir = Toy.Fir();
        Toy apple = Toy.AppleTree();
        Toy bush = Toy.Bush();
        Toy flower = Toy.Flower();
        Toy grass = Toy.Grass();
        (Toy Plant, float X, float Z)[] plants =
        [
            (fir, -10.5f, 8), (fir, -8.4f, 9.6f), (apple, 8.6f, 8.4f), (bush, -6.2f, 7), (bush, 3.4f, 8.4f), (bush, 5.6f, 9.4f),
            (fir, 26, 9), (apple, 13.4f, 9.4f), (bush, 16.4f, 9), (bush, 23.6f, 8.4f),
            (flower, -8, 1.6f), (flower, 7.6f, 3.4f), (flower, -6.8f, -2), (grass, 3.2f, -2.6f), (grass, 8.4f, .4f),
            (flower, 11, 5), (grass, 24.5f, 4.6f), (flower, 22.8f, 5.4f),
        ];
        foreach (var (plant, x, z) in plants) scene.Add(plant, new(x, 0, z));
    }
}
