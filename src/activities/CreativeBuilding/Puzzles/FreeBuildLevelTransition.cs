namespace Mobbi.CreativeBuilding;

/// <summary>Slides the view from one model to its neighbour.</summary>
public class FreeBuildLevelTransition : Component
{
    /// <summary>Units from one model to the next.</summary>
    public const int transitionDistance = 15;

    const float transitionSmoothTime = .2f;

    /// <summary>Square of the distance at which the view has arrived.</summary>
    const float Arrived = .0001f;

    /// <summary>The model before the view, counted from 0.</summary>
    public int CurrentNavigatedLevel;

    /// <summary>What carries the camera, and the point about which that sways. They go side by side.⧉2</summary>
    public Transform cameraWraperTransform = null!;
    public Transform gyroPivotTransform = null!;

    Coroutine? transition;
    Vector3 cameraStartPosition;
    Vector3 gyroStartPosition;
    Vector3 wraperVelocity;
    Vector3 gyroVelocity;
    int xPos;

    /// <param name="direction">1 is the next model, -1 the one before.</param>
    public void LevelTransition(int direction) => Restart(ref transition, TransitionCoroutine(direction));

    /// <inheritdoc cref="LevelTransition"/>
    public IEnumerator<Wait> TransitionCoroutine(int direction)
    {
        xPos += direction * transitionDistance;
        Vector3 camera = cameraStartPosition with { X = xPos };
        Vector3 pivot = gyroStartPosition with { X = xPos };
        while (Vector3.DistanceSquared(cameraWraperTransform.Position, camera) > Arrived
            || Vector3.DistanceSquared(gyroPivotTransform.Position, pivot) > Arrived)
        {
            cameraWraperTransform.Position = Smooth.Damp(cameraWraperTransform.Position, camera, ref wraperVelocity, transitionSmoothTime);
            gyroPivotTransform.Position = Smooth.Damp(gyroPivotTransform.Position, pivot, ref gyroVelocity, transitionSmoothTime);
            yield return Wait.Frame;
        }
        cameraWraperTransform.Position = camera;
        gyroPivotTransform.Position = pivot;
    }

    protected override void OnStarted()
    {
        (cameraStartPosition, gyroStartPosition) = (cameraWraperTransform.Position, gyroPivotTransform.Position);
        xPos = ((FreeBuildController.Instance.OrNull()?.CurrentLevel ?? 0) - 1) * transitionDistance;
        LevelTransition(1);
    }
}
