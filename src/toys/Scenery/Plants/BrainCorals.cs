namespace Toybox.Toys.Scenery;

/// <summary>3D model of a brain coral: a round coral with a maze-like surface.</summary>
public static class BrainCorals
{
    // Dimensions of the coral, which is half an ellipsoid with a radius of 1, slightly above the ground.
    const float FootY = .15f;
    const float DomeHeight = .85f;

    /// <summary>Depth of the coral, relative to its width.</summary>
    const float RelativeDepth = .9f;

    /// <summary>Adds a brain coral to the mesh: a round coral with a maze-like surface.</summary>
    public static void AddBrainCoral(this MeshBuilder mesh, Colour colour)
    {
        DrawDome(mesh.SetPaint(colour.WithGloss(.5f)));
        if (mesh.Level != DetailLevel.Far) DrawRidges(mesh.SetPaint(colour.Mix(Palette.Milk, .35f).WithGloss(.5f)));
    }

    static void DrawDome(MeshBuilder mesh)
    {
        using (mesh.PushTransform(0, FootY, 0))
        using (mesh.PushScale(z: RelativeDepth))
            mesh.AddRevolved(segments: 30, Outline.Arc(new(1, DomeHeight), mesh.GetStepCount(12, min: 6), fromDegrees: 75.6f));
    }

    /// <summary>Draws the wavy ridges around the coral.</summary>
    static void DrawRidges(MeshBuilder mesh)
    {
        const int RidgeCount = 5;
        const float LowestY = .25f, Spacing = .16f;
        for (int i = 0; i < RidgeCount; i++)
            mesh.AddTube(radius: .055f, segments: 5, CreateRidge(y: LowestY + i * Spacing, phase: i * 2));
    }

    /// <summary>Returns the points of a wavy line around the coral.</summary>
    static Vector3[] CreateRidge(float y, int phase)
    {
        const int Steps = 16, WaveCount = 5;
        const float WaveHeight = .05f;
        var line = new Vector3[Steps + 1];
        for (int step = 0; step <= Steps; step++)
        {
            float angle = step * MathF.Tau / Steps;
            float waveY = y + WaveHeight * MathF.Sin(angle * WaveCount + phase);
            float radius = GetRadius(waveY);
            line[step] = new(MathF.Cos(angle) * radius, waveY, MathF.Sin(angle) * radius * RelativeDepth);
        }
        return line;
    }

    /// <summary>Returns the radius of the coral at a height.</summary>
    static float GetRadius(float y) => MathF.Sqrt(MathF.Max(1 - MathF.Pow((y - FootY) / DomeHeight, 2), 0));
}
