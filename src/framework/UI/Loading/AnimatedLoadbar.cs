namespace Mobbi.UI;

/// <summary>Loading bar with an endlessly scrolling pattern.</summary>
public class AnimatedLoadbar : Component
{
    /// <summary>Scrolling speed of the pattern, in repetitions per second.</summary>
    public float animationSpeed = .05f;

    /// <summary>Image that contains the pattern of the loading bar twice, side by side. Half of it is visible through a mask.</summary>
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
