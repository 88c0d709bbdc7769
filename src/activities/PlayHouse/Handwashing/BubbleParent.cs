namespace Mobbi.PlayHouse;

/// <summary>Where bubbles hang, and the layer behind that for their shadows, so that no shadow falls on a neighbour.</summary>
/// <param name="ShadowMargin">How much greater the scale of a shadow is than that of its bubble.</param>
sealed record BubbleParent(UiRect Bubbles, UiRect DropShadows, float ShadowMargin = .08f);
