namespace Mobbi.SoundsOfSummer;

/// <summary>Note icon in the progress row at the top of the screen. Filled once the player has repeated the note.</summary>
public sealed class BreadcrumbItem_UNDE : Component
{
    const float Seconds = .3f;
    const float HighlightScale = 1.2f;

    public Texture emptySprite = null!;
    public Texture filledSprite = null!;
    public UiImage image = null!;

    Tweener? growth;

    public void SetFill(bool value)
    {
        growth?.Kill();
        image.Transform.LocalScale = Vector3.One;
        growth = image.Transform.PunchScale(new(.3f), Seconds);
        image.Texture = value ? filledSprite : emptySprite;
    }

    /// <summary>Enlarges the icon to mark it as the next note for the player to repeat.</summary>
    public void Highlight() => ScaleTo(HighlightScale);

    void ScaleTo(float scale)
    {
        growth?.Kill();
        growth = image.Transform.ScaleTo(scale, Seconds);
    }

    public void RemoveHighlight() => ScaleTo(1);
}
