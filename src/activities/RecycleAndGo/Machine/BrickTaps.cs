namespace Mobbi.RecycleAndGo;

/// <summary>
/// Handles taps on bricks and on the worker at the machine. A tapped brick flies into the worker's hands or into a slot of the machine.
/// </summary>
sealed class BrickTaps(MNSceneController controller)
{
    MNTottle Zuby => controller.zuby;

    bool CanZubyTakeBrick => Zuby is { IsIdle: true, IsBusy: false, IsHoldingProp: false } && Zuby.stackHoldPoint.IsAvailable;

    AttachPoint? FreeSlot => controller.attachpointController.FirstAttPointAvailable;

    public void HandleBrickTap(MNBrick brick)
    {
        brick.ResetSignalPosition();
        brick.AllowAnimateTimeout = false;
        var slot = FreeSlot;
        if (Zuby.IsHolding(brick) && slot is not null) Zuby.ThrowTo(slot);
        else if (CanZubyTakeBrick) ThrowToZuby(brick);
        else if (!brick.IsAttached && slot is not null) brick.ThrowTo(slot);
        else controller.PlayAudio(MNBrick.AudioId.BrickClick);
        controller.ResetTimeout();
    }

    public void HandleZubyTap()
    {
        controller.ResetTimeout();
        if (Zuby.stackHoldPoint.Attached is not MNBrick || FreeSlot is not { } slot) return;
        Zuby.ThrowTo(slot);
        Zuby.IsTapHandled = true;
    }

    void ThrowToZuby(MNBrick brick)
    {
        brick.ThrowTo(Zuby.stackHoldPoint, Zuby.StopWaitingForBrick);
        Zuby.StartWaitingForBrick();
    }
}
