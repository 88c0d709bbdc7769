namespace Toybox.Toys.Scenery;

/// <summary>3D models of beach equipment: a parasol, a bucket, a spade and a ball.</summary>
public static class BeachGear
{
    public static void AddParasol(this MeshBuilder mesh, Colour colour, Colour secondColour)
    {
        const int PanelCount = 8;
        const float CanopyY = 2.7f, PoleTop = 3.9f;
        var outside = Outline.Arc(new(2.1f, 1.15f), steps: 8, fromDegrees: 90);
        var inside = Outline.RoundedOpen(radius: .02f, steps: 1, new(0, .75f), new(2.08f, 0));
        mesh.Paint = Palette.Milk;
        mesh.AddPole(radius: .08f, bottom: -.1f, PoleTop, segments: 8);
        using (mesh.PushTransform(0, CanopyY, 0))
        {
            mesh.AddRevolvedPanels(segments: 5, outside, CreatePanels(colour, secondColour));
            mesh.AddRevolvedPanels(segments: 5, inside, CreatePanels(secondColour, colour));
        }
        mesh.Paint = colour;
        mesh.AddSphere(new(0, PoleTop + .05f, 0), radius: .16f, detail: 5);

        // Returns the paints of the parasol's panels, in two alternating colours.
        static Paint[] CreatePanels(Colour first, Colour second) =>
            [.. Enumerable.Range(0, PanelCount).Select(i => (i % 2 == 0 ? first : second).WithGloss(.3f))];
    }

    public static void AddBucket(this MeshBuilder mesh, Colour colour, Colour handle)
    {
        const float RimHeight = 1.1f, BottomThickness = .12f;
        Vector2[] outside = [new(0, .02f), new(.45f, 0), new(.6f, .95f), new(.68f, 1), new(.66f, RimHeight)];
        Vector2[] inside = [new(.54f, RimHeight), new(.42f, BottomThickness), new(0, BottomThickness)];
        mesh.Paint = colour;
        mesh.AddRevolved(segments: 22, edgeRadius: .07f, [.. outside, .. inside]);
        mesh.Paint = handle;
        mesh.AddTube(radius: .05f, segments: 8,
            new(-.62f, 1, 0), new(-.5f, 1.45f, -.18f), new(0, 1.62f, -.28f), new(.5f, 1.45f, -.18f), new(.62f, 1, 0));
    }

    public static void AddSpade(this MeshBuilder mesh, Colour blade, Colour handle)
    {
        const float HandleTop = 1.6f;
        var bladeOutline = mesh.RoundedOutline(radius: .16f,
            new(-.3f, .35f), new(-.3f, -.2f), new(0, -.5f), new(.3f, -.2f), new(.3f, .35f));
        mesh.Paint = blade;
        mesh.AddExtruded(new(0, .35f, 0), bladeOutline, thickness: .12f, edgeRadius: .05f);
        mesh.Paint = handle;
        mesh.AddPole(radius: .07f, bottom: .6f, HandleTop, segments: 8);
        mesh.AddCrossbar(radius: .07f, left: -.2f, right: .2f, segments: 8, y: HandleTop + .02f);
    }

    public static void AddBeachBall(this MeshBuilder mesh, float radius, params ReadOnlySpan<Paint> colours)
    {
        using var _ = mesh.PushTransform(new Vector3(0, radius, 0), roll: 24, pitch: -35);
        mesh.AddRevolvedPanels(segments: 5, Outline.Arc(new(radius), steps: 14), colours);
        mesh.Paint = Palette.Milk;
        foreach (float end in Drawing.BothSides)
            mesh.AddSphere(new(0, end * radius * .93f, 0), new Vector3(.26f, .1f, .26f) * radius, detail: 4);
    }
}
