namespace Mobbi.RecycleAndGo.Tests;

/// <summary>
/// Automated playthrough of the recycling machine: drags and taps bricks into it, or lets the worker throw them, then presses the button
/// and watches the gift being carried off.
/// </summary>
sealed class MachinePlaythrough() : Playthrough("RecycleAndGo/Machine")
{
    MNSceneController controller = null!;

    UiButton Button => controller.buttonPanelUI.recycleButton;

    protected override void Play()
    {
        controller = Require<MNSceneController>();
        FillMachine();
        // Sometimes waits for the idle prompt first.
        Wait(PickRandom(0, 9));
        TakeScreenshot("Now press the button");
        var cheers = ListenFor("kids_cheer");
        PressButton();
        WaitForGift(cheers);
        WaitForNextKid();
    }

    void FillMachine()
    {
        var slots = controller.attachpointController;
        int brickCount = PickRandom(1, 2, 3);
        RepeatUntil("a child waits and the machine has its bricks",
            () => Button.IsInteractable && slots.GetBricksAttached().Count >= brickCount, Feed);
    }

    void PressButton()
    {
        RepeatUntil("it chews", () => !Button.IsInteractable, () => Tap(Button));
        Wait(.5f);
        TakeScreenshot("It chews");
    }

    void WaitForGift(Func<bool> cheers)
    {
        WaitForReward("a gift comes", cheers);
        Wait(.9f);
        TakeScreenshot("Something new");
    }

    // Watches the child carry its gift off, until another child stands at the machine.
    void WaitForNextKid()
    {
        var kid = controller.CurrentKid;
        WaitUntil("the child has it", () => controller.CurrentGift is { AttachPoint: MNGiftHoldPoint });
        Wait(.7f);
        TakeScreenshot("For me?");
        WaitUntil("the next one comes",
            () => controller.CurrentKid is { CurrentSceneState: MNTottle.SceneState.OnScene } next && next != kid, timeout: 60);
    }

    void Feed()
    {
        var slot = controller.attachpointController.FirstAttPointAvailable;
        var zuby = controller.zuby;
        if (slot is null || zuby.IsBusy || zuby.IsWaitingForBrick) Wait(.4f);
        else if (zuby.stackHoldPoint.Attached is MNBrick) Tap(zuby);
        else if (FindLooseBrick() is { } brick)
        {
            if (PickRandom(true, false)) Tap(brick);
            else Drag(brick, onto: slot);
        }
        Wait(.5f);
        TakeScreenshot("One more");
    }

    // Returns the highest uncovered brick. If figures cover all bricks, returns the highest one, so that a drag moves the figure aside.
    MNBrick? FindLooseBrick()
    {
        var looseBricks = controller.Bricks.Where(static brick => !brick.IsAttached && brick.IsTouchable);
        return looseBricks.MaxBy(brick => (CanTouch(brick), brick.Transform.Position.Y));
    }
}
