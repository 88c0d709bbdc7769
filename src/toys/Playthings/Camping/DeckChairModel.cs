namespace Toybox.Toys.Playthings;

/// <summary>3D model of a deckchair with striped fabric.</summary>
static class DeckChairModel
{
    /// <summary>Draws a deckchair that faces the camera.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        DrawFrame(mesh.SetPaint(Materials.VarnishedPine));
        DrawCloth(mesh, colour, secondColour);
    }

    static void DrawFrame(MeshBuilder mesh)
    {
        mesh.ForBothSides(.82f, x =>
        {
            DrawBar(new(x, .06f, -1.05f), new(x, 2.3f, 1.25f));
            DrawBar(new(x * .9f, .06f, 1.05f), new(x * .9f, 1.15f, -.85f));
        });
        DrawBar(new(-.82f, 2.28f, 1.23f), new(.82f, 2.28f, 1.23f));
        DrawBar(new(-.74f, 1.12f, -.82f), new(.74f, 1.12f, -.82f));

        void DrawBar(Vector3 start, Vector3 end) => mesh.AddTube(radius: .06f, segments: 8, start, end);
    }

    // Adds the cloth, which consists of stripes that hang from the upper bar to the lower bar.
    static void DrawCloth(MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        const float Width = 1.4f;
        const float TubeRadius = .036f;
        Vector3[] saggingLine =
            [new(0, 1.13f, -.85f), new(0, .82f, -.45f), new(0, .66f, .05f), new(0, .95f, .5f), new(0, 1.6f, .85f), new(0, 2.28f, 1.2f)];
        int stripeCount = mesh.Level == DetailLevel.Far ? 3 : 7;
        float stripeWidth = Width / stripeCount;
        for (int i = 0; i < stripeCount; i++)
        {
            mesh.Paint = (i % 2 == 0 ? colour : secondColour).WithGloss(.1f);
            using var position = mesh.PushTransform((i - (stripeCount - 1) / 2f) * stripeWidth, 0, 0);
            using var flatness = mesh.PushScale(x: stripeWidth / .07f);
            mesh.AddTube(TubeRadius, segments: 4, saggingLine);
        }
    }
}
