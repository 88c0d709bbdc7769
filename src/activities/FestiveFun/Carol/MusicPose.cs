using Mobbi.Tottle.States;
using static Mobbi.FestiveFun.Tottle_SING;

namespace Mobbi.FestiveFun;

/// <summary>Arm pose of a choir member who rings a bell, plays the guitar or conducts.</summary>
/// <param name="CreateState">Creates the figure's animation state while performing.</param>
/// <param name="Instrument">Instrument in the figure's right hand, or null for none.</param>
sealed record MusicPose(Func<AbstractTottleState> CreateState, MusicPose.HeldInstrument? Instrument = null)
{
    static readonly MusicPose ringing = new(static () => new PlayingBellState(), new(ArmLift: .5f, ArmReleaseSeconds: 1));
    static readonly MusicPose strumming = new(static () => new PlayingGuitarState(), new(ArmLift: .3f, ArmReleaseSeconds: .3f));
    static readonly MusicPose conducting = new(static () => new ConductingState());

    /// <summary>Returns the pose for an animation, or null for a figure that only sings.</summary>
    public static MusicPose? For(FigAnimation animation) => animation switch
    {
        FigAnimation.PlayJingleBells => ringing,
        FigAnimation.PlayGuitar => strumming,
        FigAnimation.Conduct => conducting,
        _ => null,
    };

    /// <summary>Instrument in a figure's right hand, which it keeps holding when not playing.</summary>
    /// <param name="ArmLift">Height of the raised right arm while the figure is not playing, from 0 to 1.</param>
    /// <param name="ArmReleaseSeconds">Blend time from the raised arm to the playing animation, in seconds.</param>
    public sealed record HeldInstrument(float ArmLift, float ArmReleaseSeconds);
}
