using Mobbi.Tottle.States;

namespace Toybox.Toys.Household;

/// <summary>One figure of a disco dance, after which another state follows.</summary>
public sealed class DiscoFigureState : MovementState
{
    DiscoFigureState(string movement, string trigger, ITottleState nextState) : base(Animator.Hash(movement), Animator.Hash(trigger),
        nextState) { }

    /// <summary>Points at the ceiling and the floor, or flaps and steps.</summary>
    public static DiscoFigureState CreateRandom(ITottleState nextState) =>
        Chance.Happens(.5f) ? new("Disco-Poses", "DiscoPoses", nextState) : new("Glitterstep", "Glitterstep", nextState);
}
