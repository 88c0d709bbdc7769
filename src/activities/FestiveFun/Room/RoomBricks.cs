using Toybox.Toys.Building;
using static Mobbi.FestiveFun.Festive;
using static Toybox.Palette;

namespace Mobbi.FestiveFun;

/// <summary>Bricks for a small winter village, and the presents for its roofs.</summary>
static class RoomBricks
{
    /// <summary>Z coordinate of the front of a brick that is two pegs deep.</summary>
    const float FrontZ = -.76f;

    static readonly Colour ginger = new(0xC9803F);

    public static readonly BrickShape House = new("House", "oooo", 4, static (mesh, size) =>
        {
            mesh.Block(0, 0, 0, new(size.X, size.Y, 1.5f), .1f);
            mesh.In(Snow.Shine(.4f)).Block(0, size.Y - .16f, FrontZ + .02f, new(size.X - .1f, .12f, .1f), .05f);
            mesh.Both(size.X / 4, x =>
            {
                mesh.In(Snow.Shine(.4f)).Box(x, .78f, FrontZ, new(1, .9f, .1f), .08f);
                mesh.In(Gold.Mix(Milk, .35f).Emissive(.9f)).Box(x, .78f, FrontZ - .04f, new(.8f, .7f, .08f), .05f);
                mesh.In(Snow.Shine(.4f)).Box(x, .78f, FrontZ - .09f, new(.08f, .7f, .05f), .02f);
                mesh.Box(x, .78f, FrontZ - .09f, new(.8f, .08f, .05f), .02f);
            });
        });
    public static readonly BrickShape Roof = new("Roof", "....", 4, static (mesh, size) =>
        {
            float half = size.X / 2;
            mesh.Extrude(mesh.Closed(.12f, new(-half, 0), new(half, 0), new(0, size.Y - .1f)), 1.5f, .08f);
            mesh.In(Snow.Shine(.3f));
            mesh.AddTube(.15f, 8, new(-half, .12f, FrontZ + .05f), new(0, size.Y - .08f, FrontZ + .05f), new(half, .12f, FrontZ + .05f));
            using (mesh.At(0, .55f, FrontZ - .02f)) mesh.In(Gold.Shine(.6f)).Extrude(Symbols.Star(mesh, .36f), .14f, .04f);
        });
    public static readonly BrickShape Tree = new("Fir", "..", 5, static (mesh, size) =>
        {
            mesh.In(Cocoa.Shine(.3f)).Revolve(16, .04f, new(0, 0), new(.3f, 0), new(.2f, .3f), new(0, .3f));
            mesh.In(Paint.Tinted);
            foreach (var (low, width, height) in new[] { (.2f, .78f, .8f), (.66f, .62f, .72f), (1.08f, .46f, .7f) })
                mesh.Turn(new(0, low, 0), 20, .06f, new(0, 0), new(width, 0), new(.1f, height), new(0, height));
            mesh.In(Gold.Emissive(.8f));
            foreach (var (x, y, z) in new[] { (-.4f, .42f, -.56f), (.3f, .5f, -.6f), (-.08f, .86f, -.5f), (.34f, 1, -.3f),
                (-.18f, 1.3f, -.32f) })
                mesh.AddSphere(new(x, y, z), .09f, 4);
            using (mesh.At(0, 1.82f, 0)) mesh.Extrude(Symbols.Star(mesh, .22f), .1f, .03f);
        });
    public static readonly BrickShape Snowman = new("Snowman", "..", 4, static (mesh, size) =>
        {
            mesh.In(Snow.Shine(.2f)).AddSphere(new(0, .42f, 0), new Vector3(.62f, .46f, .58f), 8);
            mesh.AddSphere(new(0, 1, 0), .38f, 8);
            mesh.In(Night.Shine(.6f)).Both(.13f, x => mesh.AddSphere(new(x, 1.1f, -.33f), .05f, 4));
            mesh.AddSphere(new(0, .56f, -.56f), .06f, 4);
            mesh.AddSphere(new(0, .34f, -.58f), .06f, 4);
            mesh.In(Carrot.Shine(.4f)).AddTube(6, static t => .08f * (1 - t) + .01f, new(0, .99f, -.34f), new(0, .96f, -.66f));
            mesh.In(Paint.Tinted).Turn(new(0, .72f, 0), 20, .05f, new(.2f, 0), new(.42f, .02f), new(.4f, .14f), new(.2f, .14f));
            mesh.Turn(new(0, 1.28f, 0), 20, .05f, new(0, 0), new(.4f, 0), new(.4f, .07f), new(.26f, .07f), new(.24f, .32f), new(0, .32f));
        });
    public static readonly BrickShape Candle = new("Candle", "..", 3, static (mesh, size) =>
        {
            mesh.In(Gold.Shine(.6f)).Revolve(20, .05f, new(0, 0), new(.6f, 0), new(.66f, .16f), new(.3f, .2f), new(0, .2f));
            mesh.In(Paint.Tinted).Turn(new(0, .16f, 0), 18, .05f, new(0, 0), new(.27f, 0), new(.27f, .8f), new(0, .78f));
            mesh.In(Carrot.Mix(Gold, .5f).Emissive(1)).Turn(new(0, .98f, 0), 14,
                Outline.SmoothOpen([new(0, 0), new(.13f, .1f), new(.1f, .26f), new(0, .5f)]));
        });

    static readonly Colour[] bright = [Ribbon, Fir, Snow, Gold];

    /// <summary>Bricks in the menu, in order.</summary>
    public static readonly BrickMenuItem[] MenuItems =
    [
        new(BrickShape.Block(2), bright),
        new(House, [ginger, Ribbon, Lagoon.Mix(Milk, .25f)]),
        new(Roof, [Ribbon, Fir, Palette.Sky]),
        new(Tree, [Fir, Leaf]),
        new(BrickShape.Block(4), [Fir, Ribbon, Gold]),
        new(Snowman, [Ribbon, Palette.Sky, Plum]),
        new(Candle, [Ribbon, Snow, Fir]),
        new(BrickShape.Arch(), [Snow, Ribbon, Gold]),
    ];

    /// <summary>Returns the shape of a present with a ribbon and a bow, two pegs wide.</summary>
    public static BrickShape Gift(int layers, Colour ribbon) => new("Present", "..", layers, (mesh, size) =>
    {
        float height = size.Y - .34f;
        mesh.Block(0, 0, 0, new(size.X - .06f, height, 1.4f), .08f);
        mesh.In(ribbon.Shine(.5f)).Block(0, -.005f, 0, new(.3f, height + .03f, 1.46f), .03f);
        mesh.Block(0, -.005f, 0, new(size.X - .01f, height + .03f, .3f), .03f);
        mesh.Both(.3f, x =>
        {
            using (mesh.At(new Vector3(x, height + .17f, 0), roll: x < 0 ? -24 : 24))
                mesh.AddSphere(default, new Vector3(.3f, .17f, .2f), 6);
        });
        mesh.AddSphere(new(0, height + .12f, 0), .13f, 5);
    });
}
