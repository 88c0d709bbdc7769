using Mobbi.Tottle.States;

namespace Toybox.Toys.Household;

/// <summary>State in which a figure performs a single disco dance move, and then enters the next state.</summary>
public sealed class DiscoMoveState : MovementState
{
    DiscoMoveState(string movement, string trigger, ITottleState nextState) : base(Animator.Hash(movement), Animator.Hash(trigger),
        nextState) { }

    /// <summary>Creates the state for a random disco dance move, one of two.</summary>
    public static DiscoMoveState CreateRandom(ITottleState nextState) =>
        GameRandom.Happens(.5f) ? new("Disco-Poses", "DiscoPoses", nextState) : new("Glitterstep", "Glitterstep", nextState);
}
