namespace Mobbi.SummerAdventure;

/// <summary>Signpost that leads to the next clearing when the player taps it.</summary>
sealed class WO_SignPost : AbstractTappable
{
    /// <summary>Wobbles to prompt the player.</summary>
    public void Signal()
    {
        Sound.Fire("default_prompt", Transform);
        Transform.PunchRotation(new(0, 0, -15), 2, vibrato: 5);
    }

    // Only the reaction to the touch. The clearing subscribes to taps and starts the transition.
    protected override void HandleTap() => Object.Animate("Wobble");
}
