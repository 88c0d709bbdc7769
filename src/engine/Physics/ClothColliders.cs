using System.Runtime.InteropServices;

namespace Toybox;

/// <summary>Collision detection between a <see cref="Cloth"/> and the capsule colliders within its reach.</summary>
sealed class ClothColliders
{
    // Minimum distance between the cloth and the surface of a capsule.
    const float Thickness = .06f;

    /// <summary>Capsule in world space, inflated by the thickness of the cloth.</summary>
    /// <param name="HalfAxis">Vector from the centre of the capsule to the centre of one of its hemispheres.</param>
    readonly record struct Capsule(Vector3 Centre, Vector3 HalfAxis, float Radius);

    List<Capsule> capsules = [];
    List<Capsule> previousCapsules = [];

    /// <summary>
    /// Updates the capsules within reach of the cloth. Returns true if any of them has been added, removed or moved since the last call.
    /// </summary>
    /// <param name="attachment">World position from which the cloth hangs.</param>
    /// <param name="reach">Maximum distance of the cloth from its attachment.</param>
    public bool Update(List<CapsuleCollider> colliders, Vector3 attachment, float reach)
    {
        (capsules, previousCapsules) = (previousCapsules, capsules);
        capsules.Clear();
        foreach (var collider in colliders)
        {
            if (!collider.IsAlive() || !collider.Object.IsActiveInHierarchy) continue;
            var transform = collider.Transform;
            var shape = collider.ShapeAt(transform.Scale);
            var centre = transform.PointToWorld(collider.ShapeCentre);
            if (Vector3.Distance(centre, attachment) < reach + shape.HalfSize.Y + shape.Radius + Thickness)
                capsules.Add(new(centre, Vector3.Transform(shape.HalfSize, transform.Rotation), shape.Radius + Thickness));
        }
        return !CollectionsMarshal.AsSpan(capsules).SequenceEqual(CollectionsMarshal.AsSpan(previousCapsules));
    }

    /// <summary>Pushes all points that are inside a capsule out to its surface.</summary>
    public void PushOut(Span<Vector3> points)
    {
        foreach (var capsule in capsules) PushOut(points, capsule);
    }

    static void PushOut(Span<Vector3> points, Capsule capsule)
    {
        var (centre, halfAxis, radius) = capsule;
        float squaredLength = MathF.Max(halfAxis.LengthSquared(), 1e-9f);
        foreach (ref var point in points)
        {
            var offset = point - centre;
            offset -= halfAxis * Math.Clamp(Vector3.Dot(offset, halfAxis) / squaredLength, -1, 1);
            float distance = offset.Length();
            if (distance < radius && distance > ClothPoints.MinLength) point += offset * (radius / distance - 1);
        }
    }
}
