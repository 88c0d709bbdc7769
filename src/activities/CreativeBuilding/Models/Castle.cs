using static Mobbi.CreativeBuilding.Models.Parts;

namespace Mobbi.CreativeBuilding.Models;

static class Castle
{
    static readonly Colour stone = Palette.Milk.Mix(Palette.Plum, .26f);
    static readonly Colour pale = Palette.Milk.Mix(Palette.Plum, .12f);
    static readonly Colour blue = Palette.Ocean;

    static readonly BrickShape foot = new("Foot of a tower", "oo", 4, static (mesh, size) =>
    {
        mesh.AddBody(size);
        AddStones(mesh, (-.42f, .3f), (.3f, .62f), (-.3f, 1.5f));
        using var _ = mesh.PushTransform(.2f, size.Y * .34f, FrontZ);
        mesh.SetPaint(pale).AddBody(new(.52f, 1.02f), lowLeft: .1f, lowRight: .1f, highRight: .25f, highLeft: .25f, depth: .1f);
        using (mesh.PushTransform(0, .08f, -.04f))
            mesh.SetPaint(Palette.Night.Mix(Palette.Plum, .3f))
                .AddBody(new(.34f, .86f), lowLeft: .05f, lowRight: .05f, highRight: .16f, highLeft: .16f, depth: .1f);
    });

    static readonly BrickShape gate = new("Castle gate", "oooo", 5, static (mesh, size) =>
    {
        mesh.AddBody(size);
        AddStones(mesh, (-1.3f, .5f), (1.3f, 1.1f), (-1.25f, 1.9f), (1.1f, 2.1f));
        using var _ = mesh.PushTransform(0, 0, FrontZ);
        mesh.SetPaint(Palette.Milk).AddBody(new(2.15f, 2), lowLeft: 0, lowRight: 0, highRight: 1, highLeft: 1, depth: .14f);
        mesh.SetPaint(Palette.Cocoa);
        using (mesh.PushTransform(0, 0, -.04f))
            mesh.AddBody(new(1.85f, 1.84f), lowLeft: 0, lowRight: 0, highRight: .9f, highLeft: .9f, depth: .16f);
        mesh.SetPaint(Palette.Honey);
        mesh.ForBothSides(.22f, x => mesh.AddSphere(new(x, .85f, -.15f), .1f, detail: 4));
        mesh.SetPaint(Palette.Night);
        using (mesh.PushTransform(0, .9f, -.13f)) mesh.AddBox(new(.06f, 1.7f, .03f), .01f, steps: 1);
    });

    static readonly BrickShape storey = new("Storey of a tower", "oo", 3, static (mesh, size) =>
    {
        mesh.AddBody(size);
        mesh.AddStrip(0, size.Y * .5f, .72f, 1.1f, Palette.Poppy);
        mesh.AddSpot(0, size.Y * .56f, .2f, Palette.Honey, thickness: .12f);
    });

    static readonly BrickShape wall = new("Wall over the gate", "oooo", 2, static (mesh, size) =>
    {
        mesh.AddBody(size);
        AddStones(mesh, (-1.1f, .3f), (.2f, .55f), (1.2f, .3f));
    });

    static readonly BrickShape battlement = new("Battlement", "oo", 2, static (mesh, size) =>
    {
        using (mesh.PushTransform(0, 0, 0)) mesh.AddBody(new(size.X + .36f, .5f), depth: Depth + .36f);
        for (int x = -1; x <= 1; x++)
            foreach (int z in stackalloc[] { -1, 1 })
                using (mesh.PushTransform(x * .74f, .4f, z * .75f)) mesh.AddStandingBox(new(.42f, .62f, .4f), .09f);
        using (mesh.PushTransform(0, .4f, 0)) mesh.AddStandingBox(new(1.1f, size.Y - .4f, 1.1f), .08f);
    });

    static readonly BrickShape roof = new("Pointed roof", "..", 5, static (mesh, size) =>
    {
        mesh.AddRevolved(32, .12f, new(0, 0), new(.84f, 0), new(.84f, .16f), new(.1f, size.Y - .5f), new(0, size.Y - .5f));
        mesh.SetPaint(Palette.Milk).AddRevolved(12, .03f, new(0, size.Y - .7f), new(.06f, size.Y - .7f),
            new(.05f, size.Y + .42f), new(0, size.Y + .42f));
        using (mesh.PushTransform(.36f, size.Y + .16f, 0))
            mesh.SetPaint(Palette.Honey)
                .AddExtruded(mesh.RoundedOutline(.06f, new(-.34f, -.26f), new(.42f, 0), new(-.34f, .26f)), .1f, .04f);
    });

    static readonly BrickShape keep = new("Keep", "oo", 3, static (mesh, size) =>
    {
        mesh.AddBody(size);
        mesh.AddPane(0, size.Y * .5f, .86f, .95f, Palette.Honey, round: .4f);
    });

    static void AddStones(MeshBuilder mesh, params (float X, float Y)[] at)
    {
        foreach (var (x, y) in at) mesh.AddStrip(x, y, .46f, .24f, pale, thickness: .05f);
        mesh.Paint = Paint.Tinted;
    }

    public static readonly ModelPlan Plan = new("Castle", "fanfare", new(foot, stone, 0, 0), new(gate, stone, 2, 0), new(foot, stone, 6, 0),
        new(storey, stone, 0, 4), new(storey, stone, 6, 4), new(wall, stone, 2, 5), new(battlement, pale, 0, 7), new(keep, stone, 3, 7),
        new(battlement, pale, 6, 7), new(roof, blue, 0, 9), new(roof, blue, 6, 9), new(roof, Palette.Poppy, 3, 10));
}
