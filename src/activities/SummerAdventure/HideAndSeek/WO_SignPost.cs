namespace Mobbi.SummerAdventure;

/// <summary>Signpost that takes the player to the next clearing when tapped.</summary>
sealed class WO_SignPost : AbstractTappable
{
    /// <summary>Wobbles the signpost as a prompt for the player.</summary>
    public void Signal()
    {
        Sound.RaiseEvent("default_prompt", Transform);
        Transform.PunchRotation(new(0, 0, -15), seconds: 2, vibrato: 5);
    }

    // Only plays the signpost's reaction to the tap. The clearing handles the event and starts the transition.
    protected override void HandleTap() => Object.TriggerAnimation("Wobble");
}
