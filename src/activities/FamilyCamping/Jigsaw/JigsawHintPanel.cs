using AudioId = Mobbi.FamilyCamping.JigsawPuzzlesController.AudioId;

namespace Mobbi.FamilyCamping;

/// <summary>Thumbnail of the finished jigsaw puzzle in the top right corner. Tapping it enlarges or shrinks the image.</summary>
public sealed class JigsawHintPanel : Component
{
    const float MoveSeconds = .5f;

    /// <summary>Y coordinate of the panel while it is hidden above the screen, in canvas units.</summary>
    const float HiddenY = 300;

    const float ShownY = -30;

    static readonly Vector2 originalSize = new(256);
    static readonly Vector2 expandedSize = new(1200);

    /// <summary>Invisible full-screen button that is active while the image is enlarged. Tapping it shrinks the image.</summary>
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
        MoveTo(originalAnchor with { Y = ShownY }, originalSize).WhenDone(() => isInteractable = true);
    }

    public void Hide(Action? onComplete = null)
    {
        SetEnabled(false);
        IsShown = false;
        MoveTo(originalAnchor with { Y = HiddenY }, originalSize).WhenDone(onComplete);
    }

    /// <summary>Enlarges or shrinks the image of the finished puzzle. Called when the player taps the panel.</summary>
    public void HandleTap()
    {
        if (isInteractable) SetExpanded(!isExpanded);
    }

    /// <summary>Sets whether the player can tap the panel. Disabling it also shrinks an enlarged image.</summary>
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
        Rect.AnchoredPosition = originalAnchor with { Y = HiddenY };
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
        expandSequence = Tweening.Sequence(this)
            .Append(Tweening.To(this, () => Rect.AnchoredPosition, position, MoveSeconds, value => Rect.AnchoredPosition = value))
            .Join(Tweening.To(this, () => Rect.Size, size, MoveSeconds, value => Rect.Size = value));
        return expandSequence;
    }
}
