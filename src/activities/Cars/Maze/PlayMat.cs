using SkiaSharp;

namespace Mobbi.Cars;

/// <summary>Model and texture of the play mat below the car maze: green felt with daisies, a woven border and a fringe.</summary>
static class PlayMat
{
    /// <summary>Size of the play mat, in world units.</summary>
    public static readonly Vector2 Size = new(23.6f, 17);

    static readonly SKColor yellow = new(0xFFFFE08A);

    // Patches of felt in different colours, in drawing units. The angles are rotations about the centre, in degrees.
    static readonly (SKRect Area, float Angle, uint Colour)[] patches =
    [
        (SKRect.Create(80, 60, 760, 620), -5, 0xFF93CE76),
        (SKRect.Create(960, 30, 700, 480), 4, 0xFF78B868),
        (SKRect.Create(1660, 80, 620, 700), -4, 0xFF9BD57C),
        (SKRect.Create(60, 800, 620, 820), 5, 0xFF78B868),
        (SKRect.Create(760, 620, 800, 560), -3, 0xFF8ECA72),
        (SKRect.Create(700, 1230, 860, 500), 3, 0xFF9BD57C),
        (SKRect.Create(1640, 900, 640, 740), 4, 0xFF7DBD6A),
    ];

    /// <summary>Texture of the top of the play mat, with sunlight that falls on it through a window.</summary>
    public static Texture Felt { get; } = DrawFelt();

    /// <summary>Model of the play mat's edge and fringe. The textured top of the mat is a separate mesh.</summary>
    public static Toy Edge { get; } = new()
    {
        Name = "Play mat",
        Role = RenderRole.Backdrop,
        Model = BackdropParts.CreateModel(static mesh =>
        {
            var half = Size / 2;
            // The centre is left out, because it is hidden under the textured surface.
            mesh.SetPaint(new Colour(0x2F8B9A))
                .AddExtruded(CreateOutline(mesh, half), thickness: .36f, edgeRadius: .1f, CreateOutline(mesh, half - Vector2.One));
            mesh.ForBothSides(half.X + .3f, x => mesh.DrawAt(new(x, 0, -.02f), DrawFringe));
        }),
    };

    /// <summary>Creates a toy that stands on the play mat.</summary>
    public static Toy CreateToy(string name, Action<MeshBuilder> draw) => new() { Name = name, Model = Model.Create(draw) };

    /// <summary>Builds the mesh for the textured top of the play mat: a rectangle with rounded corners.</summary>
    public static void BuildSurface(DynamicMesh surface)
    {
        const float CornerRadius = .5f;
        var half = Size / 2;
        var innerHalf = half - new Vector2(CornerRadius);
        foreach (var direction in Angle.Directions(48, startAngle: 3))
        {
            var corner = new Vector2(MathF.Sign(direction.X), MathF.Sign(direction.Y)) * innerHalf;
            var point = corner + direction * CornerRadius;
            surface.Vertices.Add(new(point, 0));
            surface.TextureCoordinates.Add((point + half) / Size);
            surface.Normals.Add(-Vector3.UnitZ);
            if (surface.Vertices.Count > 2) surface.Triangles.AddRange([0, surface.Vertices.Count - 1, surface.Vertices.Count - 2]);
        }
        surface.ApplyChanges();
    }

    static Outline CreateOutline(MeshBuilder mesh, Vector2 corner) =>
        mesh.CreateRoundedRectangle(.55f, -corner.X, -corner.Y, corner.X, corner.Y);

    static void DrawFringe(MeshBuilder mesh)
    {
        const int TasselCount = 38;
        const float Spacing = .44f;
        mesh.Paint = new Colour(0xFFF4DC);
        for (int i = 0; i < TasselCount; i++)
            mesh.AddBox(0, (i - (TasselCount - 1) / 2f) * Spacing, 0, new(.75f, .2f, .16f), edgeRadius: .07f, steps: 1);
    }

    static Texture DrawFelt()
    {
        const int PixelsPerUnit = 60;
        const int DrawingUnitsPerUnit = 100;
        var pixels = Size * PixelsPerUnit;
        return Texture.FromDrawing((int)pixels.X, (int)pixels.Y, static canvas =>
        {
            var area = SKRect.Create(Size.X * DrawingUnitsPerUnit, Size.Y * DrawingUnitsPerUnit);
            canvas.Scale((float)PixelsPerUnit / DrawingUnitsPerUnit);
            canvas.Clear(new(0xFF84C26A));
            foreach (var (patch, angle, colour) in patches) DrawPatch(canvas, patch, angle, new(colour));
            DrawMeadow(canvas, area);
            DrawBorder(canvas, area);
            DrawSunlight(canvas, area.MidX, area.MidY);
        });
    }

    static void DrawPatch(SKCanvas canvas, SKRect patch, float angle, SKColor colour)
    {
        using var _ = new SKAutoCanvasRestore(canvas);
        using var felt = new SKPaint { IsAntialias = true, Color = colour };
        canvas.RotateDegrees(angle, patch.MidX, patch.MidY);
        canvas.DrawRoundRect(patch, 150, 150, felt);
        Embroidery.DrawSeam(canvas, SKRect.Inflate(patch, -16, -16), cornerRadius: 136, width: 4, new(0xA0F4FFE0), stitch: 15, gap: 13);
    }

    /// <summary>Scatters daisies over an area of the play mat.</summary>
    static void DrawMeadow(SKCanvas canvas, SKRect area)
    {
        const int Margin = 130;
        const int DaisyCount = 90;
        var random = new Random(Seed: 5);
        for (int i = 0; i < DaisyCount; i++)
        {
            int x = random.Next(Margin, (int)area.Width - Margin);
            int y = random.Next(Margin, (int)area.Height - Margin);
            float size = 7 + random.Next(5);
            Embroidery.DrawDaisy(canvas, new(x, y), size, i % 3 == 0 ? yellow : PlayMatRoads.Cream);
        }
    }

    /// <summary>Draws the border of the play mat: a blue band with two threads that wind around each other.</summary>
    static void DrawBorder(SKCanvas canvas, SKRect area)
    {
        const float BandWidth = 76;
        using var band = new SKPaint { IsAntialias = true, Color = new(0xFF2F8FA6) };
        using var seam = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 9, Color = PlayMatRoads.Cream };
        using var inside = new SKRoundRect(SKRect.Inflate(area, -BandWidth, -BandWidth), radius: 90);
        canvas.DrawRoundRectDifference(new SKRoundRect(area), inside, band);
        FeltWeave.Draw(canvas, area, spacing: 9, strength: .045f);
        canvas.DrawRoundRect(inside, seam);

        var middleOfBand = SKRect.Inflate(area, -BandWidth / 2, -BandWidth / 2);
        DrawWavyThread(canvas, middleOfBand, amplitude: 14, new(0xFFFFD45E));
        DrawWavyThread(canvas, middleOfBand, amplitude: -14, PlayMatRoads.Cream);
    }

    /// <summary>Draws a wavy thread along the edges of a rectangle.</summary>
    /// <param name="amplitude">Height of the waves, in drawing units. Two threads with opposite signs wind around each other.</param>
    static void DrawWavyThread(SKCanvas canvas, SKRect area, float amplitude, SKColor colour)
    {
        SKPoint topLeft = new(area.Left, area.Top);
        SKPoint topRight = new(area.Right, area.Top);
        SKPoint bottomRight = new(area.Right, area.Bottom);
        SKPoint bottomLeft = new(area.Left, area.Bottom);
        using var path = new SKPathBuilder();
        AddWave(path, topLeft, topRight, amplitude);
        AddWave(path, topRight, bottomRight, amplitude);
        AddWave(path, bottomRight, bottomLeft, amplitude);
        AddWave(path, bottomLeft, topLeft, amplitude);
        using var line = path.Detach();
        using var thread = Embroidery.CreateThread(width: 11, colour);
        canvas.DrawPath(line, thread);
    }

    /// <summary>Adds a sine wave between two points to a path.</summary>
    static void AddWave(SKPathBuilder path, SKPoint from, SKPoint to, float amplitude)
    {
        const float HalfWaveLength = 64;
        const float Step = 6;
        SKPoint offset = to - from;
        float length = offset.Length;
        SKPoint direction = new(offset.X / length, offset.Y / length);
        float halfWaveCount = MathF.Round(length / HalfWaveLength);
        path.MoveTo(from);
        for (float distance = 0; distance <= length; distance += Step)
        {
            float height = amplitude * MathF.Sin(distance / length * halfWaveCount * MathF.PI);
            path.LineTo(
                from.X + direction.X * distance - direction.Y * height,
                from.Y + direction.Y * distance + direction.X * height);
        }
    }

    /// <summary>Draws a patch of sunlight on the play mat, in the shape of a window with six panes.</summary>
    static void DrawSunlight(SKCanvas canvas, float x, float y)
    {
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 27);
        using var light = new SKPaint { IsAntialias = true, MaskFilter = soft, Color = new(0x5CFFF3C4) };
        canvas.Translate(x - 1700, y - 955);
        canvas.Skew(-.42f, 0);
        for (int column = 0; column < 3; column++)
            for (int row = 0; row < 2; row++)
                canvas.DrawRoundRect(SKRect.Create(903 + 877 * column, -106 + 1089 * row, width: 786, height: 999), 42, 42, light);
    }
}
