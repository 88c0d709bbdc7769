namespace Toybox.Toys.Scenery;

/// <summary>Model of a round coral with a maze-like surface.</summary>
public static class BrainCorals
{
    /// <summary>Adds a round coral with a maze-like surface to the mesh.</summary>
    public static void AddBrainCoral(this MeshBuilder mesh, Colour colour)
    {
        mesh.Paint = colour.WithGloss(.5f);
        using (mesh.PushTransform(0, .15f, 0))
        using (mesh.PushScale(z: .9f))
            mesh.AddRevolved(segments: 30, Outline.Arc(new(1, .85f), mesh.GetStepCount(12, min: 6), fromDegrees: 75.6f));
        if (mesh.Level == DetailLevel.Far) return;
        mesh.Paint = colour.Mix(Palette.Milk, .35f).WithGloss(.5f);
        for (int i = 0; i < 5; i++)
            mesh.AddTube(radius: .055f, segments: 5, CreateGroove(y: .25f + i * .16f, phase: i * 2));

        // Returns the points of a wavy line around the coral.
        static Vector3[] CreateGroove(float y, int phase)
        {
            const int Steps = 16;
            var line = new Vector3[Steps + 1];
            for (int step = 0; step <= Steps; step++)
            {
                float angle = step * MathF.Tau / Steps;
                float waveY = y + .05f * MathF.Sin(angle * 5 + phase);
                float radius = GetRadius(waveY);
                line[step] = new(MathF.Cos(angle) * radius, waveY, MathF.Sin(angle) * radius * .9f);
            }
            return line;
        }

        // Returns the radius of the coral at a height.
        static float GetRadius(float y) => MathF.Sqrt(MathF.Max(1 - MathF.Pow((y - .15f) / .85f, 2), 0));
    }
}
