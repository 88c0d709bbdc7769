namespace Mobbi.UI;

/// <summary>Tile of a parallax layer, with a day and a night texture.</summary>
public class MainMenuSceneryLayerElement : Component
{
    public SpriteRenderer backgroundSpriteRenderer = null!;

    public Texture? dayTime;
    public Texture? nightTime;

    public float Width => backgroundSpriteRenderer.Bounds.Max.X - backgroundSpriteRenderer.Bounds.Min.X;

    /// <summary>Distance from the centre of the layer at which the tile is off-screen and wraps around, in units.</summary>
    public float OffScreenWidth => 1.5f * Width;

    public virtual void SetDayTime() => backgroundSpriteRenderer.Texture = dayTime;

    public virtual void SetNightTime() => backgroundSpriteRenderer.Texture = nightTime;
}
