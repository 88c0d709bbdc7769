namespace Mobbi.SummerAdventure;

/// <summary>
/// State of a conga dancer that leaps down to the ground. Plays the falling animation without gravity, while code moves the dancer.
/// </summary>
sealed class LettingGoState : FallingState
{
    public LettingGoState() : base(MobbiTottle.FacingCamera) => g = 0;
}
