using static Mobbi.CreativeBuilding.Models.BrickParts;

namespace Mobbi.CreativeBuilding.Models;

static class Duck
{
    static readonly Colour yellow = Palette.Honey;
    static readonly Colour amber = Palette.Honey.Mix(Palette.Carrot, .5f);

    static readonly BrickShape belly = new("Duck's belly", pegs: "oooooo", layers: 3,
        static (mesh, size) => mesh.AddBody(size, bottomLeftRadius: 1.2f, bottomRightRadius: 1.1f));

    static readonly BrickShape back = new("Duck's back", pegs: "oooo.", layers: 3, static (mesh, size) =>
    {
        mesh.AddBody(size, topRightRadius: .6f, topLeftRadius: .5f);
        AddWing(mesh, y: size.Y * .46f);
    });

    static readonly BrickShape tail = new("Duck's tail", pegs: ".", layers: 2, static (mesh, size) =>
    {
        float left = -size.X / 2;
        mesh.AddBoard(Depth * .8f,
        [
            new(left, 0),
            new(.1f, 0),
            .. GetArc(centre: new(.1f, 1), radii: new(.75f, 1), startAngle: -80, endAngle: 0, mesh.GetStepCount(7, min: 3)),
            new(.45f, 1.35f),
            new(-.1f, 1),
            new(left, .85f),
        ]);
    });

    static readonly BrickShape head = new("Duck's head", pegs: ".oo.", layers: 5, static (mesh, size) =>
    {
        mesh.AddBody(size, bottomLeftRadius: .9f, bottomRightRadius: 1, topRightRadius: 1.15f, topLeftRadius: 1.15f);
        mesh.AddEye(-.42f, size.Y * .58f, radius: .36f);
        mesh.AddSpot(.42f, size.Y * .34f, radius: .27f, Palette.Carrot.Mix(Palette.Blossom, .5f), thickness: .03f);
        AddBill(mesh, x: -size.X / 2 - .15f, y: size.Y * .4f);
    });

    static readonly BrickShape hat = new("Sailor's hat", pegs: "..", layers: 2, static (mesh, _) =>
    {
        Vector2[] crownProfile = [new(0, 0), new(.6f, 0), new(.66f, .5f), new(.5f, .78f), new(0, .86f)];
        Vector2[] brimProfile = [new(.5f, .02f), new(.78f, .02f), new(.92f, .5f), new(.74f, .5f), new(.6f, .3f)];
        Vector3 pompomPosition = new(0, .94f, 0);
        mesh.SetPaint(Palette.Ocean).AddRevolved(segments: 30, edgeRadius: .1f, crownProfile);
        mesh.SetPaint(Palette.Milk).AddRevolved(segments: 30, edgeRadius: .1f, brimProfile);
        mesh.SetPaint(Palette.Poppy).AddSphere(pompomPosition, radius: .19f, detail: 5);
    });

    static void AddWing(MeshBuilder mesh, float y)
    {
        using var _ = mesh.PushTransform(.5f, y, FrontZ - .02f);
        mesh.SetPaint(amber).AddSphere(default, new Vector3(1.05f, .52f, .2f), detail: 8);
        mesh.AddSphere(new(.85f, .22f, 0), new Vector3(.42f, .24f, .16f), detail: 5);
        mesh.AddSphere(new(.8f, -.12f, 0), new Vector3(.42f, .2f, .15f), detail: 5);
    }

    static void AddBill(MeshBuilder mesh, float x, float y)
    {
        using var _ = mesh.PushTransform(x, y, 0);
        mesh.SetPaint(Palette.Carrot);
        mesh.AddSphere(new(-.2f, .12f, 0), new Vector3(.62f, .2f, .62f), detail: 8);
        mesh.AddSphere(new(-.06f, -.14f, 0), new Vector3(.5f, .15f, .5f), detail: 7);
    }

    public static readonly ModelPlan Plan = ModelPlan.Stack("Duck", "duck_quack",
        (belly, yellow, X: 0),
        (back, yellow, X: 0),
        (tail, yellow, X: 5),
        (head, yellow, X: 0),
        (hat, Palette.Milk, X: 1));
}
