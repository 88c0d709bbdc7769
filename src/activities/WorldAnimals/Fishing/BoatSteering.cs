namespace Mobbi.WorldAnimals;

/// <summary>Lets the player turn the boat by dragging it. Only the first pointer pressed on the boat has an effect.</summary>
sealed class BoatSteering(BoatAndFisherman boat)
{
    PointerEvent? activePointer;
    Coroutine? turning;

    /// <summary>Whether a pointer is pressed on the boat.</summary>
    public bool IsHeld => activePointer is { IsDown: true };

    public void HandlePointerDown(PointerEvent pointer)
    {
        if (!IsHeld) activePointer = pointer;
    }

    public void HandlePointerUp(PointerEvent pointer)
    {
        if (pointer == activePointer) Release();
    }

    public void HandleDragBegin(PointerEvent pointer)
    {
        if (pointer == activePointer) boat.Restart(ref turning, TurnWithPointer(pointer));
    }

    /// <summary>Releases the boat from the drag, even if the pointer is still pressed.</summary>
    public void Release() => activePointer = null;

    IEnumerator<Wait> TurnWithPointer(PointerEvent pointer)
    {
        var turn = new BoatTurn(boat.Transform, pointer);
        try
        {
            while (pointer == activePointer && pointer.IsDown)
            {
                turn.FollowPointer();
                boat.fisherman.IsDragged = true;
                yield return Wait.NextFrame;
            }
        }
        finally
        {
            boat.fisherman.IsDragged = false;
        }
    }
}
