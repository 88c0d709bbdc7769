namespace Mobbi.AnimalNurturing;

/// <summary>Knows what the pet is about.</summary>
public sealed class PetBehaviourScheduler : Component
{
    public IBehaviour? CurrentBehaviour { get; private set; }

    public void StartAction(IBehaviour behaviour)
    {
        if (behaviour == CurrentBehaviour) return;
        CurrentBehaviour?.Cancel();
        CurrentBehaviour = behaviour;
    }
}
