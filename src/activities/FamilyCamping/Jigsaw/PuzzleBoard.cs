namespace Mobbi.FamilyCamping;

/// <summary>
/// Board that slides in with the picture for the next jigsaw puzzle. Has buttons for the four difficulties, and previews how the picture
/// will be cut.
/// </summary>
public sealed class PuzzleBoard : Component
{
    /// <summary>Y coordinate of the board while it is hidden above the screen, in canvas units.</summary>
    internal const float OffscreenY = 1550;

    public UiImage borderImage = null!;
    public UiImage puzzleImage = null!;
    public SelectionButtonPanel buttonPanel = null!;

    public CutLines cutLines = null!;

    /// <summary>Icon on the picture that pulses to prompt the player to start the puzzle.</summary>
    public Transform startIcon = null!;

    Tweener? slide;
    double selectionTime;

    public event Action<JigsawPuzzleSelectionData>? OnDifficultySelected;

    /// <summary>Raised with the picture when the player taps it to start the puzzle.</summary>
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
        puzzleImage.Texture = JigsawPuzzlesController.Instance.TakeNextTexture();
        Rect.AnchoredPosition = new(0, OffscreenY);
        SlideTo(0, seconds: .75f).WithEase(Ease.OutQuad);
    }

    public void Hide(Action? onComplete = null)
    {
        IsShown = false;
        SlideTo(OffscreenY, seconds: .25f).WithEase(Ease.InQuad).WhenDone(onComplete);
    }

    /// <summary>Shows a difficulty on the board: selects its button, recolours the border and updates the cut lines.</summary>
    public void SetBorderColorAndLevel(JigsawPuzzleSelectionData data)
    {
        selectionTime = Time.Now;
        buttonPanel.SetDifficultyLevel(data.Level);
        Tweening.Kill(borderImage);
        Tweening.To(borderImage, () => (Colour)borderImage.Colour, (Colour)data.Color, seconds: .25f,
            colour => borderImage.Colour = colour);
        cutLines.Show(data);
    }

    protected override void OnEnabled() => buttonPanel.OnDifficultySelected += HandleDificultySet;

    protected override void OnDisabled() => buttonPanel.OnDifficultySelected -= HandleDificultySet;

    protected override void OnUpdate() => startIcon.LocalScale = new(GetStartIconScale(Time.Now - selectionTime));

    // Returns the scale of the start icon, which sways slightly and pulses from time to time to prompt the player.
    static float GetStartIconScale(double secondsSinceSelection)
    {
        const float SwaySeconds = 8;
        const float PulseSeconds = 1.5f;
        float time = (float)(secondsSinceSelection % (SwaySeconds + PulseSeconds));
        bool isPulsing = time >= SwaySeconds;
        return isPulsing ? 1 + .5f * MathF.Abs(Curves.SineWave(time - SwaySeconds, 1)) : 1 + .05f * Curves.SineWave(time, .75f);
    }

    Tweener SlideTo(float y, float seconds)
    {
        slide?.Kill();
        slide = Tweening.To(this, () => Rect.AnchoredPosition, new Vector2(0, y), seconds, position => Rect.AnchoredPosition = position);
        return slide;
    }
}
