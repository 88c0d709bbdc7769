using static Mobbi.RacingCars.RacingSubScene;

namespace Mobbi.RacingCars;

/// <summary>Extension methods that add the pit garage's room, its decoration and the street outside.</summary>
static class GarageRoom
{
    public static readonly Colour Red = new(0xD8443A);
    public static readonly Colour Cream = new(0xFFF0D2);

    /// <summary>Z coordinate of the street outside the garage.</summary>
    public const float StreetZ = 9.2f;

    const float WallZ = 4;
    const float DoorWidth = 14;
    const float DoorHeight = 6.6f;

    public static void AddRoom(this Scene scene)
    {
        scene.Add(new FloorPanel(Pattern.Checks(new(0xE9DCC8), new(0xDCCBB4))) { Width = 64, BackZ = ToToyUnits(WallZ) });
        var wall = new WallPanel(Pattern.Plain(Cream))
        {
            LowerPattern = Pattern.Plain(Red),
            LowerHeight = 2.4f,
            HasSkirting = false,
            Windows = [new(0, DoorWidth, DoorHeight, SillHeight: 0) { Panes = (1, 1) }],
        };
        scene.Add(wall, new(0, 0, WallZ));
        scene.Add(GarageDoor.CreateFrame(DoorWidth, DoorHeight), new(0, 0, WallZ - .05f));
    }

    /// <summary>Adds the street outside the garage and the hills behind it.</summary>
    public static void AddStreet(this Scene scene)
    {
        const float StreetEndZ = StreetZ + 5;
        const float HillsZ = StreetZ + 10;
        var asphalt = new FloorPanel(Pattern.Plain(new(0x8E93A8)))
        {
            Width = 90,
            FrontZ = ToToyUnits(WallZ),
            BackZ = ToToyUnits(StreetEndZ),
            IsSolid = false,
        };
        var grass = new FloorPanel(Pattern.Grass())
        {
            Width = 110,
            FrontZ = ToToyUnits(StreetEndZ),
            BackZ = ToToyUnits(HillsZ),
            IsSolid = false,
        };
        scene.Add(asphalt);
        scene.Add(grass, new(0, .01f, 0));
        scene.Add(Skyline.Hills(new(0xA9D69A), new(0xB9C8E8)) with { Height = .8f }, new(0, 0, HillsZ));
    }

    public static void AddScenery(this Scene scene)
    {
        scene.Add(ToolWall.Board, new(4.85f, 2.1f, WallZ - .12f), scale: .95f).AddTapResponse(sound: "sfx_rcrs_spanner_use_short");
        scene.Add(Toy.Bunting(width: 12), new(-5, 3.9f, WallZ - .3f)).DisableColliders();
        scene.Add(Toy.Bunting(width: 12), new(5, 3.9f, WallZ - .3f)).DisableColliders();
        scene.Add(TyreStack.Create(4, Palette.Honey), new(-4.85f, 0, 2.6f)).AddTapResponse(SFX.rcrs_boing);
        scene.Add(TyreStack.Create(2, Palette.Poppy), new(-3.95f, 0, 3.1f)).AddTapResponse(SFX.rcrs_boing);
        scene.Add(HeadPrefabs.Spectators[1], new(-3.95f, .78f, 3.1f), yaw: -20).AddTapResponse(sound: "vo_character_laugh");
        scene.Add(Toy.TrafficCone(Palette.Carrot), new(5.5f, 0, 1.5f), scale: 1.3f).AddTapResponse(sound: "cone");
    }
}
