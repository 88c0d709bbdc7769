using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a planetary rover with six wheels, two seats and an antenna.</summary>
sealed class Rover(Colour body, Colour trim)
{
    const float SeatHeight = 1.95f;

    public Toy Create()
    {
        var instruments = new RoverInstruments(trim);
        var model = CreateVehicleRig(mesh =>
        {
            DrawChassis(mesh);
            mesh.AddSeat(x: 1.05f, y: SeatHeight, trim);
            mesh.AddSeat(x: -.6f, y: SeatHeight, trim);
            DrawFrame(mesh);
            mesh.AddTiltedSteeringWheel(x: 1.9f, y: 2.35f);
            DrawBonnet(mesh);
            instruments.DrawSolarPanels(mesh);
            DrawHeadlamps(mesh);
        });
        model.AddAxles(sideOffset: 1.45f, radius: .62f, thickness: .62f, trim, 2.05f, -2.05f, middleZ: 0);
        // The rover's camera has two lenses on a short neck, and looks around.
        model.AddSideViewPart(Joint.Neck, new(0, 2.15f, 2.6f), instruments.DrawCamera);
        model.AddSideViewPart(Joint.Turret, new(0, 1.65f, -1.45f), instruments.DrawAntenna);
        return new()
        {
            Name = "Rover",
            RiggedModel = model,
            IdleClip = WorkClips.RoverSearching,
            Sockets = [CreateSeatSocket(1, SeatHeight), CreateSeatSocket(-.55f, SeatHeight, name: "Back seat")],
        };
    }

    void DrawChassis(MeshBuilder mesh)
    {
        mesh.Paint = body;
        mesh.AddSideProfile(width: 2.2f, cornerRadius: .3f, edgeRadius: .22f,
            new(-2.9f, .95f), new(2.6f, .95f), new(3.1f, 1.3f), new(2.7f, 1.65f), new(-2.9f, 1.65f));
        mesh.Paint = trim;
        mesh.AddSidePanels(width: 2.3f, thickness: .14f, edgeRadius: .06f,
            mesh.CreateRoundedRectangle(radius: .08f, left: -2.7f, bottom: 1.2f, right: 2.8f, top: 1.4f));
    }

    void DrawBonnet(MeshBuilder mesh)
    {
        mesh.Paint = body;
        mesh.AddSideProfile(width: 1.9f, cornerRadius: .25f, edgeRadius: .2f,
            new(2.1f, 1.5f), new(3, 1.5f), new(2.9f, 2.1f), new(2.15f, 2.2f));
    }

    static void DrawHeadlamps(MeshBuilder mesh)
    {
        mesh.Paint = LampPaint;
        mesh.ForBothSides(.7f, z => mesh.AddLampDome(new(2.98f, 1.35f, z), radius: .22f, thickness: .12f));
    }

    void DrawFrame(MeshBuilder mesh)
    {
        mesh.Paint = MetalColour;
        mesh.ForBothSides(.95f, z =>
        {
            mesh.AddTube(radius: .08f, segments: 7, new(2.35f, 1.5f, z), new(2.05f, 3, z), new(.4f, 3.1f, z * 1.1f));
            mesh.AddTube(radius: .1f, segments: 7, new(-2, .95f, z * 1.2f), new(0, 1.15f, z * 1.2f), new(2, .95f, z * 1.2f));
        });
        mesh.AddTube(radius: .08f, segments: 7, new(2.05f, 3, -.95f), new(2.05f, 3, .95f));
    }
}
