using Mobbi.Tottle.States;

namespace Toybox.Toys.Practices;

/// <summary>Leans over the neck of its ride, or back in the saddle, and swings out.</summary>
public sealed class RockingState(bool forward) : MovementState(
    Animator.Hash(forward ? "Rocking-Horse-Forward" : "Rocking-Horse-Back"),
    Animator.Hash(forward ? "RockingHorseForward" : "RockingHorseBackwards"), new IdleState())
{
    internal readonly bool isForward = forward;
}
