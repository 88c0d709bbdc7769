namespace Mobbi.Cars;

/// <summary>Prompts for the player to wash the car: the brush bobs, and the attendant sprays.</summary>
sealed class WashPrompts(CarWashController controller)
{
    /// <summary>Delayed call that makes the attendant spray as a prompt, or null.</summary>
    DelayedCall? timeoutAttendant;

    /// <summary>Bobs the brush up and down, to prompt the player to scrub the car.</summary>
    public void PromptBrush()
    {
        controller.bucket.PlaySudParticles();
        controller.PlayAudio(CarWashController.AudioId.BrushTap);
        controller.PlayAudio(CarWashController.AudioId.Prompt);
        controller.brush.WobbleAnimation();
    }

    /// <summary>Makes the attendant spray after a delay in seconds, to prompt the player.</summary>
    public void PromptAttendant(float delay)
    {
        CancelAttendant();
        timeoutAttendant = controller.CallAfter(delay, controller.attendant.HandleTimeOut);
    }

    public void CancelAttendant() => timeoutAttendant?.Cancel();
}
