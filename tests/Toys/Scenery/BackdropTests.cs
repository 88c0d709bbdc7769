using Toybox.Toys.Scenery;

namespace Toybox.Toys.Tests;

public sealed class BackdropTests
{
    static readonly RoomBackdrop room = new(Pattern.Boards(Palette.Straw), Pattern.Waves(Palette.Sky, Palette.Milk))
    {
        LowerPattern = Pattern.Tiles(Palette.Sky) with { IsRotated = true },
    };
    static readonly RoomBackdrop cave = new(Pattern.Patchwork(Palette.Leaf, Palette.Lime), Pattern.Rock(Palette.Cocoa))
    {
        HasSkirting = false,
    };

    // Backdrop prefabs by name, with the fraction of the screen height that each must cover from below.
    static readonly Dictionary<string, (IPrefab Prefab, float CoveredFraction)> backdrops = new()
    {
        ["room"] = (room, 1),
        ["cave"] = (cave, 1),
        ["table"] = (new TableBackdrop(Pattern.Gingham(Palette.Poppy)) { ClothSize = new(20, 12) }, 1),
        ["land"] = (new LandBackdrop(Pattern.Cobbles(Palette.Straw), Skyline.Hills()), .45f),
        ["beach"] = (new LandBackdrop(Pattern.Sand(), Skyline.Sea()), .45f),
        ["street"] = (new StreetBackdrop(), .5f),
        ["sea"] = (new SeaBackdrop(), .4f),
        ["sky"] = (new SkyBackdrop(), .2f),
    };

    public static TheoryData<string> Names => [.. backdrops.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void Backdrop_has_no_gaps_at_any_aspect_ratio_and_toy_scale(string name)
    {
        foreach (var (width, toyScale) in new[] { (960, 1), (1680, 1), (960, .5f), (1680, .5f) })
        {
            var scene = BackdropScene.Open(backdrops[name].Prefab, toyScale);
            Screen.Resize(width, height: 720);
            World.Simulate(.1f);
            Assert.All(GetSamplePixels(width, 720 * backdrops[name].CoveredFraction), pixel =>
                Assert.True(scene.IsCovered(Camera.Main!.RayThrough(pixel)), $"A gap at {pixel} of {width}, toy scale {toyScale}."));
        }
    }

    // Returns a grid of pixels in the lower part of the screen.
    static IEnumerable<Vector2> GetSamplePixels(int width, float height)
    {
        const int Columns = 8;
        const int Rows = 6;
        for (int column = 0; column <= Columns; column++)
            for (int row = 0; row <= Rows; row++)
                yield return new(width * column / (float)Columns + .3f, height * row / Rows);
    }
}
