namespace Mobbi.FamilyCamping;

/// <summary>
/// Component for a board that slides in with the picture for the next jigsaw puzzle. It has buttons for the four difficulties, and shows
/// into which pieces the picture will be cut.
/// </summary>
public sealed class PuzzleBoard : Component
{
    const float OffscreenY = 1550;

    /// <summary>Delay before the start icon on the picture pulses to prompt the player, in seconds.</summary>
    const float PulseDelay = 8;

    const float PulseDuration = 1.5f;

    public UiImage borderImage = null!;
    public UiImage puzzleImage = null!;
    public SelectionButtonPanel buttonPanel = null!;

    /// <summary>Images of the vertical lines that show where the picture will be cut, as many as the highest difficulty needs.</summary>
    public UiImage[] verticalLines = [];

    /// <summary>Images of the horizontal lines that show where the picture will be cut, as many as the highest difficulty needs.</summary>
    public UiImage[] horizontalLines = [];

    /// <summary>Icon on the picture, which pulses to prompt the player to start the puzzle.</summary>
    public Transform startIcon = null!;

    Tweener? slide;
    double selectionTime;

    public event Action<JigsawPuzzleSelectionData>? OnDifficultySelected;

    /// <summary>Raised when the player taps the picture to start the puzzle. Called with the picture.</summary>
    public event Action<Texture>? OnPuzzleSet;

    public bool IsShown { get; private set; }

    UiRect Rect => this.Require<UiRect>();

    public static RgbaColour GetColorForDifficultyLevel(int level) => Utils.ColorFromHex(level switch
    {
        4 => "ED6A70",
        16 => "A5CA5E",
        25 => "1BB8D2",
        _ => "F8AC00",
    });

    public void HandleDificultySet(JigsawPuzzleSelectionData data) => OnDifficultySelected?.Invoke(data);

    public void HandleImageTap()
    {
        if (IsShown) OnPuzzleSet?.Invoke(puzzleImage.Texture!);
    }

    public void Show()
    {
        IsShown = true;
        puzzleImage.Texture = JigsawPuzzlesController.Instance.GetPuzzleTexture();
        Rect.AnchoredPosition = new(0, OffscreenY);
        SlideTo(0, seconds: .75f).WithEase(Ease.OutQuad);
    }

    public void Hide(Action? onComplete = null)
    {
        IsShown = false;
        SlideTo(OffscreenY, seconds: .25f).WithEase(Ease.InQuad).WhenDone(onComplete);
    }

    /// <summary>
    /// Shows a difficulty on the board: selects its button, and updates the colour of the border and the lines where the picture will be
    /// cut.
    /// </summary>
    public void SetBorderColorAndLevel(JigsawPuzzleSelectionData data)
    {
        selectionTime = Time.Now;
        buttonPanel.SetDifficultyLevel(data.Level);
        Tweening.Kill(borderImage);
        Tweening.To(borderImage, () => (Colour)borderImage.Colour, (Colour)data.Color, seconds: .25f,
            colour => borderImage.Colour = colour);
        PlaceGridLines(data);
    }

    protected override void OnEnabled() => buttonPanel.OnDifficultySelected += HandleDificultySet;

    protected override void OnDisabled() => buttonPanel.OnDifficultySelected -= HandleDificultySet;

    // Makes the start icon sway slightly until it pulses.
    protected override void OnUpdate()
    {
        float time = (float)((Time.Now - selectionTime) % (PulseDelay + PulseDuration));
        float growth = time < PulseDelay ? .05f * Curves.SineWave(time, .75f) : .5f * MathF.Abs(Curves.SineWave(time - PulseDelay, 1));
        startIcon.LocalScale = new(1 + growth);
    }

    void PlaceGridLines(JigsawPuzzleSelectionData data)
    {
        for (int i = 0; i < verticalLines.Length; i++)
        {
            float offset = ((i + 1f) / data.Side - .5f) * puzzleImage.Rect.Width;
            bool isNeeded = i + 1 < data.Side;
            Place(horizontalLines[i], new(0, offset), isNeeded);
            Place(verticalLines[i], new(offset, 0), isNeeded);
        }

        void Place(UiImage line, Vector2 position, bool isNeeded)
        {
            line.Rect.AnchoredPosition = position;
            line.Colour = data.Color;
            line.Object.IsActive = isNeeded;
        }
    }

    Tweener SlideTo(float y, float seconds)
    {
        slide?.Kill();
        slide = Tweening.To(this, () => Rect.AnchoredPosition, new Vector2(0, y), seconds, position => Rect.AnchoredPosition = position);
        return slide;
    }
}
