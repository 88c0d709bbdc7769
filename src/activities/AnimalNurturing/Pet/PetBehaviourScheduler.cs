namespace Mobbi.AnimalNurturing;

/// <summary>Switches between the pet's behaviours, and keeps track of the current one.</summary>
public sealed class PetBehaviourScheduler : Component
{
    public IBehaviour? CurrentBehaviour { get; private set; }

    /// <summary>Starts a behaviour of the pet, and cancels the current one. Has no effect if the behaviour is already active.</summary>
    public void StartAction(IBehaviour behaviour)
    {
        if (behaviour == CurrentBehaviour) return;
        CurrentBehaviour?.Cancel();
        CurrentBehaviour = behaviour;
    }
}
