namespace Toybox.Toys.Scenery;

/// <summary>Models of beach equipment: a parasol, a bucket, a spade and a ball.</summary>
public static class BeachGear
{
    public static void AddParasol(this MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        var outside = Outline.Arc(new(2.1f, 1.15f), steps: 8, fromDegrees: 90);
        var inside = Outline.RoundedOpen(radius: .02f, steps: 1, new(0, .75f), new(2.08f, 0));
        mesh.Paint = Palette.Milk;
        mesh.AddPole(radius: .08f, bottom: -.1f, top: 3.9f, segments: 8);
        using (mesh.PushTransform(0, 2.7f, 0))
        {
            mesh.AddRevolvedPanels(segments: 5, outside, CreatePanels(colour, secondColour));
            mesh.AddRevolvedPanels(segments: 5, inside, CreatePanels(secondColour, colour));
        }
        mesh.Paint = colour;
        mesh.AddSphere(new(0, 3.95f, 0), radius: .16f, detail: 5);

        // Returns the paints of the parasol's eight panels, in two alternating colours.
        static Paint[] CreatePanels(Colour first, Colour second) =>
            [.. Enumerable.Range(0, 8).Select(i => (i % 2 == 0 ? first : second).WithGloss(.3f))];
    }

    public static void AddBucket(this MeshBuilder mesh, Colour colour, Colour handle)
    {
        mesh.Paint = colour;
        mesh.AddRevolved(segments: 22, edgeRadius: .07f,
            new(0, .02f), new(.45f, 0), new(.6f, .95f), new(.68f, 1), new(.66f, 1.1f), new(.54f, 1.1f), new(.42f, .12f), new(0, .12f));
        mesh.Paint = handle;
        mesh.AddTube(radius: .05f, segments: 8,
            new(-.62f, 1, 0), new(-.5f, 1.45f, -.18f), new(0, 1.62f, -.28f), new(.5f, 1.45f, -.18f), new(.62f, 1, 0));
    }

    public static void AddSpade(this MeshBuilder mesh, Colour blade, Colour handle)
    {
        var bladeOutline = mesh.RoundedOutline(.16f, new(-.3f, .35f), new(-.3f, -.2f), new(0, -.5f), new(.3f, -.2f), new(.3f, .35f));
        mesh.Paint = blade;
        mesh.AddExtruded(new(0, .35f, 0), bladeOutline, thickness: .12f, edgeRadius: .05f);
        mesh.Paint = handle;
        mesh.AddPole(radius: .07f, bottom: .6f, top: 1.6f, segments: 8);
        mesh.AddCrossbar(radius: .07f, left: -.2f, right: .2f, segments: 8, y: 1.62f);
    }

    public static void AddBeachBall(this MeshBuilder mesh, float radius, params ReadOnlySpan<Paint> colours)
    {
        using var _ = mesh.PushTransform(new Vector3(0, radius, 0), roll: 24, pitch: -35);
        mesh.AddRevolvedPanels(segments: 5, Outline.Arc(new(radius), steps: 14), colours);
        mesh.Paint = Palette.Milk;
        foreach (float end in stackalloc[] { -1f, 1f })
            mesh.AddSphere(new(0, end * radius * .93f, 0), new Vector3(.26f, .1f, .26f) * radius, detail: 4);
    }
}
