namespace Toybox.Toys.Furniture;

/// <summary>3D model of a toothbrush.</summary>
static class ToothbrushModel
{
    /// <summary>Adds a toothbrush to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour).AddTube(segments: 10, t => .075f - .03f * MathF.Sin(t * 3),
            new(0, .075f, 0), new(.02f, .45f, 0), new(0, .8f, 0), new(0, 1.2f, 0));
        DrawBristles(mesh);
    }

    static void DrawBristles(MeshBuilder mesh)
    {
        const int TuftCount = 4;
        const float FirstTuftY = .93f, TuftSpacing = .095f;
        mesh.SetPaint(Palette.Milk);
        for (int i = 0; i < TuftCount; i++)
            mesh.AddBox(0, FirstTuftY + i * TuftSpacing, -.12f, size: new(.13f, .075f, .17f), edgeRadius: .03f, steps: 1);
        mesh.SetPaint(Palette.Sky).AddBox(0, 1.065f, -.125f, size: new(.135f, .06f, .175f), edgeRadius: .025f, steps: 1);
    }

    /// <summary>Adds a mug holding two toothbrushes to the mesh.</summary>
    public static void DrawMugWithBrushes(MeshBuilder mesh, Colour colour)
    {
        const float MugHeight = .6f;
        AddToothbrush(x: -.05f, lean: 12, Palette.Poppy);
        AddToothbrush(x: .05f, lean: -14, Palette.Ocean);
        Vector2[] outside = [new(0, 0), new(.26f, 0), new(.31f, MugHeight)];
        Vector2[] inside = [new(.26f, MugHeight), new(.22f, .12f), new(0, .1f)];
        mesh.SetPaint(colour).AddRevolved(segments: 24, edgeRadius: .04f, [.. outside, .. inside]);

        void AddToothbrush(float x, float lean, Colour brush)
        {
            using (mesh.PushTransform(new Vector3(x, .08f, 0), yaw: 2 * lean, roll: lean, scale: .95f)) Draw(mesh, brush);
        }
    }
}
