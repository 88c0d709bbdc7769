namespace Mobbi.Farm;

/// <summary>3D model of the strawberry bed: three parallel ridges of soil with pebbles.</summary>
static class StrawberryBed
{
    const float LeftEnd = -7;
    const float RightEnd = 6.2f;

    public static readonly Toy Toy = new() { Name = "Bed", CollisionShapes = [], Model = Model.Create(Draw) };

    static void Draw(MeshBuilder mesh)
    {
        using (mesh.PushScale(y: .42f))
        {
            DrawRidge(mesh, z: 1.5f, radius: 1.05f, shift: .3f);
            DrawRidge(mesh, z: 0, radius: 1.2f, shift: 0);
            DrawRidge(mesh, z: -1.6f, radius: 1.1f, shift: -.3f);
        }
        DrawPebbles(mesh);
    }

    /// <summary>Adds a ridge of soil with rounded ends and slightly uneven sides to the mesh.</summary>
    static void DrawRidge(MeshBuilder mesh, float z, float radius, float shift)
    {
        mesh.Paint = StrawberryToys.Soil.Mix(Palette.Carrot, .05f + .03f * z).WithGloss(0);
        using var _ = mesh.PushTransform(shift, 0, z);
        mesh.AddTube(18, GetRadius, CreateRidgeLine());

        float GetRadius(float t)
        {
            float waviness = 1 + .05f * MathF.Sin(t * 31 + z);
            float roundness = MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(2 * t - 1, 8)));
            return radius * waviness * roundness;
        }
    }

    /// <summary>Returns the points along a ridge's centre line, from left to right. They are closer together at the rounded ends.</summary>
    static Vector3[] CreateRidgeLine()
    {
        const int SectionCount = 32;
        const float Middle = (LeftEnd + RightEnd) / 2;
        const float HalfLength = (RightEnd - LeftEnd) / 2;
        return [.. Enumerable.Range(0, SectionCount + 1).Select(static i =>
            new Vector3(Middle - HalfLength * MathF.Cos(i * MathF.PI / SectionCount), 0, 0))];
    }

    static void DrawPebbles(MeshBuilder mesh)
    {
        const int PebbleCount = 26;
        const float RowSpacing = 1.55f;
        mesh.Paint = StrawberryToys.Soil.Mix(Palette.Straw, .3f).WithGloss(0);
        for (int i = 0; i < PebbleCount; i++)
        {
            // Pebbles vary in size and position, but without random numbers, so that the bed always looks the same.
            float size = .07f + .0125f * (i * 7 % 5);
            int row = i * 5 % 3;
            float scatter = .25f * MathF.Sin(i * 2.3f);
            float z = row * RowSpacing - 1.8f + scatter;
            mesh.AddSphere(new(LeftEnd + 1 + i * .47f, .44f, z), new Vector3(size * 1.5f, size, size), detail: 3);
        }
    }
}
