using static Mobbi.CreativeBuilding.Models.BrickParts;

namespace Mobbi.CreativeBuilding.Models;

static class Rocket
{
    static readonly Colour grey = Palette.Night.Mix(Palette.Milk, .45f);

    static readonly BrickShape engine = new("Rocket engine", pegs: "oo", layers: 2, static (mesh, size) =>
    {
        AddFlames(mesh);
        mesh.SetPaint(Paint.Tinted);
        using (mesh.PushTransform(0, .42f, 0)) mesh.AddBody(size - new Vector2(.1f, .42f), bottomLeftRadius: .18f, bottomRightRadius: .18f);
    });

    static readonly BrickShape leftFin = new("Left fin", pegs: ".", layers: 6, static (mesh, size) => AddFin(mesh, size));

    static readonly BrickShape rightFin = new("Right fin", pegs: ".", layers: 6, static (mesh, size) =>
    {
        using (mesh.PushScale(x: -1)) AddFin(mesh, size);
    });

    static readonly BrickShape hull = new("Rocket hull", pegs: "oooo", layers: 2, static (mesh, size) =>
    {
        mesh.AddBody(size);
        mesh.AddStrip(0, size.Y * .5f, size.X + .04f, height: .26f, Palette.Honey);
    });

    static readonly BrickShape cabin = new("Rocket cabin", pegs: "oooo", layers: 4, static (mesh, size) =>
    {
        mesh.AddBody(size);
        mesh.AddPorthole(0, size.Y * .52f, radius: .88f, Palette.Poppy);
        AddBear(mesh, y: size.Y * .47f);
        mesh.ForBothSides(size.X / 2 - .24f, x =>
        {
            for (int i = 0; i < 3; i++) mesh.AddSpot(x, .35f + i * (size.Y - .7f) / 2, radius: .08f, Palette.Sky, thickness: .05f);
        });
    });

    static readonly BrickShape nose = new("Rocket nose", pegs: ".oo.", layers: 3, static (mesh, size) =>
    {
        const float TipX = .72f, ShoulderY = .15f;
        Vector2 radii = new(size.X / 2 - TipX, size.Y - ShoulderY);
        int steps = mesh.GetStepCount(9, min: 4);
        mesh.AddBoard(Depth,
        [
            new(-size.X / 2, 0),
            new(size.X / 2, 0),
            .. GetArc(centre: new(TipX, ShoulderY), radii, startAngle: 0, endAngle: 90, steps),
            .. GetArc(centre: new(-TipX, ShoulderY), radii, startAngle: 90, endAngle: 180, steps),
        ]);
        mesh.AddStrip(0, .3f, size.X - .02f, height: .2f, Palette.Milk);
    });

    static readonly BrickShape star = new("Star", pegs: "..", layers: 3, static (mesh, size) =>
    {
        mesh.SetPaint(Palette.Milk)
            .AddRevolved(segments: 18, edgeRadius: .05f, new(0, 0), new(.3f, 0), new(.12f, .2f), new(.1f, .5f), new(0, .5f));
        mesh.SetPaint(Palette.Honey.WithGlow(.5f, coloured: true));
        var corners = Enumerable.Range(0, 10).Select(static i => Angle.Direction(90 + i * 36) * (i % 2 == 0 ? .8f : .42f));
        using (mesh.PushTransform(0, size.Y * .62f, 0))
            mesh.AddExtruded(mesh.RoundedOutline(.1f, [.. corners]), thickness: .5f, edgeRadius: .14f);
    });

    static void AddFin(MeshBuilder mesh, Vector2 size)
    {
        float right = size.X / 2;
        float left = -size.X / 2 - .5f;
        mesh.AddBoard(Depth * .5f, new(right, .9f), new(right, size.Y), new(.1f, size.Y - .5f), new(left, .9f), new(left, 0), new(.1f, 0));
    }

    static void AddFlames(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Carrot);
        for (int i = -1; i <= 1; i++) mesh.AddSphere(new(i * .38f, .2f, -.12f), new Vector3(.34f, .36f - .08f * i * i, .55f), detail: 6);
        mesh.SetPaint(Palette.Honey.WithGlow(.6f, coloured: true));
        mesh.AddSphere(new(0, .2f, -.4f), new Vector3(.34f, .28f, .36f), detail: 6);
    }

    // Adds a bear that looks out of the rocket's window.
    static void AddBear(MeshBuilder mesh, float y)
    {
        using var _ = mesh.PushTransform(0, y, FrontZ - .1f);
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Carrot, .3f)).AddSphere(default, new Vector3(.42f, .38f, .2f), detail: 6);
        AddPair(x: .32f, y: .34f, z: 0, radius: .14f, detail: 4);
        mesh.SetPaint(Palette.Straw).AddSphere(new(0, -.1f, -.15f), new Vector3(.2f, .15f, .12f), detail: 5);
        mesh.SetPaint(Palette.Night).AddSphere(new(0, -.03f, -.27f), radius: .06f, detail: 3);
        AddPair(x: .17f, y: .1f, z: -.18f, radius: .055f, detail: 3);

        void AddPair(float x, float y, float z, float radius, int detail) =>
            mesh.ForBothSides(x, side => mesh.AddSphere(new(side, y, z), radius, detail));
    }

    public static readonly ModelPlan Plan = ModelPlan.Stack("Rocket", "rocket_start",
        (leftFin, Palette.Poppy, X: 0),
        (engine, grey, X: 1),
        (engine, grey, X: 3),
        (rightFin, Palette.Poppy, X: 5),
        (hull, Palette.Ocean, X: 1),
        (cabin, Palette.Milk, X: 1),
        (nose, Palette.Poppy, X: 1),
        (star, Palette.Honey, X: 2));
}
