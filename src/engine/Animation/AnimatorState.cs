namespace Toybox;

/// <summary>
/// One row in the table of a layer: a movement, and when it plays. Rows are asked from the top; the first one that fits wins. Conditions
/// are written as text: <c>"IsSitting, !IsIdle, WalkSpeed &gt; .1"</c> is true when all of it is, and <c>|</c> stands between alternatives.
/// </summary>
public sealed record AnimatorState(Clip Clip) : IShared
{
    /// <summary>What play code calls it: the clip's name, unless a row says otherwise.</summary>
    public string Name { get; init; } = Clip.Name;

    public float Speed { get; init; } = 1;

    /// <summary>The trigger that starts it; none for what plays by itself as long as its conditions hold.</summary>
    public string? Trigger { get; init; }

    public string When { get; init; } = "";

    /// <summary>What ends it before its time, if that comes about after it has begun. None takes what the layer says.</summary>
    public string? Until { get; init; }

    /// <summary>Only plays when it is asked for by name, or by a transition.</summary>
    public bool IsOnCall { get; init; }

    /// <summary>A parameter that sets the pace: the clip plays as it is drawn when that is at <see cref="NormalSpeedAt"/>.</summary>
    public string? SpeedParameter { get; init; }

    public float NormalSpeedAt { get; init; } = 1;

    /// <summary>A parameter from 0 to 1 that chooses the moment of the clip, in place of time.</summary>
    public string? TimeParameter { get; init; }

    /// <summary>Seconds in which it melts into what played before.</summary>
    public float BlendSeconds { get; init; } = .15f;

    /// <summary>Seconds that its last pose stays, for what is followed by another call.</summary>
    public float HoldSeconds { get; init; }

    /// <summary>
    /// Units from the middle of a thing to its edge. What is larger does less of the movement: a house would tip over, and leave behind
    /// what hangs on it.
    /// </summary>
    public float FullMotionRadius { get; init; } = float.PositiveInfinity;

    /// <summary>Plays as long as conditions hold and nothing else was called for.</summary>
    /// <param name="called">Its name, if that is not the clip's.</param>
    public static AnimatorState While(string when, Clip clip, string? called = null) =>
        new(clip) { When = when, Name = called ?? clip.Name };

    /// <summary>Plays when no row above it fits.</summary>
    public static AnimatorState Else(Clip clip, string? called = null) => new(clip) { Name = called ?? clip.Name };

    /// <summary>Starts from any state as soon as a trigger is set: plays once, or, if it loops, until something ends it.</summary>
    public static AnimatorState On(string trigger, Clip clip, string when = "", string? called = null) =>
        new(clip) { Trigger = trigger, When = when, Name = called ?? clip.Name };

    /// <summary>Plays only when asked for by name.</summary>
    public static AnimatorState OnCall(Clip clip, string? called = null) => new(clip) { IsOnCall = true, Name = called ?? clip.Name };
}
