namespace Mobbi;

/// <summary>
/// A sheet, a table, the ice: what children play on. A finger that is drawn across it has missed a toy, and does not turn the page.
/// </summary>
public sealed class PlayingField : Component, IDragBegin, IBackdrop
{
    bool IDragListener.CanBeTaken => false;

    void IDragBegin.OnDragBegin(PointerEvent finger) { }
}
