using static Mobbi.RacingCars.CarDimensions;
using static Mobbi.RacingCars.WheelParts;

namespace Mobbi.RacingCars;

/// <summary>3D model of a racing car wheel shaped like a gear.</summary>
static class GearWheel
{
    public static Model Create() => CreateDisc(static mesh =>
    {
        mesh.SetPaint(Palette.Lagoon.WithGloss(1));
        AddTyre(mesh, radius: .72f, Thickness, edge: .08f, segments: 26);
        // Teeth.
        for (int i = 0; i < 10; i++)
        {
            using (mesh.PushTransform(Vector3.Zero, yaw: i * 36))
                mesh.AddBox(.76f, 0, 0, new(.22f, Thickness * .9f, .26f), edgeRadius: .06f, steps: 1);
        }
        mesh.SetPaint(Palette.Honey);
        AddOuterDisc(mesh, -.04f, radius: .45f, height: .1f, segments: 22);
        // Hexagonal nut.
        mesh.SetPaint(Dark);
        AddOuterDisc(mesh, .04f, radius: .17f, height: .08f, segments: 6);
    });
}
