using SkiaSharp;

namespace Mobbi.Treehouse;

/// <summary>3D models of the crooked house in the hide-and-seek game, in toy units.</summary>
static class PeekModels
{
    /// <summary>Width and height of a window of the crooked house, in toy units.</summary>
    public const float Side = 3.3f;

    /// <summary>Distance from the front of the house back to whatever hides behind a window, in toy units.</summary>
    public const float HidingDepth = 1.7f;

    /// <summary>Length of the light beam's texture, in world units.</summary>
    public const float BeamLength = 4;

    /// <summary>Centre of each window of the crooked house in toy units, and its tilt in degrees.</summary>
    public static readonly (float X, float Y, float Tilt)[] Windows =
    [
        (-7.1f, 5.2f, 4),
        (-2.5f, 5, -3),
        (2.1f, 5.3f, 3),
        (-6.8f, 9.9f, -4),
        (-2.3f, 10.1f, 5),
        (2.2f, 9.8f, -3),
    ];

    /// <summary>Shutter colours, in the order of <see cref="Windows"/>.</summary>
    public static readonly Colour[] Shutters = [new(0xF5604D), new(0xFFC533), new(0x34BFA3), new(0x4AA3F0), new(0xF58AB0), new(0x8FCB4B)];

    static readonly Colour wallColour = new(0x6F74B8);
    static readonly Colour darkColour = new(0x4A4E92);
    static readonly Colour roofColour = new(0x35386F);

    /// <summary>Texture of a light beam that widens and fades with distance.</summary>
    public static readonly Texture Beam = Texture.FromDrawing(width: 512, height: 192, static canvas =>
    {
        using var light = new SKPaint { IsAntialias = true };
        light.Shader = SKShader.CreateLinearGradient(new(0, 0), new(512, 0), [new(0xA0FFE48A), new(0x18FFE48A)], SKShaderTileMode.Clamp);
        using var path = SKPath.ParseSvgPathData("M0 84 L512 6 V186 L0 108 Z");
        canvas.DrawPath(path, light);
    });

    public static readonly Model House = Model.Create(static mesh =>
    {
        AddHouseWalls(mesh);
        AddCrookedRoof(mesh);
        AddWindowFrames(mesh);
        // Crooked board between the storeys.
        mesh.SetPaint(darkColour.Mix(wallColour, .5f))
            .AddTube(radius: .14f, segments: 7, new(-10.1f, 7.5f, -.05f), new(-2.6f, 7.7f, -.05f), new(4.9f, 7.3f, -.05f));
        AddNeighbouringTree(mesh);
    });

    /// <summary>3D model of a bright panel behind a window, which looks like a light inside the house.</summary>
    public static readonly Model BacklightPanel =
        Model.Create(static mesh => mesh.SetPaint(new Colour(0xFFD983).Unlit()).AddBox(new(Side + .7f, Side + .7f, .1f), edgeRadius: .03f));

    /// <summary>Creates a 3D model of a window shutter, hinged at the top.</summary>
    public static Model CreateShutter(Colour colour) => Model.Create(mesh =>
    {
        const float BoardWidth = Side / 4;
        for (int i = 0; i < 4; i++)
        {
            mesh.SetPaint(colour.Mix(Palette.Milk, .12f * (i % 2)).WithGloss(.45f));
            mesh.AddBox((i - 1.5f) * BoardWidth, -Side / 2, 0, new(BoardWidth - .03f, Side - .1f, .2f), edgeRadius: .07f);
        }
        mesh.SetPaint(colour.Mix(Palette.Night, .3f));
        foreach (float depth in stackalloc[] { .5f, Side - .5f })
            mesh.AddBox(0, -depth, -.14f, new(Side - .3f, .26f, .12f), edgeRadius: .05f);
        AddHeartHole(mesh, colour.Mix(Palette.Night, .6f));
    });

    static void AddHouseWalls(MeshBuilder mesh)
    {
        var front = Outline.RoundedClosed(radius: .2f, steps: 3,
            new(-9.9f, 0), new(4.7f, 0), new(5.1f, 6), new(4.5f, 12.2f), new(-2.2f, 14.6f), new(-9.3f, 12.4f), new(-10.2f, 6.4f));
        mesh.AddWall(front, wallColour, CreateWindowOutlines());
        mesh.SetPaint(darkColour.WithGloss(.2f)).AddBox(-2.6f, 6.4f, 2 * HidingDepth + .6f, new(14.6f, 12.6f, .3f), edgeRadius: .1f);
    }

    static void AddCrookedRoof(MeshBuilder mesh)
    {
        mesh.SetPaint(roofColour.WithGloss(.3f));
        AddRoofSlab(mesh, new(-10.6f, 12), new(-2, 15.2f));
        AddRoofSlab(mesh, new(-2.4f, 15.2f), new(5.6f, 12));
    }

    static void AddRoofSlab(MeshBuilder mesh, Vector2 from, Vector2 to)
    {
        var offset = to - from;
        float slope = float.RadiansToDegrees(MathF.Atan2(offset.Y, offset.X));
        using (mesh.PushTransform(new((from.X + to.X) / 2, (from.Y + to.Y) / 2, .6f), roll: slope))
            mesh.AddBox(new(offset.Length() + .5f, .6f, 3.4f), edgeRadius: .18f);
    }

    static void AddWindowFrames(MeshBuilder mesh)
    {
        const float HalfSide = Side / 2;
        foreach (var (x, y, tilt) in Windows)
            using (mesh.PushTransform(new(x, y, -.05f), roll: tilt))
                mesh.AddWoodFrame(-HalfSide, -HalfSide, HalfSide, HalfSide, z: 0, wallColour.Mix(Palette.Milk, .62f), width: .3f);
    }

    static void AddNeighbouringTree(MeshBuilder mesh)
    {
        Colour bark = new(0x6B5674);
        mesh.AddTrunk(foot: new(7.9f, 0, 4.5f), top: new(7.2f, 16, 5), radius: 1.3f, bark);
        mesh.SetPaint(bark).AddTube(10, t => .5f - .22f * t, new(7.4f, 12.2f, 4.6f), new(7.3f, 13.2f, 1.8f), new(7.5f, 13.3f, .2f));
    }

    // Adds a dark heart that looks like a hole in a shutter.
    static void AddHeartHole(MeshBuilder mesh, Colour colour)
    {
        var heart = Outline.SmoothClosed(
            new(0, -.5f), new(.32f, -.12f), new(.46f, .2f), new(.24f, .42f),
            new(0, .22f), new(-.24f, .42f), new(-.46f, .2f), new(-.32f, -.12f));
        using (mesh.PushTransform(0, -Side / 2, -.1f)) mesh.SetPaint(colour).AddExtruded(heart, thickness: .06f, edgeRadius: .01f);
    }

    static Outline[] CreateWindowOutlines() => [.. Windows.Select(static window =>
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(window.Tilt));
        Vector2 right = new Vector2(cos, sin) * Side / 2;
        Vector2 up = new Vector2(-sin, cos) * Side / 2;
        Vector2 centre = new(window.X, window.Y);
        return Outline.RoundedClosed(radius: .1f, steps: 2, centre - right - up, centre + right - up, centre + right + up,
            centre - right + up);
    })];
}
