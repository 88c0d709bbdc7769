namespace Mobbi.Farm;

/// <summary>Models that several scenes of the farm share, and methods that add attachment points to animals.</summary>
static class FarmToys
{
    /// <summary>Name of the attachment point in the scoop of a <see cref="CreateLoader"/>.</summary>
    public const string Cargo = "Cargo";

    public static readonly Toy HayBale = new() { Name = "Hay bale", Model = Model.Create(DrawHayBale) };

    /// <summary>Creates the model of a tractor with a front loader, whose scoop can tip.</summary>
    public static Toy CreateLoader(Colour body, Colour trim, AnimatorController controller)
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

    /// <summary>Creates a rig for a model that can tilt. Objects that are attached to its body joint tilt with it.</summary>
    /// <param name="pivotHeight">Height of the pivot about which the model tilts.</param>
    public static RiggedModel CreateTiltingRig(Toy toy, float pivotHeight)
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, new(0, pivotHeight, 0));
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            using (mesh.PushTransform(0, -pivotHeight, 0)) mesh.AddModel(toy.Model!);
        }));
        return model;
    }

    public static Transform GetJoint(this SceneObject toy, Joint joint) => toy.Require<RiggedModelRenderer>()[joint]!;

    /// <summary>Returns the bounds of a rigged toy in its rest pose, in local space.</summary>
    public static Bounds GetRestBounds(this SceneObject toy) => toy.Require<RiggedModelRenderer>().RiggedModel.RestBounds;

    /// <summary>Adds a child object in front of an animal's mouth. The child object moves with the head.</summary>
    public static SceneObject AddChildAtMouth(this SceneObject animal, string name)
    {
        var head = animal.GetJoint(Joint.Head);
        float mouthZ = animal.GetRestBounds().Max.Z;
        var mouthPosition = animal.Transform.PointFromWorld(head.Position).Add(y: -.15f).With(z: mouthZ);
        var place = animal.AddChild(name, mouthPosition);
        place.Transform.Parent = head;
        return place;
    }

    /// <summary>Adds a child object above an animal's head.</summary>
    /// <param name="clearance">Additional height, in toy units.</param>
    public static SceneObject AddChildAboveHead(this SceneObject animal, string name, float clearance = 0)
    {
        var bounds = animal.GetRestBounds();
        return animal.AddChild(name, new(0, bounds.Max.Y + clearance, bounds.Max.Z / 2));
    }

    static void DrawHayBale(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Straw.Mix(Palette.Honey, .55f).WithGloss(.1f);
        mesh.AddStandingBox(new(3, 1.5f, 1.8f), edgeRadius: .3f);

        mesh.Paint = Palette.Straw.Mix(Palette.Carrot, .45f).WithGloss(0);
        for (int i = 0; i < 6; i++)
        {
            float x = i % 3 * 1.05f - 1.05f;
            float y = .45f + i / 3 * .45f + i % 2 * .15f;
            mesh.AddBox(x, y, -.9f, new(.5f, .06f, .06f), edgeRadius: .02f, steps: 1);
        }

        Vector3 cord = new(.1f, 1.54f, 1.86f);
        mesh.Paint = Palette.Cocoa;
        mesh.ForBothSides(.65f, x => mesh.AddStandingBox(x, 0, 0, cord, edgeRadius: .04f, steps: 1));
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
