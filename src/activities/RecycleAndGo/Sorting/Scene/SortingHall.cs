namespace Mobbi.RecycleAndGo;

/// <summary>Extension method that adds the sorting hall with its windows and decorations.</summary>
static class SortingHall
{
    public static void AddHall(this Scene scene)
    {
        scene.Add(new RoomBackdrop(Pattern.Plain(new(0xCDBFE6)), Pattern.Folds(new(0xE9DFFA), new(0xE0D4F6)))
        {
            WallZ = 15,
            HasSkirting = false,
            Windows =
            [
                new(-13, Width: 7, Height: 4, SillHeight: 9),
                new(0, Width: 7, Height: 4, SillHeight: 9),
                new(13, Width: 7, Height: 4, SillHeight: 9),
            ],
            View = Skyline.Hills(new(0xD7DEE6), new(0xE4E9EF)),
        });
        scene.Add(new FloorPanel(Pattern.Stripes(new(0xF2A04A), new(0xF3ECFB))) { Width = 64, FrontZ = -.6f, BackZ = .3f, IsSolid = false },
            new(0, .01f, 0));
        foreach (float x in stackalloc[] { -6.4f, -5.5f, 6.6f })
            scene.Add(Toy.TrafficCone(Palette.Carrot), new(x, 0, .5f), scale: 1.1f).AddTapResponse(sound: "cone");
        scene.Add(Toy.WallClock(), new(-3.25f, 5.6f, 7.3f), scale: 1.3f).AddTapResponse(sound: "clock");
        scene.Add(Toy.Gear(Palette.Carrot), new(3.25f, 5.6f, 7.3f), scale: 1.2f).AddTapResponse(sound: "metal_knock");
    }
}
