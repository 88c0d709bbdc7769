using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>
/// Hint for the next step in a maze: an arrow hops towards the next tile, the tile lights up, and the matching arrow button grows for a
/// moment.
/// </summary>
sealed class MazeHint(MazeBoardView board, MazePointer pointer, MazeArrowPanel buttonPanel)
{
    static readonly RgbaColour tileLight = RgbaColour.White.WithAlpha(.15f);

    /// <summary>Coroutine that shows the hint. Does nothing if the vehicle is next to the goal.</summary>
    /// <param name="seconds">Time that the tile stays lit, in seconds.</param>
    public IEnumerator<Wait> HintRoutine(float seconds)
    {
        if (board.GetNextStep() is not { } tile) yield break;
        pointer.ShowDirection(board.Player, tile);
        buttonPanel.SignalButton((MazeDirection)MobbiMazeGenerator.GetDirection(board.Player.Cell, tile.Cell));
        tile.Color = tileLight;
        try { yield return Wait.Seconds(seconds); }
        finally { tile.Color = RgbaColour.Clear; }
    }
}
