namespace Toybox.Toys.Food;

/// <summary>3D model of a head of lettuce.</summary>
static class LettuceModel
{
    /// <summary>Adds a head of lettuce to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        const int Rings = 3;
        mesh.SetPaint(Palette.Lime.Mix(Palette.Milk, .35f).WithGloss(.35f))
            .AddSphere(new(0, .95f, 0), radii: new(.6f, .62f, .6f), detail: 6);
        for (int ring = 0; ring < Rings; ring++) DrawRingOfLeaves(mesh, ring);
        mesh.SetPaint(Palette.Milk.Mix(Palette.Lime, .2f))
            .AddTaperedCylinder(bottomRadius: .26f, topRadius: .36f, height: .32f, edgeRadius: .06f, segments: 16);
    }

    /// <summary>Adds one ring of lettuce leaves to the mesh.</summary>
    /// <param name="ring">Index of the ring, starting with 0 for the outermost leaves.</param>
    static void DrawRingOfLeaves(MeshBuilder mesh, int ring)
    {
        float size = 1 - ring * .13f;
        float outwardLean = -24 + ring * 10;
        Vector3 position = new(.74f - ring * .17f, .78f + ring * .12f, 0);
        var frill = Angle.DirectionsBetween(-10, 190, steps: 6).Select(edge => new Vector4(0, edge.Y * .5f + .06f, edge.X * .52f, .19f));
        mesh.Paint = Palette.Lime.Mix(Palette.Leaf, .42f - ring * .2f).WithGloss(.35f);
        mesh.DrawAround(6 - ring, DrawLeaf, startAngle: 90 + ring * 34);

        void DrawLeaf(int i)
        {
            using var lean = mesh.PushTransform(position, roll: outwardLean);
            using var scale = mesh.PushScale(.2f * size, size, size);
            mesh.AddMetaballs([new(0, 0, 0, .56f), .. frill], blendDistance: .07f, mesh.Level == DetailLevel.Near ? 7 : 4);
        }
    }
}
