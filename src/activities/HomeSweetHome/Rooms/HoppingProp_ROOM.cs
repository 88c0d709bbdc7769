namespace Mobbi.HomeSweetHome;

/// <summary>Base class for props that hop into a figure's hands.</summary>
public abstract class HoppingProp_ROOM : RoomProp
{
    const float HopTime = .5f;

    /// <summary>
    /// Coroutine that makes the prop hop into a figure's hands. The prop jumps back to its original position if it cannot get there. The
    /// player can catch it in mid-air.
    /// </summary>
    public IEnumerator<Wait> HopInto(PropHoldPoint hands)
    {
        var start = Transform.Position;
        CancelReturn();
        Sound.Play("sfx_rem_jump", Transform);
        try
        {
            // A tap whose finger slips does not stop the prop.
            touchInput.requiresDeliberateDrag = true;
            yield return Over(HopTime, progress => Transform.Position =
                Curves.GetThrowPosition(start, hands.Transform.Position, height: 1, progress), asLongAs: () => !IsDragging);
            if (!IsDragging) AttachToPoint(hands);
        }
        finally
        {
            touchInput.requiresDeliberateDrag = false;
            bool isLeftInAir = !IsAttached && !IsDragging;
            if (isLeftInAir && IsActiveAndEnabled) ReturnToOriginalPosition();
        }
    }
}
