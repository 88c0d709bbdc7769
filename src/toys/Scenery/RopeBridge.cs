namespace Toybox.Toys.Scenery;

/// <summary>Model of a sagging rope bridge along the x axis, with two posts at each end.</summary>
sealed record RopeBridge(float Length)
{
    const float Width = 1.9f;
    const float RailHeight = 1.25f;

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
        int plankCount = (int)(Length / .5f);
        for (int i = 0; i < plankCount; i++)
        {
            float x = (i + .5f - plankCount / 2f) * Length / plankCount;
            float slope = float.RadiansToDegrees(1.5f * x / HalfLength / HalfLength);
            mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .2f + i % 3 * .1f).WithGloss(.35f);
            using (mesh.PushTransform(new Vector3(x, GetFloorHeight(x), 0), roll: slope))
                mesh.AddBox(new(Length / plankCount - .07f, .14f, Width), edgeRadius: .05f, steps: 1);
        }
    }

    /// <summary>Draws the handrail on one side, and the thin ropes between the handrail and the floor.</summary>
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
    float GetFloorHeight(float x) => 1.2f - .75f * (1 - x * x / HalfLength / HalfLength);
}
