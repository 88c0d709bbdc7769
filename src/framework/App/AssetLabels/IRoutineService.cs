namespace AssetLabels;

/// <summary>Service that runs coroutines that continue when the scene changes.</summary>
public interface IRoutineService
{
    Coroutine InitializeRoutine(IEnumerator<Wait> routine);

    void CancelRoutine(IEnumerator<Wait> routine);

    void CancelRoutine(Coroutine routine);
}
