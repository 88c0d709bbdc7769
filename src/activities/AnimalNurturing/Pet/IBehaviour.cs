namespace Mobbi.AnimalNurturing;

/// <summary>Behaviour of the pet. Only one is active at a time.</summary>
public interface IBehaviour
{
    /// <summary>Called when another behaviour starts.</summary>
    void Cancel() { }
}
