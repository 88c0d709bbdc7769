namespace Toybox;

/// <summary>Calculates the bounding boxes of rigged models.</summary>
static class RiggedModelBounds
{
    /// <summary>Returns the bounding box of the given parts of a model in its rest pose.</summary>
    public static Bounds MeasureAtRest(RiggedModel model, IEnumerable<RiggedPart> parts)
    {
        var matrices = ComputeRestMatrices(model);
        return Bounds.FromPoints(parts.SelectMany(part => PointsOf(part, matrices[(int)part.Joint])));
    }

    /// <summary>Expands a rest-pose bounding box to make room for animation, such as raised arms, jumps and lying down.</summary>
    public static Bounds AddMargin(Bounds rest)
    {
        // Horizontal reach of a model that lies down or stretches out its arms, relative to its size.
        const float RelativeReach = .6f;
        const float JumpMargin = 1.2f;
        float reach = MathF.Max(rest.Max.Y, rest.Radius) * RelativeReach;
        return new(Vector3.Min(rest.Min, new(-reach, 0, -reach)), Vector3.Max(rest.Max * JumpMargin, new(reach, 0, reach)));
    }

    // Returns the matrix from each joint's parts to the model's local space, by joint.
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

    // Returns two corners of the part's bounding box if it is known without creating the mesh. Otherwise returns all vertices.
    static IEnumerable<Vector3> PointsOf(RiggedPart part, Matrix4x4 matrix)
    {
        if (part.Model.Bounds?.Transformed(matrix) is { } bounds) return [bounds.Min, bounds.Max];
        return part.Model[DetailLevel.Middle].Vertices.Select(vertex => Vector3.Transform(vertex.Position, matrix));
    }
}
