namespace Mobbi.UI;

/// <summary>A tile of a background layer, with a texture for day and for night.</summary>
public class MainMenuSceneryLayerElement : Component
{
    public SpriteRenderer backgroundSpriteRenderer = null!;

    public Texture? dayTime;
    public Texture? nightTime;

    public float Width => backgroundSpriteRenderer.Bounds.Max.X - backgroundSpriteRenderer.Bounds.Min.X;

    /// <summary>Distance from the centre beyond which the tile is not visible.</summary>
    public float OffScreenWidth => 1.5f * Width;

    public virtual void SetDayTime() => backgroundSpriteRenderer.Texture = dayTime;

    public virtual void SetNightTime() => backgroundSpriteRenderer.Texture = nightTime;
}
