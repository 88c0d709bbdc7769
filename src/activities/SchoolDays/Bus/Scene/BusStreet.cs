namespace Mobbi.SchoolDays;

/// <summary>Street of the school bus, built from two parallax layers. Z coordinates are in world space.</summary>
static class BusStreet
{
    /// <summary>Z coordinate of the houses behind the street.</summary>
    public const float HousesZ = 4.5f;

    public const float FarPavementZ = 3.1f;
    public const float KerbZ = 2.2f;
    public const float FarLaneZ = 1.2f;
    public const float NearLaneZ = -.6f;
    public const float NearKerbZ = -1.85f;
    public const float NearPavementZ = -2.6f;

    /// <summary>Conversion factor from world units to toy units, which the backdrops are measured in.</summary>
    public const float ToyUnitsPerSceneUnit = 2;

    const float TileLength = Skyline.RepeatLength / ToyUnitsPerSceneUnit;

    /// <summary>Adds the parallax layers: the street, and the town in the background.</summary>
    /// <param name="speed">Scroll speed of the street, in units per second.</param>
    public static List<ParallaxLayer> AddStreet(this SubScene scene, float speed) =>
    [
        scene.AddLayer("Street", depth: 0, speed: speed, scene.AddStreetTile),
        scene.AddLayer("Town", depth: 9, speed: .5f, scene.AddTownTile),
    ];

    static ParallaxLayer AddLayer(this SubScene scene, string name, float depth, float speed, Action<ParallaxingElement> furnish)
    {
        var layer = scene.Add<ParallaxLayer>(new(0, 0, depth), name);
        layer.spriteWidth = TileLength;
        layer.paralaxSpeed = speed;
        layer.backgrounds = layer.Object.AddTiles(TileLength, (tile, _) => furnish(tile));
        return layer;
    }

    static void AddTownTile(this SubScene scene, ParallaxingElement tile)
    {
        var town = Skyline.Town(new(0xECA8A8), new(0xF8CDB4)) with { Width = Skyline.RepeatLength };
        scene.Add(town, parent: tile.Transform);
    }

    static void AddStreetTile(this SubScene scene, ParallaxingElement tile)
    {
        var pavement = Pattern.Slabs(new(0xF4DCC4));
        scene.Add(new StreetBackdrop
        {
            Width = Skyline.RepeatLength, KerbZ = ToyUnitsPerSceneUnit * KerbZ, HousesZ = ToyUnitsPerSceneUnit * HousesZ,
            RoadColour = new(0x9A8CA4), Pavement = pavement,
            HouseColours = [new(0xFCE0B0), new(0xF8B8A8), new(0xB8DCD0), new(0xFBD0C4), new(0xD4C4E8)],
            RoofColour = new(0xB86858), StoreyCount = 2,
        }, parent: tile.Transform);
        var nearPavement = new FloorPanel(pavement)
        {
            Width = Skyline.RepeatLength, BackZ = ToyUnitsPerSceneUnit * NearKerbZ, IsSolid = false,
        };
        scene.Add(nearPavement, new(0, .05f, 0), parent: tile.Transform);
        scene.AddPavementProps(tile);
    }

    static void AddPavementProps(this SubScene scene, ParallaxingElement tile)
    {
        const int PlaceCount = 4;
        const float PlaceDistance = 6;
        for (int i = 0; i < PlaceCount; i++)
        {
            float x = (i - 1.5f) * PlaceDistance;
            tile.AddRandomOption(
                mayBeEmpty: false,
                scene.AddProp(Toy.AutumnTree(), x, sound: "sfx_leaves_rustle", scale: 1.1f),
                scene.AddProp(Toy.LampPost(Palette.Lagoon), x, sound: "sfx_bell"));
            tile.AddRandomOption(
                mayBeEmpty: true,
                scene.AddProp(Toy.Animal("cat"), x + 2.6f, sound: "vo_cat", yaw: 200),
                scene.AddProp(Toy.FlowerTub(), x + 3, sound: "sfx_leaves_rustle"),
                scene.AddProp(Toy.Bench(), x + 2.8f, sound: "sfx_wood_knock", yaw: 180));
        }
    }

    static SceneObject AddProp(this SubScene scene, Toy toy, float x, string sound, float scale = 1, float yaw = 0) =>
        scene.Add(toy, new(x, 0, HousesZ - .55f), yaw, scale).AddTapResponse(sound).Object;
}
