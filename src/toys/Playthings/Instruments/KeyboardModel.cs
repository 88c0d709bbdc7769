namespace Toybox.Toys.Playthings;

/// <summary>3D model of an electronic keyboard.</summary>
static class KeyboardModel
{
    /// <summary>Draws a keyboard with a row of coloured buttons and a display behind the keys.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        var keys = new PianoKeys(Count: 10, KeyWidth: .23f, Depth: .55f);
        mesh.SetPaint(colour).AddStandingBox(new(2.6f, .24f, 1), edgeRadius: .1f, steps: 3);
        mesh.DrawAt(new(0, .16f, -.18f), mesh =>
        {
            for (int i = 0; i < keys.Count; i++) keys.DrawWhiteKey(mesh, i);
            keys.DrawBlackKeys(mesh);
        });
        DrawButtons(mesh);
        mesh.SetPaint(Palette.Night).AddBox(.6f, .24f, .32f, size: new(.9f, .05f, .2f), edgeRadius: .02f, steps: 1);
    }

    static void DrawButtons(MeshBuilder mesh)
    {
        for (int i = 0; i < 5; i++)
            mesh.SetPaint(ColourSequences.Notes[i])
                .AddSphere(new(-1 + i * .2f, .25f, .32f), radii: new(.075f, .05f, .075f), detail: 4);
    }
}
