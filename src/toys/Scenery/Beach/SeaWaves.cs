namespace Toybox.Toys.Scenery;

/// <summary>3D model of sea waves.</summary>
public static class SeaWaves
{
    /// <summary>
    /// Adds a sea wave to the mesh: a flat board with pointed crests and a thin line of foam. Several boards behind each other look like
    /// the sea, and can be rocked.
    /// </summary>
    /// <param name="phase">Phase of the waves at the left end, in radians.</param>
    public static void AddWave(this MeshBuilder mesh, float width, float height, int crests, Colour water, Colour foam, float phase = 0)
    {
        const float CrestHeight = .55f, Sharpness = 1.6f;
        int parts = crests * mesh.GetStepCount(14);
        var steps = Enumerable.Range(0, parts + 1).ToArray();
        DrawWater();
        DrawFoam();

        void DrawWater()
        {
            var upperEdge = steps.Reverse().Select(i => GetCrestPoint(i, lift: 0));
            var outline = mesh.RoundedOutline(radius: .06f, [new(width / 2, -1), .. upperEdge, new(-width / 2, -1)]);
            mesh.Paint = water;
            mesh.AddExtruded(outline, thickness: .9f, edgeRadius: .2f);
        }

        void DrawFoam()
        {
            var lowerEdge = steps.Select(i => GetCrestPoint(i, lift: -.1f));
            var upperEdge = steps.Reverse().Select(i => GetCrestPoint(i, lift: .06f));
            mesh.Paint = foam.WithGloss(.3f);
            mesh.AddExtruded(new(0, 0, -.36f), mesh.RoundedOutline(radius: .04f, [.. lowerEdge, .. upperEdge]), thickness: .3f,
                edgeRadius: .07f);
        }

        // Returns a point on the surface of the wave, raised by the given lift.
        Vector2 GetCrestPoint(int i, float lift)
        {
            float progress = i / (float)parts;
            float angle = progress * crests * MathF.PI + phase;
            float crest = MathF.Pow(1 - MathF.Abs(MathF.Sin(angle)), Sharpness);
            return new((progress - .5f) * width, height + CrestHeight * crest + lift);
        }
    }
}
