namespace Mobbi.TrainSetGo;

/// <summary>
/// Ground mesh along the railway line: tiles in varying shades, three ridges of hills behind them, and the sea at the coast. Loops
/// seamlessly.
/// </summary>
static class GroundMesh
{
    const float TileSize = 4;
    const float FrontZ = -13;
    const float BackZ = 27;

    // Size of a drawn ground tile, with a small overlap. Far from the origin, gaps between two parts of the ground would otherwise be
    // visible.
    const float VisibleTileSize = TileSize + .004f;

    static readonly (float Z, float Height, float Wave, int Bumps)[] ridges =
        [(27.5f, 2.5f, .7f, 112), (35, 3.9f, 1, 83), (47, 5.8f, 1.3f, 61)];

    // Position of each wave of the sea. A ridge in front of the wave hides its lower edge.
    static readonly (float Z, float Y)[] waves = [(28.5f, -2.2f), (36, -.9f), (41, -.1f), (48, .9f)];

    /// <summary>Z coordinate of the farthest ridge of hills.</summary>
    public static float Depth => ridges[^1].Z;

    /// <summary>Returns the top of a ridge of hills at the given x coordinate.</summary>
    /// <param name="ridge">Index of the ridge, from near to far.</param>
    public static Vector3 GetRidgePoint(int ridge, float x)
    {
        var (z, height, wave, bumps) = ridges[ridge];
        var (from, to, progress) = RegionMap.GetRegionBlend(x);
        float angle = x / Railway.LoopLength * MathF.Tau;
        float rise = float.Lerp(from.HillHeight, to.HillHeight, progress);
        float wideWave = .8f * MathF.Sin(angle * bumps + z);
        // The number of narrow waves has to be whole, so that the ridge has no step where the line starts again.
        int narrowBumps = bumps * 8 / 5;
        float narrowWave = .35f * MathF.Sin(angle * narrowBumps + 1.3f);
        return new(x, rise * (height + wave * (wideWave + narrowWave)), z);
    }

    /// <summary>Adds a stretch of the ground to the mesh, relative to its centre.</summary>
    /// <param name="centreX">X coordinate of the stretch's centre on the railway line.</param>
    /// <param name="width">Width of the stretch, in units.</param>
    public static void Draw(MeshBuilder mesh, float centreX, int width)
    {
        DrawTiles(mesh, centreX, width);
        for (int ridge = 0; ridge < ridges.Length; ridge++) DrawRidge(mesh, ridge, centreX, width);
        var region = RegionMap.GetRegion((int)(centreX / Railway.SectionLength));
        bool isAtSea = region.HillHeight <= 0;
        if (isAtSea) DrawWaves(mesh, width);
    }

    static void DrawTiles(MeshBuilder mesh, float centreX, int width)
    {
        var random = new Random((int)centreX);
        for (float x = (TileSize - width) / 2; x < width / 2; x += TileSize)
            for (float z = FrontZ + TileSize / 2; z < BackZ; z += TileSize)
            {
                mesh.SetPaint(GetTileColour(centreX + x, random.NextSingle()).WithGloss(.45f));
                using (mesh.PushTransform(x, 0, z)) mesh.AddBoxTop(VisibleTileSize, VisibleTileSize, edgeRadius: .08f);
            }
    }

    static void DrawWaves(MeshBuilder mesh, int width)
    {
        var shallow = Palette.Sky.Mix(Palette.Lagoon, .2f);
        foreach (var (row, wave) in waves.Index())
        {
            var water = shallow.Mix(Palette.Ocean, .15f + row * .2f);
            var foam = Palette.Milk.Mix(Palette.Sky, .2f + row * .25f);
            using (mesh.PushTransform(0, wave.Y, wave.Z)) mesh.AddWave(width + .2f, height: 2.5f, 6 + row, water, foam);
        }
    }

    // Near the border of two regions, some tiles change colour earlier than their neighbours.
    static Colour GetTileColour(float x, float shade)
    {
        var (from, to, progress) = RegionMap.GetRegionBlend(x);
        float scatter = (shade - .5f) * 4 * progress * (1 - progress);
        var fromColour = from.Ground.Light.Mix(from.Ground.Dark, shade);
        var toColour = to.Ground.Light.Mix(to.Ground.Dark, shade);
        return fromColour.Mix(toColour, Math.Clamp(progress + scatter, 0, 1));
    }

    // Adds a ridge of hills to the mesh, as a sheet with a rounded upper edge. It has no end faces, so that adjacent sections join
    // seamlessly.
    static void DrawRidge(MeshBuilder mesh, int ridge, float centreX, int width)
    {
        uint[]? previousColumn = null;
        for (float x = -width / 2; x <= width / 2; x++)
        {
            var (from, to, progress) = RegionMap.GetRegionBlend(centreX + x);
            mesh.SetPaint(from.Hills[ridge].Mix(to.Hills[ridge], progress).WithGloss(.15f));
            uint[] column = AddRidgeColumn(mesh, ridge, centreX, x);
            if (previousColumn is not null)
                for (int i = 1; i < column.Length; i++)
                    mesh.AddQuad(previousColumn[i - 1], previousColumn[i], column[i], column[i - 1]);
            previousColumn = column;
        }
    }

    /// <summary>Adds a column of vertices to a ridge of hills, from its base up over its rounded edge.</summary>
    /// <param name="x">X coordinate relative to the centre of the stretch that is drawn.</param>
    static uint[] AddRidgeColumn(MeshBuilder mesh, int ridge, float centreX, float x)
    {
        const float EdgeRadius = .35f;
        var top = GetRidgePoint(ridge, centreX + x) with { X = x };
        float slope = GetRidgePoint(ridge, centreX + x + .5f).Y - GetRidgePoint(ridge, centreX + x - .5f).Y;
        uint foot = mesh.AddVertex(new(x, MathF.Min(top.Y - 1, -3), top.Z - EdgeRadius), -Vector3.UnitZ);
        return [foot, .. Angle.DirectionsBetween(0, 135, steps: 3).Select(AddEdgeVertex)];

        uint AddEdgeVertex(Vector2 direction)
        {
            var position = top + new Vector3(0, direction.Y - 1, -direction.X) * EdgeRadius;
            return mesh.AddVertex(position, new(-slope * direction.Y, direction.Y, -direction.X));
        }
    }
}
