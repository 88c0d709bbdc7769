namespace Mobbi.UI;

/// <summary>Scrolls the pattern of a loading bar in an endless loop.</summary>
public class AnimatedLoadbar : Component
{
    /// <summary>Scrolling speed of the loading bar's pattern, in repetitions per second.</summary>
    public float animationSpeed = .05f;

    /// <summary>Image with two copies of the loading bar's pattern, side by side. A mask shows half of the image.</summary>
    public UiImage loadBar = null!;

    Vector2 offset;
    Vector2 startPosition;

    protected override void OnCreated() => startPosition = loadBar.Rect.AnchoredPosition;

    protected override void OnUpdate()
    {
        offset.X = (offset.X + Time.Delta * animationSpeed).Wrapped(1);
        loadBar.Rect.AnchoredPosition = startPosition - offset * loadBar.Rect.Size / 2;
    }
}
