using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;
using static Toybox.Toys.Vehicles.VanParts;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a school bus with a window at every seat.</summary>
sealed class SchoolBus(Colour colour)
{
    const float HalfLength = 4.9f;

    static readonly BusChassis chassis = new(HalfLength, RearAxle: -3.1f);
    static readonly float[] seats = [1.35f, -.25f, -1.85f, -3.45f];
    static readonly (float From, float To)[] windows =
        [(HalfLength - 2.2f, HalfLength), (.65f, 2.4f), (-.95f, .4f), (-2.55f, -1.2f), (-4.4f, -2.8f)];

    public Toy Create() =>
        chassis.CreateToy("School bus", Draw, rims: Palette.Milk, CreateSeatSockets(seats, DriverSeatHeight, firstNumber: 2));

    void Draw(MeshBuilder mesh)
    {
        mesh.AddCoachBody(chassis.Dimensions, colour, roof: colour, chassis.Axles, windows);
        DrawStripes(mesh);
        BusChassis.DrawSeats(mesh, seats, DriverSeatHeight, Palette.Leaf);
        DrawSignBox(mesh);
        chassis.DrawControlsAndLamps(mesh, bumper: Palette.Night);
        mesh.AddBeaconPair(HalfLength - .95f, CabHeight + .2f, sideOffset: 1, Palette.Poppy, size: .2f);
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
