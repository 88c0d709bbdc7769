namespace Mobbi.AirplaneAdventures;

/// <summary>Extension method that adds the airport terminal hall, with its glass wall, departures board and plants.</summary>
static class Terminal
{
    static readonly Colour teal = new(0x2FB5B0);

    public static void AddTerminal(this Scene scene)
    {
        const float WallZ = AirportScene.WallZ;
        scene.Add(new FloorPanel(Pattern.Checks(new(0xD2E6DE), new(0xB4DAD4)) with { Size = 1.3f }) { Width = 64, BackZ = 2 * WallZ });
        scene.Add(new WallPanel(Pattern.Plain(teal.Mix(Palette.Milk, .3f)))
        {
            LowerPattern = Pattern.Tiles(teal),
            Windows =
            [
                new(10.4f, Width: 26, Height: 12, SillHeight: 0) { Panes = (1, 1) },
                new(-17, Width: 7, Height: 6, SillHeight: 5) { Panes = (2, 2) },
            ],
        }, new(0, 0, WallZ));
        scene.Add(TerminalModels.GlassWall, new(-1.3f, 0, WallZ));
        scene.Add(TerminalModels.DeparturesBoard, new(-3.6f, 4.35f, WallZ - .1f)).AddTapResponse(sound: "tannoy");
        scene.AddPlant(Toy.PottedPlant(), new(-6.4f, 0, 3.2f));
        scene.AddPlant(Toy.PottedPlant(Palette.Honey), new(7.1f, 0, 2.8f));
        scene.AddWalkArea();
    }

    static void AddPlant(this Scene scene, Toy plant, Vector3 position) =>
        scene.Add(plant, position, scale: 1.5f).MakeCollidersTriggers().AddTapResponse(sound: "sfx_leaves_rustle");

    // Adds the floor on which visitors walk, between invisible walls that keep thrown suitcases within reach.
    static void AddWalkArea(this Scene scene)
    {
        const float SideX = 12, FrontZ = AirportScene.FrontZ - 1, BackZ = AirportScene.WallZ;
        scene.AddInvisibleWall(AirportScene.FrontZ - 1.1f);
        scene.AddInvisibleWall(AirportScene.WallZ + .3f);
        var floor = scene.Add<WalkArea>();
        floor.Outline = [new(-SideX, FrontZ), new(SideX, FrontZ), new(SideX, BackZ), new(-SideX, BackZ)];
        floor.Margin = .3f;
    }
}
