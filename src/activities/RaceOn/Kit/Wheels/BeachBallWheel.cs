using static Mobbi.RacingCars.WheelParts;

namespace Mobbi.RacingCars;

/// <summary>3D model of a racing car wheel shaped like a beach ball.</summary>
static class BeachBallWheel
{
    public static Model Create() => CreateDisc(static mesh =>
    {
        var quarterCircle = Outline.Arc(new(Radius, Radius), mesh.GetStepCount(14, min: 6));
        using (mesh.PushScale(y: .5f))
        {
            mesh.AddRevolvedPanels(mesh.GetStepCount(6, min: 2), quarterCircle,
                Palette.Poppy, Palette.Milk, Palette.Ocean, Palette.Milk, Palette.Honey, Palette.Milk);
        }
        mesh.SetPaint(Palette.Milk);
        AddOuterDisc(mesh, .03f, radius: .2f, height: .1f, segments: 16);
    });
}
