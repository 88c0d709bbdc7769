using static Mobbi.CreativeBuilding.Models.BrickParts;

namespace Mobbi.CreativeBuilding.Models;

static class Castle
{
    static readonly Colour stone = Palette.Milk.Mix(Palette.Plum, .26f);
    static readonly Colour pale = Palette.Milk.Mix(Palette.Plum, .12f);
    static readonly Colour blue = Palette.Ocean;

    static readonly BrickShape foot = new("Foot of a tower", pegs: "oo", layers: 4, static (mesh, size) =>
    {
        mesh.AddBody(size);
        AddStones(mesh, (-.42f, .3f), (.3f, .62f), (-.3f, 1.5f));
        AddArrowSlit(mesh, y: size.Y * .34f);
    });

    static readonly BrickShape gate = new("Castle gate", pegs: "oooo", layers: 5, static (mesh, size) =>
    {
        mesh.AddBody(size);
        AddStones(mesh, (-1.3f, .5f), (1.3f, 1.1f), (-1.25f, 1.9f), (1.1f, 2.1f));
        AddGateway(mesh);
    });

    static readonly BrickShape storey = new("Storey of a tower", pegs: "oo", layers: 3, static (mesh, size) =>
    {
        mesh.AddBody(size);
        mesh.AddStrip(0, size.Y * .5f, width: .72f, height: 1.1f, Palette.Poppy);
        mesh.AddSpot(0, size.Y * .56f, radius: .2f, Palette.Honey, thickness: .12f);
    });

    static readonly BrickShape wall = new("Wall over the gate", pegs: "oooo", layers: 2, static (mesh, size) =>
    {
        mesh.AddBody(size);
        AddStones(mesh, (-1.1f, .3f), (.2f, .55f), (1.2f, .3f));
    });

    static readonly BrickShape battlement = new("Battlement", pegs: "oo", layers: 2, static (mesh, size) =>
    {
        const float Overhang = .36f, FloorHeight = .4f;
        mesh.AddBody(new(size.X + Overhang, .5f), depth: Depth + Overhang);
        for (int x = -1; x <= 1; x++)
            foreach (int z in stackalloc[] { -1, 1 })
                using (mesh.PushTransform(x * .74f, FloorHeight, z * .75f)) mesh.AddStandingBox(new(.42f, .62f, .4f), edgeRadius: .09f);
        using (mesh.PushTransform(0, FloorHeight, 0)) mesh.AddStandingBox(new(1.1f, size.Y - FloorHeight, 1.1f), edgeRadius: .08f);
    });

    static readonly BrickShape roof = new("Pointed roof", pegs: "..", layers: 5, static (mesh, size) =>
    {
        mesh.AddRevolved(segments: 32, edgeRadius: .12f, new(0, 0), new(.84f, 0), new(.84f, .16f), new(.1f, size.Y - .5f),
            new(0, size.Y - .5f));
        AddFlag(mesh, y: size.Y);
    });

    static readonly BrickShape keep = new("Keep", pegs: "oo", layers: 3, static (mesh, size) =>
    {
        mesh.AddBody(size);
        mesh.AddPane(0, size.Y * .5f, width: .86f, height: .95f, Palette.Honey, cornerRadius: .4f);
    });

    static void AddStones(MeshBuilder mesh, params (float X, float Y)[] positions)
    {
        foreach (var (x, y) in positions) mesh.AddStrip(x, y, width: .46f, height: .24f, pale, thickness: .05f);
        mesh.SetPaint(Paint.Tinted);
    }

    static void AddArrowSlit(MeshBuilder mesh, float y)
    {
        using var _ = mesh.PushTransform(.2f, y, FrontZ);
        mesh.SetPaint(pale).AddBody(new(.52f, 1.02f), bottomLeftRadius: .1f, bottomRightRadius: .1f, topRightRadius: .25f,
            topLeftRadius: .25f, depth: .1f);
        mesh.SetPaint(Palette.Night.Mix(Palette.Plum, .3f));
        using (mesh.PushTransform(0, .08f, -.04f))
            mesh.AddBody(new(.34f, .86f), bottomLeftRadius: .05f, bottomRightRadius: .05f, topRightRadius: .16f,
                topLeftRadius: .16f, depth: .1f);
    }

    // Adds the castle's gateway: an arch with a wooden gate, which has two wings with a knob each.
    static void AddGateway(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, 0, FrontZ);
        mesh.SetPaint(Palette.Milk).AddBody(new(2.15f, 2), topRightRadius: 1, topLeftRadius: 1, depth: .14f);
        mesh.SetPaint(Palette.Cocoa);
        using (mesh.PushTransform(0, 0, -.04f)) mesh.AddBody(new(1.85f, 1.84f), topRightRadius: .9f, topLeftRadius: .9f, depth: .16f);
        mesh.SetPaint(Palette.Honey).ForBothSides(.22f, x => mesh.AddSphere(new(x, .85f, -.15f), radius: .1f, detail: 4));
        mesh.SetPaint(Palette.Night);
        using (mesh.PushTransform(0, .9f, -.13f)) mesh.AddBox(new(.06f, 1.7f, .03f), edgeRadius: .01f, steps: 1);
    }

    static void AddFlag(MeshBuilder mesh, float y)
    {
        mesh.SetPaint(Palette.Milk);
        mesh.AddRevolved(segments: 12, edgeRadius: .03f, new(0, y - .7f), new(.06f, y - .7f), new(.05f, y + .42f), new(0, y + .42f));
        mesh.SetPaint(Palette.Honey);
        using (mesh.PushTransform(.36f, y + .16f, 0))
            mesh.AddExtruded(mesh.RoundedOutline(.06f, new(-.34f, -.26f), new(.42f, 0), new(-.34f, .26f)), thickness: .1f,
                edgeRadius: .04f);
    }

    public static readonly ModelPlan Plan = ModelPlan.Stack("Castle", "fanfare",
        (foot, stone, X: 0),
        (gate, stone, X: 2),
        (foot, stone, X: 6),
        (storey, stone, X: 0),
        (storey, stone, X: 6),
        (wall, stone, X: 2),
        (battlement, pale, X: 0),
        (keep, stone, X: 3),
        (battlement, pale, X: 6),
        (roof, blue, X: 0),
        (roof, blue, X: 6),
        (roof, Palette.Poppy, X: 3));
}
