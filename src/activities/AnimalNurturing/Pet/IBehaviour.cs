namespace Mobbi.AnimalNurturing;

/// <summary>Interface of the pet's behaviours. Only one behaviour is active at a time.</summary>
public interface IBehaviour
{
    /// <summary>Ends this behaviour of the pet. Called when another behaviour starts.</summary>
    void Cancel() { }
}
