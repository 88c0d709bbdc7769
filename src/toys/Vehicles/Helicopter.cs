using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;
using static Toybox.Toys.Vehicles.VehicleShells;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a helicopter with two seats and open sides, so that the figures are visible.</summary>
sealed class Helicopter(Colour body, Colour trim)
{
    const float RotorHeight = 4.5f;

    /// <summary>Distance of the main rotor in front of the helicopter's centre: z in the model, and x in side views.</summary>
    const float RotorForward = .45f;

    public Toy Create()
    {
        var model = ToyRig.Create();
        model.AddPart(Joint.Body, CreateCabin());
        model.AddPart(Joint.Body, SideViewModel.Create(mesh =>
        {
            DrawTail(mesh);
            DrawSkids(mesh);
            DrawRotorMast(mesh);
            mesh.AddTiltedSteeringWheel(x: 1.6f, y: 1.9f);
            mesh.SetPaint(LampPaint).AddSphere(new(2.55f, 1.35f, 0), radius: .22f, detail: 5);
        }));
        model.AddMovingPart(Joint.Rotor, new(0, RotorHeight, RotorForward), HelicopterRotors.DrawRotor);
        model.AddMovingPart(Joint.TailRotor, new(.25f, 3.5f, -4.35f), HelicopterRotors.DrawTailRotor);
        return new()
        {
            Name = "Helicopter",
            RiggedModel = model,
            Controller = WorkControllers.CreateWorking(WorkClips.HelicopterHovering, idle: WorkClips.HelicopterIdling),
            Sockets = [CreateSeatSocket(.8f, height: 1.1f), CreateSeatSocket(-.75f, height: 1.1f, name: "Back seat")],
        };
    }

    Model CreateCabin()
    {
        Shape floor = Sdf.Above(.75f);
        Shape tailBoom = Sdf.Capsule(new(0, 3, -1), new(0, 3.45f, -4.3f), radius: .55f, endRadius: .24f);
        Shape cabin = Sdf.Ellipsoid(1.5f, 1.75f, 2.35f).At(0, 2.35f, .55f).IntersectedWith(blendDistance: .25f, floor);
        Shape skin = cabin.UnionWith(blendDistance: .5f, tailBoom);
        Shape door = CreateSideOpening(halfWidth: 1.3f, halfHeight: .88f, cornerRadius: .6f, y: 2.55f, z: .05f);
        Shape windscreen = Sdf.Box(.78f, .72f, 2, cornerRadius: .45f).At(0, 2.6f, 3.6f);
        PaintRegion[] regions =
        [
            new(Sdf.Below(1.3f), trim.WithGloss(1)),
            new(Sdf.HalfSpace(Vector3.UnitZ, height: -3.3f), trim.WithGloss(1)),
            CreateWindowFrame(windscreen, width: .14f, trim),
            new(windscreen, GlassPaint),
        ];
        return ShapeMesher.Build(skin.HollowOut(thickness: .36f, floor: 1, door), body.WithGloss(1), regions);
    }

    void DrawTail(MeshBuilder mesh)
    {
        var fin = mesh.RoundedOutline(radius: .18f, new(-.55f, 1.15f), new(-.1f, 1.15f), new(.6f, 0), new(-.1f, -.5f), new(-.45f, -.5f));
        mesh.Paint = trim;
        mesh.AddExtruded(new Vector3(-4.25f, 3.5f, 0), fin, thickness: .24f, edgeRadius: .1f);
        mesh.AddBox(-3.3f, 3.3f, 0, size: new(.55f, .14f, 2), edgeRadius: .06f);
    }

    static void DrawRotorMast(MeshBuilder mesh)
    {
        mesh.Paint = DarkColour;
        mesh.AddPole(radius: .16f, bottom: 3.9f, top: RotorHeight, segments: 9, x: RotorForward);
    }

    static void DrawSkids(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.ForBothSides(1.15f, side =>
        {
            mesh.AddTube(radius: .13f, segments: 8, new(-1.5f, .13f, side), new(1.9f, .13f, side), new(2.35f, .4f, side));
            foreach (float x in stackalloc[] { -.5f, 1.4f })
                mesh.AddTube(radius: .09f, segments: 7, new(x, .15f, side), new(x, .95f, side * .6f));
        });
    }
}
