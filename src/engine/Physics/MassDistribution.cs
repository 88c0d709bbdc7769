using Jitter2.LinearMath;

namespace Toybox;

/// <summary>Computes the centre of mass and the inertia tensor of a body, assuming uniform density.</summary>
static class MassDistribution
{
    /// <summary>Returns the centre of mass in the local space of the body, or zero if the body has no colliders.</summary>
    public static Vector3 FindCentre(List<ColliderShape> shapes)
    {
        float totalVolume = GetVolume(shapes);
        var centre = Vector3.Zero;
        foreach (var shape in shapes) centre += shape.LocalPosition * shape.Geometry.Volume;
        return totalVolume > 0 ? centre / totalVolume : centre;
    }

    /// <summary>Returns the inertia tensor of the body about its centre of mass.</summary>
    public static JSymmetricMatrix GetInertia(List<ColliderShape> shapes, Vector3 centreOfMass, float totalMass)
    {
        // Diagonal (xx, yy, zz) and off-diagonal (xy, xz, yz) components of the inertia tensor.
        var diagonal = Vector3.Zero;
        var offDiagonal = Vector3.Zero;
        float totalVolume = GetVolume(shapes);
        foreach (var shape in shapes)
        {
            float mass = shape.Geometry.Volume / totalVolume * totalMass;
            var axes = Matrix4x4.CreateFromQuaternion(shape.LocalRotation);
            var (x, y, z) = shape.Geometry.InertiaPerMass;
            Add(axes.X.AsVector3(), x * mass);
            Add(axes.Y.AsVector3(), y * mass);
            Add(axes.Z.AsVector3(), z * mass);
            // Applies the parallel axis theorem.
            var offset = shape.LocalPosition - centreOfMass;
            diagonal += new Vector3(offset.LengthSquared() * mass);
            Add(offset, -mass);
        }
        if (shapes.Count == 0) diagonal = new(totalMass);
        return new(diagonal.X, offDiagonal.X, offDiagonal.Y, diagonal.Y, offDiagonal.Z, diagonal.Z);

        void Add(Vector3 axis, float factor)
        {
            diagonal += axis * axis * factor;
            offDiagonal += new Vector3(axis.X * axis.Y, axis.X * axis.Z, axis.Y * axis.Z) * factor;
        }
    }

    static float GetVolume(List<ColliderShape> shapes)
    {
        float volume = 0;
        foreach (var shape in shapes) volume += shape.Geometry.Volume;
        return volume;
    }
}
