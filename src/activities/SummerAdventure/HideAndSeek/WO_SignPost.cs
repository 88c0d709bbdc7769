namespace Mobbi.SummerAdventure;

/// <summary>Component for a signpost that leads to the next clearing when the player taps it.</summary>
sealed class WO_SignPost : AbstractTappable
{
    /// <summary>Makes the signpost wobble, to prompt the player.</summary>
    public void Signal()
    {
        Sound.RaiseEvent("default_prompt", Transform);
        Transform.PunchRotation(new(0, 0, -15), seconds: 2, vibrato: 5);
    }

    // Only plays the signpost's reaction to the tap. The clearing handles the event and starts the transition.
    protected override void HandleTap() => Object.TriggerAnimation("Wobble");
}
