using static Mobbi.CreativeBuilding.Models.Parts;

namespace Mobbi.CreativeBuilding.Models;

static class Castle
{
    static readonly Colour stone = Palette.Milk.Mix(Palette.Plum, .26f), pale = Palette.Milk.Mix(Palette.Plum, .12f), blue = Palette.Ocean;

    static readonly BrickShape foot = new("Foot of a tower", "oo", 4, static (b, size) =>
    {
        b.Body(size);
        Stones(b, (-.42f, .3f), (.3f, .62f), (-.3f, 1.5f));
        using var _ = b.At(.2f, size.Y * .34f, Front);
        b.In(pale).Body(new(.52f, 1.02f), .1f, .1f, .25f, .25f, .1f);
        using (b.At(0, .08f, -.04f)) b.In(Palette.Night.Mix(Palette.Plum, .3f)).Body(new(.34f, .86f), .05f, .05f, .16f, .16f, .1f);
    });

    static readonly BrickShape gate = new("Castle gate", "oooo", 5, static (b, size) =>
    {
        b.Body(size);
        Stones(b, (-1.3f, .5f), (1.3f, 1.1f), (-1.25f, 1.9f), (1.1f, 2.1f));
        using var _ = b.At(0, 0, Front);
        b.In(Palette.Milk).Body(new(2.15f, 2), 0, 0, 1, 1, .14f);
        b.In(Palette.Cocoa);
        using (b.At(0, 0, -.04f)) b.Body(new(1.85f, 1.84f), 0, 0, .9f, .9f, .16f);
        b.In(Palette.Honey);
        b.Both(.22f, x => b.Ball(new(x, .85f, -.15f), .1f, 4));
        b.In(Palette.Night);
        using (b.At(0, .9f, -.13f)) b.Box(new(.06f, 1.7f, .03f), .01f, 1);
    });

    static readonly BrickShape storey = new("Storey of a tower", "oo", 3, static (b, size) =>
    {
        b.Body(size);
        b.Strip(0, size.Y * .5f, .72f, 1.1f, Palette.Poppy);
        b.Spot(0, size.Y * .56f, .2f, Palette.Honey, .12f);
    });

    static readonly BrickShape wall = new("Wall over the gate", "oooo", 2, static (b, size) =>
    {
        b.Body(size);
        Stones(b, (-1.1f, .3f), (.2f, .55f), (1.2f, .3f));
    });

    static readonly BrickShape battlement = new("Battlement", "oo", 2, static (b, size) =>
    {
        using (b.At(0, 0, 0)) b.Body(new(size.X + .36f, .5f), deep: Deep + .36f);
        for (int x = -1; x <= 1; x++)
            foreach (int z in stackalloc[] { -1, 1 })
                using (b.At(x * .74f, .4f, z * .75f)) b.Block(new(.42f, .62f, .4f), .09f);
        using (b.At(0, .4f, 0)) b.Block(new(1.1f, size.Y - .4f, 1.1f), .08f);
    });

    static readonly BrickShape roof = new("Pointed roof", "..", 5, static (b, size) =>
    {
        b.Revolve(32, .12f, new(0, 0), new(.84f, 0), new(.84f, .16f), new(.1f, size.Y - .5f), new(0, size.Y - .5f));
        b.In(Palette.Milk).Revolve(12, .03f, new(0, size.Y - .7f), new(.06f, size.Y - .7f),
            new(.05f, size.Y + .42f), new(0, size.Y + .42f));
        using (b.At(.36f, size.Y + .16f, 0))
            b.In(Palette.Honey).Extrude(b.Closed(.06f, new(-.34f, -.26f), new(.42f, 0), new(-.34f, .26f)), .1f, .04f);
    });

    static readonly BrickShape keep = new("Keep", "oo", 3, static (b, size) =>
    {
        b.Body(size);
        b.Pane(0, size.Y * .5f, .86f, .95f, Palette.Honey, .4f);
    });

    static void Stones(MeshBuilder b, params (float X, float Y)[] at)
    {
        foreach (var (x, y) in at) b.Strip(x, y, .46f, .24f, pale, .05f);
        b.Paint = Paint.Tinted;
    }

    public static readonly ModelPlan Plan = new("Castle", "fanfare",
        new(foot, stone, 0, 0),
        new(gate, stone, 2, 0),
        new(foot, stone, 6, 0),
        new(storey, stone, 0, 4),
        new(storey, stone, 6, 4),
        new(wall, stone, 2, 5),
        new(battlement, pale, 0, 7),
        new(keep, stone, 3, 7),
        new(battlement, pale, 6, 7),
        new(roof, blue, 0, 9),
        new(roof, blue, 6, 9),
        new(roof, Palette.Poppy, 3, 10));
}
