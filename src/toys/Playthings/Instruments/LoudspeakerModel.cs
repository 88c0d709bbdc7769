namespace Toybox.Toys.Playthings;

/// <summary>3D model of a loudspeaker.</summary>
static class LoudspeakerModel
{
    /// <summary>Draws a loudspeaker with a large and a small cone.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(new(1.3f, 2.2f, 1), edgeRadius: .14f, steps: 3);
        DrawCone(mesh, y: .72f, radius: .48f);
        DrawCone(mesh, y: 1.65f, radius: .3f);
    }

    static void DrawCone(MeshBuilder mesh, float y, float radius)
    {
        using var _ = mesh.PushTransform(0, y, -.48f);
        mesh.SetPaint(Palette.Night).AddUprightDisc(radius, thickness: .08f, edgeRadius: .03f, segments: 30);
        using (mesh.PushTransform(0, 0, -.06f))
            mesh.SetPaint(Materials.Steel).AddUprightRing(radius * .96f, thickness: .04f, segments: 28);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.07f), radii: new(radius * .42f, radius * .42f, .08f), detail: 5);
    }
}
