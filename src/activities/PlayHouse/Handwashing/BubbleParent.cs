namespace Mobbi.PlayHouse;

/// <summary>
/// Parent objects for the soap bubbles and their drop shadows in the hand-washing game. All shadows are drawn below all bubbles, so that no
/// shadow covers a neighbouring bubble.
/// </summary>
/// <param name="ShadowMargin">Difference in scale between a shadow and its bubble.</param>
sealed record BubbleParent(UiRect Bubbles, UiRect DropShadows, float ShadowMargin = .08f);
