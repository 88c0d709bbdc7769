using static Mobbi.RacingCars.WheelParts;

namespace Mobbi.RacingCars;

/// <summary>3D model of a racing car wheel shaped like half an orange.</summary>
static class OrangeWheel
{
    public static Model Create() => CreateDisc(static mesh =>
    {
        mesh.SetPaint(Palette.Carrot.Mix(Palette.Honey, .2f));
        AddTyre(mesh, Radius, Thickness, edge: .18f, segments: 28);
        mesh.SetPaint(new Colour(0xFFF1D0));
        AddOuterDisc(mesh, -.06f, radius: .72f, height: .1f, segments: 26);
        mesh.SetPaint(new Colour(0xFFA828).WithGloss(1));
        for (int i = 0; i < 8; i++) AddOrangeSegment(mesh, angle: i * 45);
    });

    static void AddOrangeSegment(MeshBuilder mesh, float angle)
    {
        using (mesh.PushTransform(new Vector3(0, HalfThickness + .03f, 0), yaw: angle))
        using (mesh.PushTransform(Vector3.Zero, pitch: -90))
        {
            var segment = mesh.RoundedOutline(.06f, new(0, .1f), new(.2f, .58f), new(0, .65f), new(-.2f, .58f));
            mesh.AddExtruded(segment, thickness: .07f, edgeRadius: .03f);
        }
    }
}
