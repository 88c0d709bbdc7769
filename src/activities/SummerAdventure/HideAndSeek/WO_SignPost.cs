namespace Mobbi.SummerAdventure;

/// <summary>Shows the way to the next clearing.</summary>
sealed class WO_SignPost : AbstractTappable
{
    /// <summary>Wobbles, so that somebody taps it.</summary>
    public void Signal()
    {
        Sound.Fire("default_prompt", Transform);
        Transform.PunchRotation(new(0, 0, -15), 2, vibrato: 5);
    }

    // Its clearing leads on.
    protected override void HandleTap() => Object.Animate("Wobble");
}
