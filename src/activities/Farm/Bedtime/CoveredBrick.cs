namespace Mobbi.Farm;

/// <summary>
/// Brick behind a sleepy animal. The animal passes its drags on to the brick, because the player cannot reach it otherwise.
/// </summary>
sealed class CoveredBrick
{
    KiroBrick? brick;

    /// <summary>Starts to drag the first brick under a pointer, if there is one.</summary>
    public void Grab(PointerEvent pointer)
    {
        var touchedBricks = Pointers.FindHits(pointer.Position).Select(hit => hit.Object.Get<KiroBrick>());
        brick = touchedBricks.FirstOrDefault(touched => touched is not null);
        brick?.OnPointerDown(pointer);
        brick?.OnBeginDrag(pointer);
    }

    public void Release()
    {
        brick.AliveOrNull()?.ForcePointerUp();
        brick = null;
    }
}
