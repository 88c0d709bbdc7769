namespace Toybox.Toys.Food;

/// <summary>3D model of a broccoli floret.</summary>
static class BroccoliModel
{
    /// <summary>Adds a broccoli floret to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Lime.Mix(Palette.Leaf, .25f).WithGloss(.4f))
            .AddTube(segments: 14, t => .42f - .08f * MathF.Sin(t * 3), new(0, .42f, 0), new(0, 1.05f, 0));
        mesh.ForBothSides(.5f, x => mesh.AddTube(radius: .22f, segments: 10, new(x * .2f, .7f, 0), new(x * 1.1f, 1.2f, 0)));
        Vector3 topHead = new(0, 1.85f, 0);
        Vector3[] sideHeads =
            [new(-.72f, 1.45f, 0), new(.74f, 1.45f, .05f), new(-.25f, 1.5f, -.62f), new(.38f, 1.48f, -.58f), new(0, 1.5f, .6f)];
        foreach (var (i, position) in sideHeads.Prepend(topHead).Index())
        {
            mesh.Paint = Palette.Leaf.Mix(i % 2 == 0 ? Palette.Pine : Palette.Lime, .12f).WithGloss(.25f);
            DrawHead(mesh, position);
        }
    }

    static void DrawHead(MeshBuilder mesh, Vector3 centre)
    {
        var florets = Sdf.PointsOnSphere(9, minHeight: -.3f).Select(direction => new Vector4(centre + direction * .36f, .17f));
        mesh.AddMetaballs([new(centre, .42f), .. florets], blendDistance: .05f, mesh.Level == DetailLevel.Near ? 8 : 5);
    }
}
