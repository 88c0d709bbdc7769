namespace Toybox.Toys.Playthings;

/// <summary>3D model of a ring stacker: a rod with five rings, which get smaller towards the top.</summary>
static class StackingRingsModel
{
    // Colours of the stacking rings, from the bottom up.
    static readonly Colour[] ringColours = [.. ColourSequences.Notes[..4], ColourSequences.Notes[6]];

    /// <summary>Draws a ring stacker: a rod with five rings, which get smaller towards the top.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(Materials.VarnishedBirch).AddRevolved(segments: 26, edgeRadius: .05f,
            new(0, 0), new(.62f, 0), new(.6f, .12f), new(.09f, .14f), new(.07f, 1.6f), new(0, 1.6f));
        for (int i = 0; i < ringColours.Length; i++)
        {
            mesh.Paint = ringColours[i];
            using (mesh.PushTransform(0, .28f + i * .27f, 0)) mesh.AddFlatRing(.4f - i * .055f, thickness: .15f, segments: 24);
        }
        mesh.SetPaint(Palette.Plum).AddSphere(new(0, 1.68f, 0), radius: .17f, detail: 6);
    }
}
