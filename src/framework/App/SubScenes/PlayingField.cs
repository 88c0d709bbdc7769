namespace Mobbi;

/// <summary>
/// A sheet, a table, the ice: what children play on, however high up in the picture. A finger that is drawn across it has missed a toy, and
/// turns the page only from the left and right edges.
/// </summary>
public sealed class PlayingField : SwipeSurface
{
    protected override bool IsPlayArea(Vector2 position) => true;
}
