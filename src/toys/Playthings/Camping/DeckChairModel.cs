namespace Toybox.Toys.Playthings;

/// <summary>Model of a deckchair with a striped cloth.</summary>
static class DeckChairModel
{
    /// <summary>Draws a deckchair with a striped cloth.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        DrawFrame(mesh);
        DrawCloth(mesh, colour, secondColour);
    }

    static void DrawFrame(MeshBuilder mesh)
    {
        mesh.SetPaint(Materials.VarnishedPine);
        mesh.ForBothSides(.82f, x =>
        {
            mesh.AddTube(radius: .06f, segments: 8, new(x, .06f, -1.05f), new(x, 2.3f, 1.25f));
            mesh.AddTube(radius: .06f, segments: 8, new(x * .9f, .06f, 1.05f), new(x * .9f, 1.15f, -.85f));
        });
        mesh.AddTube(radius: .06f, segments: 8, new(-.82f, 2.28f, 1.23f), new(.82f, 2.28f, 1.23f));
        mesh.AddTube(radius: .06f, segments: 8, new(-.74f, 1.12f, -.82f), new(.74f, 1.12f, -.82f));
    }

    static void DrawCloth(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        // The cloth of the deckchair hangs from bar to bar.
        Vector3[] line = [new(0, 1.13f, -.85f), new(0, .82f, -.45f), new(0, .66f, .05f), new(0, .95f, .5f), new(0, 1.6f, .85f),
            new(0, 2.28f, 1.2f)];
        int steps = mesh.Level == DetailLevel.Far ? 3 : 7;
        for (int i = 0; i < steps; i++)
        {
            float x = (i - (steps - 1) / 2f) * 1.4f / steps;
            mesh.Paint = (i % 2 == 0 ? colour : secondColour).WithGloss(.1f);
            using (mesh.PushTransform(x, 0, 0))
            using (mesh.PushScale(x: 1.4f / steps / .07f)) mesh.AddTube(radius: .036f, segments: 4, line);
        }
    }
}
