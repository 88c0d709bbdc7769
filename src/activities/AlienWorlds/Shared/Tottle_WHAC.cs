namespace Mobbi.SpaceShuttle;

/// <summary>Astronaut who watches the aliens in the craters or the constellations in the sky.</summary>
public sealed class Tottle_WHAC : SkittishTottle
{
    /// <summary>Makes the astronaut cheer immediately, even during a wave or a turn.</summary>
    public override bool Celebrate()
    {
        if (CurrentState is WavingState or TurnToObjectState) TrySetState(new IdleState());
        return base.Celebrate();
    }
}
