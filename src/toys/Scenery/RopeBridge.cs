namespace Toybox.Toys.Scenery;

/// <summary>3D model of a sagging rope bridge along the x axis, with two posts at each end.</summary>
sealed record RopeBridge(float Length)
{
    const float Width = 1.9f;
    const float RailHeight = 1.25f;

    /// <summary>Height of the floor at both ends of the bridge.</summary>
    const float EndHeight = 1.2f;

    /// <summary>Sag of the bridge's floor in the middle, in units. The floor is a parabola.</summary>
    const float Sag = .75f;

    float HalfLength => Length / 2;

    public void Draw(MeshBuilder mesh)
    {
        DrawPlanks(mesh);
        mesh.ForBothSides(Width / 2, z =>
        {
            DrawRopes(mesh, z);
            DrawPosts(mesh, z);
        });
    }

    void DrawPlanks(MeshBuilder mesh)
    {
        const float PlankSpacing = .5f, Gap = .07f;
        int plankCount = (int)(Length / PlankSpacing);
        for (int i = 0; i < plankCount; i++)
        {
            float x = (i + .5f - plankCount / 2f) * Length / plankCount;
            mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .2f + i % 3 * .1f).WithGloss(.35f);
            using (mesh.PushTransform(new Vector3(x, GetFloorHeight(x), 0), roll: GetFloorAngle(x)))
                mesh.AddBox(new(Length / plankCount - Gap, .14f, Width), edgeRadius: .05f, steps: 1);
        }
    }

    /// <summary>Draws the handrail on one side of the bridge, and the thin ropes that connect it to the floor.</summary>
    void DrawRopes(MeshBuilder mesh, float z)
    {
        const int SegmentCount = 8;
        float[] positions = [.. Enumerable.Range(0, SegmentCount + 1).Select(i => HalfLength * (2f * i / SegmentCount - 1))];
        mesh.Paint = Palette.Straw.WithGloss(.1f);
        mesh.AddTube(radius: .07f, segments: 6, [.. positions.Select(x => GetPoint(x, RailHeight))]);
        if (mesh.Level == DetailLevel.Far) return;
        foreach (float x in positions[1..^1]) mesh.AddTube(radius: .035f, segments: 4, GetPoint(x, above: 0), GetPoint(x, RailHeight));

        Vector3 GetPoint(float x, float above) => new(x, GetFloorHeight(x) + above, z);
    }

    void DrawPosts(MeshBuilder mesh, float z)
    {
        mesh.Paint = Palette.Cocoa;
        mesh.ForBothSides(HalfLength, x =>
            mesh.AddRevolved(new(x, 0, z), segments: 14, edgeRadius: .1f, new(.22f, 0), new(.2f, 2.8f), new(0, 2.9f)));
    }

    /// <summary>Returns the height of the bridge's floor at an x coordinate, in units.</summary>
    float GetFloorHeight(float x) => EndHeight - Sag * (1 - x * x / HalfLength / HalfLength);

    /// <summary>Returns the slope of the bridge's floor at an x coordinate, in degrees.</summary>
    float GetFloorAngle(float x)
    {
        // The derivative of the height. The slope is so small that it is nearly the angle in radians.
        float slope = 2 * Sag * x / HalfLength / HalfLength;
        return float.RadiansToDegrees(slope);
    }
}
