namespace Mobbi.UI;

/// <summary>A piece of the land, by day and by night.</summary>
public class MainMenuSceneryLayerElement : Component
{
    public SpriteRenderer backgroundSpriteRenderer = null!;

    public Picture? dayTime, nightTime;

    public float Width => backgroundSpriteRenderer.Bounds.High.X - backgroundSpriteRenderer.Bounds.Low.X;

    /// <summary>How far from the middle it has left the picture.</summary>
    public float OffScreenWidth => 1.5f * Width;

    public virtual void SetDayTime() => backgroundSpriteRenderer.Picture = dayTime;

    public virtual void SetNightTime() => backgroundSpriteRenderer.Picture = nightTime;
}
