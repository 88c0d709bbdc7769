using System.Runtime.CompilerServices;

namespace Toybox;

/// <summary>Picks random places on toys, evenly over their surface.</summary>
static class SurfaceSampler
{
    // For each mesh, the area of all triangles up to and with each one.
    static readonly ConditionalWeakTable<Mesh, float[]> areas = [];

    public static (Vector3 At, Vector3 Normal) Pick(Renderer toy, ref CosmeticRandom lots)
    {
        switch (toy)
        {
            case ModelRenderer { Model: { } model }: return Pick(model[DetailLevel.Far], toy.Transform.ToWorld, ref lots);
            case MeshRenderer mesh when mesh.Mesh.Triangles.Count > 0: return Pick(mesh.Mesh.ToMesh(), toy.Transform.ToWorld, ref lots);
            case RiggedModelRenderer rig:
                var parts = rig.RiggedModel.Parts;
                float whole = 0;
                float size = rig.RiggedModel.UnitSize * rig.RiggedModel.UnitSize;
                foreach (var part in parts) whole += AreaOf(part.Model[DetailLevel.Far]);
                whole *= lots.Value();
                int chosen = 0;
                while (chosen < parts.Count - 1 && (whole -= AreaOf(parts[chosen].Model[DetailLevel.Far])) > 0) chosen++;
                Span<Matrix4x4> places = stackalloc Matrix4x4[Pose.JointCount];
                rig.ComputeMatrices(places);
                return Pick(parts[chosen].Model[DetailLevel.Far], places[(int)parts[chosen].Joint], ref lots);
            default: return (toy.Transform.Position, Vector3.UnitY);
        }
    }

    static float AreaOf(Mesh mesh) => CumulativeAreas(mesh) is { Length: > 0 } sums ? sums[^1] : 0;

    static (Vector3, Vector3) Pick(Mesh mesh, Matrix4x4 place, ref CosmeticRandom lots)
    {
        float[] sums = CumulativeAreas(mesh);
        if (sums.Length == 0) return (place.Translation, Vector3.UnitY);
        int triangle = Array.BinarySearch(sums, lots.Value() * sums[^1]);
        triangle = Math.Clamp(triangle < 0 ? ~triangle : triangle, 0, sums.Length - 1);
        Vertex a = Corner(0);
        Vertex b = Corner(1);
        Vertex c = Corner(2);
        float u = lots.Value();
        float v = lots.Value();
        if (u + v > 1)
        {
            u = 1 - u;
            v = 1 - v;
        }
        return (Vector3.Transform(a.Position + (b.Position - a.Position) * u + (c.Position - a.Position) * v, place),
            Vector3.Normalize(Vector3.TransformNormal(a.Normal + b.Normal + c.Normal, place)));

        Vertex Corner(int i) => mesh.Vertices[mesh.Indices[3 * triangle + i]];
    }

    static float[] CumulativeAreas(Mesh mesh) => areas.GetValue(mesh, static mesh =>
    {
        var sums = new float[mesh.TriangleCount];
        float sum = 0;
        for (int i = 0; i < sums.Length; i++)
        {
            Vector3 a = At(0);
            Vector3 b = At(1);
            Vector3 c = At(2);
            sums[i] = sum += Vector3.Cross(b - a, c - a).Length() / 2;
            Vector3 At(int corner) => mesh.Vertices[mesh.Indices[3 * i + corner]].Position;
        }
        return sums;
    });
}
