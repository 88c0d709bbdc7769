namespace Mobbi.Farm;

/// <summary>
/// Brick behind a sleepy animal. The animal passes its drags on to the brick, because the player cannot reach it otherwise.
/// </summary>
sealed class CoveredBrick
{
    KiroBrick? overrideBrick;

    /// <summary>Starts to drag the first brick under a pointer, if there is one.</summary>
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
