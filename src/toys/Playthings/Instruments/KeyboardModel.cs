namespace Toybox.Toys.Playthings;

/// <summary>Model of an electronic keyboard.</summary>
static class KeyboardModel
{
    /// <summary>Draws an electronic keyboard.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddStandingBox(new(2.6f, .24f, 1), edgeRadius: .1f, steps: 3);
        using (mesh.PushTransform(0, .16f, -.18f))
        {
            for (int i = 0; i < 10; i++) PianoKeys.DrawWhiteKey(mesh, i, 10, .23f, depth: .55f);
            PianoKeys.DrawBlackKeys(mesh, 10, .23f, depth: .55f);
        }
        for (int i = 0; i < 5; i++)
            mesh.SetPaint(ColourSequences.Notes[i]).AddSphere(new(-1 + i * .2f, .25f, .32f), new Vector3(.075f, .05f, .075f), detail: 4);
        mesh.SetPaint(Palette.Night).AddBox(.6f, .24f, .32f, new(.9f, .05f, .2f), edgeRadius: .02f, steps: 1);
    }
}
