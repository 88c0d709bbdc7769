using AudioId = Mobbi.FamilyCamping.JigsawPuzzlesController.AudioId;

namespace Mobbi.FamilyCamping;

/// <summary>The small picture of the puzzle in the upper right corner. A tap makes it large, and another small again.</summary>
public sealed class JigsawHintPanel : Component
{
    const float MoveSeconds = .5f;
    const float Out = 300;
    const float In = -30;

    static readonly Vector2 originalSize = new(256);
    static readonly Vector2 expandedSize = new(1200);

    /// <summary>Takes all taps while the picture is large.</summary>
    public SceneObject fullScreenCloseButton = null!;

    public UiImage hintImage = null!;
    public UiRect parentTransform = null!;

    Vector2 originalAnchor;
    Tweener? expandSequence;
    bool isExpanded;
    bool isInteractable;

    public bool IsShown { get; private set; }

    UiRect Rect => this.Require<UiRect>();

    public void Show(Texture texture)
    {
        hintImage.Texture = texture;
        IsShown = true;
        MoveTo(originalAnchor with { Y = In }, originalSize).WhenDone(() => isInteractable = true);
    }

    public void Hide(Action? onComplete = null)
    {
        SetEnabled(false);
        IsShown = false;
        MoveTo(originalAnchor with { Y = Out }, originalSize).WhenDone(onComplete);
    }

    public void HandleTap()
    {
        if (isInteractable) SetExpanded(!isExpanded);
    }

    public void SetEnabled(bool value)
    {
        if (!value && isExpanded) SetExpanded(false);
        isInteractable = value;
    }

    protected override void OnCreated()
    {
        fullScreenCloseButton.IsActive = false;
        Rect.Size = originalSize;
        originalAnchor = Rect.AnchoredPosition;
    }

    protected override void OnEnabled()
    {
        Rect.AnchoredPosition = originalAnchor with { Y = Out };
        IsShown = false;
    }

    void SetExpanded(bool value)
    {
        JigsawPuzzlesController.Instance.PlayAudio(value ? AudioId.HintPanelOpened : AudioId.HintPanelClosed);
        isExpanded = value;
        fullScreenCloseButton.IsActive = value;
        if (value) MoveTo((expandedSize - parentTransform.Size) / 2, expandedSize);
        else MoveTo(originalAnchor, originalSize);
    }

    Tweener MoveTo(Vector2 position, Vector2 size)
    {
        expandSequence?.Kill();
        return expandSequence = Tweening.Sequence(this)
            .Append(Tweening.To(this, () => Rect.AnchoredPosition, position, MoveSeconds, point => Rect.AnchoredPosition = point))
            .Join(Tweening.To(this, () => Rect.Size, size, MoveSeconds, now => Rect.Size = now));
    }
}
