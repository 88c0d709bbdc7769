using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a kick scooter. It is wide enough to stand up by itself.</summary>
sealed class Scooter(Colour deck, Colour trim)
{
    const float Radius = .36f;
    const float HandlebarHeight = 2.35f;

    public Toy Create()
    {
        var model = CreateVehicleRig(mesh =>
        {
            DrawDeckAndSteeringColumn(mesh);
            DrawHandlebar(mesh);
            DrawGripTapeAndHandles(mesh);
        });
        model.AddCentreWheel(Joint.WheelFrontRight, forwardOffset: 1.25f, Radius, DrawWheel);
        model.AddCentreWheel(Joint.WheelBackRight, forwardOffset: -1.25f, Radius, DrawWheel);
        return new()
        {
            Name = "Scooter",
            RiggedModel = model,
            IdleClip = RideClips.Still,
            Sockets = [CreateStandSocket(-.15f, height: .54f)],
        };
    }

    void DrawDeckAndSteeringColumn(MeshBuilder mesh)
    {
        mesh.Paint = deck;
        mesh.AddBox(-.15f, .42f, 0, size: new(2.2f, .2f, 1), edgeRadius: .09f);
        mesh.AddTube(radius: .11f, segments: 9, new(.85f, .42f, 0), new(1.2f, .6f, 0), new(1.1f, HandlebarHeight, 0));
    }

    void DrawHandlebar(MeshBuilder mesh)
    {
        mesh.Paint = trim;
        mesh.AddTube(radius: .09f, segments: 8, new(1.05f, HandlebarHeight, -.65f), new(1.1f, HandlebarHeight, .65f));
    }

    static void DrawGripTapeAndHandles(MeshBuilder mesh)
    {
        mesh.Paint = DarkColour;
        mesh.AddBox(-.2f, .53f, 0, size: new(1.6f, .04f, .7f), edgeRadius: .02f, steps: 1);
        mesh.ForBothSides(.62f, z => mesh.AddSphere(new(1.06f, HandlebarHeight, z), radii: new(.13f, .13f, .2f), detail: 4));
    }

    void DrawWheel(MeshBuilder mesh) => mesh.AddFatWheel(Radius, trim, thickness: .4f);
}
