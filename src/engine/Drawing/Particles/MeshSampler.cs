using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>Picks random points on the surface of a mesh, uniformly distributed by area.</summary>
sealed class MeshSampler
{
    static readonly ConditionalWeakTable<Mesh, MeshSampler> samplers = [];

    readonly Mesh mesh;

    // Cumulative sum of the triangles' areas.
    readonly float[] cumulativeAreas;

    MeshSampler(Mesh mesh)
    {
        this.mesh = mesh;
        cumulativeAreas = new float[mesh.TriangleCount];
        float sum = 0;
        for (int i = 0; i < cumulativeAreas.Length; i++)
        {
            Vector3 a = GetCorner(i, 0).Position;
            Vector3 b = GetCorner(i, 1).Position;
            Vector3 c = GetCorner(i, 2).Position;
            sum += Vector3.Cross(b - a, c - a).Length() / 2;
            cumulativeAreas[i] = sum;
        }
    }

    /// <summary>Total surface area of the mesh, in square units of its local space.</summary>
    public float Area => cumulativeAreas is [.., var total] ? total : 0;

    /// <summary>Returns the cached sampler for a mesh, and creates it on first use.</summary>
    public static MeshSampler For(Mesh mesh) => samplers.GetValue(mesh, static mesh => new(mesh));

    /// <summary>Returns the position and normal of a random point on the surface, in world space.</summary>
    /// <param name="toWorld">Local-to-world matrix of the mesh.</param>
    public (Vector3 Position, Vector3 Normal) PickPoint(Matrix4x4 toWorld, ref CosmeticRandom random)
    {
        if (cumulativeAreas.Length == 0) return (toWorld.Translation, Vector3.UnitY);
        int triangle = PickTriangle(ref random);
        Vertex a = GetCorner(triangle, 0);
        Vertex b = GetCorner(triangle, 1);
        Vertex c = GetCorner(triangle, 2);
        float u = random.NextFloat();
        float v = random.NextFloat();
        // Mirrors a point outside the triangle back into it.
        if (u + v > 1)
        {
            u = 1 - u;
            v = 1 - v;
        }
        var position = a.Position + (b.Position - a.Position) * u + (c.Position - a.Position) * v;
        var normal = a.Normal + b.Normal + c.Normal;
        return (Vector3.Transform(position, toWorld), Vector3.Normalize(Vector3.TransformNormal(normal, toWorld)));
    }

    int PickTriangle(ref CosmeticRandom random)
    {
        int index = Array.BinarySearch(cumulativeAreas, random.NextFloat() * Area);
        return Math.Clamp(index < 0 ? ~index : index, 0, cumulativeAreas.Length - 1);
    }

    Vertex GetCorner(int triangle, int corner) => mesh.Vertices[mesh.Indices[3 * triangle + corner]];
}
