namespace Toybox;

/// <summary>Returns the vertices of objects in world space, so that a camera can frame the objects completely.</summary>
static class VisiblePoints
{
    /// <summary>
    /// Returns the vertices of a renderer's model in world space. Meshes that do not exist yet are built on the current thread.
    /// </summary>
    /// <param name="ancestor">Includes only the parts on this object and its descendants. Null includes all parts.</param>
    public static IEnumerable<Vector3> Of(Renderer renderer, Transform? ancestor = null)
    {
        if (renderer is RiggedModelRenderer rig)
        {
            var matrices = new Matrix4x4[Pose.JointCount];
            rig.ComputeMatrices(matrices);
            return rig.RiggedModel.Parts.Where(part => IsWithin(rig[part.Joint], ancestor))
                .SelectMany(part => Of(part.Model, matrices[(int)part.Joint]));
        }
        if (!IsWithin(renderer.Transform, ancestor)) return [];
        return renderer is ModelRenderer { Model: { } model }
            ? Of(model, renderer.Transform.LocalToWorld) : [renderer.Bounds.Min, renderer.Bounds.Max];
    }

    static IEnumerable<Vector3> Of(Model model, Matrix4x4 toWorld) =>
        model[DetailLevel.Near].Vertices.Select(vertex => Vector3.Transform(vertex.Position, toWorld));

    // Whether a transform is the ancestor or one of its descendants. Always true if the ancestor is null.
    static bool IsWithin(Transform? transform, Transform? ancestor) =>
        ancestor is null || transform == ancestor || transform is not null && IsWithin(transform.Parent, ancestor);
}
