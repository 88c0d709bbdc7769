using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of an airliner. Its passengers are visible through large, round windows.</summary>
sealed class Airliner(Colour stripe, Colour tail)
{
    // X coordinates of the landing gear and the tail.
    const float NoseGearX = 3.4f, MainGearX = -.9f;
    const float TailX = -4.4f;

    static readonly float[] seatPositions = [2.5f, .65f, -1.2f];

    public Toy Create()
    {
        var model = ToyRig.Create();
        new AirlinerHull(stripe, seatPositions).AddTo(model);
        model.AddPart(Joint.Body, SideViewModel.Create(mesh =>
        {
            DrawWingsAndTail(mesh);
            DrawEngines(mesh);
            DrawLandingGear(mesh);
        }));
        AddWheels(model);
        return new()
        {
            Name = "Airliner",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            Sockets = [.. CreateSeatSockets(seatPositions.Select(z => z - .15f), height: 1.5f)],
        };
    }

    void AddWheels(RiggedModel model)
    {
        const float Radius = .4f;
        var wheel = Model.Create(mesh => mesh.AddWheel(Radius, thickness: .4f, Palette.Milk));
        model.AddWheels(Joint.WheelBackRight, sideOffset: 1.1f, MainGearX, Radius, wheel);
        model.AddWheels(Joint.WheelFrontRight, sideOffset: .26f, NoseGearX, Radius, wheel);
    }

    void DrawWingsAndTail(MeshBuilder mesh)
    {
        mesh.Paint = stripe;
        mesh.AddWings(x: .2f, y: 1.7f, reach: 5.4f, depth: 2.1f, sweep: 1.6f);
        mesh.AddWings(TailX, y: 3.6f, reach: 2, depth: 1.1f, sweep: .7f);
        mesh.Paint = tail;
        var tailFin = mesh.RoundedOutline(radius: .25f, new(-.6f, 0), new(1.1f, 0), new(-.2f, 2.2f), new(-1, 2.2f));
        mesh.AddExtruded(new Vector3(TailX, 3.7f, 0), tailFin, thickness: .28f, edgeRadius: .13f);
    }

    void DrawEngines(MeshBuilder mesh)
    {
        mesh.Paint = tail;
        foreach (float z in stackalloc[] { -2.7f, 2.7f })
            using (mesh.PushTransform(new Vector3(.4f, 1.15f, z), roll: -90))
                mesh.AddRevolved(segments: 22, edgeRadius: .1f,
                    new(0, -1), new(.35f, -1), new(.55f, -.2f), new(.55f, .7f), new(.42f, .7f), new(.4f, .4f), new(0, .4f));
    }

    void DrawLandingGear(MeshBuilder mesh)
    {
        mesh.Paint = MetalColour;
        mesh.AddStandingBox(NoseGearX, .3f, 0, size: new(.2f, 1, .2f), edgeRadius: .05f, steps: 1);
        mesh.ForBothSides(.9f, z => mesh.AddStandingBox(MainGearX, .3f, z, size: new(.2f, 1.2f, .2f), edgeRadius: .05f, steps: 1));
    }
}
