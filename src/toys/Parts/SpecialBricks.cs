using Toybox.Toys.Vehicles;

namespace Toybox.Toys.Parts;

/// <summary>Draws bricks with special shapes or functions. Like all bricks, they fill whole cells of the grid.</summary>
static class SpecialBricks
{
    const float SinglePegWidth = Grid.PegSpacing - Grid.Gap;
    const float Height = Grid.Brick - Grid.Gap;

    /// <summary>Distance from the centre of a door to its hinge.</summary>
    public const float DoorHalf = .95f;

    public static void Roof(MeshBuilder mesh, int width)
    {
        float half = WidthOf(2) / 2;
        using (mesh.At(Vector3.Zero, yaw: -90))
            mesh.Extrude(mesh.Closed(Grid.EdgeRadius, new(-half, 0), new(half, 0), new(half, .24f), new(.12f, Height), new(-.12f, Height),
                new(-half, .24f)), WidthOf(width), Grid.EdgeRadius);
    }

    public static void Bow(MeshBuilder mesh, int width)
    {
        float half = WidthOf(2) / 2;
        float height = Height - .24f;
        var bow = Angle.DirectionsBetween(0, 90, mesh.Steps(10, 5)).Select(direction =>
            new Vector2(half - .14f, .24f) + new Vector2(-(2 * half - .14f) * (1 - direction.X), height * direction.Y));
        Vector2[] side = [new(-half, 0), new(half, 0), .. bow];
        // The bow slopes down toward the camera.
        using (mesh.At(Vector3.Zero, yaw: 90)) mesh.Extrude(mesh.Closed(.08f, side), WidthOf(width), Grid.EdgeRadius);
    }

    public static void Dome(MeshBuilder mesh, int width)
    {
        float radius = WidthOf(width) / 2;
        var dome = Angle.DirectionsBetween(0, 90, mesh.Steps(9, 4))
            .Select(direction => new Vector2(radius * MathF.Max(direction.X, 0), .16f + (Height - .16f) * direction.Y));
        mesh.Revolve(12 + 8 * width, Outline.SmoothOpen([new(0, 0), new(radius - .05f, 0), new(radius, .05f), .. dome]));
    }

    public static void Pillar(MeshBuilder mesh, int bricks)
    {
        float top = bricks * Grid.Brick - Grid.Gap;
        foreach (float y in stackalloc[] { 0, top - .3f })
            using (mesh.At(0, y, 0)) mesh.AddBlock(new(SinglePegWidth, .3f, SinglePegWidth), .09f);
        mesh.Revolve(20, .05f, new(.3f, .25f), new(.27f, .4f), new(.25f, top / 2), new(.27f, top - .4f), new(.3f, top - .25f));
        mesh.Pegs(1, 1, bricks * Grid.Brick);
    }

    public static void Stairs(MeshBuilder mesh, int width)
    {
        float step = Grid.PegSpacing;
        float rise = Grid.Layer * 4 / 3;
        using (mesh.At(Vector3.Zero, yaw: 90))
        {
            float half = WidthOf(3) / 2;
            float top = 4 * Grid.Layer - Grid.Gap;
            mesh.Extrude(mesh.Closed(.08f, new(-half, 0), new(half, 0), new(half, rise), new(half - step, rise), new(half - step, 2 * rise),
                new(half - 2 * step, 2 * rise), new(half - 2 * step, top), new(-half, top)), WidthOf(width), .09f);
        }
    }

    public static void Fence(MeshBuilder mesh, int width)
    {
        for (int i = 0; i < width; i++)
            using (mesh.At((i - (width - 1) / 2f) * Grid.PegSpacing, 0, 0)) mesh.AddBlock(new(.34f, Height, .34f), .1f);
        foreach (float y in stackalloc[] { 0, .5f })
            using (mesh.At(0, y, 0)) mesh.AddBlock(new(WidthOf(width), .2f, .24f), .08f);
        mesh.Pegs(width, 1, Grid.Brick);
    }

    public static void Ladder(MeshBuilder mesh)
    {
        float top = 6 * Grid.Layer - Grid.Gap;
        mesh.Both(WidthOf(2) / 2 - .13f, x => { using (mesh.At(x, 0, 0)) mesh.AddBlock(new(.26f, top, .3f), .1f); });
        for (int i = 0; i < 5; i++) mesh.AddTube(.1f, 9, new(-.6f, .36f + i * .54f, 0), new(.6f, .36f + i * .54f, 0));
    }

    public static void Window(MeshBuilder mesh, int width)
    {
        float half = WidthOf(width) / 2;
        float top = 4 * Grid.Layer - Grid.Gap;
        Outline Frame(float inset) => mesh.Closed(.11f, new(-half + inset, inset), new(half - inset, inset), new(half - inset, top - inset),
            new(-half + inset, top - inset));
        mesh.Extrude(Frame(0), SinglePegWidth, Grid.EdgeRadius, Frame(.24f));
        mesh.Pegs(width, 1, 4 * Grid.Layer);
        mesh.In(WindowsAndDoors.Pane);
        using (mesh.At(0, top / 2, .08f)) mesh.AddBox(new(2 * half - .44f, top - .44f, .1f), .03f, 1);
        mesh.In(Palette.Milk);
        using (mesh.At(0, top / 2, -.02f))
        {
            mesh.AddBox(new(.13f, top - .4f, .16f), .05f);
            mesh.AddBox(new(2 * half - .4f, .13f, .16f), .05f);
        }
    }

    public static void DoorFrame(MeshBuilder mesh)
    {
        float half = WidthOf(3) / 2;
        float top = 8 * Grid.Layer - Grid.Gap;
        mesh.Extrude(mesh.Closed(.1f, new(-half, 0), new(half, 0), new(half, top), new(-half, top)), SinglePegWidth, Grid.EdgeRadius,
            mesh.Closed(.1f, new(-DoorHalf, .2f), new(DoorHalf, .2f), new(DoorHalf, top - .25f), new(-DoorHalf, top - .25f)));
        mesh.Pegs(3, 1, 8 * Grid.Layer);
    }

    public static void DoorLeaf(MeshBuilder mesh, Colour leaf)
    {
        float width = 2 * DoorHalf - .04f;
        float height = 8 * Grid.Layer - .5f;
        using var _ = mesh.At(-width / 2, 0, 0);
        mesh.In(leaf).Extrude(mesh.Closed(.1f, new(-width / 2, 0), new(width / 2, 0), new(width / 2, height), new(-width / 2, height)),
            .24f, .08f, Outline.Circle(new(0, height * .7f), .42f, mesh.Steps(20, 10)));
        mesh.In(WindowsAndDoors.Pane);
        using (mesh.At(0, height * .7f, 0)) mesh.AddBox(new(.9f, .9f, .08f), .02f, 1);
        mesh.In(leaf.Mix(Palette.Milk, .25f));
        using (mesh.At(0, height * .26f, -.1f)) mesh.AddBox(new(width - .5f, height * .3f, .1f), .04f);
        mesh.In(Palette.Milk).AddSphere(new(-width / 2 + .26f, height * .46f, -.2f), .13f, 5);
    }

    public static void Eye(MeshBuilder mesh, Colour iris)
    {
        mesh.Brick(1, 1);
        using var _ = mesh.At(0, Height / 2, -SinglePegWidth / 2 + .03f);
        mesh.In(Palette.Milk).Plaque(.33f, .1f);
        using (mesh.At(.03f, 0, -.07f)) mesh.In(iris).Plaque(.2f, .07f, .03f, 20);
        mesh.In(Palette.Milk).AddSphere(new(-.04f, .08f, -.14f), .055f, 3);
    }

    public static void Flower(MeshBuilder mesh)
    {
        Paint tint = mesh.Paint;
        mesh.In(Palette.Leaf).Revolve(18, .06f, new(0, 0), new(.32f, 0), new(.32f, .16f), new(.09f, .2f), new(.08f, .85f), new(0, .85f));
        mesh.Both(.3f, x => mesh.AddSphere(new(x, .48f, 0), new Vector3(.26f, .08f, .13f), 4));
        using (mesh.At(new Vector3(0, 1.05f, -.04f), pitch: 22))
        {
            mesh.In(tint).Extrude(Garden.Petals(mesh, 5, .24f, .5f), .2f, .09f);
            mesh.In(Palette.Honey).AddSphere(new(0, 0, -.1f), new Vector3(.17f, .17f, .1f), 4);
        }
    }

    public static void Flag(MeshBuilder mesh)
    {
        Paint tint = mesh.Paint;
        mesh.In(Palette.Milk).Revolve(18, .06f, new(0, 0), new(.34f, 0), new(.34f, .2f), new(.07f, .24f), new(.06f, 1.9f), new(0, 1.9f));
        mesh.AddSphere(new(0, 1.95f, 0), .11f, 4);
        using (mesh.At(.42f, 1.5f, 0))
            mesh.In(tint).Extrude(mesh.Closed(.08f, new(-.4f, -.34f), new(.42f, -.28f), new(.3f, 0), new(.42f, .3f), new(-.4f, .34f)), .1f,
                .04f);
    }

    public static Toy Wheels(Colour colour, Colour rims)
    {
        const float Radius = .42f;
        var model = Bodywork.CreateStandingRig();
        model.Add(Joint.Body, Model.Create(mesh => { using (mesh.At(0, .3f, 0)) mesh.In(colour).Plate(2, 4); }));
        model.AddAxles(.86f, Radius, .3f, rims, .95f, -.95f);
        return new()
        {
            Name = "Wheel brick", Puppet = model, IdleClip = RideClips.Parked,
            Sockets = [.. Pegs.CreateGrid(2, 4, new(0, .3f + Grid.Layer, 0), Joint.Body)],
        };
    }

    public static void Propeller(MeshBuilder mesh, Colour blades)
    {
        mesh.In(blades);
        for (int i = 0; i < 3; i++)
            using (mesh.At(Vector3.Zero, roll: i * 120))
            using (mesh.At(new Vector3(0, .42f, -.12f), yaw: 22)) mesh.AddSphere(default, new Vector3(.17f, .4f, .06f), 5);
        mesh.In(Palette.Honey).AddSphere(new(0, 0, -.12f), new Vector3(.17f, .17f, .2f), 5);
    }

    static float WidthOf(int pegs) => pegs * Grid.PegSpacing - Grid.Gap;
}
