namespace Toybox.Toys.Scenery;

/// <summary>Model of the surface of a road, river or path on a ground tile.</summary>
static class TileBed
{
    public const float HalfTile = Grid.TileSize / 2;

    /// <summary>Adds the surface of a road, river or path to the mesh.</summary>
    /// <param name="halfWidth">Half the width of the road, river or path, in units.</param>
    public static void Draw(MeshBuilder mesh, TileShape shape, float halfWidth, float bottom, float thickness)
    {
        using var _ = mesh.PushTransform(new Vector3(0, bottom + thickness / 2, 0), pitch: 90);
        mesh.AddExtruded(Outline.RoundedClosed(radius: .01f, steps: 0, GetCorners(mesh, shape, halfWidth)), thickness, edgeRadius: .02f);
    }

    static Vector2[] GetCorners(MeshBuilder mesh, TileShape shape, float halfWidth)
    {
        return shape switch
        {
            TileShape.Bend => GetBend(),
            TileShape.End => GetEnd(),
            TileShape.Crossing => GetCrossing(),
            _ => [new(-HalfTile, -halfWidth), new(HalfTile, -halfWidth), new(HalfTile, halfWidth), new(-HalfTile, halfWidth)],
        };

        // Returns the outline of a bend: a quarter of a ring around a corner of the tile.
        Vector2[] GetBend()
        {
            float innerRadius = MathF.Max(HalfTile - halfWidth, .02f);
            var ring = Angle.RingSector(innerRadius, HalfTile + halfWidth, 0, 90, mesh.GetStepCount(14, min: 6));
            return [.. ring.Select(point => point - new Vector2(HalfTile))];
        }

        Vector2[] GetEnd()
        {
            Vector2 centre = new(HalfTile - halfWidth - .1f, 0);
            var roundEnd = Angle.DirectionsBetween(-90, 90, mesh.GetStepCount(12, min: 5))
                .Select(direction => direction * halfWidth + centre);
            return [new(-HalfTile, -halfWidth), .. roundEnd, new(-HalfTile, halfWidth)];
        }

        Vector2[] GetCrossing() =>
        [
            new(-HalfTile, -halfWidth), new(-halfWidth, -halfWidth), new(-halfWidth, -HalfTile), new(halfWidth, -HalfTile),
            new(halfWidth, -halfWidth), new(HalfTile, -halfWidth), new(HalfTile, halfWidth), new(halfWidth, halfWidth),
            new(halfWidth, HalfTile), new(-halfWidth, HalfTile), new(-halfWidth, halfWidth), new(-HalfTile, halfWidth),
        ];
    }
}
