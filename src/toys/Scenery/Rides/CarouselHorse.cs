namespace Toybox.Toys.Scenery;

/// <summary>3D model of a wooden <see cref="Carousel"/> horse on a golden pole. The horse faces along the positive z axis.</summary>
sealed record CarouselHorse(Colour CoatColour, Colour SaddleColour, float PoleHeight)
{
    public void Draw(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey;
        mesh.AddPole(radius: .07f, bottom: -.9f, top: PoleHeight, segments: 6, z: .45f);
        DrawBodyAndHead(mesh.SetPaint(CoatColour));
        if (mesh.Level == DetailLevel.Far) return;
        DrawLegs(mesh.SetPaint(CoatColour));
        DrawSaddle(mesh.SetPaint(SaddleColour));
        DrawManeAndTail(mesh.SetPaint(SaddleColour));
        mesh.Paint = Palette.Night;
        mesh.ForBothSides(.23f, x => mesh.AddSphere(new(x, 1.2f, 1.35f), radius: .055f, detail: 3));
    }

    static void DrawBodyAndHead(MeshBuilder mesh)
    {
        mesh.AddSphere(new(0, .1f, 0), radii: new(.42f, .42f, .85f), detail: 5);
        mesh.AddTube(segments: 9, t => .3f - .06f * t, new(0, .25f, .6f), new(0, .8f, .95f), new(0, 1.1f, 1.1f));
        mesh.AddSphere(new(0, 1.12f, 1.3f), radii: new(.25f, .26f, .45f), detail: 4);
    }

    static void DrawLegs(MeshBuilder mesh)
    {
        (float X, float Z, float Bend)[] legs = [(-.24f, .5f, .35f), (.24f, .55f, .5f), (-.24f, -.5f, -.35f), (.24f, -.5f, -.2f)];
        foreach (var (x, z, bend) in legs)
            mesh.AddTube(segments: 7, t => .16f - .04f * t, new(x, -.05f, z), new(x, -.72f, z + bend));
    }

    static void DrawSaddle(MeshBuilder mesh) => mesh.AddSphere(new(0, .42f, -.1f), radii: new(.44f, .16f, .5f), detail: 4);

    static void DrawManeAndTail(MeshBuilder mesh)
    {
        (float Y, float Z)[] maneTufts = [(.6f, .5f), (.95f, .72f), (1.3f, .95f)];
        Vector3[] tail = [new(0, .3f, -.75f), new(0, .25f, -1.15f), new(0, -.25f, -1.3f)];
        foreach (var (y, z) in maneTufts) mesh.AddSphere(new(0, y, z), radii: new(.1f, .22f, .2f), detail: 3);
        mesh.AddTube(segments: 7, t => .14f - .07f * t, tail);
    }
}
