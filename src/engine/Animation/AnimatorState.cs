namespace Toybox;

/// <summary>
/// State of an animator layer: a clip, and the conditions under which it plays. If several states could play, the first in the list takes
/// precedence. In a condition such as <c>"IsSitting, !IsIdle, WalkSpeed &gt; .1"</c>, a comma means "and"; <c>|</c> means "or".
/// </summary>
public sealed record AnimatorState(Clip Clip) : ISharedOnCopy
{
    internal const float DefaultBlendSeconds = .15f;

    /// <summary>Name of the state in game code. By default, the name of the clip.</summary>
    public string Name { get; init; } = Clip.Name;

    public float Speed { get; init; } = 1;

    /// <summary>
    /// Name of the trigger that starts the state. If null, the state starts automatically as soon as its condition is met.
    /// </summary>
    public string? Trigger { get; init; }

    /// <summary>Condition required for the state to start. Empty if there is none.</summary>
    public string EntryCondition { get; init; } = "";

    /// <summary>
    /// Condition that ends the state early, as soon as it becomes true. If null, <see cref="AnimatorLayer.DefaultExitCondition"/> applies.
    /// </summary>
    public string? ExitCondition { get; init; }

    /// <summary>
    /// Whether the state only starts on request: when game code plays it by name, or through a transition. If false, a state without a
    /// <see cref="Trigger"/> starts automatically as soon as its condition is met.
    /// </summary>
    public bool IsOnRequest { get; init; }

    /// <summary>
    /// Name of the parameter that controls the playback speed. The clip plays at normal speed when the parameter equals
    /// <see cref="ReferenceSpeed"/>.
    /// </summary>
    public string? SpeedParameter { get; init; }

    public float ReferenceSpeed { get; init; } = 1;

    /// <summary>Name of the parameter that sets the progress of the clip, from 0 to 1. If null, the clip plays by itself.</summary>
    public string? TimeParameter { get; init; }

    /// <summary>Duration of the cross-fade from the previous state, in seconds.</summary>
    public float BlendSeconds { get; init; } = DefaultBlendSeconds;

    /// <summary>
    /// How long the last pose is held at the end of the clip, in seconds, so that another trigger can follow without a gap.
    /// </summary>
    public float HoldSeconds { get; init; }

    /// <summary>
    /// Largest object radius, in units, for which the clip plays at full amplitude. Larger objects move less, because a house that sways
    /// like a small toy would seem to tip over.
    /// </summary>
    public float FullMotionRadius { get; init; } = float.PositiveInfinity;

    /// <summary>Creates a state that plays while a condition is met, unless a triggered state is playing.</summary>
    /// <param name="name">Name of the state. By default, the name of the clip.</param>
    public static AnimatorState While(string condition, Clip clip, string? name = null) =>
        new(clip) { EntryCondition = condition, Name = name ?? clip.Name };

    /// <summary>Creates a default state, which plays if the conditions of all states before it fail.</summary>
    public static AnimatorState Else(Clip clip, string? name = null) => new(clip) { Name = name ?? clip.Name };

    /// <summary>
    /// Creates a state that a trigger can start from any other state. A looping clip then plays until another state starts.
    /// </summary>
    public static AnimatorState WhenTriggered(string trigger, Clip clip, string condition = "", string? name = null) =>
        new(clip) { Trigger = trigger, EntryCondition = condition, Name = name ?? clip.Name };

    /// <summary>Creates a state that only starts on request: when game code plays it by name, or through a transition.</summary>
    public static AnimatorState OnRequest(Clip clip, string? name = null) => new(clip) { IsOnRequest = true, Name = name ?? clip.Name };
}
