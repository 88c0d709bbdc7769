using static Toybox.Toys.Vehicles.Bodywork;
using static Toybox.Toys.Vehicles.VehicleSockets;
using static Toybox.Toys.Vehicles.VanParts;

namespace Toybox.Toys.Vehicles;

/// <summary>3D model of an open-top double-decker bus.</summary>
sealed class DoubleDeckerBus(Colour colour, Colour trim)
{
    const float HalfLength = 4.2f;
    const float DeckHeight = CabHeight + .1f;
    const float UpperSeatHeight = DeckHeight + .45f;
    const float RailingHeight = .95f;
    const float RailingTop = DeckHeight + RailingHeight;

    static readonly BusChassis chassis = new(HalfLength, RearAxle: -2.6f);
    static readonly float[] lowerSeats = [.75f, -.9f, -2.6f];
    static readonly float[] upperSeats = [2.4f, .75f, -.9f, -2.6f];
    static readonly (float From, float To)[] windows = [(HalfLength - 2.2f, HalfLength), (-.15f, 1.75f), (-1.85f, -.4f), (-3.7f, -2.1f)];

    public Toy Create()
    {
        var lowerSockets = CreateSeatSockets(lowerSeats, DriverSeatHeight, firstNumber: 2);
        var upperSockets = upperSeats.Select((x, i) => CreateSeatSocket(x, UpperSeatHeight, $"Upper seat {i + 1}"));
        return chassis.CreateToy("Bus", Draw, rims: Palette.Honey, [.. lowerSockets, .. upperSockets]);
    }

    void Draw(MeshBuilder mesh)
    {
        mesh.AddCoachBody(chassis.Dimensions, colour, roof: null, chassis.Axles, windows);
        DrawUpperDeck(mesh);
        DrawStripes(mesh);
        BusChassis.DrawSeats(mesh, lowerSeats, DriverSeatHeight, Palette.Ocean);
        BusChassis.DrawSeats(mesh, upperSeats, UpperSeatHeight, Palette.Honey);
        chassis.DrawControlsAndLamps(mesh, bumper: trim);
    }

    void DrawUpperDeck(MeshBuilder mesh)
    {
        mesh.Paint = trim;
        mesh.AddStandingBox(-.1f, DeckHeight - .16f, 0, size: new(2 * HalfLength - .2f, .3f, Width + .1f), edgeRadius: .12f);
        mesh.Paint = colour;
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
