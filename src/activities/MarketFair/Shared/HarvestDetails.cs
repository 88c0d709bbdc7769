using Slice = Mobbi.MarketFair.Vegetable.Slice;

namespace Mobbi.MarketFair;

/// <summary>Details shared by several fruit and vegetables: segments on cut surfaces, and rows of seeds.</summary>
static class HarvestDetails
{
    /// <summary>Adds segments, like those of a lemon, to the cut surface of a slice. Has no effect on the top slice.</summary>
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
    /// Returns seed positions in two staggered rows around a slice, leaving out any face. Heights are fractions of the slice's height, from
    /// 0 to 1.
    /// </summary>
    /// <param name="count">Number of seeds per row, including those left out for a face.</param>
    public static IEnumerable<(float Height, Vector2 Direction)> GetSeedPositions(int count, Slice slice)
    {
        for (int row = 0; row < 2; row++)
            foreach (var direction in Angle.Directions(count, startAngle: 90 + row * 180f / count))
                if (!slice.HasFace || direction.Y < .45f) yield return (.29f + .46f * row, direction);
    }
}
