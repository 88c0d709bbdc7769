namespace Mobbi.FamilyCamping;

/// <summary>
/// The board that slides in with the next picture, shows how it will be cut, and holds the buttons of the four difficulties.
/// </summary>
public sealed class PuzzleBoard : Component
{
    const float OffscreenY = 1550;

    /// <summary>Seconds that the child has to look and choose before the sign asks, and for which it then throbs.⧉2</summary>
    const float Pause = 8;
    const float PulseSeconds = 1.5f;

    public UiImage borderImage = null!;
    public UiImage puzzleImage = null!;
    public SelectionButtonPanel buttonPanel = null!;

    /// <summary>Four lines down and four across: as many as the finest cut has.⧉2</summary>
    public UiImage[] verticalLines = [];
    public UiImage[] horizontalLines = [];

    /// <summary>Throbs on the picture, to ask for a tap.</summary>
    public Transform startIcon = null!;

    Tweener? slide;
    double chosenAt;

    public event Action<JigsawPuzzleSelectionData>? OnDifficultySelected;

    public event Action<Texture>? OnPuzzleSet;

    public bool IsShown { get; private set; }

    UiRect Rect => this.Require<UiRect>();

    public static Tint GetColorForDifficultyLevel(int level) =>
        Utils.ColorFromHex(level switch { 4 => "ED6A70", 16 => "A5CA5E", 25 => "1BB8D2", _ => "F8AC00" });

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
        SlideTo(0, .75f).Eased(Ease.OutQuad);
    }

    public void Hide(Action? onComplete = null)
    {
        IsShown = false;
        SlideTo(OffscreenY, .25f).Eased(Ease.InQuad).WhenDone(onComplete);
    }

    public void SetBorderColorAndLevel(JigsawPuzzleSelectionData data)
    {
        chosenAt = Time.Now;
        buttonPanel.SetDifficultyLevel(data.Level);
        Tweening.Kill(borderImage);
        Tweening.To(borderImage, () => (Colour)borderImage.Colour, (Colour)data.Color, .25f, colour => borderImage.Colour = colour);
        for (int i = 0; i < verticalLines.Length; i++)
        {
            float at = ((i + 1f) / data.Side - .5f) * puzzleImage.Rect.Width;
            verticalLines[i].Rect.AnchoredPosition = new(at, 0);
            horizontalLines[i].Rect.AnchoredPosition = new(0, at);
            verticalLines[i].Colour = horizontalLines[i].Colour = data.Color;
            verticalLines[i].Object.IsActive = horizontalLines[i].Object.IsActive = i + 1 < data.Side;
        }
    }

    protected override void OnEnabled() => buttonPanel.OnDifficultySelected += HandleDificultySet;

    protected override void OnDisabled() => buttonPanel.OnDifficultySelected -= HandleDificultySet;

    protected override void OnUpdate()
    {
        float since = (float)((Time.Now - chosenAt) % (Pause + PulseSeconds));
        float swelling = since < Pause ? .05f * Curves.Swing(since, .75f) : .5f * MathF.Abs(Curves.Swing(since - Pause, 1));
        startIcon.LocalScale = new(1 + swelling);
    }

    Tweener SlideTo(float y, float seconds)
    {
        slide?.Kill();
        return slide =
            Tweening.To(this, () => Rect.AnchoredPosition, new Vector2(0, y), seconds, position => Rect.AnchoredPosition = position);
    }
}
