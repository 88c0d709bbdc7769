namespace Toybox.Toys.Animals;

/// <summary>Body part shapes and meshes shared by several species, such as wool, horns and collars.</summary>
static class AnimalParts
{
    /// <summary>Half extent for paint regions that are unlimited along an axis. Larger than any animal.</summary>
    public const float Unbounded = 9;

    /// <summary>Returns a copy of the model with all vertices moved by an offset.</summary>
    public static Model WithOffset(this Model model, Vector3 offset)
    {
        if (offset == default) return model;
        return model.ConvertMeshes(MoveVertices, bounds => new(bounds.Min + offset, bounds.Max + offset));

        Mesh MoveVertices(Mesh mesh) =>
            new([.. mesh.Vertices.Select(v => v with { Position = v.Position + offset })], mesh.Indices, mesh.BodyIndexCount);
    }

    /// <summary>Creates a fleece of wool: an ellipsoid covered in curls.</summary>
    public static Shape CreateWool(Vector3 size, int count, float curlRadius)
    {
        var centres = Sdf.PointsOnSphere(count).Select(p => p * (size - new Vector3(curlRadius * .5f)));
        return Sdf.Ellipsoid(size.X * .9f, size.Y * .9f, size.Z * .9f)
            .UnionWith(blendDistance: .06f, Sdf.SphereCluster(curlRadius, blendDistance: .06f, [.. centres]));
    }

    /// <summary>Creates a row of rounded spikes or plates along an animal's back.</summary>
    /// <param name="lastScale">Size of the last spike, relative to the first.</param>
    public static Shape CreateRidge(int count, Vector3 from, Vector3 to, Vector3 size, float lastScale = 1) =>
        Sdf.SmoothUnion(blendDistance: .03f, [.. Enumerable.Range(0, count).Select(i =>
        {
            float progress = i / MathF.Max(count - 1f, 1);
            var radii = size * float.Lerp(1, lastScale, progress);
            return Sdf.Ellipsoid(radii.X, radii.Y, radii.Z).At(Vector3.Lerp(from, to, progress));
        })]);

    /// <summary>Adds a collar around the y axis.</summary>
    public static void AddCollar(this MeshBuilder mesh, float innerRadius, float innerHalfHeight, float outerHalfHeight)
    {
        const float Thickness = .1f;
        float outerRadius = innerRadius + Thickness;
        mesh.AddRevolved(segments: 20, edgeRadius: .04f, new(innerRadius, -innerHalfHeight), new(outerRadius, -outerHalfHeight),
            new(outerRadius, outerHalfHeight), new(innerRadius, innerHalfHeight));
    }

    /// <summary>Creates a symmetrical pair of horns, tusks or antennae.</summary>
    /// <param name="points">Centre line of the right horn, from base to tip.</param>
    public static ExtraPart CreateHorns(Paint paint, float baseRadius, float tipRadius, params Vector3[] points) => new(Joint.Head, mesh =>
    {
        mesh.Paint = paint;
        mesh.ForBothSides(1, side => mesh.AddTube(segments: 8, t => float.Lerp(baseRadius, tipRadius, t),
            [.. points.Select(position => position with { X = position.X * side })]));
    });
}
