namespace Mobbi.FoodFun;

/// <summary>
/// Squirrel in the park. Each tap makes it hop along its next path. After the last one, it turns to the player and calls.
/// </summary>
public sealed class Squirrel : Animal
{
    /// <summary>Minimum angle to the camera for the squirrel to turn with a hop, in degrees.</summary>
    const float MinTurnAngle = 20;

    public SquirrelPath[] paths = [];
    public SoundClip jumpClip = null!;
    public SoundClip callClip = null!;

    Coroutine? moving;
    int pathIndex = -1;

    public bool IsMoving { get; private set; }

    protected override void OnStarted()
    {
        base.OnStarted();
        FlickEarsOccasionally();
    }

    public void TakeNextPath()
    {
        pathIndex++;
        Restart(ref moving, TakeNextPathCoroutine(paths[pathIndex]));
    }

    IEnumerator<Wait> TakeNextPathCoroutine(SquirrelPath path)
    {
        IsMoving = true;
        foreach (var point in path.wayPoints.Skip(1))
        {
            float height = MathF.Max(.5f, Vector3.Distance(Transform.Position, point.Position) / 2);
            TakeOff();
            yield return SquirrelPath.Hop(Transform, point, height, seconds: height / 2);
        }
        IsMoving = false;
        if (pathIndex + 1 == paths.Length)
        {
            pathIndex = -1;
            Restart(ref moving, TurnToCamCoroutine());
            yield break;
        }
        PizzaParkController.Instance.SquirrelDone(this);
        if (GameRandom.Happens(.5f)) PlayOnce(callClip);
    }

    void TakeOff()
    {
        animator.SetTrigger(jumpHash);
        PlayOnce(jumpClip);
    }

    IEnumerator<Wait> TurnToCamCoroutine()
    {
        var position = Transform.Position;
        var from = Transform.Rotation;
        var towardsCamera = Angle.LookRotation(-Vector3.UnitZ);
        if (Angle.Between(from, towardsCamera) >= MinTurnAngle)
        {
            yield return Wait.Seconds(.35f);
            TakeOff();
            yield return Over(.5f, progress =>
            {
                var hopPosition = Curves.GetThrowPosition(position, position, height: .5f, progress);
                Transform.SetPose(hopPosition, Blend.Lerp(from, towardsCamera, progress));
            });
        }
        PlayOnce(callClip);
    }

    public override void OnTap(PointerEvent eventData)
    {
        PizzaParkController.Instance.ResetTimeout();
        if (!IsMoving) TakeNextPath();
    }

    public override void OnBeginDrag(PointerEvent eventData) => OnTap(eventData);
}
