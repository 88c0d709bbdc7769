namespace Mobbi.SoundsOfSummer;

/// <summary>A dot at the top: one for each note of the song, filled once the child has found it.</summary>
public sealed class BreadcrumbItem_UNDE : Component
{
    const float Seconds = .3f;
    const float Large = 1.2f;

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

    /// <summary>It is the next one.</summary>
    public void Highlight() => GrowTo(Large);

    public void RemoveHighlight() => GrowTo(1);

    void GrowTo(float size)
    {
        growth?.Kill();
        growth = image.Transform.ScaleTo(size, Seconds);
    }
}
