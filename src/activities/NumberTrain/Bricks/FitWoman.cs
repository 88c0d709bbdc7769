namespace Mobbi.NumberTrain;

/// <summary>She carries a tower of bricks in, lets them hop into their row, greets the child and walks off.</summary>
public sealed class FitWoman : Human
{
    /// <summary>Units beyond the edge of the picture from which she comes, and beside the first brick where she stops.⧉2</summary>
    const float OffscreenMargin = 2;
    const float BrickDistance = 1;

    /// <summary>The point between her hands on which the lowest brick stands.</summary>
    public Transform brickHoldingParent = null!;

    public BrickRowStation station = null!;

    List<IBrickForFitWoman> heldBricks = [];

    /// <summary>The row is there.</summary>
    public bool BricksLayedOut { get; private set; }

    /// <summary>She has her hands full: no finger carries her off.</summary>
    public override bool CanBeDragged => false;

    /// <summary>Waits where nobody sees her.</summary>
    public void Hide()
    {
        StopTask();
        Transform.Position = OffscreenStorage.PositionFor(this);
    }

    /// <param name="bricks">From the lowest up.</param>
    public void HoldBricks(List<IBrickForFitWoman> bricks)
    {
        StopTask();
        PutDown();
        heldBricks = bricks;
        BricksLayedOut = false;
        var below = brickHoldingParent;
        foreach (var brick in bricks)
        {
            brick.StopSnapBackCoroutine();
            brick.Interactable = false;
            brick.SnapPegForHuman.SetAvailable(false);
            brick.Transform.SetParent(below, keepWorld: false);
            brick.Transform.SetLocal(default, Angle.Euler(0, Chance.Happens(.25f) ? 0 : 90, 0), Vector3.One);
            below = brick.SnapPegForHuman.Transform;
        }
        animator.SetBool("isHoldingBlock", true);
    }

    public void LayoutBricks() => Do(LayoutBricksCoroutine);

    public override void OnTap(PointerEvent eventData) => WaveAt(Camera.For(this).Transform);

    // Her work goes on when the child has left.
    protected override void HandleFootStepAudio()
    {
        if (IsVisible) base.HandleFootStepAudio();
    }

    IEnumerator<Wait> LayoutBricksCoroutine(CharacterTask task)
    {
        var camera = Camera.For(this);
        int count = heldBricks.Count;
        if (count == 0) yield break;
        var first = heldBricks[0].InitPos;
        Transform.SetPose(camera.RightEdge(first with { Y = 0 }, OffscreenMargin), Angle.LookRotation(-Vector3.UnitX));
        yield return Wait.Frame;
        if (station.IsWatched) CameraEffects.Instance?.SetCameraOffset(new(0, 0, -(.6f * (count - 3) + 2)), 1);
        yield return task.GoTo(first.Add(x: BrickDistance), walkMaxSpeed);
        Transform.Rotation = Angle.LookRotation(-Vector3.UnitX);
        yield return task.PlayAnimation("PutDownBlock");
        PutDown();
        if (IsVisible) Train.Instance.PlayBrickAppearSFX();
        yield return Wait.Seconds(.75f);
        if (IsVisible) yield return task.TurnTo(camera.Transform);
        WaveAt(camera.Transform);
        if (station.IsWatched) TrainStation.AdjustCamera(count);
        yield return Wait.Seconds(2);
        yield return task.GoTo(camera.RightEdge(Transform.Position, OffscreenMargin));
        Transform.Position = OffscreenStorage.PositionFor(this);
    }

    void PutDown()
    {
        animator.SetBool("isHoldingBlock", false);
        foreach (var brick in heldBricks)
        {
            if (!brick.Transform.IsAlive()) continue;
            brick.SnapPegForHuman.SetAvailable(true);
            brick.SnapBack();
        }
        heldBricks = [];
        BricksLayedOut = true;
    }
}
