namespace Mobbi.CreativeBuilding;

/// <summary>Moves the camera between the brick models of a puzzle scene, which stand side by side.</summary>
public class FreeBuildLevelTransition : Component
{
    /// <summary>Distance between neighbouring brick models, in units.</summary>
    public const int transitionDistance = 15;

    const float transitionSmoothTime = .2f;

    /// <summary>Squared distance from the target position within which the camera has arrived, in square units.</summary>
    const float MaxRemainingDistanceSquared = .0001f;

    /// <summary>Index of the brick model in view.</summary>
    public int CurrentNavigatedLevel;

    /// <summary>Camera rig, which moves the camera from model to model.</summary>
    public Transform cameraWraperTransform = null!;

    /// <summary>Pivot around which the camera sways when the player tilts the device. Moves together with the camera.</summary>
    public Transform gyroPivotTransform = null!;

    Coroutine? transition;
    Vector3 cameraStartPosition;
    Vector3 gyroStartPosition;
    Vector3 wraperVelocity;
    Vector3 gyroVelocity;
    int xPos;

    protected override void OnStarted()
    {
        cameraStartPosition = cameraWraperTransform.Position;
        gyroStartPosition = gyroPivotTransform.Position;
        int newestLevel = FreeBuildController.Instance.AliveOrNull()?.NewestLevel ?? -1;
        xPos = newestLevel * transitionDistance;
        LevelTransition(1);
    }

    /// <summary>Moves the camera to another brick model.</summary>
    /// <param name="direction">Number of models to move by: positive forwards, negative backwards.</param>
    public void LevelTransition(int direction) => Restart(ref transition, TransitionCoroutine(direction));

    /// <summary>Coroutine that moves the camera to another brick model.</summary>
    /// <param name="direction">Number of models to move by: positive forwards, negative backwards.</param>
    public IEnumerator<Wait> TransitionCoroutine(int direction)
    {
        xPos += direction * transitionDistance;
        Vector3 cameraTarget = cameraStartPosition with { X = xPos };
        Vector3 pivotTarget = gyroStartPosition with { X = xPos };
        while (IsAwayFrom(cameraWraperTransform, cameraTarget) || IsAwayFrom(gyroPivotTransform, pivotTarget))
        {
            MoveTowards(cameraWraperTransform, cameraTarget, ref wraperVelocity);
            MoveTowards(gyroPivotTransform, pivotTarget, ref gyroVelocity);
            yield return Wait.NextFrame;
        }
        cameraWraperTransform.Position = cameraTarget;
        gyroPivotTransform.Position = pivotTarget;

        static bool IsAwayFrom(Transform transform, Vector3 target) =>
            Vector3.DistanceSquared(transform.Position, target) > MaxRemainingDistanceSquared;

        static void MoveTowards(Transform transform, Vector3 target, ref Vector3 velocity) =>
            transform.Position = Smooth.Damp(transform.Position, target, ref velocity, transitionSmoothTime);
    }
}
