using Slice = Mobbi.MarketFair.Vegetable.Slice;

namespace Mobbi.MarketFair;

/// <summary>Details that several kinds of fruit and vegetables share: the segments of a cut surface, and rows of seeds.</summary>
static class HarvestDetails
{
    /// <summary>Adds the segments on the cut surface of a citrus fruit or tomato to the mesh.</summary>
    public static void AddSegments(MeshBuilder mesh, Slice slice, Colour juice, int count)
    {
        if (slice.IsTop) return;
        mesh.SetPaint(juice.WithGloss(.8f));
        Vector3 radii = new(slice.TopRadius * 1.1f / count, .05f, slice.TopRadius * .3f);
        foreach (var (i, direction) in Angle.Directions(count).Index())
        {
            var centre = slice.GetSurfacePoint(1, direction) * new Vector3(.52f, 1, .52f);
            using var _ = mesh.PushTransform(centre, yaw: -i * 360f / count - 90);
            mesh.AddSphere(default, radii, detail: 4);
        }
    }

    /// <summary>
    /// Returns positions for seeds in two staggered rows around a slice, leaving out the area of the face. Each height is a fraction of the
    /// slice's height.
    /// </summary>
    public static IEnumerable<(float Height, Vector2 Direction)> GetSeedPositions(int count, Slice slice)
    {
        for (int row = 0; row < 2; row++)
            foreach (var direction in Angle.Directions(count, startAngle: 90 + row * 180f / count))
                if (!slice.HasFace || direction.Y < .45f) yield return (.29f + .46f * row, direction);
    }
}
