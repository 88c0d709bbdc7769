namespace Mobbi.PlayHouse;

/// <summary>
/// Parent objects for soap bubbles and for their drop shadows in the hand-washing game. All shadows are drawn below all bubbles, so that no
/// shadow covers a neighbouring bubble.
/// </summary>
/// <param name="ShadowMargin">Difference between the scale of a shadow and the scale of its bubble.</param>
sealed record BubbleParent(UiRect Bubbles, UiRect DropShadows, float ShadowMargin = .08f);
