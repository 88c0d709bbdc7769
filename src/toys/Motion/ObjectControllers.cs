using System.Collections.Concurrent;
using static Toybox.AnimatorState;
using static Toybox.Toys.Motion.ObjectClips;

namespace Toybox.Toys.Motion;

/// <summary>
/// Shared animator controllers for props and other objects. <see cref="Default"/> suits any object, and the others have parameters of their
/// own.
/// </summary>
public static class ObjectControllers
{
    const float Forever = float.PositiveInfinity;

    /// <summary>
    /// Radius above which an object's animations are toned down, in units. See <see cref="AnimatorState.FullMotionRadius"/>.
    /// </summary>
    const float LargeRadius = 2.5f;

    const float QuickBlend = .05f;

    static readonly ConcurrentDictionary<Clip, AnimatorController> loopControllers = [];

    public static readonly AnimatorController Default = CreateController("Thing", Resting);

    /// <summary>
    /// Animator controller for the arrow button that leads to the next step of an activity. "Appear" shows the arrow, and "Pulse" draws
    /// attention to it. Setting either parameter for one frame is enough.
    /// </summary>
    public static readonly AnimatorController NextArrow =
        new("Next arrow", new AnimatorLayer("All", While("Appear", Appear), OnRequest(Pulse), Else(Resting) with { BlendSeconds = .3f })
        {
            Transitions = [new("Asking", "Idle", "Pulse") { Condition = "Pulse", BlendSeconds = .05f }],
        })
    {
        Bools = ["Appear", "Pulse"],
    };

    public static readonly AnimatorController Sun = new("Sun",
        new AnimatorLayer("All",
            WhenTriggered("Pulse", Pulse),
            While("multiSpin", RollFast),
            WhenTriggered("Spin", RollOnce),
            While("IsAnimating", Rolling),
            Else(Resting)))
    {
        Bools = ["IsAnimating", "singleClick", "multiSpin"],
        Triggers = ["Pulse", "Spin"],
    };

    /// <summary>Animator controller for a water splash that is invisible until triggered.</summary>
    public static readonly AnimatorController Splashing = new("Splashing",
        new AnimatorLayer("All", WhenTriggered("Splash", Splash) with { BlendSeconds = 0 }, Else(Gone) with { BlendSeconds = 0 }))
    {
        Triggers = ["Splash"],
    };

    /// <summary>
    /// Animator controller for a balloon. "FillAmount" is the fill level from 0 to 1. "BendAmount" bends the balloon, from 0 (one side)
    /// through .5 (upright) to 1 (the other side).
    /// </summary>
    public static readonly AnimatorController Balloon = new("Balloon",
        new("Filling", Else(Filling) with { TimeParameter = "FillAmount" }),
        new("Bending", Else(Bending) with { TimeParameter = "BendAmount" }) { IsAdditive = true })
    {
        Floats = ["FillAmount = 1", "BendAmount = .5"],
    };

    /// <summary>Animator controller for a maze piece. Despite its name, "IsIdling" is true while the piece is moving.</summary>
    public static readonly AnimatorController MazePiece = new("Maze piece",
        new AnimatorLayer("All", While("IsIdling", Bobbing), Else(Resting)))
    {
        Bools = ["IsIdling"],
    };

    /// <summary>Animator controller for a charging battery, and for a plug that prompts the player to connect it.</summary>
    public static readonly AnimatorController ChargePanel = new("Charge panel",
        new("All", WhenTriggered("Prompt", Pulse), While("isCharging", Pulsing), Else(Resting)),
        new("Level", Else(Filling) with { TimeParameter = "chargeLevel" }) { Joints = [Joint.Jaw] })
    {
        Bools = ["isCharging"],
        Floats = ["chargeLevel"],
        Triggers = ["Prompt"],
    };

    /// <summary>
    /// Returns the default animator controller for objects, with a clip that loops while the object is idle, such as a running engine or a
    /// boat on the waves.
    /// </summary>
    public static AnimatorController GetLoopController(Clip clip) =>
        loopControllers.GetOrAdd(clip, static clip => CreateController(clip.Name, clip));

    /// <summary>Creates an animator controller for an object that can be opened, shown, hidden, shaken and held.</summary>
    /// <param name="restingClip">Clip that plays while the object is idle.</param>
    static AnimatorController CreateController(string name, Clip restingClip) => new(name,
        new AnimatorLayer("All",
            WhenTriggered("Open", Open) with { HoldSeconds = Forever },
            WhenTriggered("Close", Close),
            WhenTriggered("Appear", Appear),
            WhenTriggered("Vanish", Vanish) with { HoldSeconds = Forever },
            WhenTriggered("Wobble", Wobble) with { BlendSeconds = QuickBlend, FullMotionRadius = LargeRadius },
            WhenTriggered("Shake", Shake) with { BlendSeconds = QuickBlend, FullMotionRadius = LargeRadius },
            WhenTriggered("Pulse", Pulse) with { BlendSeconds = QuickBlend, FullMotionRadius = LargeRadius },
            WhenTriggered("Spin", Spin) with { BlendSeconds = QuickBlend },
            WhenTriggered("Play", ObjectClips.Play) with { BlendSeconds = QuickBlend },
            WhenTriggered("Bounce", Bounce) with { BlendSeconds = QuickBlend, FullMotionRadius = LargeRadius },
            WhenTriggered("Splash", Splash) with { BlendSeconds = 0 },
            WhenTriggered("WagTail", WagTail),
            While("Held", Held) with { BlendSeconds = .08f },
            While("IsOpen", Opened) with { BlendSeconds = .3f },
            While("IsHidden", Gone) with { BlendSeconds = .3f },
            While("IsAnimating", Bobbing),
            Else(restingClip)))
    {
        Bools = ["Held", "IsOpen", "IsHidden", "IsAnimating"],
        Triggers = ["Open", "Close", "Appear", "Vanish", "Wobble", "Shake", "Pulse", "Spin", "Play", "Bounce", "Splash", "WagTail"],
        FallbackClips = All,
    };
}
