using static Mobbi.CreativeBuilding.Models.Parts;

namespace Mobbi.CreativeBuilding.Models;

static class LittleHouse
{
    static readonly Colour cream = Palette.Honey.Mix(Palette.Milk, .55f);
    static readonly Colour red = Palette.Poppy;

    static readonly BrickShape wall = new("Wall with a window", "oo", 5, static (mesh, size) =>
    {
        mesh.AddBody(size);
        mesh.AddPane(0, size.Y * .56f, 1.08f, 1.2f, Palette.Milk, round: .3f);
        mesh.AddStrip(0, size.Y * .56f, .09f, 1.1f, Palette.Milk, thickness: .2f);
        mesh.AddStrip(0, size.Y * .56f, 1, .09f, Palette.Milk, thickness: .2f);
        mesh.AddStrip(0, size.Y * .24f, 1.2f, .26f, Palette.Carrot, thickness: .34f);
        for (int i = -1; i <= 1; i++)
            mesh.SetPaint(i == 0 ? Palette.Blossom : Palette.Poppy)
                .AddSphere(new(i * .38f, size.Y * .24f + .2f, FrontZ - .12f), .16f, detail: 4);
    });

    static readonly BrickShape door = new("House door", "oo", 5, static (mesh, size) =>
    {
        mesh.AddBody(size);
        using var _ = mesh.PushTransform(0, 0, FrontZ);
        mesh.SetPaint(Palette.Milk).AddBody(new(1.3f, 2), lowLeft: 0, lowRight: 0, highRight: .62f, highLeft: .62f, depth: .16f);
        mesh.SetPaint(Palette.Lagoon);
        using (mesh.PushTransform(0, 0, -.05f))
            mesh.AddBody(new(1.06f, 1.86f), lowLeft: 0, lowRight: 0, highRight: .52f, highLeft: .52f, depth: .18f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(.32f, .85f, -.17f), .1f, detail: 4);
        using (mesh.PushTransform(0, 1.32f, -.1f)) mesh.SetPaint(WindowsAndDoors.Pane).AddUprightDisc(.22f, .08f, edge: .03f);
    });

    static readonly BrickShape beam = new("Beam", "oooooo", 1, static (mesh, size) => mesh.AddBody(size));

    static readonly BrickShape leftRoof = new("Left half of a roof", "..o", 4, static (mesh, size) => AddRoof(mesh, size));

    static readonly BrickShape rightRoof = new("Right half of a roof", "o..", 4, static (mesh, size) =>
    {
        using (mesh.PushScale(x: -1)) AddRoof(mesh, size);
    });

    static readonly BrickShape chimney = new("Chimney", "..", 3, static (mesh, size) =>
    {
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Poppy, .4f)).AddBody(new(1.05f, size.Y * .75f), depth: 1);
        using (mesh.PushTransform(0, size.Y * .62f, 0)) mesh.SetPaint(Palette.Milk).AddBody(new(1.3f, .3f), depth: 1.25f);
        mesh.SetPaint(Palette.Milk.Mix(Palette.Sky, .1f)).AddSphere(new(.1f, size.Y + .1f, 0), .3f, detail: 5);
        mesh.AddSphere(new(.42f, size.Y + .46f, 0), .4f, detail: 6);
    });

    static void AddRoof(MeshBuilder mesh, Vector2 size)
    {
        float half = size.X / 2;
        mesh.AddBoard(Depth, new(-half, 0), new(half, 0), new(half, size.Y), new(half - Grid.PegSpacing * .8f, size.Y), new(-half, .4f));
        // The tiles extend beyond the edge of the roof.
        mesh.SetPaint(red);
        float ridge = half - Grid.PegSpacing * .86f;
        using (mesh.PushTransform(0, .18f, 0)) mesh.AddBoard(Depth + .3f, new(half, size.Y - .42f), new(half, size.Y - .1f),
            new(ridge, size.Y - .1f), new(-half - .38f, .18f), new(-half - .38f, -.16f), new(ridge, size.Y - .42f));
    }

    public static readonly ModelPlan Plan =
        new("Little house", "doorbell", new(wall, cream, 0, 0), new(door, cream, 2, 0), new(wall, cream, 4, 0),
            new(beam, Palette.Milk, 0, 5), new(leftRoof, cream, 0, 6), new(rightRoof, cream, 3, 6), new(chimney, Palette.Poppy, 2, 10));
}
