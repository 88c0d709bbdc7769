namespace Mobbi;

/// <summary>
/// Surface on which the player moves toys, such as a table or an ice rink. A swipe on it only changes the sub-scene if it starts at the
/// left or right edge of the screen.
/// </summary>
public sealed class PlayingField : SwipeSurface
{
    protected override bool IsPlayArea(Vector2 position) => true;
}
