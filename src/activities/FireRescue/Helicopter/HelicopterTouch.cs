using State = Mobbi.FireRescue.HelicopterController.HelicopterStateID;

namespace Mobbi.FireRescue;

/// <summary>
/// Handles taps and drags on the rescue helicopter. On the ground, a tap triggers a hop and a drag triggers take-off. In flight, a tap
/// sends the helicopter ahead and a drag steers it.
/// </summary>
sealed class HelicopterTouch(HelicopterController helicopter)
{
    static readonly int knockID = Animator.Hash("Knock");

    readonly TapLock tapLock = new(helicopter);
    readonly DragTimer pointerStartTimer = new();

    static HelicopterHighSceneController Game => HelicopterHighSceneController.Instance!;

    static HelicopterHighWaterController Water => HelicopterHighWaterController.Instance!;

    /// <summary>Handles a tap or drag on the helicopter. Subscribed to <see cref="MobbiTouchInput.OnTouchOrLenientTap"/>.</summary>
    public void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (!Game.IsControlsActive || helicopter.HelicopterState == State.Landing) return;
        if (!helicopter.ActivePassenger)
        {
            if (type == MobbiTouchInputType.Tap) AskForPilot();
            return;
        }
        switch (type)
        {
            case MobbiTouchInputType.Tap when !tapLock.IsLocked: HandleTap(pointer!); break;
            case MobbiTouchInputType.DragBegin: BeginDrag(pointer!); break;
            case MobbiTouchInputType.DragEnd: EndDrag(pointer!); break;
        }
    }

    // Plays a knocking animation of the helicopter while all pilots wave, to show that the helicopter needs a pilot.
    void AskForPilot()
    {
        helicopter.animator.SetTrigger(knockID);
        Sound.Play("sfx_metal_knock", helicopter.Transform);
        Game.CharactersWave();
    }

    void HandleTap(PointerEvent pointer)
    {
        if (helicopter.HelicopterState == State.Aerobatic) return;
        if (helicopter.HelicopterState == State.Grounded)
        {
            HelicopterPropellor.Instance.IncreaseTapCount();
            return;
        }
        if (Game.IsAtEvent())
        {
            helicopter.TapSprayWater(pointer);
            // Aims the water hose at the mission, because a tap on the helicopter itself has no direction.
            Water.AimAtMission();
            return;
        }
        if (!helicopter.IsFlying) return;
        // Another finger may have just started a drag, which must not count as a second tap.
        pointerStartTimer.Reset();
        tapLock.Lock();
        helicopter.TapFlyForward();
    }

    void BeginDrag(PointerEvent pointer)
    {
        if (helicopter.HelicopterState == State.Grounded) helicopter.StartTakeOff();
        else if (helicopter.IsFlying) pointerStartTimer.Start();
        else return;
        helicopter.SetIsDragging(true);
        helicopter.StartDragCoroutine(pointer);
    }

    void EndDrag(PointerEvent pointer)
    {
        helicopter.SetIsDragging(false);
        if (!helicopter.IsFlying) return;
        if (pointerStartTimer.WasTap) helicopter.StartTapDirectionCoroutine(pointer);
        Water.StopWaterStreamDrag();
    }
}
