namespace Mobbi.AnimalNurturing;

/// <summary>Keeps track of the pet's current behaviour.</summary>
public sealed class PetBehaviourScheduler : Component
{
    public IBehaviour? CurrentBehaviour { get; private set; }

    /// <summary>Replaces the current behaviour, which is cancelled. Has no effect if the new one is already active.</summary>
    public void StartAction(IBehaviour behaviour)
    {
        if (behaviour == CurrentBehaviour) return;
        CurrentBehaviour?.Cancel();
        CurrentBehaviour = behaviour;
    }
}
