namespace AssetLabels;

/// <summary>Runs routines that no scene may stop.</summary>
public interface IRoutineService
{
    Routine InitializeRoutine(IEnumerator<Wait> routine);

    void CancelRoutine(IEnumerator<Wait> routine);

    void CancelRoutine(Routine routine);
}
