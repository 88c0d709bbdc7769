namespace Toybox.Toys.Playthings;

/// <summary>3D model of a balloon on a string.</summary>
static class BalloonModel
{
    /// <summary>Creates a balloon on a string. The origin is the lower end of the string, where a figure can hold it.</summary>
    /// <param name="drawBalloon">Draws the balloon without its string. The origin is at the knot.</param>
    public static Toy Create(string name, Colour colour, Action<MeshBuilder> drawBalloon)
    {
        const float StringLength = 1.25f;
        const float Radius = .62f;
        var model = new RiggedModel { UnitSize = 1 };
        model.AddPart(Joint.Root, Model.Create(mesh => DrawString(mesh, StringLength)));
        model.AddBone(Joint.Body, Joint.Root, new(0, StringLength, 0));
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            DrawKnot(mesh, segments: 12);
            drawBalloon(mesh);
        }), colour);
        return new()
        {
            Name = name,
            RiggedModel = model,
            Controller = ObjectControllers.Balloon,
            CollisionShapes = [CollisionShape.Sphere(Radius, new(0, StringLength + Radius, 0)) with { ParentJoint = Joint.Root }],
        };
    }

    static void DrawString(MeshBuilder mesh, float length) => mesh.SetPaint(Palette.Milk)
        .AddTube(radius: .014f, segments: 5, default, new(.05f, length * .4f, 0), new(-.03f, length * .75f, 0), new(0, length, 0));

    /// <summary>Draws the knot at the lower end of a balloon.</summary>
    public static void DrawKnot(MeshBuilder mesh, int segments) =>
        mesh.AddRevolved(segments, edgeRadius: .02f, new(0, -.07f), new(.08f, -.08f), new(.03f, .02f), new(0, .02f));
}
