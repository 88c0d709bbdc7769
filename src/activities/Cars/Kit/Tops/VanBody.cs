using static Mobbi.Cars.CarBodyShapes;

namespace Mobbi.Cars;

/// <summary>Creates the part shared by all toy van bodies: a shell with one high roof over the driver and the load.</summary>
static class VanBody
{
    /// <summary>Height of the van's roof above the deck, in toy units.</summary>
    public const float RoofHeight = 2.95f;

    static readonly Shape body = CreateStandingBox(back: -2.42f, front: 2.4f, height: RoofHeight, cornerRadius: .5f)
        .SubtractedBy(.3f, Sdf.HalfSpace(new(0, -.5f, -1), height: -3.05f))
        .CutAtDeck();

    /// <summary>Creates the model of a two-coloured van body.</summary>
    /// <param name="beltHeight">Height above the deck at which the colour changes.</param>
    /// <param name="sideWindow">Window behind the driver's window.</param>
    public static Model Create(Colour lowerColour, Colour upperColour, float beltHeight, Shape sideWindow)
    {
        var driversWindow = CreateSideWindow(back: .05f, front: 1.72f, bottom: 1.2f, top: 2.52f, cornerRadius: .36f);
        var windscreen = CreateWindscreenOpening(back: 1.2f, bottom: 1.3f, top: 2.45f);
        var lowerPart = Sdf.Below(beltHeight);
        return ShapeMesher.Build(body.CutWindows(driversWindow, windscreen, sideWindow), upperColour.WithGloss(1),
            [new(lowerPart, lowerColour.WithGloss(1))]);
    }

    /// <summary>Adds the steering wheel and headlights of a van to the mesh.</summary>
    public static void DrawFront(MeshBuilder mesh, Colour trim)
    {
        mesh.AddSteeringWheel(1.45f, 1.4f);
        mesh.ForBothSides(.6f, z =>
        {
            mesh.SetPaint(trim).AddSphere(new(2.28f, .72f, z), new Vector3(.14f, .3f, .3f), detail: 5);
            mesh.SetPaint(Palette.Milk.Unlit()).AddSphere(new(2.36f, .72f, z), new Vector3(.12f, .21f, .21f), detail: 5);
        });
    }
}
