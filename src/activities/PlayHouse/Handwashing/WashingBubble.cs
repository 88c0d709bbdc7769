namespace Mobbi.PlayHouse;

/// <summary>A bubble or a blob of soap on the canvas. Its shadow goes wherever it goes.</summary>
sealed class WashingBubble : Component
{
    /// <summary>In units of the canvas, at a scale of 1.</summary>
    const float FullSize = 380;

    public UiImage image = null!, dropShadow = null!;

    Coroutine? life;
    float shadowMargin;

    /// <summary>A parent's scale says how far things drift on it; the bubble is as large on any.</summary>
    public void PutOn(BubbleParent parent, Vector2 position)
    {
        image.ShowOn(parent.Bubbles, position);
        dropShadow.ShowOn(parent.DropShadows, position);
        image.Rect.Size = dropShadow.Rect.Size = new(FullSize / parent.Bubbles.Size());
        shadowMargin = parent.ShadowMargin;
    }

    /// <summary>Ends whatever it did before.</summary>
    public void Live(IEnumerator<Wait> steps) => Restart(ref life, steps);

    public void StartShrinking()
    {
        if (Object.IsActiveInHierarchy) Live(Shrink());
    }

    protected override void OnLateUpdate()
    {
        dropShadow.Rect.AnchoredPosition = image.Rect.AnchoredPosition;
        dropShadow.Resize(this.Size() + MathF.Min(shadowMargin, this.Size()));
    }

    // With no alpha it is not drawn, and its object can stay on while the whole game is switched off and on.
    protected override void OnEnabled() => dropShadow.Alpha = 1;

    protected override void OnDisabled() => dropShadow.Alpha = 0;

    IEnumerator<Wait> Shrink()
    {
        float from = this.Size();
        yield return Over(4, progress => this.Resize(from * (1 - progress)), asLongAs: () => this.Size() > .05f);
        Object.IsActive = false;
    }
}
