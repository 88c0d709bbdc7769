namespace Mobbi.NumberTrain;

/// <summary>3D models of the party station's kiosk and its shutter, in world units.</summary>
static class KioskModels
{
    /// <summary>Height of the kiosk's counter, in units.</summary>
    public const float CounterHeight = 1.05f;

    /// <summary>Half the width of the kiosk, in units.</summary>
    const float HalfWidth = 1.1f;

    /// <summary>Half the width of the kiosk's window, in units.</summary>
    const float WindowHalfWidth = HalfWidth - .2f;

    /// <summary>Height of the top edge of the kiosk's window, in units.</summary>
    const float WindowTop = 2.35f;

    /// <summary>Height of the kiosk's walls, in units.</summary>
    const float WallHeight = 2.6f;

    /// <summary>Position of the shutter's hinge, at the left edge of the kiosk's window.</summary>
    public static readonly Vector3 HingePosition = new(-HalfWidth + .2f, CounterHeight, -.62f);

    public static readonly Model Kiosk = Model.Create(static mesh =>
    {
        DrawKioskWalls(mesh);
        DrawKioskInterior(mesh);
        DrawKioskCounter(mesh);
        DrawKioskRoof(mesh);
        for (int i = 0; i < 7; i++) DrawAwningStrip(mesh, (i - 3) * .36f, i % 2 == 0 ? Palette.Poppy : Palette.Milk);
        DrawCupcakeSign(mesh);
    });

    /// <summary>3D model of the kiosk's shutter. Extends to the right from its hinge.</summary>
    public static readonly Model Shutter = Model.Create(static mesh =>
    {
        float width = 2 * HalfWidth - .4f;
        float height = WindowTop - CounterHeight;
        mesh.SetPaint(Palette.Lagoon);
        mesh.AddStandingBox(width / 2, 0, 0, new(width, height, .07f), edgeRadius: .03f);
        // Slats of the shutter.
        mesh.SetPaint(Palette.Milk);
        for (int i = 1; i < 5; i++)
            mesh.AddBox(width / 2, height * i / 5, -.05f, new(width - .2f, .05f, .04f), edgeRadius: .015f, steps: 1);
        mesh.SetPaint(Palette.Honey);
        using (mesh.PushTransform(width / 2, height / 2, -.08f))
            mesh.AddExtruded(Symbols.CreateHeart(mesh, radius: .22f), thickness: .05f, edgeRadius: .02f);
    });

    static void DrawKioskWalls(MeshBuilder mesh)
    {
        var wall = mesh.RoundedOutline(
            .08f, new(-HalfWidth, 0), new(HalfWidth, 0), new(HalfWidth, WallHeight), new(-HalfWidth, WallHeight));
        var window = mesh.RoundedOutline(
            .06f, new(-WindowHalfWidth, CounterHeight), new(WindowHalfWidth, CounterHeight),
            new(WindowHalfWidth, WindowTop), new(-WindowHalfWidth, WindowTop));
        mesh.SetPaint(Palette.Blossom);
        using (mesh.PushTransform(0, 0, -.5f)) mesh.AddExtruded(wall, thickness: .12f, edgeRadius: .04f, window);
        mesh.AddStandingBox(0, 0, .5f, new(2 * HalfWidth, WallHeight, .12f), edgeRadius: .05f);
        mesh.ForBothSides(HalfWidth - .06f, x => mesh.AddStandingBox(x, 0, 0, new(.12f, WallHeight, 1), edgeRadius: .05f));
    }

    // Adds the illuminated panel inside the kiosk to the mesh.
    static void DrawKioskInterior(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Honey.WithGlow(.8f, coloured: true));
        mesh.AddStandingBox(0, .2f, .4f, new(2 * HalfWidth - .2f, 2.2f, .05f), edgeRadius: .02f, steps: 1);
    }

    static void DrawKioskCounter(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk);
        mesh.AddStandingBox(0, CounterHeight - .1f, -.7f, new(2 * HalfWidth + .1f, .1f, .5f), edgeRadius: .04f);
    }

    static void DrawKioskRoof(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Plum);
        mesh.AddStandingBox(0, 2.55f, 0, new(2 * HalfWidth + .3f, .16f, 1.4f), edgeRadius: .06f);
    }

    static void DrawAwningStrip(MeshBuilder mesh, float x, Colour colour)
    {
        mesh.SetPaint(colour);
        using var _ = mesh.PushTransform(new Vector3(x, 2.66f, -.62f), pitch: 50);
        var outline = mesh.RoundedOutline(.12f, new(-.17f, 0), new(.17f, 0), new(.17f, -.55f), new(-.17f, -.55f));
        mesh.AddExtruded(outline, thickness: .05f, edgeRadius: .02f);
    }

    // Adds the large cupcake on the roof of the kiosk to the mesh.
    static void DrawCupcakeSign(MeshBuilder mesh)
    {
        using var _ = mesh.PushTransform(0, 3, -.3f);
        mesh.SetPaint(Palette.Straw);
        mesh.AddRevolved(segments: 20, edgeRadius: .05f, new(0, -.3f), new(.42f, -.3f), new(.5f, .06f), new(0, .06f));
        mesh.SetPaint(Palette.Blossom);
        mesh.AddSphere(new(0, .14f, 0), new Vector3(.46f, .3f, .46f), detail: 6);
        mesh.SetPaint(Palette.Poppy);
        mesh.AddSphere(new(0, .48f, 0), radius: .12f, detail: 5);
    }
}
