using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleShells;

namespace Toybox.Toys.Vehicles;

/// <summary>Model of a rocket that stands on its fins and faces the camera. The pilot sits behind a large, round window.</summary>
sealed class Rocket(Colour body, Colour trim)
{
    const float WindowHeight = 3.95f, WindowZ = -2.2f;

    public Toy Create()
    {
        var model = ToyRig.Create();
        model.AddPart(Joint.Body, CreateHull());
        model.AddPart(Joint.Body, Model.Create(mesh =>
        {
            DrawFins(mesh);
            DrawNozzle(mesh);
            mesh.Paint = Palette.Honey;
            mesh.AddSphere(new(0, 7.85f, 0), radius: .24f, detail: 5);
        }));
        return new()
        {
            Name = "Rocket",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            Sockets = [new(SocketKind.Seat, new(0, 2.6f, .15f), new(0, 180, 0), Joint.Body)],
            Lamps = [(new(0, WindowHeight, WindowZ), 1.4f)],
        };
    }

    // Creates the hollow hull of the rocket, with an opening for the window.
    Model CreateHull()
    {
        Shape skin = Sdf.Ellipsoid(1.8f, 3.6f, 1.8f).At(0, 4.15f, 0)
            .IntersectedWith(blendDistance: .25f, Sdf.Above(1.15f));
        Shape window = Sdf.Cylinder(radius: 1, halfHeight: 2, cornerRadius: .05f).Rotated(x: 90).At(0, WindowHeight, WindowZ);
        Shape floor = Sdf.Above(2.55f);
        Shape ceiling = Sdf.Below(5.5f);
        Shape cabin = Sdf.Ellipsoid(1.42f, 3.2f, 1.42f).At(0, 4.15f, 0).IntersectedWith(blendDistance: .1f,
            floor).IntersectedWith(blendDistance: .1f, ceiling);
        PaintRegion[] regions =
        [
            new(Sdf.Above(5.9f), trim.WithGloss(1)),
            new(Sdf.Below(1.9f), trim.WithGloss(1)),
            CreateWindowFrame(window, width: .26f, Palette.Honey),
        ];
        return ShapeMesher.Build(skin.SubtractedBy(blendDistance: .05f, cabin).SubtractedBy(blendDistance: .16f, window),
            body.WithGloss(1), regions, cellSize: .13f);
    }

    static void DrawNozzle(MeshBuilder mesh)
    {
        mesh.Paint = DarkColour;
        mesh.AddRevolved(new(0, .55f, 0), segments: 22, edgeRadius: .06f, new(.9f, 0), new(1, 0), new(.6f, .75f), new(0, .75f));
    }

    void DrawFins(MeshBuilder mesh)
    {
        var fin = mesh.RoundedOutline(radius: .3f,
            new(1, 1.3f), new(2.3f, 0), new(2.75f, 0), new(2.7f, 1.6f), new(1.55f, 3.4f), new(1.2f, 3.4f));
        mesh.Paint = trim;
        for (int i = 0; i < 4; i++)
            using (mesh.PushTransform(Vector3.Zero, yaw: 45 + i * 90))
                mesh.AddExtruded(fin, thickness: .34f, edgeRadius: .15f);
    }
}
