using static Toybox.AnimatorState;
using static Toybox.Toys.Motion.AnimalClips;
using static Toybox.Toys.Motion.CharacterStates;

namespace Toybox.Toys.Motion;

/// <summary>Animator controllers for animals and for people with round bodies. Each one lists its triggers and parameters.</summary>
/// <example section="Characters" seen="Farm/Bath">See [Animation](animation.md#find-the-triggers-of-a-character)</example>
public static class AnimalControllers
{
    /// <summary>Additive animator layer that makes a character blink or keeps its eyes closed.</summary>
    public static readonly AnimatorLayer Eyelids = new("Lids",
        WhenTriggered("EyeBlink", Blink, condition: "EyesOpen") with { BlendSeconds = 0 },
        While("!EyesOpen", EyesShut) with { BlendSeconds = .06f })
    {
        IsAdditive = true,
    };

    /// <summary>Named animator transitions that gameplay code queries, for example to detect the start of a walk.</summary>
    static readonly AnimatorTransition[] transitions =
        [new("ToWalk", "Idle", "Walk") { BlendSeconds = .2f }, new("ToIdle", From: null, "Idle") { Trigger = "Idle", BlendSeconds = .2f }];

    static readonly AnimatorLayer ears = new("Ears",
        WhenTriggered("EarFlick", EarFlick),
        WhenTriggered("EarFlickRight", EarFlick),
        WhenTriggered("EarFlickLeft", EarFlickLeft))
    {
        IsAdditive = true,
    };

    static readonly AnimatorLayer mouth = new("Mouth",
        Else(AnimalTricks.Gaping) with { TimeParameter = "openMouth" })
    {
        Joints = [Joint.Jaw],
        Weight = 0,
    };

    static readonly AnimatorLayer mood = new("Mood",
        While("isSleepy, !isSleeping", AnimalMoodClips.Drowsy) with { BlendSeconds = .4f })
    {
        IsAdditive = true,
    };

    static readonly AnimatorLayer bothArms = new("Both arms",
        While("Holding", FigureClips.Holding))
    {
        Joints = [.. ArmClips.Right, .. ArmClips.Left],
        Weight = 0,
    };

    static readonly AnimatorLayer wavingArm = new("Waving arm",
        WhenTriggered("Wave", WavingClips.Waving, condition: "walkSpeed > .29", name: "Wave"))
    {
        Joints = ArmClips.Right,
    };

    static readonly IReadOnlyList<Clip> animalClips = [.. All, .. AnimalTricks.All, OutingClips.Shaking];

    static readonly IReadOnlyList<Clip> personClips =
    [
        .. FigureClips.All, .. BedtimeClips.All, .. OutingClips.All, .. FeelingClips.All, .. HandClips.All, .. PlaygroundClips.All,
    ];

    /// <summary>
    /// Animator controller for animals. Each trigger plays the state of the same name. Layer 1 opens the mouth by the parameter "openMouth"
    /// (0 to 1), and is off until it gets a weight.
    /// </summary>
    public static readonly AnimatorController Animal = CreateController("Animal", AnimalStates.All, animalClips, mouth, mood);

    /// <summary>
    /// Animator controller for people with round bodies. Each trigger plays the state of the same name, standing or seated. Layer 1 holds
    /// both arms around an object while "Holding" is true, and is off until it gets a weight. Layer 2 waves with one arm while walking.
    /// </summary>
    public static readonly AnimatorController Person = CreateController("Person", PersonStates.All, personClips, bothArms, wavingArm);

    /// <summary>Animator controller for a rabbit that hides from the player. The rabbit idles, and hops or eats when triggered.</summary>
    public static readonly AnimatorController Rabbit = new("Rabbit",
        new("Whole body", WhenTriggered("Hop", AnimalGaits.Hop), WhenTriggered("Eat", Eating), WhenTriggered("ToIdle", Idle), Else(Idle)),
        Eyelids)
    {
        Bools = ["EyesOpen = 1"],
        Triggers = ["ToIdle", "Hop", "Eat", "EyeBlink"],
        FallbackClips = All,
    };

    /// <summary>Creates an animator controller for an animal or a person with a round body.</summary>
    /// <param name="states">States of the whole-body layer.</param>
    /// <param name="ownLayers">Layers between the whole-body layer and the layers for eyelids and ears. Gameplay code refers to them by
    /// index.</param>
    static AnimatorController CreateController(string name, AnimatorState[] states, IReadOnlyList<Clip> fallbackClips,
        params AnimatorLayer[] ownLayers)
    {
        var wholeBody = new AnimatorLayer("Whole body", states) { DefaultExitCondition = CarriedCondition, Transitions = transitions };
        // The trigger "Sit" has no effect and exists for code that sets it, since the parameter "isSitting" starts the animation. "Unused"
        // stands for parameters that need no animation.
        var controller = new AnimatorController(name) { Bools = ["EyesOpen = 1", "Unused"], Triggers = ["Idle", "Sit"] };
        foreach (var layer in (AnimatorLayer[])[wholeBody, .. ownLayers, Eyelids, ears]) controller = controller.With(layer);
        return controller.WithAliases("Hop = Jump") with { FallbackClips = fallbackClips };
    }
}
