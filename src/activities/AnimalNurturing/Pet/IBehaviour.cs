namespace Mobbi.AnimalNurturing;

/// <summary>Behaviour of the pet. Only one behaviour is active at a time.</summary>
public interface IBehaviour
{
    /// <summary>Ends this behaviour of the pet. Called when another behaviour starts.</summary>
    void Cancel() { }
}
