namespace Toybox.Toys.Food;

/// <summary>3D model of a cucumber.</summary>
static class CucumberModel
{
    /// <summary>Adds a cucumber to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Leaf.Mix(Palette.Pine, .3f)).AddTube(segments: 18, t => .46f + .05f * MathF.Sin(t * 3.1f),
            new(-1.4f, .62f, 0), new(-.5f, .5f, 0), new(.4f, .5f, 0), new(1.4f, .62f, 0));
        if (mesh.Level == DetailLevel.Far) return;
        DrawBumps(mesh.SetPaint(Palette.Lime));
        mesh.SetPaint(Palette.Leaf).AddTube(radius: .09f, segments: 6, new(1.8f, .7f, 0), new(2.05f, .78f, 0));

        static void DrawBumps(MeshBuilder mesh)
        {
            for (int row = 0; row < 2; row++)
                for (int column = 0; column < 6; column++)
                    mesh.AddSphere(new(-1.3f + column * .52f, .66f + row * .22f, -.42f + row * .18f), radius: .055f, detail: 2);
        }
    }
}
