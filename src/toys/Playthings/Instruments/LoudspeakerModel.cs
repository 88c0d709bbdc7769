namespace Toybox.Toys.Playthings;

/// <summary>Model of a loudspeaker.</summary>
static class LoudspeakerModel
{
    /// <summary>Draws a loudspeaker.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(new(1.3f, 2.2f, 1), edgeRadius: .14f, steps: 3);
        foreach (var (y, size) in new[] { (.72f, .48f), (1.65f, .3f) })
            using (mesh.PushTransform(0, y, -.48f))
            {
                mesh.SetPaint(Palette.Night).AddUprightDisc(size, thickness: .08f, edgeRadius: .03f, segments: 30);
                mesh.SetPaint(Materials.Steel);
                using (mesh.PushTransform(0, 0, -.06f)) mesh.AddUprightRing(size * .96f, thickness: .04f, segments: 28);
                using (mesh.PushTransform(0, 0, -.07f))
                    mesh.SetPaint(Palette.Honey).AddSphere(default, new Vector3(size * .42f, size * .42f, .08f), detail: 5);
            }
    }
}
