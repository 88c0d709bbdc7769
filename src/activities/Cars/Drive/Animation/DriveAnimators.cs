using static Toybox.AnimatorState;

namespace Mobbi.Cars;

/// <summary>Animator controllers of the player's car on the desert road, and of the people at the roadside stations.</summary>
static class DriveAnimators
{
    public static readonly AnimatorController Car = new("Car", new AnimatorLayer("All",
        WhenTriggered("DoStageLeft", CarJourneyClips.WaitingOffscreen) with { BlendSeconds = 0 },
        WhenTriggered("DoEnterScene", CarJourneyClips.Entering) with { BlendSeconds = 0 },
        WhenTriggered("DoLeaveScene", CarJourneyClips.Leaving) with { HoldSeconds = 99 },
        WhenTriggered("DoStart", CarJourneyClips.Starting),
        WhenTriggered("DoStop", CarJourneyClips.Stopping),
        WhenTriggered("DoStartStop", CarJourneyClips.Jolting),
        WhenTriggered("DoNeedMechanic", CarNeedClips.Limping),
        WhenTriggered("DoNeedJuice", CarNeedClips.Sputtering),
        WhenTriggered("DoNeedFood", CarNeedClips.Rumbling),
        WhenTriggered("DoNeedToStop", CarNeedClips.PrickingUp),
        WhenTriggered("DoAddJuice", CarNeedClips.Charging),
        While("IsDriving", CarJourneyClips.Driving),
        Else(CarJourneyClips.Parked)))
    {
        Bools = ["IsDriving"],
        Triggers =
        [
            "DoStageLeft", "DoEnterScene", "DoLeaveScene", "DoStart", "DoStop", "DoStartStop",
            "DoNeedMechanic", "DoNeedJuice", "DoNeedFood", "DoNeedToStop", "DoAddJuice",
        ],
    };

    /// <summary>Animator controller of the drivers and the attendants.</summary>
    public static readonly AnimatorController Person = AnimalControllers.Person.With("By the road",
        WhenTriggered("DoFixTireTry", MechanicClips.Failing),
        WhenTriggered("DoFixTireSuccess", MechanicClips.Fixing),
        WhenTriggered("DoPlugInFuelNozzle", ChargingClips.PluggingIn) with { HoldSeconds = .6f },
        WhenTriggered("DoWaitWithFuelNozzle", ChargingClips.HoldingPlug),
        WhenTriggered("DoRemoveFuelNozzle", ChargingClips.Unplugging),
        WhenTriggered("DoDisapprove", GestureClips.Disapproving),
        WhenTriggered("Throw", GestureClips.Tossing),
        WhenTriggered("DoHungry", GestureClips.Hungry));
}
