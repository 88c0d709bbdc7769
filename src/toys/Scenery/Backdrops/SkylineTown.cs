namespace Toybox.Toys.Scenery;

/// <summary>Adds rows of houses to a <see cref="Skyline"/>. Some of their windows are lit.</summary>
static class SkylineTown
{
    const float Width = Skyline.RepeatLength;

    public static void DrawTown(SkylineRow row)
    {
        var mesh = row.Mesh;
        const int Houses = 12;
        const float HouseWidth = Width / Houses;
        const float HalfHouseWidth = HouseWidth / 2;
        PatternGrid grid = new(Houses);
        for (int i = 0; i < Houses; i++)
        {
            float variation = grid.GetRandomFraction(i, row.Number);
            float height = 1.8f + .9f * row.Number + (1.6f + .8f * row.Number) * variation;
            using var _ = mesh.PushTransform((i + row.Number * .4f) * HouseWidth - Width / 2, 0, i % 2 * .3f);
            DrawWindows(i, height);
            DrawHouseFront(i, height, variation);
        }

        void DrawHouseFront(int house, float height, float variation)
        {
            bool hasGable = house % 3 == 0;
            float roofHeight = hasGable ? 1.3f : .01f;
            var front = mesh.RoundedOutline(radius: .15f, new(-HalfHouseWidth, SkylineRow.BottomY), new(HalfHouseWidth, SkylineRow.BottomY),
                new(HalfHouseWidth, height), new(0, height + roofHeight), new(-HalfHouseWidth, height));
            mesh.Paint = row.Colour.Mix(Palette.Blossom, SkylineRow.DeriveVariation(variation, factor: 7, max: .2f)).WithGloss(.1f);
            mesh.AddExtruded(front, thickness: 1, edgeRadius: .12f);
        }

        void DrawWindows(int house, float height)
        {
            const float StoreyHeight = 1.3f;
            var glass = row.Colour.Mix(Palette.Milk, .35f).WithGloss(.1f);
            for (int storey = 0; storey < (height - 1.4f) / StoreyHeight; storey++)
                for (int column = 0; column < 3; column++)
                {
                    bool isLit = grid.GetRandomFraction(house, storey, seed: row.Number * 3 + column) < .35f;
                    mesh.Paint = isLit ? glass.WithGlow(.8f - .2f * row.Number) : glass;
                    using (mesh.PushTransform(new Vector3(0, 0, -.53f), pitch: -90))
                        mesh.AddFlatRectangle(column - 1.25f, height - StoreyHeight - storey * StoreyHeight, width: .5f, depth: .7f);
                }
        }
    }
}
