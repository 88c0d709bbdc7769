using MoveType = Mobbi.AirplaneAdventures.Airplane.MoveType;

namespace Mobbi.AirplaneAdventures;

/// <summary>Drag gesture that steers the player's plane. If the plane is on the ground, it takes off first.</summary>
sealed class PlaneDrag(Airplane plane)
{
    readonly GenerationCounter dragLoop = new();
    PointerEvent? pointer;

    /// <summary>Whether the player is dragging the plane.</summary>
    public bool IsActive { get; private set; }

    public void Begin(PointerEvent newPointer)
    {
        // Steering is also allowed during a loop, because the press that begins a drag may start a loop. It takes effect after the loop.
        if (IsActive || plane.planeState is MoveType.TakingOff or MoveType.Landing) return;
        pointer = newPointer;
        IsActive = true;
        plane.tricks.SetRandomAnimationSpeed();
        if (plane.IsInAir) Steer();
        else plane.TakeOff();
    }

    /// <summary>Makes the flying plane follow the pointer until the drag ends.</summary>
    public void Steer() => plane.RunCoroutine(DragCoroutine(pointer!));

    IEnumerator<Wait> DragCoroutine(PointerEvent steeringPointer)
    {
        var token = dragLoop.StartNew();
        plane.game.CancelTimeout();
        while (IsActive && token.IsCurrent && plane.game.IsActiveScene && !plane.IsLanding)
        {
            // The object on which the drag started, such as a balloon, may have been destroyed. In that case, it does not report the end of
            // the drag.
            if (!steeringPointer.IsDown) End(steeringPointer);
            else if (plane.planeState != MoveType.Acrobatic) plane.SetPointerPosition(steeringPointer.Position);
            yield return Wait.NextFrame;
        }
        if (!token.IsCurrent) yield break;
        IsActive = false;
        if (plane.game.IsActiveScene) plane.game.ResetTimeout();
    }

    /// <summary>
    /// Ends the drag and returns the plane to its resting point. Ignores all pointers except the one that started the drag.
    /// </summary>
    public void End(PointerEvent releasedPointer)
    {
        if (releasedPointer != pointer) return;
        IsActive = false;
        if (plane.NonInteractablePlaneState || plane.IsInputBlocked) return;
        plane.planeState = MoveType.Idle;
        plane.tricks.SetRandomAnimationSpeed();
        plane.ReturnToScreenPoint();
    }

    /// <summary>Ends the drag without returning the plane to its resting point.</summary>
    public void Cancel()
    {
        IsActive = false;
        pointer = null;
    }
}
