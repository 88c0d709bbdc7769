namespace Toybox.Toys.Scenery;

/// <summary>Ground pattern of fields separated by hedges, as seen from the air.</summary>
static class PatchworkPattern
{
    public static void DrawPatchwork(MeshBuilder mesh, Pattern pattern)
    {
        const int ShadeCount = 4;
        const float PatchScale = .95f;
        PatternGrid patches = new(4);
        for (int row = -1; row <= patches.CellsPerSide; row++)
            for (int column = -1; column <= patches.CellsPerSide; column++) AddPatch(column, row);
        mesh.AddGroundBelow(pattern.FirstColour.Mix(Palette.Pine, .35f).WithGloss(0));

        void AddPatch(int column, int row)
        {
            Vector2[] corners =
                [GetCorner(column, row), GetCorner(column + 1, row), GetCorner(column + 1, row + 1), GetCorner(column, row + 1)];
            var centre = (corners[0] + corners[2]) / 2;
            int shade = (int)(patches.GetRandomFraction(column, row) * ShadeCount);
            mesh.Paint = pattern.MixPaints(shade / (ShadeCount - 1f));
            mesh.AddMotif(centre, corners.Select(corner => (corner - centre) * PatchScale), y: 0);
        }

        Vector2 GetCorner(int column, int row)
        {
            float x = column + .55f * patches.GetRandomFraction(column, row, seed: 1);
            float z = row + .55f * patches.GetRandomFraction(column, row, seed: 2);
            return new Vector2(x, z) * patches.CellSize;
        }
    }
}
