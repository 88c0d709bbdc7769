using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;

namespace Toybox.Toys.Vehicles;

/// <summary>Model of a space shuttle with a window for each of its two pilots.</summary>
sealed class Shuttle(Colour trim)
{
    internal const float FloorHeight = 1.15f;

    // Positions of the three legs of the shuttle's landing gear: one below the nose, and two main legs.
    const float NoseGearX = 3, MainGearX = -1.8f;
    const float MainGearOffset = 1.2f;

    public Toy Create()
    {
        var model = ToyRig.Create();
        new ShuttleHull(trim).AddTo(model);
        model.AddPart(Joint.Body, SideViewModel.Create(mesh =>
        {
            DrawWingsAndTail(mesh);
            DrawEngines(mesh);
            DrawLandingGear(mesh);
            mesh.DrawOnBothSides(x: -1.9f, y: 2.35f, width: 3.02f, DrawStar);
        }));
        AddWheels(model);
        return new()
        {
            Name = "Shuttle",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            Sockets = [CreateSeatSocket(2.15f, height: FloorHeight), CreateSeatSocket(.3f, height: FloorHeight, name: "Back seat")],
        };
    }

    void DrawStar(MeshBuilder mesh)
    {
        mesh.Paint = trim;
        mesh.AddExtruded(Symbols.CreateStar(mesh, radius: .6f), thickness: .14f, edgeRadius: .05f);
    }

    void AddWheels(RiggedModel model)
    {
        const float Radius = .36f;
        var wheel = Model.Create(mesh => mesh.AddWheel(Radius, thickness: .34f, Palette.Milk));
        model.AddWheels(Joint.WheelBackRight, MainGearOffset, MainGearX, Radius, wheel);
        model.AddWheels(Joint.WheelFrontRight, sideOffset: .24f, NoseGearX, Radius, wheel);
    }

    void DrawWingsAndTail(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddWings(x: -1.6f, y: 1.15f, reach: 4, depth: 4.4f, sweep: .3f, thickness: .3f);
        mesh.Paint = trim;
        var tailFin = mesh.RoundedOutline(radius: .25f, new(-.5f, 0), new(1.4f, 0), new(-.2f, 2.1f), new(-1.1f, 2.1f));
        mesh.AddExtruded(new Vector3(-3.6f, 3.5f, 0), tailFin, thickness: .3f, edgeRadius: .14f);
    }

    void DrawEngines(MeshBuilder mesh)
    {
        mesh.Paint = DarkColour;
        foreach (var (y, z) in new[] { (2.1f, -.7f), (2.1f, .7f), (3.1f, 0f) })
            using (mesh.PushTransform(new Vector3(-4.2f, y, z), roll: 90))
                mesh.AddRevolved(segments: 20, edgeRadius: .05f,
                    new(0, 0), new(.36f, 0), new(.55f, .65f), new(.44f, .65f), new(.3f, .2f), new(0, .2f));
    }

    void DrawLandingGear(MeshBuilder mesh)
    {
        mesh.Paint = MetalColour;
        foreach (var (x, z) in new[] { (NoseGearX, 0), (MainGearX, -MainGearOffset), (MainGearX, MainGearOffset) })
            mesh.AddStandingBox(x, .3f, z, size: new(.18f, .8f, .18f), edgeRadius: .05f, steps: 1);
    }
}
