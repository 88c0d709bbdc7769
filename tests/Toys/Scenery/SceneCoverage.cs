namespace Toybox.Toys.Tests;

static class SceneCoverage
{
    /// <summary>Whether a ray hits the front face of any triangle in a scene.</summary>
    public static bool IsCovered(this Scene scene, Ray ray) => scene.FindAll<ModelRenderer>().Any(renderer =>
    {
        var mesh = renderer.Model![DetailLevel.Near];
        Vector3 origin = renderer.Transform.PointFromWorld(ray.Origin);
        Vector3 direction = renderer.Transform.PointFromWorld(ray.PointAt(50)) - origin;
        Vector3 Corner(int index) => mesh.Vertices[mesh.Indices[index]].Position - origin;
        for (int i = 0; i < mesh.Indices.Length; i += 3)
            if (IsHit(direction, Corner(i), Corner(i + 1), Corner(i + 2))) return true;
        return false;
    });

    /// <summary>Whether a ray from the origin hits the front face of a triangle.</summary>
    static bool IsHit(Vector3 direction, Vector3 a, Vector3 b, Vector3 c)
    {
        bool isInFront = Vector3.Dot(direction, a) > 0;
        return isInFront && IsInside(a, b) && IsInside(b, c) && IsInside(c, a);

        bool IsInside(Vector3 first, Vector3 second) => Vector3.Dot(direction, Vector3.Cross(first, second - first)) >= 0;
    }
}
