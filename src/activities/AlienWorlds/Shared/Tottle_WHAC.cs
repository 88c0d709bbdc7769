namespace Mobbi.SpaceShuttle;

/// <summary>Astronaut figure that watches the aliens in the craters or the constellations in the sky.</summary>
public sealed class Tottle_WHAC : SkittishTottle
{
    /// <summary>Makes the astronaut cheer immediately, even while waving or turning.</summary>
    public override bool Celebrate()
    {
        if (CurrentState is WavingState or TurnToObjectState) TrySetState(new IdleState());
        return base.Celebrate();
    }
}
