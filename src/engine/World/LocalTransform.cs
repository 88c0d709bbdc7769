namespace Toybox;

/// <summary>Position, rotation and scale relative to a parent.</summary>
public readonly record struct LocalTransform(Vector3 Position, Quaternion Rotation, Vector3 Scale)
{
    public static readonly LocalTransform Identity = new(Vector3.Zero, Quaternion.Identity, Vector3.One);

    /// <summary>Returns the matrix from local space to parent space.</summary>
    public Matrix4x4 ToMatrix()
    {
        var matrix = Matrix4x4.CreateFromQuaternion(Rotation);
        matrix.X *= Scale.X;
        matrix.Y *= Scale.Y;
        matrix.Z *= Scale.Z;
        matrix.Translation = Position;
        return matrix;
    }
}
