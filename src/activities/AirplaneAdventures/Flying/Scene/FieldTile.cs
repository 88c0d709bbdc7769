namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Builder for the scenery on one landscape tile. Everything is low or far away, so that the plane never flies through it. No animal stands
/// behind the parked plane, where it would seem to sit in the cockpit.
/// </summary>
/// <param name="tile">Tile to which the scenery is added.</param>
/// <param name="number">Zero-based index of the tile, used to vary its scenery.</param>
sealed class FieldTile(Scene scene, Airplane plane, ParallaxingElement tile, int number)
{
    public void AddScenery()
    {
        AddFields();
        AddLandmark();
        AddHouse();
        // A tree and something in the meadow at each of four places, from left to right.
        AddTree(Toy.Tree(), place: 0);
        AddHayRoll(place: 0);
        AddTree(Toy.Poplar(), place: 1);
        AddAnimal(place: 1);
        AddTree(Toy.Tree(), place: 2);
        AddHayRoll(place: 2);
        AddTree(Toy.Poplar(), place: 3);
        AddAnimal(place: 3);
    }

    void AddFields()
    {
        var pattern = Pattern.Patchwork(new(0x62B458), new(0xD8CC60)) with { Size = 3 };
        FloorPanel fields = new(pattern)
        {
            Width = Skyline.RepeatLength, FrontZ = -12, BackZ = ScrollingLand.Horizon + 3, IsSolid = false,
        };
        scene.Add(fields, new(0, -.06f, 0), parent: tile.Transform);
    }

    void AddLandmark()
    {
        Vector3 position = new(-11, 0, 40);
        tile.AddRandomOption(mayBeEmpty: false,
            AddTappable(Toy.Windmill(), position, scale: 1.1f, sound: "sfx_wood_creak"),
            AddTappable(Toy.Castle(), position, scale: .85f, sound: "fanfare"),
            AddTappable(Toy.Barn(), position, scale: .75f, sound: "sfx_wood_knock"));
    }

    void AddHouse()
    {
        Vector3 position = new(13, 0, 42);
        tile.AddRandomOption(mayBeEmpty: true,
            AddTappable(Toy.House(), position, scale: .8f, sound: "doorbell"),
            AddTappable(Toy.House(Palette.Straw, Palette.Lagoon), position, scale: .8f, sound: "doorbell"));
    }

    void AddTree(Toy tree, int place)
    {
        int depthVariation = (place * 5 + number * 3) % 9;
        Vector3 position = new(GetX(place, spacing: 12) + 4, 0, 33 + depthVariation);
        tile.AddOptional(AddTappable(tree, position, scale: 1.1f, sound: "sfx_leaves_rustle"));
    }

    void AddHayRoll(int place) =>
        tile.AddOptional(AddTappable(Toy.HayRoll(), GetMeadowPosition(place), scale: .9f, sound: "sfx_leaves_rustle"));

    void AddAnimal(int place)
    {
        var (species, call) = number == 1 ? ("sheep", "Lamb_Baa") : ("cow", "cow_call");
        tile.AddOptional(AddTappable(Toy.Animal(species), GetMeadowPosition(place), scale: 1.1f, call, yaw: place * 50 + 90));
    }

    Vector3 GetMeadowPosition(int place)
    {
        int depthVariation = (place * 3 + number) % 6;
        return new(GetX(place, spacing: 14), 0, 11 + depthVariation);
    }

    // The four places are centred on the tile.
    static float GetX(int place, float spacing) => (place - 1.5f) * spacing;

    SceneObject AddTappable(Toy toy, Vector3 position, float scale, string sound, float yaw = 0) =>
        scene.AddTappable(plane, toy, position, scale, sound, yaw);
}
