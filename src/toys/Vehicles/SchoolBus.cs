using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;
using static Toybox.Toys.Vehicles.VanParts;

namespace Toybox.Toys.Vehicles;

/// <summary>Model of a school bus with a window at every seat.</summary>
sealed class SchoolBus(Colour colour)
{
    const float HalfLength = 4.9f;

    public Toy Create()
    {
        const float FrontAxle = HalfLength - 1.25f;
        const float RearAxle = -3.1f;
        float[] seatPositions = [1.35f, -.25f, -1.85f, -3.45f];
        (float From, float To)[] windows = [(HalfLength - 2.2f, HalfLength), (.65f, 2.4f), (-.95f, .4f), (-2.55f, -1.2f), (-4.4f, -2.8f)];
        var dimensions = new CoachDimensions(-HalfLength, HalfLength) { Width = Width };
        var model = CreateVehicleRig(mesh =>
        {
            mesh.AddCoachBody(dimensions, colour, roof: colour, wheels: [RearAxle, FrontAxle], windows);
            DrawStripes(mesh);
            foreach (float x in seatPositions) mesh.AddSeat(x - SeatOffset, DriverSeatHeight, Palette.Leaf);
            DrawSignBox(mesh);
            DrawBusControlsAndLamps(mesh, HalfLength, bumper: Palette.Night);
            mesh.AddBeaconPair(HalfLength - .95f, CabHeight + .2f, sideOffset: 1, Palette.Poppy, size: .2f);
        });
        model.AddAxles(sideOffset: 1.16f, radius: .76f, thickness: .56f, Palette.Milk, FrontAxle, RearAxle);
        return new()
        {
            Name = "School bus",
            RiggedModel = model,
            IdleClip = RideClips.Chugging,
            Sockets = [CreateDriverSocket(HalfLength), .. CreateSeatSockets(seatPositions, DriverSeatHeight, firstNumber: 2)],
        };
    }

    static void DrawSignBox(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddStandingBox(HalfLength - .9f, CabHeight + .2f, 0, size: new(.3f, .5f, 1.5f), edgeRadius: .12f);
    }

    static void DrawStripes(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Night;
        foreach (float bottom in stackalloc[] { 1.62f, 1.3f })
            mesh.AddSidePanels(Width + .05f, thickness: .1f, edgeRadius: .04f,
                CreateBand(mesh, from: -HalfLength + .1f, to: HalfLength - .2f, bottom, top: bottom + .13f));
    }
}
