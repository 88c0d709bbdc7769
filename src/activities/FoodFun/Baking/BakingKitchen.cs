namespace Mobbi.FoodFun;

/// <summary>Creates the kitchen backdrop of the baking game, with wallpaper and a few utensils.</summary>
static class BakingKitchen
{
    /// <summary>Adds the kitchen backdrop. Returns its wallpaper, whose pattern can be changed to match the chosen cake.</summary>
    public static Wallpaper AddTo(FoodFunSubScene scene)
    {
        var mint = new Colour(0xB4E8D4);
        var whiteTexture = Texture.FromPixels(width: 1, height: 1, [255, 255, 255, 255]);
        scene.Add(new RoomBackdrop(Pattern.Dots(new(0xFFE490), new(0xFFF0B8)), Pattern.Tiles(mint, new(0xD4F4E4))) { WallZ = 5 });
        var wall = scene.Add<Wallpaper>(new(0, 12.6f, 4.85f));
        wall.bareWall = wall.Object.AddRenderer(whiteTexture, new(1));
        wall.bareWall.Size = new(64, 24);
        wall.bareWall.Colour = mint;

        scene.Add(Toy.Jar(Palette.Blossom, Palette.Milk), new(-8.4f, 0, 3.8f), yaw: 20, scale: 2.2f).AddTapResponse(sound: "sfx_cup_knock");
        scene.Add(Toy.PottedPlant(), new(-10.4f, 0, 3.4f), yaw: 20, scale: 1.5f).AddTapResponse(sound: "sfx_leaves_rustle");
        scene.Add(Toy.Teapot(), new(9.6f, 0, 3.2f), yaw: 20, scale: 2).AddTapResponse(sound: "sfx_cup_knock");
        scene.Add(Toy.RollingPin(), new(-7.6f, 0, -1.6f), yaw: 20, scale: 1.7f).AddTapResponse(sound: "sfx_wood_knock");
        return wall;
    }
}
