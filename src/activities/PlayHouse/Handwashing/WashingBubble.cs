namespace Mobbi.PlayHouse;

/// <summary>Soap bubble or blob of soap in the hand-washing game, with a drop shadow that follows it.</summary>
sealed class WashingBubble : Component
{
    /// <summary>Width and height of a soap bubble at scale 1, in canvas units.</summary>
    const float FullSize = 380;

    public UiImage image = null!;
    public UiImage dropShadow = null!;

    Coroutine? behaviour;
    float shadowMargin;

    // Hides the shadow by its opacity, because its object must not be deactivated while the whole game is activated or deactivated.
    protected override void OnEnabled() => dropShadow.Alpha = 1;

    protected override void OnDisabled() => dropShadow.Alpha = 0;

    /// <summary>
    /// Moves the bubble to another parent, and shows it there. The parent's scale affects the bubble's movements, but not its size.
    /// </summary>
    public void ShowOn(BubbleParent parent, Vector2 position)
    {
        image.ShowAt(parent.Bubbles, position);
        dropShadow.ShowAt(parent.DropShadows, position);
        var size = new Vector2(FullSize / parent.Bubbles.GetScale());
        dropShadow.Rect.Size = size;
        image.Rect.Size = size;
        shadowMargin = parent.ShadowMargin;
    }

    /// <summary>Starts a coroutine that moves the bubble, in place of the current one.</summary>
    public void StartMovement(IEnumerator<Wait> steps) => Restart(ref behaviour, steps);

    public void StartShrinking()
    {
        if (Object.IsActiveInHierarchy) StartMovement(Shrink());
    }

    IEnumerator<Wait> Shrink()
    {
        float from = this.GetScale();
        yield return Over(4, progress => this.SetScale(from * (1 - progress)), asLongAs: () => this.GetScale() > .05f);
        Object.IsActive = false;
    }

    protected override void OnLateUpdate()
    {
        dropShadow.Rect.AnchoredPosition = image.Rect.AnchoredPosition;
        dropShadow.SetScale(this.GetScale() + MathF.Min(shadowMargin, this.GetScale()));
    }
}
