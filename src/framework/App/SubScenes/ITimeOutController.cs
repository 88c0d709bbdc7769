namespace Mobbi;

/// <summary>Counts how long nothing has been touched.</summary>
public interface ITimeOutController
{
    /// <summary>Begins to count anew.</summary>
    void ResetTimeout();

    /// <summary>Counts no longer.</summary>
    void CancelTimeout();
}
