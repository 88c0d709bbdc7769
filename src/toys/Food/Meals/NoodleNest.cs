namespace Toybox.Toys.Food;

/// <summary>Pile of noodles with loose strands on top.</summary>
sealed class NoodleNest(float radius, float height, Colour colour)
{
    public void Draw(MeshBuilder mesh)
    {
        DrawPile(mesh);
        int strands = mesh.Level switch { DetailLevel.Near => 13, DetailLevel.Middle => 6, _ => 0 };
        for (int i = 0; i < strands; i++)
        {
            mesh.Paint = colour.Mix(Palette.Carrot, i % 3 * .05f).WithGloss(.6f);
            mesh.AddTube(radius: .05f, segments: 6, [.. GetStrand(i)]);
        }
    }

    void DrawPile(MeshBuilder mesh)
    {
        mesh.Paint = colour.WithGloss(.6f);
        mesh.AddRevolved(segments: 20,
            Outline.SmoothOpen(new(radius * .95f, -.02f), new(radius * .7f, height * 1.1f), new(0, height * 1.7f)));
    }

    // Returns the points of a curled strand. Each strand lies on top of the previous one, and closer to the centre.
    IEnumerable<Vector3> GetStrand(int i)
    {
        const float ArcAngle = 300, TurnPerStrand = 50, RisePerStrand = .012f;
        float curlRadius = radius * (.42f + .12f * MathF.Sin(i * 1.7f));
        float distanceFromMiddle = MathF.Max(radius * (.46f - .03f * i), 0);
        var centre = Angle.Direction(i * GroundPlan.GoldenAngle) * distanceFromMiddle;
        float strandHeight = height + RisePerStrand * i;
        float startAngle = i * TurnPerStrand;
        return Angle.DirectionsBetween(startAngle, startAngle + ArcAngle, steps: 9).Select((direction, step) =>
        {
            float wave = .05f * MathF.Sin(step * 2 + i);
            return (centre + direction * curlRadius).AtHeight(strandHeight + wave);
        });
    }
}
