namespace Mobbi.AnimalNurturing;

/// <summary>Component that keeps track of the pet's current behaviour.</summary>
public sealed class PetBehaviourScheduler : Component
{
    public IBehaviour? CurrentBehaviour { get; private set; }

    /// <summary>Cancels the pet's current behaviour and starts another one. Has no effect if the new behaviour is already active.</summary>
    public void StartAction(IBehaviour behaviour)
    {
        if (behaviour == CurrentBehaviour) return;
        CurrentBehaviour?.Cancel();
        CurrentBehaviour = behaviour;
    }
}
