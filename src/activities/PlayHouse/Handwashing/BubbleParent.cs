namespace Mobbi.PlayHouse;

/// <summary>
/// Parents for bubbles and for their drop shadows. The shadows have a layer of their own, so that no shadow covers a neighbouring bubble.
/// </summary>
/// <param name="ShadowMargin">Difference between the scale of a shadow and that of its bubble.</param>
sealed record BubbleParent(UiRect Bubbles, UiRect DropShadows, float ShadowMargin = .08f);
