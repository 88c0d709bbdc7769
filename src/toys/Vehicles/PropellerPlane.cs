using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;

namespace Toybox.Toys.Vehicles;

/// <summary>Model of a small plane with two open seats and a propeller.</summary>
sealed class PropellerPlane(Colour body, Colour wings)
{
    const float SeatHeight = 1.62f;
    const float FrontSeatX = .85f, RearSeatX = -.85f;
    const float TailX = -3.2f;

    // Positions of the three legs of the plane's landing gear: one below the nose, and two main legs.
    const float NoseGearX = 2.5f, MainGearX = -.2f;
    const float MainGearOffset = 1.05f;
    const float WheelRadius = .42f;

    public Toy Create()
    {
        var model = ToyRig.Create();
        model.AddPart(Joint.Body, CreateFuselage());
        model.AddPart(Joint.Body, SideViewModel.Create(mesh =>
        {
            DrawWingsAndTail(mesh);
            DrawLandingGear(mesh);
            DrawWindscreens(mesh);
            mesh.DrawOnBothSides(x: -1.95f, y: 2.25f, width: 1.3f, DrawStar);
        }));
        model.AddMovingPart(Joint.Rotor, new(0, 1.85f, 3.5f), mesh => Propeller.Draw(mesh, radius: 1.5f));
        AddWheels(model);
        return new()
        {
            Name = "Plane",
            RiggedModel = model,
            IdleClip = WorkClips.PlaneFlying,
            Sockets = [CreateSeatSocket(FrontSeatX, SeatHeight), CreateSeatSocket(RearSeatX, SeatHeight, name: "Back seat")],
        };
    }

    void DrawWingsAndTail(MeshBuilder mesh)
    {
        mesh.Paint = wings;
        mesh.AddWings(x: .75f, y: 1.3f, reach: 4.6f, depth: 1.7f);
        mesh.AddWings(TailX, y: 2.3f, reach: 1.7f, depth: 1);
        var tailFin = mesh.RoundedOutline(radius: .25f, new(-.65f, 0), new(.55f, 0), new(.1f, 1.35f), new(-.7f, 1.5f));
        mesh.AddExtruded(new Vector3(TailX, 2.5f, 0), tailFin, thickness: .24f, edgeRadius: .11f);
    }

    static void DrawStar(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey;
        using var _ = mesh.PushTransform(Vector3.Zero, yaw: 7);
        mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .38f), thickness: .16f, edgeRadius: .05f);
    }

    void DrawLandingGear(MeshBuilder mesh)
    {
        mesh.Paint = MetalColour;
        mesh.ForBothSides(MainGearOffset,
            z => mesh.AddTube(radius: .09f, segments: 7, new(MainGearX, 1.1f, z * .6f), new(MainGearX, WheelRadius, z)));
        mesh.AddTube(radius: .09f, segments: 7, new(NoseGearX, 1.2f, 0), new(NoseGearX, .5f, 0));
    }

    void DrawWindscreens(MeshBuilder mesh)
    {
        mesh.Paint = GlassPaint;
        var windscreen = mesh.RoundedOutline(radius: .2f, new(-.55f, -.2f), new(.55f, -.2f), new(.38f, .45f), new(-.38f, .45f));
        foreach (float x in stackalloc[] { 1.72f, .05f })
            using (mesh.PushTransform(new Vector3(x, 2.95f, 0), yaw: 90))
                mesh.AddExtruded(windscreen, thickness: .1f, edgeRadius: .04f);
    }

    Model CreateFuselage()
    {
        var solidFuselage = Sdf.Ellipsoid(1.25f, 1.2f, 2.6f).At(0, 1.85f, .9f)
            .UnionWith(blendDistance: .7f, Sdf.Capsule(new(0, 2, -.5f), new(0, 2.35f, -3.3f), radius: 1, endRadius: .34f));
        Shape fuselage = solidFuselage
            .SubtractedBy(blendDistance: .12f, CreateCockpit(z: .95f))
            .SubtractedBy(blendDistance: .12f, CreateCockpit(z: -.75f));
        PaintRegion[] trimRegions =
        [
            new(Sdf.Below(1.5f), wings.WithGloss(1)),
            new(Sdf.HalfSpace(-Vector3.UnitZ, height: -2.7f), wings.WithGloss(1)),
        ];
        return ShapeMesher.Build(fuselage, body.WithGloss(1), trimRegions);

        static Shape CreateCockpit(float z) => Sdf.Ellipsoid(.85f, 1.5f, .72f).At(0, 3, z);
    }

    static void AddWheels(RiggedModel model)
    {
        var wheel = Model.Create(mesh => mesh.AddWheel(WheelRadius, thickness: .34f, Palette.Honey));
        var leftWheel = wheel.Mirrored();
        model.AddLimbPair(Joint.WheelBackRight, Joint.Root, new(MainGearOffset, WheelRadius, MainGearX), wheel, leftModel: leftWheel);
        model.AddLimbPair(Joint.WheelFrontRight, Joint.Root, new(.22f, WheelRadius, NoseGearX), wheel, leftModel: leftWheel);
    }
}
