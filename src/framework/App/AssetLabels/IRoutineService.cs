namespace AssetLabels;

/// <summary>Service for coroutines that keep running when the scene changes.</summary>
public interface IRoutineService
{
    Coroutine InitializeRoutine(IEnumerator<Wait> routine);

    void CancelRoutine(IEnumerator<Wait> routine);

    void CancelRoutine(Coroutine routine);
}
