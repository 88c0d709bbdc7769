using static Mobbi.CreativeBuilding.Models.BrickParts;

namespace Mobbi.CreativeBuilding.Models;

static class LittleHouse
{
    static readonly Colour cream = Palette.Honey.Mix(Palette.Milk, .55f);
    static readonly Colour red = Palette.Poppy;

    static readonly BrickShape wall = new("Wall with a window", pegs: "oo", layers: 5, static (mesh, size) =>
    {
        mesh.AddBody(size);
        AddWindow(mesh, y: size.Y * .56f);
        AddFlowerBox(mesh, y: size.Y * .24f);
    });

    static readonly BrickShape door = new("House door", pegs: "oo", layers: 5, static (mesh, size) =>
    {
        mesh.AddBody(size);
        AddDoor(mesh);
    });

    static readonly BrickShape beam = new("Beam", pegs: "oooooo", layers: 1, static (mesh, size) => mesh.AddBody(size));

    static readonly BrickShape leftRoof = new("Left half of a roof", pegs: "..o", layers: 4, static (mesh, size) => AddRoof(mesh, size));

    static readonly BrickShape rightRoof = new("Right half of a roof", pegs: "o..", layers: 4, static (mesh, size) =>
    {
        using (mesh.PushScale(x: -1)) AddRoof(mesh, size);
    });

    static readonly BrickShape chimney = new("Chimney", pegs: "..", layers: 3, static (mesh, size) =>
    {
        AddStack(mesh, height: size.Y * .75f);
        AddStackRim(mesh, y: size.Y * .62f);
        AddSmoke(mesh, y: size.Y);
    });

    static void AddStack(MeshBuilder mesh, float height) =>
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Poppy, .4f)).AddBody(new(1.05f, height), depth: 1);

    static void AddStackRim(MeshBuilder mesh, float y)
    {
        using var _ = mesh.PushTransform(0, y, 0);
        mesh.SetPaint(Palette.Milk).AddBody(new(1.3f, .3f), depth: 1.25f);
    }

    static void AddSmoke(MeshBuilder mesh, float y)
    {
        mesh.SetPaint(Palette.Milk.Mix(Palette.Sky, .1f)).AddSphere(new(.1f, y + .1f, 0), radius: .3f, detail: 5);
        mesh.AddSphere(new(.42f, y + .46f, 0), radius: .4f, detail: 6);
    }

    static void AddWindow(MeshBuilder mesh, float y)
    {
        mesh.AddPane(0, y, width: 1.08f, height: 1.2f, Palette.Milk, cornerRadius: .3f);
        mesh.AddStrip(0, y, width: .09f, height: 1.1f, Palette.Milk, thickness: .2f);
        mesh.AddStrip(0, y, width: 1, height: .09f, Palette.Milk, thickness: .2f);
    }

    static void AddFlowerBox(MeshBuilder mesh, float y)
    {
        mesh.AddStrip(0, y, width: 1.2f, height: .26f, Palette.Carrot, thickness: .34f);
        for (int i = -1; i <= 1; i++)
        {
            mesh.SetPaint(i == 0 ? Palette.Blossom : Palette.Poppy);
            mesh.AddSphere(new(i * .38f, y + .2f, FrontZ - .12f), radius: .16f, detail: 4);
        }
    }

    static void AddDoor(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, 0, FrontZ);
        mesh.SetPaint(Palette.Milk).AddBody(new(1.3f, 2), topRightRadius: .62f, topLeftRadius: .62f, depth: .16f);
        mesh.SetPaint(Palette.Lagoon);
        using (mesh.PushTransform(0, 0, -.05f)) mesh.AddBody(new(1.06f, 1.86f), topRightRadius: .52f, topLeftRadius: .52f, depth: .18f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(.32f, .85f, -.17f), radius: .1f, detail: 4);
        mesh.SetPaint(WindowsAndDoors.PanePaint);
        using (mesh.PushTransform(0, 1.32f, -.1f)) mesh.AddUprightDisc(radius: .22f, thickness: .08f, edgeRadius: .03f);
    }

    // Adds the left half of the house's roof. Its tiles extend beyond the edge of the brick.
    static void AddRoof(MeshBuilder mesh, Vector2 size)
    {
        float half = size.X / 2;
        mesh.AddBoard(Depth, new(-half, 0), new(half, 0), new(half, size.Y), new(half - Grid.PegSpacing * .8f, size.Y), new(-half, .4f));

        float ridgeX = half - Grid.PegSpacing * .86f;
        float eavesX = -half - .38f;
        float upperY = size.Y - .1f;
        float lowerY = size.Y - .42f;
        mesh.SetPaint(red);
        using var _ = mesh.PushTransform(0, .18f, 0);
        mesh.AddBoard(Depth + .3f,
            new(half, lowerY), new(half, upperY), new(ridgeX, upperY), new(eavesX, .18f), new(eavesX, -.16f), new(ridgeX, lowerY));
    }

    public static readonly ModelPlan Plan = ModelPlan.Stack("Little house", "doorbell",
        (wall, cream, X: 0),
        (door, cream, X: 2),
        (wall, cream, X: 4),
        (beam, Palette.Milk, X: 0),
        (leftRoof, cream, X: 0),
        (rightRoof, cream, X: 3),
        (chimney, Palette.Poppy, X: 2));
}
