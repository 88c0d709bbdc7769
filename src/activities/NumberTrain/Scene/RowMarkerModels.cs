namespace Mobbi.NumberTrain;

/// <summary>3D models for the numbers station: the marker for the next peg, and a large clock.</summary>
static class RowMarkerModels
{
    /// <summary>3D model of the peg marker: an arrow that points at the peg, and a ring around the peg.</summary>
    public static readonly Model Marker = Model.Create(static mesh =>
    {
        var arrow = mesh.RoundedOutline(.05f,
            new(0, 0), new(.3f, .3f), new(.13f, .3f), new(.13f, .62f), new(-.13f, .62f), new(-.13f, .3f), new(-.3f, .3f));
        mesh.Paint = Paint.Tinted.Unlit();
        using (mesh.PushTransform(0, .34f, -.1f)) mesh.AddExtruded(arrow, thickness: .16f, edgeRadius: .05f);
        using (mesh.PushTransform(0, .16f, 0)) mesh.AddFlatRing(radius: .34f, thickness: .05f);
    });

    /// <summary>3D model of a large clock on a post, with four numbers.</summary>
    public static Toy Clock { get; } = new()
    {
        Name = "Clock",
        CollisionShapes = [CollisionShape.Box(new(4.2f, 7.4f, .8f), new(0, 3.7f, 0))],
        Model = Model.Create(static mesh =>
        {
            DrawPost(mesh);
            using var _ = mesh.PushTransform(0, 5.4f, 0);
            DrawDial(mesh);
            DrawHands(mesh);
        }),
    };

    static void DrawPost(MeshBuilder mesh)
    {
        mesh.Paint = new Colour(0x8FC4E6);
        mesh.AddRevolved(segments: 18, edgeRadius: .06f, new(0, 0), new(.7f, 0), new(.5f, .4f), new(.2f, .7f), new(.17f, 4), new(0, 4));
    }

    static void DrawDial(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Sky;
        mesh.AddExtruded(Outline.Circle(default, radius: 2.1f, mesh.GetStepCount(40, min: 16)), thickness: .5f, edgeRadius: .14f);
        mesh.Paint = Palette.Milk;
        mesh.AddExtruded(Outline.Circle(default, radius: 1.8f, mesh.GetStepCount(36, min: 16)), thickness: .62f, edgeRadius: .05f);
        mesh.Paint = Palette.Ocean;
        DrawNumber(mesh, "12", 0, 1.2f);
        DrawNumber(mesh, "3", 1.3f, 0);
        DrawNumber(mesh, "6", 0, -1.25f);
        DrawNumber(mesh, "9", -1.3f, 0);
    }

    /// <summary>Adds a number to the mesh of the clock face, centred on the given coordinates.</summary>
    static void DrawNumber(MeshBuilder mesh, string digits, float centreX, float centreY)
    {
        const float DigitSpacing = .42f;
        for (int i = 0; i < digits.Length; i++)
        {
            float x = centreX + (i - (digits.Length - 1) / 2f) * DigitSpacing;
            using var position = mesh.PushTransform(x, centreY - .36f, -.3f);
            using var flattening = mesh.PushScale(z: .4f);
            mesh.AddGlyph(digits[i], height: .72f, thickness: .11f);
        }
    }

    static void DrawHands(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Poppy;
        mesh.AddTube(radius: .07f, segments: 8, new(0, 0, -.36f), new(-.55f, .42f, -.36f));
        mesh.AddTube(radius: .055f, segments: 8, new(0, 0, -.36f), new(.72f, .5f, -.36f));
        mesh.AddSphere(new(0, 0, -.38f), radius: .13f, detail: 4);
    }
}
