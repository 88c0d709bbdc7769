using Toybox.Toys.Building;
using static Mobbi.FestiveFun.Festive;
using static Toybox.Palette;

namespace Mobbi.FestiveFun;

/// <summary>Shapes of the bricks for a small winter village, and of the presents for its roofs.</summary>
static class RoomBricks
{
    /// <summary>Z coordinate of the front face of a brick that is two pegs deep.</summary>
    const float FrontZ = -.76f;

    static readonly Colour ginger = new(0xC9803F);
    static readonly Paint glossySnow = Snow.WithGloss(.4f);

    public static readonly BrickShape House = new("House", "oooo", 4, DrawHouse);
    public static readonly BrickShape Roof = new("Roof", "....", 4, DrawRoof);
    public static readonly BrickShape Tree = new("Fir", "..", 5, DrawTree);
    public static readonly BrickShape Snowman = new("Snowman", "..", 4, DrawSnowman);
    public static readonly BrickShape Candle = new("Candle", "..", 3, DrawCandle);

    static readonly Colour[] bright = [Ribbon, Fir, Snow, Gold];

    /// <summary>Bricks in the living room's brick menu, in order.</summary>
    public static readonly BrickMenuItem[] MenuItems =
    [
        new(BrickShape.Brick(2), bright),
        new(House, [ginger, Ribbon, Lagoon.Mix(Milk, .25f)]),
        new(Roof, [Ribbon, Fir, Palette.Sky]),
        new(Tree, [Fir, Leaf]),
        new(BrickShape.Brick(4), [Fir, Ribbon, Gold]),
        new(Snowman, [Ribbon, Palette.Sky, Plum]),
        new(Candle, [Ribbon, Snow, Fir]),
        new(BrickShape.Arch(), [Snow, Ribbon, Gold]),
    ];

    /// <summary>Creates the shape of a present with a ribbon and a bow, two pegs wide.</summary>
    public static BrickShape CreatePresentShape(int layers, Colour ribbon) => new("Present", "..", layers, (mesh, size) =>
    {
        const float BowHeight = .34f;
        float height = size.Y - BowHeight;
        mesh.AddStandingBox(0, 0, 0, new(size.X - .06f, height, 1.4f), edgeRadius: .08f);
        mesh.SetPaint(ribbon.WithGloss(.5f)).AddStandingBox(0, -.005f, 0, new(.3f, height + .03f, 1.46f), edgeRadius: .03f);
        mesh.AddStandingBox(0, -.005f, 0, new(size.X - .01f, height + .03f, .3f), edgeRadius: .03f);
        DrawBow(mesh, height);
    });

    static void DrawBow(MeshBuilder mesh, float height)
    {
        mesh.ForBothSides(.3f, x =>
        {
            using (mesh.PushTransform(new Vector3(x, height + .17f, 0), roll: x < 0 ? -24 : 24))
                mesh.AddSphere(default, new Vector3(.3f, .17f, .2f), detail: 6);
        });
        mesh.AddSphere(new(0, height + .12f, 0), radius: .13f, detail: 5);
    }

    static void DrawHouse(MeshBuilder mesh, Vector2 size)
    {
        mesh.AddStandingBox(0, 0, 0, new(size.X, size.Y, 1.5f), edgeRadius: .1f);
        mesh.SetPaint(glossySnow).AddStandingBox(0, size.Y - .16f, FrontZ + .02f, new(size.X - .1f, .12f, .1f), edgeRadius: .05f);
        mesh.ForBothSides(size.X / 4, x => DrawWindow(mesh, x));
    }

    static void DrawWindow(MeshBuilder mesh, float x)
    {
        const float Y = .78f;
        mesh.SetPaint(glossySnow).AddBox(x, Y, FrontZ, new(1, .9f, .1f), edgeRadius: .08f);
        mesh.SetPaint(Gold.Mix(Milk, .35f).WithGlow(.9f)).AddBox(x, Y, FrontZ - .04f, new(.8f, .7f, .08f), edgeRadius: .05f);
        mesh.SetPaint(glossySnow).AddBox(x, Y, FrontZ - .09f, new(.08f, .7f, .05f), edgeRadius: .02f);
        mesh.AddBox(x, Y, FrontZ - .09f, new(.8f, .08f, .05f), edgeRadius: .02f);
    }

    static void DrawRoof(MeshBuilder mesh, Vector2 size)
    {
        const float SnowZ = FrontZ + .05f;
        float halfWidth = size.X / 2;
        mesh.AddExtruded(mesh.RoundedOutline(.12f, new(-halfWidth, 0), new(halfWidth, 0), new(0, size.Y - .1f)), thickness: 1.5f,
            edgeRadius: .08f);
        mesh.SetPaint(Snow.WithGloss(.3f));
        mesh.AddTube(radius: .15f, segments: 8, new(-halfWidth, .12f, SnowZ), new(0, size.Y - .08f, SnowZ), new(halfWidth, .12f, SnowZ));
        mesh.SetPaint(Gold.WithGloss(.6f));
        using (mesh.PushTransform(0, .55f, FrontZ - .02f))
            mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .36f), thickness: .14f, edgeRadius: .04f);
    }

    static void DrawTree(MeshBuilder mesh, Vector2 size)
    {
        mesh.SetPaint(Cocoa.WithGloss(.3f)).AddRevolved(segments: 16, edgeRadius: .04f, new(0, 0), new(.3f, 0), new(.2f, .3f), new(0, .3f));
        mesh.SetPaint(Paint.Tinted);
        DrawBranches(mesh, y: .2f, radius: .78f, height: .8f);
        DrawBranches(mesh, y: .66f, radius: .62f, height: .72f);
        DrawBranches(mesh, y: 1.08f, radius: .46f, height: .7f);
        mesh.SetPaint(Gold.WithGlow(.8f));
        Vector3[] lights =
        [
            new(-.4f, .42f, -.56f), new(.3f, .5f, -.6f), new(-.08f, .86f, -.5f),
            new(.34f, 1, -.3f), new(-.18f, 1.3f, -.32f),
        ];
        foreach (var light in lights) mesh.AddSphere(light, radius: .09f, detail: 4);
        using (mesh.PushTransform(0, 1.82f, 0)) mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .22f), thickness: .1f, edgeRadius: .03f);
    }

    // Adds the geometry of one of the cones that form the branches of a fir tree.
    static void DrawBranches(MeshBuilder mesh, float y, float radius, float height) =>
        mesh.AddRevolved(new(0, y, 0), segments: 20, edgeRadius: .06f, new(0, 0), new(radius, 0), new(.1f, height), new(0, height));

    static void DrawSnowman(MeshBuilder mesh, Vector2 size)
    {
        mesh.SetPaint(Snow.WithGloss(.2f)).AddSphere(new(0, .42f, 0), new Vector3(.62f, .46f, .58f), detail: 8);
        mesh.AddSphere(new(0, 1, 0), radius: .38f, detail: 8);
        DrawEyesAndButtons(mesh);
        DrawCarrotNose(mesh);
        DrawScarfAndHat(mesh);
    }

    static void DrawEyesAndButtons(MeshBuilder mesh)
    {
        mesh.SetPaint(Night.WithGloss(.6f)).ForBothSides(.13f, x => mesh.AddSphere(new(x, 1.1f, -.33f), radius: .05f, detail: 4));
        mesh.AddSphere(new(0, .56f, -.56f), radius: .06f, detail: 4);
        mesh.AddSphere(new(0, .34f, -.58f), radius: .06f, detail: 4);
    }

    static void DrawCarrotNose(MeshBuilder mesh) =>
        mesh.SetPaint(Carrot.WithGloss(.4f)).AddTube(6, static t => .08f * (1 - t) + .01f, new(0, .99f, -.34f), new(0, .96f, -.66f));

    static void DrawScarfAndHat(MeshBuilder mesh)
    {
        Vector2[] hatProfile = [new(0, 0), new(.4f, 0), new(.4f, .07f), new(.26f, .07f), new(.24f, .32f), new(0, .32f)];
        mesh.SetPaint(Paint.Tinted);
        mesh.AddRevolved(new(0, .72f, 0), segments: 20, edgeRadius: .05f, new(.2f, 0), new(.42f, .02f), new(.4f, .14f), new(.2f, .14f));
        mesh.AddRevolved(new(0, 1.28f, 0), segments: 20, edgeRadius: .05f, hatProfile);
    }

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
