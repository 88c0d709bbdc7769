namespace Mobbi.PlayHouse;

/// <summary>A bubble or a blob of soap on the canvas. Its shadow goes wherever it goes.</summary>
sealed class WashingBubble : Component
{
    /// <summary>In units of the canvas, at a scale of 1.</summary>
    const float FullSize = 380;

    public UiImage image = null!;
    public UiImage dropShadow = null!;

    Coroutine? behaviour;
    float shadowMargin;

    /// <summary>A parent's scale says how far things drift on it; the bubble is as large on any.</summary>
    public void PutOn(BubbleParent parent, Vector2 position)
    {
        image.ShowOn(parent.Bubbles, position);
        dropShadow.ShowOn(parent.DropShadows, position);
        image.Rect.Size = dropShadow.Rect.Size = new(FullSize / parent.Bubbles.ScaleOf());
        shadowMargin = parent.ShadowMargin;
    }

    /// <summary>Ends whatever it did before.</summary>
    public void RunSteps(IEnumerator<Wait> steps) => Restart(ref behaviour, steps);

    public void StartShrinking()
    {
        if (Object.IsActiveInHierarchy) RunSteps(Shrink());
    }

    protected override void OnLateUpdate()
    {
        dropShadow.Rect.AnchoredPosition = image.Rect.AnchoredPosition;
        dropShadow.Resize(this.ScaleOf() + MathF.Min(shadowMargin, this.ScaleOf()));
    }

    // With no alpha it is not drawn, and its object can stay on while the whole game is switched off and on.
    protected override void OnEnabled() => dropShadow.Alpha = 1;

    protected override void OnDisabled() => dropShadow.Alpha = 0;

    IEnumerator<Wait> Shrink()
    {
        float from = this.ScaleOf();
        yield return Over(4, progress => this.Resize(from * (1 - progress)), asLongAs: () => this.ScaleOf() > .05f);
        Object.IsActive = false;
    }
}
