namespace Mobbi.HomeSweetHome;

/// <summary>Builds the walls and the floor of the nursery and the living room.</summary>
static class TwoRooms
{
    static readonly Colour violet = new(0x9A86D8);
    static readonly Colour amber = new(0xF2B97E);

    public static void AddRooms(this SubScene scene)
    {
        var nurseryWindow = new WallWindow(25.1f, Width: 4, Height: 3.6f, SillHeight: 4.3f) { Curtains = Palette.Blossom, IsArched = true };
        var starryPaper = Pattern.Stars(violet, violet.Mix(Palette.Honey, .35f));
        var stripedPaper = Pattern.Stripes(amber, amber.Mix(Palette.Milk, .2f));
        AddWall("Nursery", BedtimeLayout.DividingWallX - 16, starryPaper, new(0x8470C4), nurseryWindow);
        AddWall("Parlour", BedtimeLayout.DividingWallX + 16, stripedPaper, new(0xC98250));
        scene.Add(new FloorPanel(Pattern.Boards(new(0xB98D6A))) { BackZ = BedtimeLayout.BackZ / scene.ToyScale });
        scene.Add(Skyline.Trees(), new(0, 0, BedtimeLayout.BackZ + 5));
        scene.Add(Toy.Moon(), new(-2.2f, 4, BedtimeLayout.BackZ + 3), scale: .5f);
        var partition = scene.Add("Wall between the rooms", new(BedtimeLayout.DividingWallX, 0, BedtimeLayout.BackZ));
        partition.AddRenderer(BedtimeToys.Partition).Transform.Sizing = Sizing.Toy;

        void AddWall(string name, float x, Pattern wallpaper, Colour panelling, params WallWindow[] windows)
        {
            var boards = Pattern.Boards(panelling) with { IsRotated = true };
            var wall = new WallPanel(wallpaper) { Width = 64, LowerPattern = boards, LowerHeight = 2.7f, Windows = windows };
            scene.Add(wall, new(x, 0, BedtimeLayout.BackZ), name: name);
        }
    }
}
