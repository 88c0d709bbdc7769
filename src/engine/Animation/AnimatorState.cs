namespace Toybox;

/// <summary>
/// State of an animator layer: a clip, and the conditions under which it plays. If the conditions of several states are met, the first in
/// the list is played. Conditions are written as text: in <c>"IsSitting, !IsIdle, WalkSpeed &gt; .1"</c> all parts must be true, and
/// <c>|</c> separates alternatives.
/// </summary>
public sealed record AnimatorState(Clip Clip) : IShared
{
    /// <summary>Name by which play code refers to the state. By default, it is the name of the clip.</summary>
    public string Name { get; init; } = Clip.Name;

    public float Speed { get; init; } = 1;

    /// <summary>
    /// Name of the trigger that starts the state. Null for a state that starts by itself as soon as its condition is met.
    /// </summary>
    public string? Trigger { get; init; }

    /// <summary>Condition that must be met for the state to start. Empty if there is none.</summary>
    public string When { get; init; } = "";

    /// <summary>
    /// Condition that ends the state early when it becomes true while the state plays. Null uses the condition of the layer.
    /// </summary>
    public string? Until { get; init; }

    /// <summary>Whether the state only plays when play code starts it by name or a transition leads to it.</summary>
    public bool IsOnCall { get; init; }

    /// <summary>
    /// Name of a parameter that controls the playback speed. The clip plays at normal speed when the parameter equals <see
    /// cref="NormalSpeedAt"/>.
    /// </summary>
    public string? SpeedParameter { get; init; }

    public float NormalSpeedAt { get; init; } = 1;

    /// <summary>Name of a parameter that sets the position in the clip, from 0 to 1. Null lets the clip play with time.</summary>
    public string? TimeParameter { get; init; }

    /// <summary>Duration of the blend from the previous state, in seconds.</summary>
    public float BlendSeconds { get; init; } = .15f;

    /// <summary>
    /// Seconds for which the last pose is held before the next state begins, so that another trigger can follow without a gap.
    /// </summary>
    public float HoldSeconds { get; init; }

    /// <summary>
    /// Largest radius of an object that makes the full movement, in units. Larger objects move less: a house that rocks like a toy would
    /// seem to tip over.
    /// </summary>
    public float FullMotionRadius { get; init; } = float.PositiveInfinity;

    /// <summary>Creates a state that plays while a condition is met and no triggered state is playing.</summary>
    /// <param name="called">Name of the state. By default, it is the name of the clip.</param>
    public static AnimatorState While(string when, Clip clip, string? called = null) =>
        new(clip) { When = when, Name = called ?? clip.Name };

    /// <summary>Creates a state that plays when the conditions of all states above it fail.</summary>
    public static AnimatorState Else(Clip clip, string? called = null) => new(clip) { Name = called ?? clip.Name };

    /// <summary>
    /// Creates a state that a trigger starts from any other state. A looping clip then plays until something ends the state.
    /// </summary>
    public static AnimatorState On(string trigger, Clip clip, string when = "", string? called = null) =>
        new(clip) { Trigger = trigger, When = when, Name = called ?? clip.Name };

    /// <summary>Creates a state that only plays when play code starts it by name or a transition leads to it.</summary>
    public static AnimatorState OnCall(Clip clip, string? called = null) => new(clip) { IsOnCall = true, Name = called ?? clip.Name };
}
