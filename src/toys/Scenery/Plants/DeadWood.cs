namespace Toybox.Toys.Scenery;

/// <summary>Models of tree stumps and logs.</summary>
public static class DeadWood
{
    /// <summary>Adds a tree stump with annual rings to the mesh.</summary>
    public static void AddStump(this MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa.WithGloss(.35f);
        mesh.AddRevolved(segments: 20, edgeRadius: .1f, new(.85f, 0), new(.66f, .3f), new(.62f, .82f), new(0, .82f));
        foreach (var direction in Angle.Directions(4, startAngle: 30))
            mesh.AddTube(segments: 8, t => .2f - .1f * t,
                new(direction.X * .55f, .2f, direction.Y * .55f), new(direction.X * 1.05f, .04f, direction.Y * 1.05f));
        for (int i = 0; i < 3; i++)
        {
            mesh.Paint = Palette.Straw.Mix(Palette.Cocoa, i % 2 * .3f).WithGloss(.3f);
            float size = .55f - i * .17f;
            mesh.AddRevolved(new(0, .8f + i * .012f, 0), segments: 20,
                Outline.SmoothOpen(new(size, 0), new(size - .03f, .04f), new(0, .045f)));
        }
    }

    /// <summary>Adds a log to the mesh. It lies along the x axis.</summary>
    public static void AddLog(this MeshBuilder mesh, float length = 3)
    {
        using var _ = mesh.PushTransform(new Vector3(-length / 2, .5f, 0), roll: -90);
        mesh.Paint = Palette.Cocoa.WithGloss(.35f);
        mesh.AddBand(innerRadius: .38f, outerRadius: .5f, height: length, edgeRadius: .09f, segments: 20);
        mesh.Paint = Palette.Straw.Mix(Palette.Cocoa, .12f).WithGloss(.3f);
        mesh.AddRevolved(segments: 20, edgeRadius: .03f, new(0, -.01f), new(.42f, -.01f), new(.42f, length + .01f), new(0, length + .01f));
    }
}
