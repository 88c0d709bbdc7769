namespace Mobbi.BeeKeeping;

/// <summary>
/// Jar icons in the honey truck's speech bubble, one for each jar in the order. An icon is translucent until its jar has been loaded.
/// </summary>
sealed class OrderIcons(IReadOnlyList<SpriteRenderer> icons)
{
    const int IconsPerRow = 4;

    // Column of each icon by its index. The second and third rows are filled from the centre.
    static readonly int[] columns = [0, 1, 2, 3, 1, 2, 0, 3, 1, 2];

    // Y coordinates of the rows, in the order in which they are filled. The index is the number of rows minus 1.
    static readonly float[][] rowHeights = [[-.2f], [.16f, -.5f], [.4f, -.7f, -.16f]];

    /// <summary>Shows one icon for each jar in a new order. Smaller orders have larger icons.</summary>
    public void Show(int count)
    {
        const float MinSize = .25f;
        const float AdditionalSizeOfSingleIcon = .45f;
        const float GrowSeconds = 2;
        const float MissingAlpha = .5f;
        float size = AdditionalSizeOfSingleIcon / count + MinSize;
        foreach (var (i, icon) in icons.Index())
        {
            bool isOrdered = i < count;
            icon.Object.IsActive = isOrdered;
            if (!isOrdered) continue;
            icon.Colour = RgbaColour.White.WithAlpha(MissingAlpha);
            icon.Transform.LocalPosition = new(GetX(i, count), GetY(i, count), 0);
            icon.Transform.ScaleTo(new Vector3(size), GrowSeconds).WithEase(Ease.OutElastic);
        }
    }

    static float GetX(int index, int count)
    {
        const float RowWidth = 3.6f;
        const float OddRowOffset = .4f;
        float gap = RowWidth / Math.Clamp(count, 2, IconsPerRow);
        float left = (count == 1 ? gap : gap / 2) - RowWidth / 2;
        float x = left + columns[index] * gap;
        int row = index / IconsPerRow;
        // Centres an odd number of icons in the last row.
        bool isInOddLastRow = row > 0 && row == count / IconsPerRow && count % 2 == 1;
        return isInOddLastRow ? x + OddRowOffset : x;
    }

    static float GetY(int index, int count)
    {
        int lastRow = (count - 1) / IconsPerRow;
        return rowHeights[lastRow][index / IconsPerRow];
    }

    public void MarkLoaded(int index) => icons[index].Colour = RgbaColour.White;
}
