namespace Mobbi.SummerAdventure;

/// <summary>3D models for the rivers in the summer adventure play set, in world units.</summary>
static class RiverToys
{
    static readonly Colour greyPebble = new(0xD9D3C8);
    static readonly Colour bluePebble = new(0xB9C4C6);
    static readonly Colour yellowPebble = new(0xF4E3C4);

    /// <summary>Size of the picture on the <see cref="Sign"/>, in units.</summary>
    public static readonly Vector2 PictureSize = new(2.5f, 1.88f);

    /// <summary>Height of the picture's centre on the <see cref="Sign"/>, in units.</summary>
    public const float PictureHeight = 2.05f;

    /// <summary>3D model of a canvas sign between two branches, for the picture of the finished home.</summary>
    public static readonly Model Sign = Model.Create(static mesh =>
    {
        DrawSignFrame(mesh);
        mesh.SetPaint(new Colour(0xFFF6E2).WithGloss(.1f)).AddBox(0, PictureHeight, .02f, new(2.8f, 2.05f, .08f), edgeRadius: .03f);
        DrawSignKnots(mesh);
    });

    /// <summary>3D model of a streak of foam.</summary>
    public static readonly Model FoamStreak = Model.Create(static mesh =>
        mesh.SetPaint(Palette.Milk.WithGloss(.2f)).AddSphere(default, new Vector3(.55f, .012f, .045f), detail: 4));

    /// <summary>3D model of six reeds. Every other reed has a brown head.</summary>
    public static readonly Model Reeds = Model.Create(static mesh =>
    {
        for (int i = 0; i < 6; i++)
        {
            float x = (i - 2.5f) * .17f;
            float height = 1.15f + .35f * MathF.Sin(i * 2.2f);
            float lean = .12f * MathF.Sin(i * 1.7f);
            DrawReed(mesh, x, height, lean, hasHead: i % 2 == 0);
        }
    });

    /// <summary>Creates the model of a river bank with pebbles along the water's edge.</summary>
    public static Model CreateBank(Colour earth) => Model.Create(mesh =>
    {
        mesh.SetPaint(earth.WithGloss(.1f)).AddBox(0, -.42f, .35f, new(60, .86f, .9f), edgeRadius: .22f, steps: 3);
        for (int i = -16; i <= 16; i++) DrawPebble(mesh, i);
    });

    static void DrawSignFrame(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0x9C6A40).WithGloss(.25f));
        mesh.ForBothSides(1.5f,
            x => mesh.AddTube(radius: .11f, segments: 10, new(x, -.1f, .04f), new(x * 1.03f, 1.5f, 0), new(x * .98f, 3.3f, .03f)));
        foreach (float y in stackalloc[] { .98f, 3.1f })
            mesh.AddTube(radius: .08f, segments: 10, new(-1.72f, y + .03f, 0), new(0, y, -.03f), new(1.72f, y + .02f, 0));
    }

    /// <summary>Adds the knots at the four corners of the sign's canvas.</summary>
    static void DrawSignKnots(MeshBuilder mesh)
    {
        mesh.SetPaint(new Colour(0xE8B64C));
        foreach (float y in stackalloc[] { 1.05f, 3.05f })
            foreach (float x in stackalloc[] { -1.42f, 1.42f })
                mesh.AddSphere(new Vector3(x, y, -.06f), radius: .13f);
    }

    /// <summary>Adds a pebble. Its position, size and colour vary with its index.</summary>
    static void DrawPebble(MeshBuilder mesh, int index)
    {
        float x = index * .93f + .3f * MathF.Sin(index * 5.1f);
        float z = -.14f + .1f * MathF.Cos(index * 3.7f);
        float size = .16f + .07f * MathF.Sin(index * 2.3f);
        var colour = (index % 3) switch { 0 => greyPebble, 1 => bluePebble, _ => yellowPebble };
        mesh.SetPaint(colour.WithGloss(.4f)).AddSphere(new(x, -.02f, z), new Vector3(size * 1.3f, size * .7f, size), detail: 5);
    }

    static void DrawReed(MeshBuilder mesh, float x, float height, float lean, bool hasHead)
    {
        float tipX = x + 2 * lean;
        mesh.SetPaint(new Colour(0x63AE56).WithGloss(.3f));
        mesh.AddTube(7, static t => .035f - .012f * t, new(x, -.5f, 0), new(x + lean, height * .5f, 0), new(tipX, height, 0));
        if (!hasHead) return;
        mesh.SetPaint(new Colour(0x9A6238).WithGloss(.3f)).AddSphere(new(tipX, height + .1f, 0), new Vector3(.075f, .2f, .075f), detail: 5);
    }
}
