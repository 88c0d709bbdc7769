namespace AssetLabels;

/// <summary>Runs routines that no scene may stop.</summary>
public interface IRoutineService
{
    Coroutine InitializeRoutine(IEnumerator<Wait> routine);

    void CancelRoutine(IEnumerator<Wait> routine);

    void CancelRoutine(Coroutine routine);
}
