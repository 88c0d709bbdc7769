namespace Toybox;

/// <summary>Measures rigged models.</summary>
static class RiggedModelBounds
{
    /// <summary>Returns the bounding box of some parts of a model in its rest pose.</summary>
    public static Bounds MeasureAtRest(RiggedModel model, IEnumerable<RiggedPart> parts)
    {
        var matrices = ComputeRestMatrices(model);
        return Bounds.FromPoints(parts.SelectMany(part => PointsOf(part, matrices[(int)part.Joint])));
    }

    /// <summary>
    /// Adds a margin for movements to the bounds of the rest pose: raised arms and jumps reach higher, and a figure that lies down is as
    /// long as it is high.
    /// </summary>
    public static Bounds AddMargin(Bounds rest)
    {
        float reach = MathF.Max(rest.Max.Y, rest.Radius) * .6f;
        return new(Vector3.Min(rest.Min, new(-reach, 0, -reach)), Vector3.Max(rest.Max * 1.2f, new(reach, 0, reach)));
    }

    // Returns the matrices of the parts on each joint, in the model's local space.
    static Matrix4x4[] ComputeRestMatrices(RiggedModel model)
    {
        var rest = new Pose();
        var jointMatrices = new Matrix4x4[Pose.JointCount];
        var partMatrices = new Matrix4x4[Pose.JointCount];
        foreach (var bone in model.Bones)
        {
            int joint = (int)bone.Joint;
            var local = model.GetLocalTransform(bone, rest).ToMatrix();
            jointMatrices[joint] = bone.Joint == Joint.Root ? local : local * jointMatrices[(int)bone.Parent];
            partMatrices[joint] = Matrix4x4.CreateScale(bone.Scale * model.UnitSize) * jointMatrices[joint];
        }
        return partMatrices;
    }

    // Returns the corners of the part's bounds if they are known without its mesh, otherwise all vertices.
    static IEnumerable<Vector3> PointsOf(RiggedPart part, Matrix4x4 matrix)
    {
        if (part.Model.Bounds?.Transformed(matrix) is { } bounds) return [bounds.Min, bounds.Max];
        return part.Model[DetailLevel.Middle].Vertices.Select(vertex => Vector3.Transform(vertex.Position, matrix));
    }
}
