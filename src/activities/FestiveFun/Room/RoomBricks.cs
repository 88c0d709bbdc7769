using Toybox.Toys.Building;
using static Mobbi.FestiveFun.Festive;
using static Toybox.Palette;

namespace Mobbi.FestiveFun;

/// <summary>Bricks for a small winter village, offered in the living room's brick menu.</summary>
static class RoomBricks
{
    static readonly Colour gingerbreadColour = new(0xC9803F);
    static readonly Colour[] brightColours = [Ribbon, Fir, Snow, Gold];

    /// <summary>Roofless house with two lit windows.</summary>
    public static readonly BrickShape House = new("House", "oooo", 4, HouseBricks.DrawWalls);

    /// <summary>Snowy gable roof for a house.</summary>
    public static readonly BrickShape Roof = new("Roof", "....", 4, HouseBricks.DrawRoof);

    /// <summary>Fir tree with lights.</summary>
    public static readonly BrickShape Tree = new("Fir", "..", 4, FirBrick.Draw);

    /// <summary>Snowman with a scarf and a hat.</summary>
    public static readonly BrickShape Snowman = new("Snowman", "..", 4, SnowmanBrick.Draw);

    /// <summary>Burning candle on a golden stand.</summary>
    public static readonly BrickShape Candle = new("Candle", "..", 3, DrawCandle);

    /// <summary>Items of the living room's brick menu, in order.</summary>
    public static readonly BrickMenuItem[] MenuItems =
    [
        new(BrickShape.Brick(2), brightColours),
        new(House, [gingerbreadColour, Ribbon, Lagoon.Mix(Milk, .25f)]),
        new(Roof, [Ribbon, Fir, Palette.Sky]),
        new(Tree, [Fir, Leaf]),
        new(BrickShape.Brick(4), [Fir, Ribbon, Gold]),
        new(Snowman, [Ribbon, Palette.Sky, Plum]),
        new(Candle, [Ribbon, Snow, Fir]),
        new(BrickShape.Arch(), [Snow, Ribbon, Gold]),
    ];

    static void DrawCandle(MeshBuilder mesh, Vector2 size)
    {
        var flameProfile = Outline.SmoothOpen([new(0, 0), new(.13f, .1f), new(.1f, .26f), new(0, .5f)]);
        mesh.SetPaint(Gold.WithGloss(.6f))
            .AddRevolved(segments: 20, edgeRadius: .05f, new(0, 0), new(.6f, 0), new(.66f, .16f), new(.3f, .2f), new(0, .2f));
        mesh.SetPaint(Paint.Tinted)
            .AddRevolved(new(0, .16f, 0), segments: 18, edgeRadius: .05f, new(0, 0), new(.27f, 0), new(.27f, .8f), new(0, .78f));
        mesh.SetPaint(Carrot.Mix(Gold, .5f).WithGlow(1)).AddRevolved(new(0, .98f, 0), segments: 14, flameProfile);
    }
}
