using static Mobbi.Cars.CarBodyShapes;

namespace Mobbi.Cars;

/// <summary>Creates the part shared by all toy truck bodies: a high cab with a platform behind it.</summary>
static class TruckCab
{
    /// <summary>Creates the model of a truck cab, with a platform for equipment behind it.</summary>
    public static Model Create(Colour body, Colour roof)
    {
        var cab = CreateStandingBox(back: .35f, front: 2.42f, height: 2.95f, cornerRadius: .42f);
        var platform = CreateStandingBox(back: -2.42f, front: .6f, height: .5f, cornerRadius: .2f);
        var sideWindow = CreateSideWindow(back: .62f, front: 2.1f, bottom: 1.2f, top: 2.52f, cornerRadius: .32f);
        var windscreen = CreateWindscreenOpening(back: 1.6f, bottom: 1.25f, top: 2.45f);
        var roofArea = Sdf.Above(2.62f);
        var platformArea = CreateStandingBox(back: -9, front: .34f, height: .5f, cornerRadius: .1f, halfWidth: 9, bottom: -.1f);
        return ShapeMesher.Build(cab.UnionWith(.1f, platform).CutAtDeck().CutWindows(sideWindow, windscreen), body.WithGloss(1),
            [new(roofArea, roof.WithGloss(1)), new(platformArea, Dark)]);
    }

    /// <summary>Adds the steering wheel and headlights of a truck to the mesh.</summary>
    public static void DrawFront(MeshBuilder mesh, Colour trim)
    {
        mesh.AddSteeringWheel(1.95f, 1.35f);
        mesh.ForBothSides(.62f, z =>
        {
            mesh.SetPaint(trim).AddSphere(new(2.32f, .66f, z), new Vector3(.14f, .28f, .28f), detail: 5);
            mesh.SetPaint(Palette.Milk.Unlit()).AddSphere(new(2.4f, .66f, z), new Vector3(.11f, .2f, .2f), detail: 5);
        });
    }
}
