using Mobbi.Tottle.States;

namespace Toybox.Toys.Household;

/// <summary>Performs a single move of the disco dance, then enters the next state.</summary>
public sealed class DiscoFigureState : MovementState
{
    DiscoFigureState(string movement, string trigger, ITottleState nextState) : base(Animator.Hash(movement), Animator.Hash(trigger),
        nextState) { }

    /// <summary>Returns one of two dance moves at random.</summary>
    public static DiscoFigureState CreateRandom(ITottleState nextState) =>
        Chance.Happens(.5f) ? new("Disco-Poses", "DiscoPoses", nextState) : new("Glitterstep", "Glitterstep", nextState);
}
