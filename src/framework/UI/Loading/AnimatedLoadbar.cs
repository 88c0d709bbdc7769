namespace Mobbi.UI;

/// <summary>Lets the pattern of a load bar slide along.</summary>
public class AnimatedLoadbar : Component
{
    /// <summary>Widths of the pattern a second.</summary>
    public float animationSpeed = .05f;

    /// <summary>Shows the pattern twice, side by side; a mask leaves as much to be seen as one of them.</summary>
    public UiImage loadBar = null!;

    Vector2 offset, home;

    protected override void OnCreated() => home = loadBar.Rect.AnchoredPosition;

    protected override void OnUpdate()
    {
        offset.X = (offset.X + Time.Delta * animationSpeed).Wrapped(1);
        loadBar.Rect.AnchoredPosition = home - offset * loadBar.Rect.Size / 2;
    }
}
