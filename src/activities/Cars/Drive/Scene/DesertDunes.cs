namespace Mobbi.Cars;

/// <summary>
/// Builder for a tile of the dunes behind the road. Its animals and travellers scroll past slowly enough for small children to tap them.
/// </summary>
sealed class DesertDunes(Scene scene, ParallaxingElement tile)
{
    public static readonly Colour Sand = new(0xEFB56A);
    public static readonly Colour PaleSand = new(0xF8D08C);

    public void AddScenery(int tileIndex)
    {
        AddDunes();
        AddTravellersAndAnimals(tileIndex);
    }

    void AddDunes()
    {
        foreach (var (x, z, width) in new[] { (-9f, 0f, 12f), (-2.5f, .7f, 9f), (3f, 0f, 13f), (9.5f, .5f, 10f) })
            scene.Add(Toy.Dune(width, Sand.Mix(PaleSand, .5f)), new(x, -.1f, z), parent: tile.Transform);
    }

    void AddTravellersAndAnimals(int tileIndex)
    {
        switch (tileIndex)
        {
            case 0:
                AddTappable(Toy.CamperVan(), new(-1, 0, -.3f), yaw: 70, scale: 1, sound: "car_engine_horn_01");
                AddTappable(Toy.Person(Characters.Camper), new(2.2f, 0, -1.2f), yaw: 200, scale: 1.1f, sound: "vo_character_laugh");
                AddAnimal("tortoise", new(8, 0, -1.2f), yaw: 240, scale: 1.6f);
                break;
            case 1:
                AddAnimal("camel", new(-5.6f, 0, -1.1f), yaw: 130, scale: 1.6f);
                AddAnimal("camel", new(-3.5f, 0, -1.1f), yaw: 215, scale: 1);
                AddAnimal("snake", new(9, 0, -1.3f), yaw: 200, scale: 1.6f);
                break;
            default:
                AddAnimal("meerkat", new(-12.6f, 0, -1), yaw: 205, scale: 1.6f);
                AddAnimal("meerkat", new(-11.9f, 0, -1.6f), yaw: 190, scale: .9f);
                AddAnimal("meerkat", new(-11, 0, -1.2f), yaw: 235, scale: 1.5f);
                AddAnimal("rabbit", new(-4, 0, -1.4f), yaw: 150, scale: 1.3f);
                AddAnimal("rabbit", new(-2.6f, 0, -1.1f), yaw: 225, scale: 1.1f);
                AddAnimal("donkey", new(6, 0, -1), yaw: 215, scale: 1.5f);
                break;
        }

        void AddAnimal(string species, Vector3 position, float yaw, float scale) =>
            AddTappable(Toy.Animal(species), position, yaw, scale, $"vo_{species}");

        void AddTappable(Toy toy, Vector3 position, float yaw, float scale, string sound) =>
            scene.Add(toy, position, yaw, scale, tile.Transform).AddTapResponse(sound);
    }
}
