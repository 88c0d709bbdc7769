using Mobbi.Tottle.States;
using static Mobbi.FestiveFun.Tottle_SING;

namespace Mobbi.FestiveFun;

/// <summary>Arm pose of a choir member: ringing a bell, playing the guitar or conducting.</summary>
/// <param name="CreateState">Creates the animation state in which the figure performs.</param>
/// <param name="Instrument">Instrument in the figure's right hand, or null.</param>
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

    /// <summary>Instrument in a figure's right hand. The figure keeps holding it while it is not playing.</summary>
    /// <param name="ArmLift">How far the right arm is raised while the figure is not playing, from 0 to 1.</param>
    /// <param name="ArmReleaseSeconds">Duration of the blend from the raised arm to the playing animation, in seconds.</param>
    public sealed record HeldInstrument(float ArmLift, float ArmReleaseSeconds);
}
