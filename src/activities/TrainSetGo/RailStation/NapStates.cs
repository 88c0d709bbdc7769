using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>State of a figure that falls asleep on the station bench.</summary>
public sealed class FallingAsleepState_RAIL() : FallingAsleepState(new SleepingState_RAIL());

/// <summary>State of a figure that sleeps on the station bench until it is tapped.</summary>
public sealed class SleepingState_RAIL : SleepingState
{
    protected override void HandleTap(PointerEvent? touchData) => ExitWith(new WakingUpState_RAIL());
}

/// <summary>State of a figure that wakes up on the station bench.</summary>
public sealed class WakingUpState_RAIL : WakingUpState;
