namespace Toybox.Toys.Scenery;

/// <summary>3D models of tree stumps and logs.</summary>
public static class DeadWood
{
    const float StumpHeight = .82f;

    static Paint BarkPaint => Palette.Cocoa.WithGloss(.35f);

    /// <summary>Adds a tree stump with growth rings to the mesh.</summary>
    public static void AddStump(this MeshBuilder mesh)
    {
        mesh.Paint = BarkPaint;
        mesh.AddRevolved(segments: 20, edgeRadius: .1f, new(.85f, 0), new(.66f, .3f), new(.62f, StumpHeight), new(0, StumpHeight));
        foreach (var direction in Angle.Directions(4, startAngle: 30)) DrawRoot(mesh, direction);
        DrawAnnualRings(mesh);
    }

    static void DrawRoot(MeshBuilder mesh, Vector2 direction) =>
        mesh.AddTube(segments: 8, t => .2f - .1f * t, direction.AtRadius(.55f, .2f), direction.AtRadius(1.05f, .04f));

    // Draws the annual rings of a tree stump as discs in two alternating colours, which become smaller towards the top.
    static void DrawAnnualRings(MeshBuilder mesh)
    {
        const int Count = 3;
        const float Width = .17f, Rise = .012f;
        for (int i = 0; i < Count; i++)
        {
            float radius = .55f - i * Width;
            mesh.Paint = Palette.Straw.Mix(Palette.Cocoa, i % 2 * .3f).WithGloss(.3f);
            mesh.AddRevolved(new(0, StumpHeight - .02f + i * Rise, 0), segments: 20,
                Outline.SmoothOpen(new(radius, 0), new(radius - .03f, .04f), new(0, .045f)));
        }
    }

    /// <summary>Adds a log to the mesh, lying along the x axis.</summary>
    public static void AddLog(this MeshBuilder mesh, float length = 3)
    {
        using var _ = mesh.PushTransform(new Vector3(-length / 2, .5f, 0), roll: -90);
        mesh.Paint = BarkPaint;
        mesh.AddBand(innerRadius: .38f, outerRadius: .5f, height: length, edgeRadius: .09f, segments: 20);
        DrawHeartwood(mesh, length);
    }

    // Draws the wood of a log inside its bark. It is slightly longer than the bark, so that it is visible at both ends.
    static void DrawHeartwood(MeshBuilder mesh, float length)
    {
        const float Radius = .42f, Overhang = .01f;
        mesh.Paint = Palette.Straw.Mix(Palette.Cocoa, .12f).WithGloss(.3f);
        mesh.AddRevolved(segments: 20, edgeRadius: .03f,
            new(0, -Overhang), new(Radius, -Overhang), new(Radius, length + Overhang), new(0, length + Overhang));
    }
}
