using static Mobbi.RacingCars.WheelParts;

namespace Mobbi.RacingCars;

/// <summary>3D model of a racing car wheel shaped like a wooden cartwheel.</summary>
static class Cartwheel
{
    public static readonly Colour Wood = new(0xC98B4E);

    public static Model Create() => CreateDisc(static mesh =>
    {
        mesh.SetPaint(Wood).AddFlatRing(radius: .74f, thickness: .2f, segments: 28);
        // Each box forms two opposite spokes.
        for (int i = 0; i < 4; i++)
        {
            using (mesh.PushTransform(Vector3.Zero, yaw: i * 45)) mesh.AddBox(new(1.4f, .2f, .16f), edgeRadius: .05f, steps: 1);
        }
        // Hub.
        mesh.SetPaint(Palette.Poppy);
        using (mesh.PushTransform(0, -.25f, 0)) mesh.AddCylinder(radius: .26f, height: .6f, edgeRadius: .1f, segments: 18);
        mesh.SetPaint(Palette.Honey);
        using (mesh.PushTransform(0, .3f, 0)) mesh.AddCylinder(radius: .12f, height: .1f, edgeRadius: .04f, segments: 12);
    });
}
