namespace Mobbi.Farm;

/// <summary>
/// Brick that a sleepy animal covers. The animal forwards drags to the brick, which the player could not reach otherwise.
/// </summary>
sealed class CoveredBrick
{
    KiroBrick? overrideBrick;

    /// <summary>Starts a drag of the first brick under a pointer, if there is one.</summary>
    public void Grab(PointerEvent pointer)
    {
        var touchedBricks = Pointers.FindHits(pointer.Position).Select(hit => hit.Object.Get<KiroBrick>());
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
