namespace Mobbi.FoodFun;

/// <summary>Creates the street that scrolls past the cake van, with houses, trees, lamp posts and animals.</summary>
static class DeliveryStreet
{
    /// <summary>Adds the street, which scrolls at the van's speed.</summary>
    public static void AddTo(FoodFunSubScene scene, CakeAwayVan van)
    {
        var street = scene.Add<Paralaxing>(name: "Street");
        street.cakeAwayVan = van;
        street.paralaxSpeed = .5f;
        street.spriteWidth = Skyline.RepeatLength;
        street.backgrounds = street.Object.AddTiles(Skyline.RepeatLength, (tile, _) => AddTile(scene, tile));
    }

    /// <summary>Adds the houses, pavement and props for a section of the street. The props vary at random.</summary>
    static void AddTile(FoodFunSubScene scene, ParallaxingElement tile)
    {
        const int PlotCount = 4;
        const float PlotWidth = 12;
        StreetBackdrop houses = new() { Width = Skyline.RepeatLength, KerbZ = 2, HousesZ = 9, RoadColour = new(0x9890B8) };
        FloorPanel pavement = new(Pattern.Slabs(new(0xF0E0D0))) { Width = Skyline.RepeatLength, BackZ = -5.9f, IsSolid = false };
        scene.Add(houses, parent: tile.Transform);
        scene.Add(pavement, new(0, .05f, 0), parent: tile.Transform);
        for (int i = 0; i < PlotCount; i++)
        {
            float x = (i - (PlotCount - 1) / 2f) * PlotWidth;
            tile.AddRandomOption(mayBeEmpty: false,
                AddProp(Toy.CherryTree(), x, scale: 1.2f, sound: "sfx_leaves_rustle"),
                AddProp(Toy.LampPost(Palette.Plum), x, scale: 1, sound: "sfx_bell"));
            tile.AddRandomOption(mayBeEmpty: true,
                AddAnimal("cat", x + 5, sound: "vo_cat", yaw: 200),
                AddProp(Toy.FlowerTub(), x + 6, scale: 1.2f, sound: "sfx_leaves_rustle"),
                AddAnimal("dog", x + 7, sound: "vo_dog", yaw: 160));
        }

        SceneObject AddProp(Toy toy, float x, float scale, string sound) =>
            scene.Add(toy, new(x, 0, 4.5f), yaw: 0, scale).AddTapResponse(sound).Object;

        SceneObject AddAnimal(string name, float x, string sound, float yaw) =>
            scene.Add(Toy.Animal(name), new(x, 0, 3.2f), yaw, scale: 1.9f).AddTapResponse(sound).Object;
    }
}
