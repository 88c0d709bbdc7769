using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>One of those who wait nods off on the bench.</summary>
public sealed class FallingAsleepState_RAIL() : FallingAsleepState(new SleepingState_RAIL());

public sealed class SleepingState_RAIL : SleepingState
{
    protected override void HandleTap(PointerEvent? touchData) => ExitWith(new WakingUpState_RAIL());
}

public sealed class WakingUpState_RAIL : WakingUpState;
