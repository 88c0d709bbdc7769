using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;
using static Toybox.Toys.Vehicles.VanParts;

namespace Toybox.Toys.Vehicles;

/// <summary>Model of a double-decker bus with an open upper deck.</summary>
sealed class DoubleDeckerBus(Colour colour, Colour trim)
{
    const float HalfLength = 4.2f;
    const float DeckHeight = CabHeight + .1f;
    const float UpperSeatHeight = DeckHeight + .45f;
    const float RailingHeight = .95f;

    public Toy Create()
    {
        const float FrontAxle = HalfLength - 1.25f;
        const float RearAxle = -2.6f;
        float[] lowerSeats = [.75f, -.9f, -2.6f];
        float[] upperSeats = [2.4f, .75f, -.9f, -2.6f];
        var dimensions = new CoachDimensions(-HalfLength, HalfLength) { Width = Width };
        var model = CreateVehicleRig(mesh =>
        {
            mesh.AddCoachBody(dimensions, colour, roof: null, wheels: [RearAxle, FrontAxle],
                (HalfLength - 2.2f, HalfLength), (-.15f, 1.75f), (-1.85f, -.4f), (-3.7f, -2.1f));
            DrawUpperDeck(mesh);
            DrawStripes(mesh);
            foreach (float x in lowerSeats) mesh.AddSeat(x - SeatOffset, DriverSeatHeight, Palette.Ocean);
            foreach (float x in upperSeats) mesh.AddSeat(x - SeatOffset, UpperSeatHeight, Palette.Honey);
            DrawBusControlsAndLamps(mesh, HalfLength, bumper: trim);
        });
        model.AddAxles(sideOffset: 1.16f, radius: .76f, thickness: .56f, Palette.Honey, FrontAxle, RearAxle);
        return new()
        {
            Name = "Bus",
            RiggedModel = model,
            IdleClip = RideClips.Chugging,
            Sockets =
            [
                CreateDriverSocket(HalfLength),
                .. CreateSeatSockets(lowerSeats, DriverSeatHeight, firstNumber: 2),
                .. upperSeats.Select((x, i) => CreateSeatSocket(x, UpperSeatHeight, $"Upper seat {i + 1}")),
            ],
        };
    }

    void DrawUpperDeck(MeshBuilder mesh)
    {
        mesh.Paint = trim;
        mesh.AddStandingBox(-.1f, DeckHeight - .16f, 0, size: new(2 * HalfLength - .2f, .3f, Width + .1f), edgeRadius: .12f);
        mesh.Paint = colour;
        const float RailingTop = DeckHeight + RailingHeight;
        var railing = mesh.RoundedOutline(radius: .22f,
            new(-HalfLength, DeckHeight), new(HalfLength - .55f, DeckHeight),
            new(HalfLength - .65f, RailingTop), new(-HalfLength, RailingTop));
        mesh.AddSidePanels(Width + .02f, thickness: .18f, edgeRadius: .08f, railing);
        mesh.AddStandingBox(HalfLength - .7f, DeckHeight, 0, size: new(.2f, 1.25f, Width), edgeRadius: .09f);
        mesh.AddStandingBox(-HalfLength + .1f, DeckHeight, 0, size: new(.2f, RailingHeight, Width), edgeRadius: .09f, steps: 1);
    }

    void DrawStripes(MeshBuilder mesh)
    {
        mesh.Paint = trim;
        mesh.AddSidePanels(Width + .1f, thickness: .1f, edgeRadius: .04f,
            CreateBand(mesh, from: -HalfLength + .2f, to: HalfLength - .8f, bottom: DeckHeight + .4f, top: DeckHeight + .62f));
        mesh.AddSidePanels(Width + .06f, thickness: .1f, edgeRadius: .04f,
            CreateBand(mesh, from: -HalfLength + .1f, to: HalfLength - .2f, bottom: 1.54f, top: 1.72f));
    }
}
