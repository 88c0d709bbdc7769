namespace Toybox.Toys.Scenery;

/// <summary>3D models of ground tiles with a garden path of stepping stones in sand.</summary>
static class GardenPathTiles
{
    const float HalfTile = TileBed.HalfTile;
    const int StoneCount = 5;

    /// <summary>Distance of the stepping stones from the middle of the path, on alternating sides.</summary>
    const float StoneOffset = .3f;

    public static void Draw(MeshBuilder mesh, TileShape shape, Colour sand)
    {
        mesh.Paint = sand.WithGloss(.15f);
        TileBed.Draw(mesh, shape, halfWidth: 1.15f, bottom: 0, thickness: .05f);
        var random = new Random(3);
        for (int i = 0; i < StoneCount; i++)
        {
            float progress = (i + .5f) / StoneCount;
            float sideOffset = i % 2 == 0 ? -StoneOffset : StoneOffset;
            DrawStone(mesh, GetPointOnPath(shape, progress, sideOffset), random);
        }
    }

    static void DrawStone(MeshBuilder mesh, Vector2 position, Random random)
    {
        float darkness = .16f + random.NextSingle() * .12f;
        float radius = .36f + random.NextSingle() * .08f;
        mesh.Paint = Palette.Milk.Mix(Palette.Night, darkness).WithGloss(.3f);
        mesh.AddSphere(new(position.X, .05f, position.Y), new Vector3(radius, .07f, .3f), detail: 5);
    }

    /// <summary>Returns a point on the garden path of a tile.</summary>
    /// <param name="progress">Position along the path, from 0 to 1.</param>
    static Vector2 GetPointOnPath(TileShape shape, float progress, float sideOffset)
    {
        if (shape == TileShape.Bend)
        {
            var direction = Angle.Direction(progress * 90);
            return new Vector2(-HalfTile) + direction * HalfTile + direction * sideOffset;
        }
        float relativeLength = shape == TileShape.End ? .8f : 1;
        return new((progress - .5f) * Grid.TileSize * relativeLength, sideOffset);
    }
}
