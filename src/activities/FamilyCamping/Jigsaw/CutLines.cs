namespace Mobbi.FamilyCamping;

/// <summary>Lines over a picture that preview how it will be cut into jigsaw pieces.</summary>
public sealed class CutLines
{
    const float LineWidth = 7;

    readonly float pictureSize;
    readonly UiImage[] vertical;
    readonly UiImage[] horizontal;

    /// <summary>Adds enough lines to a picture for the highest difficulty.</summary>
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

    /// <summary>Shows the cut lines for a difficulty, in the colour of that difficulty.</summary>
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
