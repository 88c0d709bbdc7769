namespace Mobbi;

/// <summary>
/// Surface on which the player moves toys, such as a table or an ice rink. Swipes that start on the surface only change the sub-scene if
/// they start at the left or right edge of the screen.
/// </summary>
public sealed class PlayingField : SwipeSurface
{
    protected override bool IsPlayArea(Vector2 position) => true;
}
