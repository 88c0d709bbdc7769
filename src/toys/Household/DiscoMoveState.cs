using Mobbi.Tottle.States;

namespace Toybox.Toys.Household;

/// <summary>State in which a figure does a single move of the disco dance. The next state follows automatically.</summary>
public sealed class DiscoMoveState : MovementState
{
    DiscoMoveState(string movement, string trigger, ITottleState nextState) : base(Animator.Hash(movement), Animator.Hash(trigger),
        nextState) { }

    /// <summary>Creates the state for one of two disco dance moves, chosen at random.</summary>
    public static DiscoMoveState CreateRandom(ITottleState nextState) =>
        GameRandom.Happens(.5f) ? new("Disco-Poses", "DiscoPoses", nextState) : new("Glitterstep", "Glitterstep", nextState);
}
