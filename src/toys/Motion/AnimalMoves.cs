using static Toybox.AnimatorState;
using static Toybox.Toys.Motion.AnimalClips;

namespace Toybox.Toys.Motion;

/// <summary>What animals and the older, rounder people can do, and what play code has to say for it.</summary>
public static class AnimalMoves
{
    /// <summary>Eyes that blink and stay shut, whatever the rest does.</summary>
    public static readonly AnimatorLayer Lids = new("Lids",
        On("EyeBlink", Blink, "EyesOpen") with { Blend = 0 },
        While("!EyesOpen", EyesShut) with { Blend = .06f })
    {
        Adds = true,
    };

    static readonly string[] bools = ["isInAir", "isDragged", "EyesOpen = 1"];

    /// <summary>Play code asks whether a walk has just begun.</summary>
    static readonly AnimatorTransition toWalk = new("ToWalk", "Idle", "Walk") { Blend = .2f };

    public static readonly AnimatorController Animal = new("Animal",
        new("Whole body",
            On("Land", Land) with { Blend = .04f, Until = "isDragged" },
            While("isInAir, isDragged", Hanging) with { Blend = .12f },
            While("isInAir", Falling) with { Blend = .1f },
            While("walkSpeed < .01", Idle) with { Blend = .2f },
            Else(Walk) with { PaceBy = "walkSpeed", PaceAt = Grid.WalkPace })
        {
            Transitions = [toWalk, new("ToIdle", null, "Idle") { Trigger = "Idle", Blend = .2f }],
        },
        Lids,
        new("Ears", On("EarFlick", EarFlick)) { Adds = true })
    {
        Bools = bools,
        Floats = ["walkSpeed"],
        Triggers = ["Idle", "Land", "EyeBlink", "EarFlick"],
        Repertoire = [.. All, OutingClips.Shaking, OutingClips.Spinning],
    };

    public static readonly AnimatorController Person = new("Person",
        new("Whole body",
            On("Jump", FigureClips.Hopping, called: "Hop") with { Blend = .08f },
            On("Land", FigureClips.Landing, called: "Land") with { Blend = .05f, Until = "isDragged" },
            On("Wave", FigureClips.SittingWaving, "isSitting", called: "Wave"),
            On("Wave", FigureClips.Waving, called: "Wave"),
            On("Tickle", FigureClips.SittingLaughing, "isSitting", called: "Tickle"),
            On("Tickle", FigureClips.Laughing, called: "Tickle"),
            On("PutDownItem", PersonClips.PuttingDown),
            OnCall(FigureClips.Farting, called: "Fart"),
            // In a saddle one sits while the animal stands.
            While("rodeoSpeed > .05", PersonClips.Riding) with { PaceBy = "rodeoSpeed", PaceAt = Grid.WalkPace, Blend = .25f },
            While("isSitting, isHoldingItem", FigureClips.SittingHolding),
            While("isSitting", FigureClips.Sitting, called: "Sit"),
            While("isInAir, isDragged, isHoldingItem", FigureClips.HangingHolding) with { Blend = .12f },
            While("isInAir, isDragged", FigureClips.Hanging) with { Blend = .12f },
            While("isInAir", FigureClips.Falling) with { Blend = .1f },
            While("isHoldingItem, walkSpeed < .01", FigureClips.Holding, called: "Idle"),
            While("isHoldingItem", PersonClips.WalkingHolding, called: "Walk") with { PaceBy = "walkSpeed", PaceAt = Grid.WalkPace },
            While("walkSpeed < .01", FigureClips.Idling, called: "Idle") with { Blend = .2f },
            Else(PersonClips.Walking, called: "Walk") with { PaceBy = "walkSpeed", PaceAt = Grid.WalkPace })
        {
            Until = "isDragged | isInAir",
            Transitions = [toWalk, new("ToIdle", null, "Idle") { Trigger = "Idle", Blend = .2f }],
        },
        Lids,
        new("Ears", On("EarFlick", EarFlick)) { Adds = true })
    {
        Bools = [.. bools, "isSitting", "isHoldingItem"],
        Floats = ["walkSpeed", "rodeoSpeed"],
        Triggers = ["Idle", "Land", "EyeBlink", "EarFlick", "Wave", "Jump", "Tickle", "PutDownItem"],
        Repertoire = [.. FigureClips.All, .. BedtimeClips.All, .. OutingClips.All],
    };

    /// <summary>The one that hides at Easter: it hops when told to, nibbles, and waits.</summary>
    public static readonly AnimatorController Rabbit = new("Rabbit",
        new("Whole body", On("Hop", Hop), On("Eat", Eating), On("ToIdle", Idle), Else(Idle)),
        Lids)
    {
        Bools = ["EyesOpen = 1"],
        Triggers = ["ToIdle", "Hop", "Eat", "EyeBlink"],
        Repertoire = All,
    };
}
