using static Mobbi.CreativeBuilding.Models.BrickParts;

namespace Mobbi.CreativeBuilding.Models;

static class Ship
{
    static readonly Colour red = Palette.Poppy;

    static readonly BrickShape bow = new("Bow", pegs: "ooo", layers: 3, static (mesh, size) =>
    {
        float half = size.X / 2;
        mesh.AddBoard(Depth, new(-half + .8f, 0), new(half, 0), new(half, size.Y), new(-half - .45f, size.Y),
            new(-half - .1f, size.Y * .55f));
        AddWaterline(mesh, size, half, -half + .55f);
        mesh.AddEye(.1f, size.Y * .62f, radius: .27f);
        mesh.AddSmile(-.3f, size.Y * .36f, width: .6f, depth: .14f);
    });

    static readonly BrickShape side = new("Side of a ship", pegs: "ooo", layers: 3, static (mesh, size) =>
    {
        mesh.AddBody(size);
        AddWaterline(mesh, size, size.X / 2, -size.X / 2);
        mesh.AddPorthole(-.55f, size.Y * .6f, radius: .29f, Palette.Honey);
        mesh.AddPorthole(.55f, size.Y * .6f, radius: .29f, Palette.Honey);
    });

    static readonly BrickShape stern = new("Stern", pegs: "ooo", layers: 3, static (mesh, size) =>
    {
        float half = size.X / 2;
        mesh.AddBoard(Depth,
        [
            new(-half, 0),
            .. mesh.GetRoundedCorner(new(half, 0), radius: .7f, startAngle: -90),
            new(half + .25f, size.Y),
            new(-half, size.Y),
        ]);
        AddWaterline(mesh, size, half - .2f, -half);
        mesh.AddPorthole(0, size.Y * .6f, radius: .29f, Palette.Honey);
    });

    static readonly BrickShape cabin = new("Ship's cabin", pegs: "ooooo", layers: 3, static (mesh, size) =>
    {
        mesh.AddBody(size, topRightRadius: .2f, topLeftRadius: .2f);
        for (int i = -1; i <= 1; i++) mesh.AddPane(i * 1.2f, size.Y * .5f, width: .8f, height: .76f, Palette.Ocean, cornerRadius: .2f);
    });

    static readonly BrickShape bridge = new("Ship's bridge", pegs: "ooo", layers: 2, static (mesh, size) =>
    {
        mesh.AddBody(size, topRightRadius: .25f, topLeftRadius: .25f);
        mesh.AddPane(0, size.Y * .55f, width: 1.9f, height: .56f, Palette.Ocean, cornerRadius: .16f);
    });

    static readonly BrickShape funnel = new("Ship's funnel", pegs: "..", layers: 4, static (mesh, size) =>
    {
        mesh.AddRevolved(segments: 30, edgeRadius: .08f, new(0, 0), new(.56f, 0), new(.5f, size.Y), new(.36f, size.Y),
            new(.34f, size.Y - .3f), new(0, size.Y - .3f));
        AddBand(mesh, size);
        AddSmoke(mesh, size);
    });

    static readonly BrickShape mast = new("Mast with a flag", pegs: ".", layers: 7, static (mesh, size) =>
    {
        mesh.SetPaint(Palette.Straw)
            .AddRevolved(segments: 18, edgeRadius: .06f, new(0, 0), new(.34f, 0), new(.12f, .22f), new(.09f, size.Y), new(0, size.Y));
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, size.Y, 0), radius: .15f, detail: 4);
        mesh.SetPaint(Paint.Tinted);
        AddFlag(mesh, y: size.Y - .55f);
    });

    static readonly BrickShape lifeboat = new("Lifeboat", pegs: "..", layers: 2, static (mesh, _) =>
    {
        const float HalfWidth = .82f, RimY = .72f;
        var hull = GetArc(centre: new(0, .66f), radii: new(.75f, .62f), startAngle: 200, endAngle: 340, mesh.GetStepCount(9, min: 4));
        mesh.AddBoard(Depth * .7f, [new(-HalfWidth, RimY), .. hull, new(HalfWidth, RimY)]);
        using (mesh.PushTransform(0, .6f, 0)) mesh.SetPaint(Palette.Milk).AddBody(new(1.7f, .17f), depth: Depth * .76f);
    });

    static readonly BrickShape gull = new("Gull", pegs: ".", layers: 2, static (mesh, _) =>
    {
        mesh.SetPaint(Palette.Milk).AddSphere(new(0, .42f, 0), new Vector3(.46f, .32f, .34f), detail: 7);
        mesh.AddSphere(new(-.32f, .84f, 0), radius: .26f, detail: 6);
        mesh.SetPaint(Palette.Sky.Mix(Palette.Night, .2f)).AddSphere(new(.16f, .48f, 0), new Vector3(.4f, .2f, .4f), detail: 6);
        mesh.SetPaint(Palette.Carrot).AddSphere(new(-.62f, .8f, 0), new Vector3(.16f, .07f, .08f), detail: 4);
        mesh.SetPaint(Palette.Night).AddSphere(new(-.4f, .9f, -.2f), radius: .055f, detail: 3);
    });

    static void AddWaterline(MeshBuilder mesh, Vector2 size, float right, float left) =>
        mesh.AddStrip((left + right) / 2, .17f, right - left, height: .3f, Palette.Milk, thickness: .05f);

    static void AddBand(MeshBuilder mesh, Vector2 size)
    {
        using var _ = mesh.PushTransform(0, size.Y * .42f, 0);
        mesh.SetPaint(Palette.Milk).AddRevolved(segments: 30, edgeRadius: .05f, new(0, 0), new(.57f, 0), new(.56f, .42f), new(0, .42f));
    }

    static void AddSmoke(MeshBuilder mesh, Vector2 size)
    {
        mesh.SetPaint(Palette.Milk).AddSphere(new(.2f, size.Y + .2f, 0), radius: .36f, detail: 5);
        mesh.AddSphere(new(.66f, size.Y + .62f, 0), radius: .48f, detail: 6);
    }

    static void AddFlag(MeshBuilder mesh, float y)
    {
        using var _ = mesh.PushTransform(.66f, y, 0);
        Vector2[] outline =
        [
            new(-.6f, -.42f), new(.1f, -.34f), new(.7f, -.42f), new(.5f, 0),
            new(.7f, .4f), new(.1f, .46f), new(-.6f, .4f),
        ];
        mesh.AddExtruded(mesh.RoundedOutline(.08f, outline), thickness: .12f, edgeRadius: .04f);
    }

    public static readonly ModelPlan Plan = new("Ship", "ship_horn", new(bow, red, X: 0, Layer: 0), new(side, red, X: 3, Layer: 0),
        new(stern, red, X: 6, Layer: 0), new(mast, Palette.Leaf, X: 1, Layer: 3), new(cabin, Palette.Milk, X: 2, Layer: 3),
        new(lifeboat, Palette.Carrot, X: 7, Layer: 3), new(bridge, Palette.Milk, X: 2, Layer: 6),
        new(funnel, Palette.Poppy, X: 5, Layer: 6), new(gull, Palette.Milk, X: 3, Layer: 8));
}
