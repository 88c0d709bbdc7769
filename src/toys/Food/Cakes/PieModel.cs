using static Toybox.Toys.Food.FoodColours;

namespace Toybox.Toys.Food;

/// <summary>3D model of a fruit pie with a lattice top.</summary>
static class PieModel
{
    /// <summary>Adds a fruit pie with a lattice top to the mesh.</summary>
    public static void Draw(MeshBuilder mesh, Colour fruit)
    {
        mesh.SetPaint(Materials.StainlessSteel)
            .AddTaperedCylinder(bottomRadius: .72f, topRadius: 1, height: .34f, edgeRadius: .04f, segments: 32);
        mesh.SetPaint(fruit).AddRevolved(new(0, .3f, 0), segments: 30, edgeRadius: .02f, new(.92f, 0), new(.5f, .14f), new(0, .16f));
        DrawLattice(mesh.SetPaint(GoldenCrust.WithGloss(.35f)));
        mesh.Paint = GoldenCrust.Mix(Crust, .25f).WithGloss(.35f);
        using (mesh.PushTransform(0, .37f, 0)) mesh.AddFlatRing(radius: .98f, thickness: .1f);
        if (mesh.Level != DetailLevel.Far)
            foreach (var direction in Angle.Directions(22))
                mesh.AddSphere(direction.AtHeight(.4f), radii: new(.13f, .12f, .13f), detail: 2);
    }

    /// <summary>Adds the lattice of dough strips on top of the pie.</summary>
    static void DrawLattice(MeshBuilder mesh)
    {
        const float EndHeight = .36f;
        for (int i = -2; i < 3; i++)
        {
            float offset = i * .36f;
            float rise = .14f - MathF.Abs(i) * .03f;
            float halfLength = MathF.Sqrt(1 - i * i * .13f) * .98f;
            mesh.AddTube(radius: .075f, segments: 6,
                new(offset, EndHeight, -halfLength), new(offset, EndHeight + rise, 0), new(offset, EndHeight, halfLength));
            mesh.AddTube(radius: .075f, segments: 6,
                new(-halfLength, EndHeight, offset), new(0, EndHeight + rise + .02f, offset), new(halfLength, EndHeight, offset));
        }
    }
}
