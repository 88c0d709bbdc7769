using Quillmark.JigsawPuzzle;
using SkiaSharp;

namespace Mobbi.FamilyCamping;

/// <summary>Extension methods that add the jigsaw controls to a canvas: the board with the next picture, and the hint panel.</summary>
static class PuzzleControls
{
    const float PictureSize = 900;

    /// <summary>Adds the board with the next picture. It starts hidden above the screen.</summary>
    public static PuzzleBoard AddPuzzleBoard(this UiRect view)
    {
        var rect = view.AddChild("Board", new(1200, 1400), new(0, PuzzleBoard.OffscreenY));
        var board = rect.Object.Add<PuzzleBoard>();
        board.borderImage = rect.AddPanel("Border", Palette.Honey, new(PictureSize + 90), new(0, 90));
        board.puzzleImage = board.borderImage.Rect.AddChild("Picture", new(PictureSize), new(0, 4)).Object.Add<UiImage>();
        board.borderImage.Object.Add<UiButton>(static button => button.PressDepth = .03f).Clicked += board.HandleImageTap;
        board.cutLines = new(board.puzzleImage.Rect, PictureSize);
        board.startIcon = AddStartButton(board);
        board.buttonPanel = AddDifficultyButtons(rect);
        return board;
    }

    /// <summary>Adds the thumbnail of the finished puzzle, and the full-screen cover shown behind it while it is enlarged.</summary>
    public static JigsawHintPanel AddHintPanel(this UiRect view)
    {
        var cover = view.AddChild("Hint cover").FillParent().Object;
        cover.Add<UiImage>().Colour = new(0, 0, .1f, Alpha: .45f);
        var frame = view.AddPanel("Hint", Palette.Milk, new(256), new(-30, -30), Vector2.One);
        var hint = frame.Object.Add<JigsawHintPanel>();
        hint.parentTransform = view;
        hint.fullScreenCloseButton = cover;
        hint.hintImage = frame.Rect.AddChild("Picture").FillParent(new(22)).Object.Add<UiImage>();
        frame.Object.Add<UiButton>().Clicked += hint.HandleTap;
        cover.Add<UiButton>(static button => button.PressDepth = 0).Clicked += hint.HandleTap;
        return hint;
    }

    // Adds the button in the lower right corner of the picture that starts the puzzle.
    static Transform AddStartButton(PuzzleBoard board)
    {
        var corner = new Vector2(PictureSize, -PictureSize) * .44f;
        var button = board.puzzleImage.Rect.AddRoundButton("Start", UiTextures.Arrow, Palette.Leaf, size: 190, corner);
        button.Clicked += board.HandleImageTap;
        return button.Transform;
    }

    static SelectionButtonPanel AddDifficultyButtons(UiRect board)
    {
        const float Size = 240;
        const float Spacing = Size + 30;
        var row = board.AddChild("Difficulties", new(1200, Size), new(0, -580));
        var panel = row.Object.Add<SelectionButtonPanel>();
        var group = row.Object.Add<UiToggleGroup>();
        panel.toggle4 = AddButton(4, column: -1.5f);
        panel.toggle9 = AddButton(9, column: -.5f);
        panel.toggle16 = AddButton(16, column: .5f);
        panel.toggle25 = AddButton(25, column: 1.5f);
        return panel;

        UiToggle AddButton(int pieceCount, float column)
        {
            var button = row.AddChild($"{pieceCount} pieces", new(Size), new(column * Spacing, 0));
            var choice = button.Object.Add<JigsawToggle>();
            choice.panel = panel;
            choice.value = JigsawPuzzleSelectionData.ForLevel(pieceCount);
            AddImages(button, choice);
            choice.toggle = button.Object.Add<UiToggle>();
            choice.toggle.Group = group;
            choice.toggle.Changed += _ => panel.ToggleButtonHandler(choice);
            return choice.toggle;
        }

        static void AddImages(UiRect button, JigsawToggle choice)
        {
            var colour = (Colour)choice.value.Color;
            Vector2 plateSize = new(Size - 30);
            choice.toggleOnImage = button.AddPanel("On", Palette.Milk, new(Size + 16));
            choice.toggleOffImage = button.AddPanel("Off", colour, plateSize);
            var plate = button.AddPanel("Plate", colour, plateSize).Rect;
            plate.AddImage("Cut", DrawPieces(choice.value.Side), plateSize - new Vector2(60), new(0, 4));
        }
    }

    /// <summary>Draws the icon for a difficulty: a grid with the same number of cells as the puzzle has pieces.</summary>
    /// <param name="side">Number of pieces along each side.</param>
    static Texture DrawPieces(int side)
    {
        const int IconSize = 160;
        const float Gap = 6;
        return Texture.FromDrawing(IconSize, IconSize, canvas =>
        {
            using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
            float cellSize = (float)IconSize / side;
            float pieceSize = cellSize - Gap;
            float cornerRadius = cellSize / 6;
            foreach (var cell in new GridPoint(side, side).Cells())
            {
                var corner = cell.AsVector() * cellSize + new Vector2(Gap / 2);
                canvas.DrawRoundRect(corner.X, corner.Y, pieceSize, pieceSize, cornerRadius, cornerRadius, paint);
            }
        });
    }
}
