namespace Mobbi;

/// <summary>
/// Surface on which toys are moved, such as a table or an ice rink. Swipes that start on it change the sub-scene only at the left and right
/// edges of the screen.
/// </summary>
public sealed class PlayingField : SwipeSurface
{
    protected override bool IsPlayArea(Vector2 position) => true;
}
