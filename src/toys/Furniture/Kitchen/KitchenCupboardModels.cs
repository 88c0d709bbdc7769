using static Toybox.Toys.Furniture.KitchenUnit;

namespace Toybox.Toys.Furniture;

/// <summary>3D models of kitchen cupboards with two doors.</summary>
static class KitchenCupboardModels
{
    const float DoorWidth = Width / 2 - .03f;

    /// <summary>Dimensions of a two-door kitchen cupboard, in units.</summary>
    /// <param name="FloorHeight">Height of the cupboard's inner floor, on which the jars stand.</param>
    readonly record struct CupboardSize(float Height, float Depth, float FloorHeight, float DoorBottom, float DoorHeight);

    /// <summary>Creates a two-door kitchen cupboard with a worktop.</summary>
    public static Toy CreateCupboard(Colour colour, Colour doors)
    {
        CupboardSize size = new(Height, Depth, FloorHeight: .3f, DoorBottom: .22f, DoorHeight: Height - .45f);
        return Assemble("Kitchen cupboard", size, doors,
            mesh => DrawCabinet(mesh, Width, colour, Palette.Straw.Mix(Palette.Milk, .35f)));
    }

    /// <summary>Creates a wall-mounted two-door kitchen cupboard.</summary>
    public static Toy CreateWallCupboard(Colour colour, Colour doors)
    {
        const float CupboardHeight = 1.9f;
        const float CupboardDepth = 1.1f;
        CupboardSize size = new(CupboardHeight, CupboardDepth, FloorHeight: .18f, DoorBottom: .03f, DoorHeight: CupboardHeight - .06f);
        return Assemble("Wall cupboard", size, doors, DrawWallCabinet);

        void DrawWallCabinet(MeshBuilder mesh)
        {
            mesh.SetPaint(colour);
            mesh.ForBothSides(Width / 2 - .09f,
                x => mesh.AddStandingBox(x, 0, 0, size: new(.18f, CupboardHeight, CupboardDepth), edgeRadius: .07f));
            foreach (float y in stackalloc[] { 0, .9f, CupboardHeight - .18f })
                mesh.AddStandingBox(0, y, 0, size: new(Width - .1f, .18f, CupboardDepth), edgeRadius: .07f);
            mesh.AddStandingBox(0, 0, CupboardDepth / 2 - .08f, size: new(Width - .2f, CupboardHeight, .12f), edgeRadius: .03f, steps: 1);
        }
    }

    /// <summary>
    /// Creates a cupboard from its cabinet and two doors, with jars inside. Other objects can be placed in the cupboard and on top.
    /// </summary>
    static Toy Assemble(string name, CupboardSize size, Colour doors, Action<MeshBuilder> drawCabinet)
    {
        var model = ToyRig.Create(mesh =>
        {
            drawCabinet(mesh);
            if (mesh.Level != DetailLevel.Far) DrawJars(mesh, size.FloorHeight);
        });
        var rightDoor = Model.Create(mesh => DrawDoor(mesh, size.DoorHeight, doors));
        Vector3 hinge = new(Width / 2 - .02f, size.DoorBottom, -size.Depth / 2 - .02f);
        model.AddLimbPair(Joint.DoorRight, Joint.Body, hinge, rightDoor, leftModel: rightDoor.Mirrored());
        return new()
        {
            Name = name,
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(seconds: .7f, (pose, open) => pose.RotatePair(JointPair.Doors, y: -110 * open)),
            Sockets = [Socket.Hold("Inside", new(0, size.FloorHeight, 0)), Socket.Hold("Top", new(0, size.Height, 0))],
        };
    }

    static void DrawJars(MeshBuilder mesh, float floorHeight)
    {
        // The bottoms of the jars are slightly below the floor's surface, so that no gap is visible.
        const float Overlap = .02f;
        foreach (var (x, colour) in new[] { (-.7f, Palette.Poppy), (-.2f, Palette.Honey), (.6f, Palette.Sky) })
            mesh.SetPaint(colour).AddCylinder(new(x, floorHeight - Overlap, 0), radius: .2f, height: .42f, edgeRadius: .05f, segments: 14);
    }

    static void DrawDoor(MeshBuilder mesh, float height, Colour colour)
    {
        using var _ = mesh.PushTransform(-DoorWidth / 2, 0, 0);
        mesh.SetPaint(colour).AddStandingBox(new(DoorWidth - .02f, height, .14f), edgeRadius: .06f);
        mesh.SetPaint(colour.Mix(Palette.Milk, .25f))
            .AddStandingBox(0, .18f, -.06f, size: new(DoorWidth - .42f, height - .36f, .08f), edgeRadius: .035f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(-DoorWidth / 2 + .14f, height * .55f, -.14f), radius: .09f, detail: 4);
    }
}
