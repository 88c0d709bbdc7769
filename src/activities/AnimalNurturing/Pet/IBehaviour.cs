namespace Mobbi.AnimalNurturing;

/// <summary>Behaviour of the pet. Only one behaviour is active at a time.</summary>
public interface IBehaviour
{
    /// <summary>Ends this behaviour. Called when another behaviour of the pet starts.</summary>
    void Cancel() { }
}
