namespace AssetLabels;

/// <summary>Service that runs coroutines which survive scene changes.</summary>
public interface IRoutineService
{
    Coroutine InitializeRoutine(IEnumerator<Wait> routine);

    void CancelRoutine(IEnumerator<Wait> routine);

    void CancelRoutine(Coroutine routine);
}
