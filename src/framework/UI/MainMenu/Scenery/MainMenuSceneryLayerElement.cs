namespace Mobbi.UI;

/// <summary>A piece of the land, by day and by night.</summary>
public class MainMenuSceneryLayerElement : Component
{
    public SpriteRenderer backgroundSpriteRenderer = null!;

    public Texture? dayTime, nightTime;

    public float Width => backgroundSpriteRenderer.Bounds.Max.X - backgroundSpriteRenderer.Bounds.Min.X;

    /// <summary>How far from the middle it has left the picture.</summary>
    public float OffScreenWidth => 1.5f * Width;

    public virtual void SetDayTime() => backgroundSpriteRenderer.Texture = dayTime;

    public virtual void SetNightTime() => backgroundSpriteRenderer.Texture = nightTime;
}
