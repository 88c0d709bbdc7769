using Toybox.Toys.Vehicles;

namespace Toybox.Toys.Angling;

/// <summary>Fishing tackle models: a flexible rod, a float and a hook.</summary>
public static class FishingTackle
{
    /// <summary>Length of each of the rod's three segments, in model units.</summary>
    public const float RodSegmentLength = 1.25f;

    /// <summary>Fishing rod model that points along the z axis, with its origin at the grip.</summary>
    public static readonly Toy Rod =
        new() { Name = "Rod", CollisionShapes = [], RiggedModel = CreateRodModel(), Controller = FishingRodClips.Controller };

    public static readonly Toy Float = new()
    {
        Name = "Float",
        CollisionShapes = [],
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = Palette.Poppy.WithGlow(.6f, coloured: true);
            mesh.AddSphere(new(0, .08f, 0), radius: .19f, detail: 5);
            mesh.Paint = Palette.Milk.WithGlow(.6f, coloured: true);
            mesh.AddSphere(new(0, -.03f, 0), radius: .185f, detail: 5);
        }),
    };

    public static readonly Toy Hook = new()
    {
        Name = "Hook",
        CollisionShapes = [],
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = Palette.Milk.WithGlow(.4f);
            mesh.AddTube(radius: .03f, segments: 5, default, new(0, -.25f, 0), new(.1f, -.36f, 0), new(.2f, -.22f, 0));
        }),
    };

    static RiggedModel CreateRodModel()
    {
        var rod = ToyRig.Create();
        rod.AddBone(Joint.Tail, Joint.Body, new(0, 0, RodSegmentLength));
        rod.AddBone(Joint.TailTip, Joint.Tail, new(0, 0, RodSegmentLength));
        rod.AddPart(Joint.Body, Model.Create(static mesh =>
        {
            DrawRodSegment(mesh, index: 0, start: -.4f);
            mesh.Paint = Palette.Poppy;
            mesh.AddSphere(new(0, -.18f, .45f), radii: new(.12f, .2f, .2f), detail: 5);
        }));
        rod.AddPart(Joint.Tail, Model.Create(static mesh => DrawRodSegment(mesh, index: 1)));
        rod.AddPart(Joint.TailTip, Model.Create(static mesh => DrawRodSegment(mesh, index: 2)));
        return rod;
    }

    /// <summary>Draws one segment of the rod, which tapers towards the tip.</summary>
    static void DrawRodSegment(MeshBuilder mesh, int index, float start = 0)
    {
        mesh.Paint = Palette.Honey.WithGlow(.3f, coloured: true);
        mesh.AddTube(segments: 7, t => .09f - .018f * (index + t), new(0, 0, start), new(0, 0, RodSegmentLength));
    }
}
