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
        switch (shape)
        {
            case TileShape.Bend:
                var curve =
                    Angle.RingSector(MathF.Max(HalfTile - halfWidth, .02f), HalfTile + halfWidth, 0, 90, mesh.GetStepCount(14, min: 6));
                return [.. curve.Select(point => point - new Vector2(HalfTile))];
            case TileShape.End:
                var roundEnd = Angle.DirectionsBetween(-90, 90, mesh.GetStepCount(12, min: 5))
                    .Select(direction => direction * halfWidth + new Vector2(HalfTile - halfWidth - .1f, 0));
                return [new(-HalfTile, -halfWidth), .. roundEnd, new(-HalfTile, halfWidth)];
            case TileShape.Crossing:
                return
                [
                    new(-HalfTile, -halfWidth), new(-halfWidth, -halfWidth), new(-halfWidth, -HalfTile), new(halfWidth, -HalfTile),
                    new(halfWidth, -halfWidth), new(HalfTile, -halfWidth), new(HalfTile, halfWidth), new(halfWidth, halfWidth),
                    new(halfWidth, HalfTile), new(-halfWidth, HalfTile), new(-halfWidth, halfWidth), new(-HalfTile, halfWidth),
                ];
            default:
                return [new(-HalfTile, -halfWidth), new(HalfTile, -halfWidth), new(HalfTile, halfWidth), new(-HalfTile, halfWidth)];
        }
    }
}
