namespace Mobbi.FamilyCamping;

/// <summary>Lines on the picture for a jigsaw puzzle that show where it will be cut.</summary>
public sealed class CutLines
{
    const float LineWidth = 7;

    readonly float pictureSize;
    readonly UiImage[] vertical;
    readonly UiImage[] horizontal;

    /// <summary>Adds as many lines to a picture as the highest difficulty needs.</summary>
    /// <param name="pictureSize">Width and height of the picture, in canvas units.</param>
    public CutLines(UiRect picture, float pictureSize)
    {
        int maxSide = JigsawPuzzleSelectionData.ForLevel(JigsawPuzzlesController.allowedDifficulties.Max()).Side;
        this.pictureSize = pictureSize;
        vertical = AddLines(new(LineWidth, pictureSize));
        horizontal = AddLines(new(pictureSize, LineWidth));

        UiImage[] AddLines(Vector2 size) =>
            [.. Enumerable.Range(1, maxSide - 1).Select(_ => picture.AddChild("Line", size).Object.Add<UiImage>())];
    }

    /// <summary>Shows the lines along which the picture is cut at a given difficulty, in the colour of that difficulty.</summary>
    public void Show(JigsawPuzzleSelectionData difficulty)
    {
        for (int i = 0; i < vertical.Length; i++)
        {
            int cut = i + 1;
            float offset = ((float)cut / difficulty.Side - .5f) * pictureSize;
            bool isNeeded = cut < difficulty.Side;
            Place(horizontal[i], new(0, offset), isNeeded);
            Place(vertical[i], new(offset, 0), isNeeded);
        }

        void Place(UiImage line, Vector2 position, bool isNeeded)
        {
            line.Rect.AnchoredPosition = position;
            line.Colour = difficulty.Color;
            line.Object.IsActive = isNeeded;
        }
    }
}
