using static Mobbi.FireRescue.WhoseHoseDirection;

namespace Mobbi.FireRescue;

/// <summary>Hose laid by the player on the board, brick by brick.</summary>
sealed class HosePath
{
    readonly List<WhoseHoseBrick> selectedBricks = [];

    /// <summary>Effect of a drag between two bricks on the hose.</summary>
    public enum DragType { Invalid, FirstSelection, Regular, BackTracking }

    /// <summary>Bricks covered by the hose, from the start brick to the end of the hose.</summary>
    public IReadOnlyList<WhoseHoseBrick> Bricks => selectedBricks;

    /// <summary>Brick at the end of the hose, or null if there is no hose.</summary>
    public WhoseHoseBrick? Last => selectedBricks.Count > 0 ? selectedBricks[^1] : null;

    /// <summary>Extends the hose to a brick, or shortens it by one brick if the player backtracks.</summary>
    /// <param name="previous">Brick that the drag comes from, or null for the first brick of the hose.</param>
    /// <returns>Effect of the drag on the hose.</returns>
    public DragType ApplyDrag(WhoseHoseBrick? previous, WhoseHoseBrick current)
    {
        var type = GetDragType(previous, current);
        switch (type)
        {
            case DragType.BackTracking:
                selectedBricks.Remove(previous!);
                previous!.SetUnselected();
                break;

            case DragType.Regular:
                Join(Last!, current);
                selectedBricks.Add(current);
                break;

            case DragType.FirstSelection:
                current.UpdateEntered(Left);
                selectedBricks.Add(current);
                break;
        }
        return type;
    }

    public void Clear() => selectedBricks.Clear();

    DragType GetDragType(WhoseHoseBrick? previous, WhoseHoseBrick current)
    {
        if (previous is null) return DragType.FirstSelection;
        bool isBackTracking = selectedBricks.Count > 1 && previous == Last && current == selectedBricks[^2];
        if (isBackTracking) return DragType.BackTracking;
        if (previous == current || current.IsObstacle || selectedBricks.Contains(current)) return DragType.Invalid;
        bool isConnected = Last is not { } last || current.IsAdjacentTo(last);
        return isConnected ? DragType.Regular : DragType.Invalid;
    }

    static void Join(WhoseHoseBrick last, WhoseHoseBrick next)
    {
        var (exit, entrance) = GetConnectedSides(last.GridPosition, next.GridPosition);
        next.UpdateEntered(entrance);
        last.UpdatedExited(exit);
    }

    static (WhoseHoseDirection Exit, WhoseHoseDirection Entrance) GetConnectedSides((int X, int Y) from, (int X, int Y) to)
    {
        if (from.X < to.X) return (Right, Left);
        if (to.X < from.X) return (Left, Right);
        return from.Y < to.Y ? (Bottom, Top) : (Top, Bottom);
    }
}
