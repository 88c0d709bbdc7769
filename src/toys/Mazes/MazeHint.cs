using Mobbi.Mazes;

namespace Toybox.Toys.Mazes;

/// <summary>
/// Shows the player of a maze the next step: an arrow hops towards the next tile, and the tile and the matching arrow button light up.
/// </summary>
sealed class MazeHint(MazeBoardView board, MazePointer pointer, MazeArrowPanel buttonPanel)
{
    static readonly RgbaColour tileLight = RgbaColour.White.WithAlpha(.15f);

    /// <summary>Coroutine that shows the hint. Has no effect if the vehicle is already next to the goal.</summary>
    /// <param name="seconds">Time for which the tile stays lit.</param>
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
