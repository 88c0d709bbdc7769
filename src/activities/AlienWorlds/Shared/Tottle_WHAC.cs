namespace Mobbi.SpaceShuttle;

/// <summary>One of the two who watch aliens by day and stars by night.</summary>
public sealed class Tottle_WHAC : SkittishTottle
{
    /// <summary>Cheers at once, also in the middle of waving or turning to somebody.</summary>
    public override bool Celebrate()
    {
        if (CurrentState is WavingState or TurnToObjectState) TrySetState(new IdleState());
        return base.Celebrate();
    }
}
