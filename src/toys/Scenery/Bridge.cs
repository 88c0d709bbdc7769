namespace Toybox.Toys.Scenery;

/// <summary>3D model of an arched stone bridge along the x axis. Figures can walk across it.</summary>
sealed record Bridge(Colour StoneColour, float Length)
{
    const float Depth = 3.4f;
    const float Rise = 2.1f;
    const float OpeningRadius = 1.55f;

    public void Draw(MeshBuilder mesh)
    {
        DrawBody(mesh);
        foreach (float side in Drawing.BothSides)
        {
            using var _ = mesh.PushTransform(0, 0, side * (Depth - .35f) / 2);
            DrawParapet(mesh);
            DrawArchStones(mesh);
        }
        mesh.Paint = Palette.Straw.Mix(Palette.Cocoa, .1f).WithGloss(.2f);
        mesh.AddExtruded(CreateStrip(mesh, above: .05f, cornerRadius: .02f), thickness: Depth - 1, edgeRadius: .03f);
    }

    void DrawBody(MeshBuilder mesh)
    {
        var opening = Angle.DirectionsBetween(180, 0, mesh.GetStepCount(12, min: 6)).Select(direction => direction * OpeningRadius);
        var body = mesh.RoundedOutline(radius: .02f, [new(-Length / 2, 0), .. opening, new(Length / 2, 0), .. GetWalkway(mesh)]);
        mesh.Paint = StoneColour.WithGloss(.3f);
        mesh.AddExtruded(body, thickness: Depth - .5f, edgeRadius: .05f);
    }

    void DrawParapet(MeshBuilder mesh)
    {
        mesh.Paint = StoneColour.Mix(Palette.Milk, .3f).WithGloss(.3f);
        mesh.AddExtruded(CreateStrip(mesh, above: .62f, cornerRadius: .04f), thickness: .42f, edgeRadius: .12f);
    }

    /// <summary>Adds the wedge-shaped stones (voussoirs) of the bridge's arch to the mesh.</summary>
    void DrawArchStones(MeshBuilder mesh)
    {
        int stoneCount = mesh.Level == DetailLevel.Far ? 3 : 9;
        foreach (var (i, stone) in mesh.CreateArchStones(OpeningRadius, OpeningRadius + .42f, stoneCount, cornerRadius: .05f).Index())
        {
            mesh.Paint = StoneColour.Mix(i % 2 == 0 ? Palette.Milk : Palette.Night, .14f).WithGloss(.3f);
            mesh.AddExtruded(stone, thickness: .5f, edgeRadius: .07f);
        }
    }

    // Creates the side view of a strip that follows the bridge's walkway, up to the given height above it.
    Outline CreateStrip(MeshBuilder mesh, float above, float cornerRadius)
    {
        var walkway = GetWalkway(mesh);
        var upperEdge = walkway.Select(point => point + new Vector2(0, above));
        var lowerEdge = walkway.Reverse().Select(point => point - new Vector2(0, .1f));
        return mesh.RoundedOutline(cornerRadius, [.. upperEdge, .. lowerEdge]);
    }

    /// <summary>Returns the profile of the bridge's walkway, from the right end to the left end.</summary>
    IReadOnlyList<Vector2> GetWalkway(MeshBuilder mesh)
    {
        float halfLength = Length / 2;
        int steps = mesh.GetStepCount(20, min: 10);
        return [.. Enumerable.Range(0, steps + 1).Select(GetPoint)];

        Vector2 GetPoint(int step)
        {
            float x = halfLength - Length * step / steps;
            return new(x, Rise * (.5f + .5f * MathF.Cos(x / halfLength * MathF.PI)) + .12f);
        }
    }
}
