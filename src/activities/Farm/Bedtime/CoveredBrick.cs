namespace Mobbi.Farm;

/// <summary>
/// Brick covered by a sleepy animal. The animal passes drags on to the brick, which the player could not reach otherwise.
/// </summary>
sealed class CoveredBrick
{
    KiroBrick? overrideBrick;

    /// <summary>Starts dragging the first brick at the pressed position, if there is one.</summary>
    public void Grab(PointerEvent pointer)
    {
        var touchedBricks = Pointers.FindHits(pointer.PressPosition).Select(hit => hit.Object.Get<KiroBrick>());
        overrideBrick = touchedBricks.FirstOrDefault(touched => touched is not null);
        overrideBrick?.OnPointerDown(pointer);
        overrideBrick?.OnBeginDrag(pointer);
    }

    public void Release()
    {
        overrideBrick.AliveOrNull()?.ForcePointerUp();
        overrideBrick = null;
    }
}
