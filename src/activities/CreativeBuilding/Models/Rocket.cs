using static Mobbi.CreativeBuilding.Models.Parts;

namespace Mobbi.CreativeBuilding.Models;

static class Rocket
{
    static readonly BrickShape engine = new("Rocket engine", "oo", 2, static (mesh, size) =>
    {
        mesh.SetPaint(Palette.Carrot);
        for (int i = -1; i <= 1; i++) mesh.AddSphere(new(i * .38f, .2f, -.12f), new Vector3(.34f, .36f - .08f * i * i, .55f), detail: 6);
        mesh.SetPaint(Palette.Honey.WithGlow(.6f, coloured: true)).AddSphere(new(0, .2f, -.4f), new Vector3(.34f, .28f, .36f), detail: 6);
        mesh.Paint = Paint.Tinted;
        using (mesh.PushTransform(0, .42f, 0)) mesh.AddBody(size - new Vector2(.1f, .42f), lowLeft: .18f, lowRight: .18f);
    });

    static readonly BrickShape leftFin = new("Left fin", ".", 6, static (mesh, size) => AddFin(mesh, size));

    static readonly BrickShape rightFin = new("Right fin", ".", 6, static (mesh, size) =>
    {
        using (mesh.PushScale(x: -1)) AddFin(mesh, size);
    });

    static readonly BrickShape hull = new("Rocket hull", "oooo", 2, static (mesh, size) =>
    {
        mesh.AddBody(size);
        mesh.AddStrip(0, size.Y * .5f, size.X + .04f, .26f, Palette.Honey);
    });

    static readonly BrickShape cabin = new("Rocket cabin", "oooo", 5, static (mesh, size) =>
    {
        mesh.AddBody(size);
        mesh.AddPorthole(0, size.Y * .52f, .88f, Palette.Poppy);
        // A bear looks out of the window.
        using (mesh.PushTransform(0, size.Y * .47f, FrontZ - .1f))
        {
            mesh.SetPaint(Palette.Cocoa.Mix(Palette.Carrot, .3f)).AddSphere(default, new Vector3(.42f, .38f, .2f), detail: 6);
            mesh.ForBothSides(.32f, x => mesh.AddSphere(new(x, .34f, 0), .14f, detail: 4));
            mesh.SetPaint(Palette.Straw).AddSphere(new(0, -.1f, -.15f), new Vector3(.2f, .15f, .12f), detail: 5);
            mesh.SetPaint(Palette.Night).AddSphere(new(0, -.03f, -.27f), .06f, detail: 3);
            mesh.ForBothSides(.17f, x => mesh.AddSphere(new(x, .1f, -.18f), .055f, detail: 3));
        }
        mesh.ForBothSides(size.X / 2 - .24f, x =>
        {
            for (int i = 0; i < 3; i++) mesh.AddSpot(x, .35f + i * (size.Y - .7f) / 2, .08f, Palette.Sky, thickness: .05f);
        });
    });

    static readonly BrickShape nose = new("Rocket nose", ".oo.", 4, static (mesh, size) =>
    {
        Vector2 round = new(size.X / 2 - .72f, size.Y - .15f);
        mesh.AddBoard(Depth, [new(-size.X / 2, 0), new(size.X / 2, 0), .. Angle.DirectionsBetween(0, 90, mesh.GetStepCount(9, min: 4))
            .Select(direction => new Vector2(.72f, .15f) + direction * round), .. Angle.DirectionsBetween(90, 180,
                mesh.GetStepCount(9, min: 4)).Select(direction => new Vector2(-.72f, .15f) + direction * round)]);
        mesh.AddStrip(0, .3f, size.X - .02f, .2f, Palette.Milk);
    });

    static readonly BrickShape star = new("Star", "..", 3, static (mesh, size) =>
    {
        mesh.SetPaint(Palette.Milk).AddRevolved(18, .05f, new(0, 0), new(.3f, 0), new(.12f, .2f), new(.1f, .5f), new(0, .5f));
        mesh.Paint = Palette.Honey.WithGlow(.5f, coloured: true);
        using (mesh.PushTransform(0, size.Y * .62f, 0))
            mesh.AddExtruded(mesh.RoundedOutline(.1f,
                [.. Enumerable.Range(0, 10).Select(i => Angle.Direction(90 + i * 36) * (i % 2 == 0 ? .8f : .42f))]),
                .5f, .14f);
    });

    static void AddFin(MeshBuilder mesh, Vector2 size) => mesh.AddBoard(Depth * .5f,
        new(size.X / 2, .9f), new(size.X / 2, size.Y), new(.1f, size.Y - .5f), new(-size.X / 2 - .5f, .9f),
        new(-size.X / 2 - .5f, 0), new(.1f, 0));

    public static readonly ModelPlan Plan =
        new("Rocket", "rocket_start", new(leftFin, Palette.Poppy, 0, 0), new(engine, Palette.Night.Mix(Palette.Milk, .45f), 1, 0),
            new(engine, Palette.Night.Mix(Palette.Milk, .45f), 3, 0), new(rightFin, Palette.Poppy, 5, 0), new(hull, Palette.Ocean, 1, 2),
            new(cabin, Palette.Milk, 1, 4), new(nose, Palette.Poppy, 1, 9), new(star, Palette.Honey, 2, 13));
}
