using Mobbi.Tottle.States;

namespace Toybox.Toys.Practices;

/// <summary>State of a figure that leans forward or back on a rocking ride, until the rocking dies down.</summary>
public sealed class RockingState(bool forward) : MovementState(
    Animator.Hash(forward ? "Rocking-Horse-Forward" : "Rocking-Horse-Back"),
    Animator.Hash(forward ? "RockingHorseForward" : "RockingHorseBackwards"), new IdleState())
{
    internal readonly bool isForward = forward;
}
