using static Mobbi.CreativeBuilding.Models.BrickParts;

namespace Mobbi.CreativeBuilding.Models;

static class Ship
{
    static readonly Colour red = Palette.Poppy;

    static readonly BrickShape bow = new("Bow", pegs: "ooo", layers: 3, static (mesh, size) =>
    {
        float right = size.X / 2;
        float left = -right;
        mesh.AddBoard(Depth,
            new(left + .8f, 0), new(right, 0), new(right, size.Y), new(left - .45f, size.Y), new(left - .1f, size.Y * .55f));
        AddWaterline(mesh, left + .55f, right);
        mesh.AddEye(.1f, size.Y * .62f, radius: .27f);
        mesh.AddSmile(-.3f, size.Y * .36f, width: .6f, depth: .14f);
    });

    static readonly BrickShape side = new("Side of a ship", pegs: "ooo", layers: 3, static (mesh, size) =>
    {
        mesh.AddBody(size);
        AddWaterline(mesh, -size.X / 2, size.X / 2);
        AddPortholes(mesh, y: size.Y * .6f, count: 2);
    });

    static readonly BrickShape stern = new("Stern", pegs: "ooo", layers: 3, static (mesh, size) =>
    {
        float right = size.X / 2;
        float left = -right;
        mesh.AddBoard(Depth,
        [
            new(left, 0),
            .. mesh.GetRoundedCorner(new(right, 0), radius: .7f, startAngle: -90),
            new(right + .25f, size.Y),
            new(left, size.Y),
        ]);
        AddWaterline(mesh, left, right - .2f);
        AddPortholes(mesh, y: size.Y * .6f, count: 1);
    });

    static readonly BrickShape cabin = new("Ship's cabin", pegs: "ooooo", layers: 3, static (mesh, size) =>
    {
        mesh.AddBody(size, topRightRadius: .2f, topLeftRadius: .2f);
        mesh.DrawInRow(3, spacing: 1.2f, _ => mesh.AddPane(0, size.Y * .5f, width: .8f, height: .76f, Palette.Ocean, cornerRadius: .2f));
    });

    static readonly BrickShape bridge = new("Ship's bridge", pegs: "ooo", layers: 2, static (mesh, size) =>
    {
        mesh.AddBody(size, topRightRadius: .25f, topLeftRadius: .25f);
        mesh.AddPane(0, size.Y * .55f, width: 1.9f, height: .56f, Palette.Ocean, cornerRadius: .16f);
    });

    static readonly BrickShape funnel = new("Ship's funnel", pegs: "..", layers: 4, static (mesh, size) =>
    {
        float openingY = size.Y - .3f;
        Vector2[] profile =
            [new(0, 0), new(.56f, 0), new(.5f, size.Y), new(.36f, size.Y), new(.34f, openingY), new(0, openingY)];
        mesh.AddRevolved(segments: 30, edgeRadius: .08f, profile);
        using (mesh.PushTransform(0, size.Y * .42f, 0)) DrawFunnelBand(mesh);
        using (mesh.PushTransform(0, size.Y, 0)) DrawSmoke(mesh);
    });

    static readonly BrickShape mast = new("Mast with a flag", pegs: ".", layers: 7, static (mesh, size) =>
    {
        Vector2[] poleProfile = [new(0, 0), new(.34f, 0), new(.12f, .22f), new(.09f, size.Y), new(0, size.Y)];
        mesh.SetPaint(Palette.Straw).AddRevolved(segments: 18, edgeRadius: .06f, poleProfile);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, size.Y, 0), radius: .15f, detail: 4);
        mesh.SetPaint(Paint.Tinted);
        using (mesh.PushTransform(.66f, size.Y - .55f, 0)) DrawFlag(mesh);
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
        Vector3 body = new(0, .42f, 0), head = new(-.32f, .84f, 0), wings = new(.16f, .48f, 0);
        Vector3 beak = new(-.62f, .8f, 0), eye = new(-.4f, .9f, -.2f);
        mesh.SetPaint(Palette.Milk).AddSphere(body, new Vector3(.46f, .32f, .34f), detail: 7);
        mesh.AddSphere(head, radius: .26f, detail: 6);
        mesh.SetPaint(Palette.Sky.Mix(Palette.Night, .2f)).AddSphere(wings, new Vector3(.4f, .2f, .4f), detail: 6);
        mesh.SetPaint(Palette.Carrot).AddSphere(beak, new Vector3(.16f, .07f, .08f), detail: 4);
        mesh.SetPaint(Palette.Night).AddSphere(eye, radius: .055f, detail: 3);
    });

    static void AddWaterline(MeshBuilder mesh, float left, float right) =>
        mesh.AddStrip((left + right) / 2, .17f, right - left, height: .3f, Palette.Milk, thickness: .05f);

    static void AddPortholes(MeshBuilder mesh, float y, int count) =>
        mesh.DrawInRow(count, spacing: 1.1f, _ => mesh.AddPorthole(0, y, radius: .29f, Palette.Honey));

    static void DrawFunnelBand(MeshBuilder mesh) => mesh.SetPaint(Palette.Milk)
        .AddRevolved(segments: 30, edgeRadius: .05f, new(0, 0), new(.57f, 0), new(.56f, .42f), new(0, .42f));

    static void DrawSmoke(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddSphere(new(.2f, .2f, 0), radius: .36f, detail: 5);
        mesh.AddSphere(new(.66f, .62f, 0), radius: .48f, detail: 6);
    }

    static void DrawFlag(MeshBuilder mesh)
    {
        Vector2[] outline =
        [
            new(-.6f, -.42f), new(.1f, -.34f), new(.7f, -.42f), new(.5f, 0),
            new(.7f, .4f), new(.1f, .46f), new(-.6f, .4f),
        ];
        mesh.AddExtruded(mesh.RoundedOutline(.08f, outline), thickness: .12f, edgeRadius: .04f);
    }

    public static readonly ModelPlan Plan = ModelPlan.Stack("Ship", "ship_horn",
        (bow, red, X: 0),
        (side, red, X: 3),
        (stern, red, X: 6),
        (mast, Palette.Leaf, X: 1),
        (cabin, Palette.Milk, X: 2),
        (lifeboat, Palette.Carrot, X: 7),
        (bridge, Palette.Milk, X: 2),
        (funnel, Palette.Poppy, X: 5),
        (gull, Palette.Milk, X: 3));
}
