namespace Toybox.Toys.Playthings;

/// <summary>Models of small instruments for children.</summary>
static class SmallInstruments
{
    /// <summary>Draws maracas.</summary>
    public static void DrawMaracas(MeshBuilder mesh, Colour first, Colour second)
    {
        foreach (var (x, lean, colour) in new[] { (-.22f, 14f, first), (.22f, -14f, second) })
            using (mesh.PushTransform(new Vector3(x, .04f, 0), roll: lean))
            {
                mesh.SetPaint(Materials.VarnishedPine)
                    .AddRevolved(segments: 14, edgeRadius: .03f, new(0, 0), new(.065f, 0), new(.055f, .65f), new(0, .65f));
                mesh.SetPaint(colour).AddSphere(new(0, .9f, 0), new Vector3(.26f, .33f, .26f), detail: 8);
                mesh.SetPaint(Palette.Milk).AddRevolved(new(0, .86f, 0), segments: 26, edgeRadius: .02f,
                    new(.2f, 0), new(.268f, 0), new(.268f, .07f), new(.2f, .07f));
                foreach (var (i, direction) in Angle.Directions(6).Index())
                    mesh.SetPaint(Palette.Honey).AddDot(direction.AtRadius(.225f, 1.06f),
                        new(direction.X, .8f, direction.Y), radius: .04f, detail: 2);
            }
    }

    /// <summary>Draws a triangle.</summary>
    public static void DrawTriangle(MeshBuilder mesh)
    {
        mesh.SetPaint(Materials.Steel).AddTube(radius: .05f, segments: 8, new(-.12f, .08f, 0), new(.62f, .08f, 0));
        mesh.AddTube(radius: .05f, segments: 8, new(.62f, .08f, 0), new(0, 1.12f, 0));
        mesh.AddTube(radius: .05f, segments: 8, new(0, 1.12f, 0), new(-.62f, .08f, 0));
        mesh.SetPaint(Palette.Poppy).AddTube(radius: .02f, segments: 5, new(0, 1.12f, 0), new(.05f, 1.3f, 0), new(0, 1.42f, 0));
        mesh.SetPaint(Materials.Steel).AddTube(radius: .035f, segments: 6, new(.35f, .75f, -.12f), new(.95f, 1, -.15f));
        mesh.SetPaint(Palette.Poppy).AddTube(radius: .05f, segments: 7, new(.78f, .93f, -.142f), new(1, 1.02f, -.152f));
    }

    /// <summary>Draws a recorder.</summary>
    public static void DrawRecorder(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddRevolved(segments: 18, mesh.CreateSmoothProfile(
            new(.06f, 0), new(.13f, .02f), new(.11f, .2f), new(.1f, .35f), new(.09f, 1), new(.11f, 1.1f), new(.115f, 1.3f),
            new(.05f, 1.55f), new(0, 1.56f)));
        mesh.SetPaint(Palette.Milk);
        foreach (float y in stackalloc[] { .32f, 1.08f })
            mesh.AddRevolved(new(0, y, 0), segments: 18, edgeRadius: .015f, new(.06f, 0), new(.125f, 0), new(.125f, .07f), new(.06f, .07f));
        mesh.SetPaint(Palette.Night);
        for (int i = 0; i < 5; i++) mesh.AddDot(new(0, .45f + i * .12f, -.092f), -Vector3.UnitZ, radius: .032f, detail: 3);
        mesh.AddBox(0, 1.24f, -.1f, new(.08f, .07f, .05f), edgeRadius: .02f, steps: 1);
    }
}
