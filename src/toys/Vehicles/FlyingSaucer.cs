using static Toybox.Toys.Vehicles.Bodywork;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a flying saucer with a ring of lamps, and a glass dome for one figure.</summary>
sealed class FlyingSaucer(Colour body, Colour trim)
{
    public Toy Create()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddMovingPart(Joint.Body, new(0, 1, 0), mesh =>
        {
            DrawHull(mesh);
            DrawLegs(mesh);
        }, Joint.Root);
        model.AddMovingPart(Joint.Rotor, new(0, .48f, 0), DrawLamps);
        return new()
        {
            Name = "Flying saucer",
            RiggedModel = model,
            IdleClip = WorkClips.BalloonFloating,
            Sockets = [new(SocketKind.Seat, new(0, .68f, -.2f), new(0, 180, 0), Joint.Body)],
            Pieces = [new(CreateDome(), new(0, 1.1f, 0), Joint.Body)],
        };
    }

    static Toy CreateDome() => new()
    {
        Name = "Dome",
        Role = RenderRole.Transparent,
        Opacity = .28f,
        Colour = Palette.Sky,
        CollisionShapes = [],
        Model = Model.Create(mesh =>
            mesh.AddRevolved(segments: 30, Outline.Arc(new(1.62f, 2.35f), mesh.GetStepCount(14, min: 6), fromDegrees: 90))),
    };

    void DrawHull(MeshBuilder mesh)
    {
        mesh.Paint = body;
        mesh.AddRevolved(segments: 36, edgeRadius: .14f, new(0, -.35f), new(1.2f, -.35f), new(3.3f, .35f), new(3.3f, .6f),
            new(1.75f, 1.05f), new(1.6f, 1.05f), new(1.5f, .5f), new(0, .5f));
        mesh.Paint = trim;
        mesh.AddRevolved(new(0, .98f, 0), segments: 30, edgeRadius: .08f,
            new(1.55f, 0), new(1.85f, 0), new(1.85f, .2f), new(1.55f, .2f), new(1.55f, 0));
        mesh.AddTaperedCylinder(new(0, -.6f, 0), bottomRadius: .75f, topRadius: 1.1f, height: .35f, edgeRadius: .1f, segments: 24);
    }

    void DrawLegs(MeshBuilder mesh)
    {
        mesh.Paint = DarkColour;
        foreach (float yaw in stackalloc[] { 60f, 180, 300 })
            using (mesh.PushTransform(Vector3.Zero, yaw: yaw))
            {
                mesh.AddTube(radius: .09f, segments: 7, new(1, -.2f, 0), new(1.7f, -.85f, 0));
                mesh.AddSphere(new(1.75f, -.88f, 0), radii: new(.24f, .12f, .24f), detail: 4);
            }
    }

    void DrawLamps(MeshBuilder mesh)
    {
        Colour[] colours = [Palette.Poppy, Palette.Honey, Palette.Sky, Palette.Lime];
        foreach (var (i, direction) in Angle.Directions(12).Index())
        {
            mesh.Paint = colours[i % colours.Length].WithGlow(1, coloured: true);
            mesh.AddSphere(direction.AtRadius(3.28f), radius: .23f, detail: 4);
        }
    }
}
