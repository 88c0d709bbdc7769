namespace Mobbi.AnimalNurturing;

/// <summary>Something that the pet is about. It is about one thing at a time.</summary>
public interface IBehaviour
{
    /// <summary>Something else takes its place.</summary>
    void Cancel() { }
}
