namespace Mobbi.Farm;

/// <summary>Tractor with a front loader whose scoop can tip.</summary>
static class LoaderTractor
{
    /// <summary>Name of the attach point in the scoop.</summary>
    public const string Cargo = "Cargo";

    public static Toy Create(Colour body, Colour trim, AnimatorController controller)
    {
        var model = new Tractor(body, trim).CreateModel();
        model.AddPart(Joint.Body, Model.Create(mesh => DrawLoaderArms(mesh, trim)));
        model.AddBone(Joint.Scoop, Joint.Body, new(0, .75f, 3.2f));
        model.AddPart(Joint.Scoop, Model.Create(mesh => DrawScoop(mesh, trim)));
        return new()
        {
            Name = "Tractor",
            RiggedModel = model,
            Controller = controller,
            CollisionShapes = [CollisionShape.Box(new(3.2f, 2.4f, 5.4f), new(0, 1.2f, .2f))],
            Sockets =
            [
                new(SocketKind.Seat, Tractor.DriverPosition, ParentJoint: Joint.Body),
                new(SocketKind.Hold, new(0, .1f, .95f), ParentJoint: Joint.Scoop, CustomName: Cargo),
            ],
        };
    }

    static void DrawLoaderArms(MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour;
        mesh.ForBothSides(.9f, x => mesh.AddTube(radius: .14f, segments: 8, new(x, 2, .7f), new(x, 2, 2.4f), new(x, .9f, 3.2f)));
    }

    static void DrawScoop(MeshBuilder mesh, Colour colour)
    {
        const float Width = 2.3f;
        mesh.Paint = colour;
        mesh.AddBox(0, 0, .85f, new(Width, .16f, 1.8f), edgeRadius: .07f);
        mesh.AddStandingBox(0, 0, 0, new(Width, 1, .16f), edgeRadius: .07f);
        mesh.ForBothSides(1.1f, x => mesh.AddStandingBox(x, 0, .7f, new(.14f, .36f, 1.5f), edgeRadius: .06f));
    }
}
