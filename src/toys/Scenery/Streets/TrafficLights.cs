namespace Toybox.Toys.Scenery;

/// <summary>3D model of a traffic light.</summary>
static class TrafficLights
{
    const float TopLampY = 4.38f;
    const float LampSpacing = .88f;

    // Heights and colours of the traffic light's lamps, from the top. Each visor is slightly above the middle of its lamp.
    static readonly (float Y, float VisorY, Colour Colour)[] lamps =
    [
        (TopLampY, 4.4f, Palette.Poppy),
        (TopLampY - LampSpacing, 3.52f, Palette.Carrot.Mix(Palette.Honey, .4f)),
        (TopLampY - 2 * LampSpacing, 2.65f, Palette.Lime),
    ];

    /// <summary>
    /// Creates a traffic light. Its lamps are parts 1 to 3 of the model, from red to green, so that scenes can recolour them.
    /// </summary>
    public static Toy CreateTrafficLight()
    {
        var model = ToyRig.Create(mesh =>
        {
            DrawPost(mesh);
            DrawHousing(mesh);
            DrawVisors(mesh);
        });
        foreach (var lamp in lamps) model.AddPart(Joint.Body, Model.Create(mesh => DrawLamp(mesh, lamp.Y)), lamp.Colour);
        return new() { Name = "Traffic light", RiggedModel = model, Lamps = [(new(0, 3.5f, -1), 1.2f)] };
    }

    static void DrawPost(MeshBuilder mesh)
    {
        mesh.Paint = Bodywork.DarkColour;
        mesh.AddRevolved(segments: 16, edgeRadius: .06f,
            new(0, 0), new(.45f, 0), new(.4f, .2f), new(.13f, .35f), new(.13f, 2.2f), new(0, 2.2f));
    }

    static void DrawHousing(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey;
        mesh.AddStandingBox(0, 2, 0, size: new(1.15f, 3.05f, .75f), edgeRadius: .22f);
        mesh.Paint = Bodywork.DarkColour;
        mesh.AddStandingBox(0, 2.15f, -.36f, size: new(.9f, 2.75f, .12f), edgeRadius: .05f);
    }

    static void DrawVisors(MeshBuilder mesh)
    {
        mesh.Paint = Bodywork.DarkColour;
        var visor = mesh.RoundedOutline(radius: .02f, Angle.RingSector(inner: .36f, outer: .44f, 10, 170, mesh.GetStepCount(10, min: 4)));
        foreach (var lamp in lamps) mesh.AddExtruded(new(0, lamp.VisorY, -.45f), visor, thickness: .45f, edgeRadius: .03f);
    }

    static void DrawLamp(MeshBuilder mesh, float y)
    {
        mesh.Paint = Paint.Tinted.WithGlow(1, coloured: true);
        using (mesh.PushTransform(new Vector3(0, y, -.42f), pitch: -90))
            mesh.AddRevolved(segments: 20, Outline.SmoothOpen(new(.35f, 0), new(.3f, .1f), new(0, .16f)));
    }
}
