using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>Picks random points on the surface of renderers, uniformly distributed by area.</summary>
static class SurfaceSampler
{
    // Cumulative areas of the triangles in each mesh.
    static readonly ConditionalWeakTable<Mesh, float[]> areas = [];

    /// <summary>Returns a random point on a renderer and its normal, in world space.</summary>
    public static (Vector3 Position, Vector3 Normal) PickPoint(Renderer renderer, ref CosmeticRandom random)
    {
        switch (renderer)
        {
            case ModelRenderer { Model: { } model }:
                return PickPoint(model[DetailLevel.Far], renderer.Transform.LocalToWorld, ref random);
            case MeshRenderer mesh when mesh.Mesh.Triangles.Count > 0:
                return PickPoint(mesh.Mesh.ToMesh(), renderer.Transform.LocalToWorld, ref random);
            case RiggedModelRenderer rig:
                var part = PickPart(rig.RiggedModel, ref random);
                Span<Matrix4x4> matrices = stackalloc Matrix4x4[Pose.JointCount];
                rig.ComputeMatrices(matrices);
                return PickPoint(part.Model[DetailLevel.Far], matrices[(int)part.Joint], ref random);
            default:
                return (renderer.Transform.Position, Vector3.UnitY);
        }
    }

    // The probability of each part is proportional to its area.
    static RiggedPart PickPart(RiggedModel model, ref CosmeticRandom random)
    {
        float totalArea = 0;
        foreach (var part in model.Parts) totalArea += AreaOf(part.Model[DetailLevel.Far]);
        float remainingArea = totalArea * random.NextFloat();
        foreach (var part in model.Parts)
        {
            remainingArea -= AreaOf(part.Model[DetailLevel.Far]);
            if (remainingArea <= 0) return part;
        }
        return model.Parts[^1];
    }

    static float AreaOf(Mesh mesh) => GetCumulativeAreas(mesh) is { Length: > 0 } cumulativeAreas ? cumulativeAreas[^1] : 0;

    static (Vector3, Vector3) PickPoint(Mesh mesh, Matrix4x4 toWorld, ref CosmeticRandom random)
    {
        float[] cumulativeAreas = GetCumulativeAreas(mesh);
        if (cumulativeAreas.Length == 0) return (toWorld.Translation, Vector3.UnitY);
        int triangle = Array.BinarySearch(cumulativeAreas, random.NextFloat() * cumulativeAreas[^1]);
        triangle = Math.Clamp(triangle < 0 ? ~triangle : triangle, 0, cumulativeAreas.Length - 1);
        Vertex a = Corner(0);
        Vertex b = Corner(1);
        Vertex c = Corner(2);
        float u = random.NextFloat();
        float v = random.NextFloat();
        // Mirrors a point outside the triangle back into it.
        if (u + v > 1)
        {
            u = 1 - u;
            v = 1 - v;
        }
        return (Vector3.Transform(a.Position + (b.Position - a.Position) * u + (c.Position - a.Position) * v, toWorld),
            Vector3.Normalize(Vector3.TransformNormal(a.Normal + b.Normal + c.Normal, toWorld)));

        Vertex Corner(int i) => mesh.Vertices[mesh.Indices[3 * triangle + i]];
    }

    static float[] GetCumulativeAreas(Mesh mesh) => areas.GetValue(mesh, static mesh =>
    {
        var cumulativeAreas = new float[mesh.TriangleCount];
        float sum = 0;
        for (int i = 0; i < cumulativeAreas.Length; i++)
        {
            Vector3 a = Corner(0);
            Vector3 b = Corner(1);
            Vector3 c = Corner(2);
            sum += Vector3.Cross(b - a, c - a).Length() / 2;
            cumulativeAreas[i] = sum;
            Vector3 Corner(int corner) => mesh.Vertices[mesh.Indices[3 * i + corner]].Position;
        }
        return cumulativeAreas;
    });
}
