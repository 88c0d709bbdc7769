namespace Mobbi.SummerAdventure;

/// <summary>State in which the conga dancer plays the falling animation without gravity, while code moves the dancer.</summary>
sealed class LettingGoState : FallingState
{
    public LettingGoState() : base(MobbiTottle.FacingCamera) => g = 0;
}
