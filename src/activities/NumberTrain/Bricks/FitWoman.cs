namespace Mobbi.NumberTrain;

/// <summary>Woman who carries a stack of bricks to a station, lays them out in a row, waves at the player and leaves.</summary>
public sealed class FitWoman : Human
{
    /// <summary>
    /// Distance of the woman's entry and exit points from the right edge of the screen, in units. The points are off-screen.
    /// </summary>
    const float OffscreenMargin = 2;

    /// <summary>Distance from the rightmost brick to the woman while she lays out the row, in units.</summary>
    const float BrickDistance = 1;

    /// <summary>Extra camera distance to keep the woman in view while she lays out the row, in units.</summary>
    const float ExtraCameraDistance = 2;

    /// <summary>Rotation of the woman facing the row of bricks, on the left.</summary>
    static readonly Quaternion facingRow = Angle.LookRotation(-Vector3.UnitX);

    /// <summary>Parent of the bottom brick of the stack, between the woman's hands.</summary>
    public Transform brickHoldingParent = null!;

    /// <summary>Station that the woman brings bricks to.</summary>
    public BrickRowStation station = null!;

    /// <summary>Bricks that the woman is carrying, from bottom to top.</summary>
    List<IBrickForFitWoman> heldBricks = [];

    /// <summary>Whether the woman has laid out the current row of bricks.</summary>
    public bool BricksLayedOut { get; private set; }

    /// <summary>Always false, because the woman has her hands full.</summary>
    public override bool CanBeDragged => false;

    /// <summary>Stops the woman's task and moves her off-screen.</summary>
    public void Hide()
    {
        StopTask();
        Transform.Position = OffscreenStorage.GetPosition(this);
    }

    /// <summary>Gives the woman a new stack of bricks. Any bricks that she is still carrying hop to their row first.</summary>
    /// <param name="bricks">Bricks from bottom to top.</param>
    public void HoldBricks(List<IBrickForFitWoman> bricks)
    {
        StopTask();
        PutBricksDown();
        heldBricks = bricks;
        BricksLayedOut = false;
        var parent = brickHoldingParent;
        foreach (var brick in bricks)
        {
            brick.StopSnapBackCoroutine();
            brick.Interactable = false;
            brick.SnapPegForHuman.SetAvailable(false);
            brick.Transform.SetParent(parent, keepWorld: false);
            float yaw = GameRandom.Happens(.25f) ? 0 : 90;
            brick.Transform.SetLocalTransform(default, Angle.Euler(0, yaw, 0), Vector3.One);
            parent = brick.SnapPegForHuman.Transform;
        }
        animator.SetBool("isHoldingBlock", true);
    }

    /// <summary>Makes the woman carry her bricks to the station and lay them out in a row.</summary>
    public void LayoutBricks() => StartTask(LayoutBricksCoroutine);

    public override void OnTap(PointerEvent eventData) => WaveAt(Camera.GetCameraOf(this).Transform);

    // Plays the woman's footsteps. Mutes them while the player is at another station, because she continues to work there.
    protected override void HandleFootStepAudio()
    {
        if (IsVisible) base.HandleFootStepAudio();
    }

    IEnumerator<Wait> LayoutBricksCoroutine(CharacterTask task)
    {
        var camera = Camera.GetCameraOf(this);
        int count = heldBricks.Count;
        if (count == 0) yield break;
        var rightmostPosition = heldBricks[0].InitPos;
        var entryPosition = camera.GetRightEdge(rightmostPosition with { Y = 0 }, OffscreenMargin);
        Transform.SetPose(entryPosition, facingRow);
        yield return Wait.NextFrame;
        if (station.IsTargetStation) MoveCameraBack(count);
        yield return task.GoTo(rightmostPosition.Add(x: BrickDistance), walkMaxSpeed);
        Transform.Rotation = facingRow;
        yield return task.PlayAnimation("PutDownBlock");
        PutBricksDown();
        if (IsVisible) Train.Instance.PlayBrickAppearSFX();
        yield return Wait.Seconds(.75f);
        if (IsVisible) yield return task.TurnTo(camera.Transform);
        WaveAt(camera.Transform);
        if (station.IsTargetStation) TrainStation.AdjustCamera(count);
        yield return Wait.Seconds(2);
        // If the player has already left, the right edge of the screen is at another station.
        if (IsVisible) yield return task.GoTo(camera.GetRightEdge(Transform.Position, OffscreenMargin));
        Transform.Position = OffscreenStorage.GetPosition(this);
    }

    /// <summary>Moves the camera back to show the row of bricks and the woman beside it.</summary>
    static void MoveCameraBack(int bricksCount)
    {
        float distance = TrainStation.GetCameraDistance(bricksCount) + ExtraCameraDistance;
        CameraEffects.Instance?.SetCameraOffset(new(0, 0, -distance), duration: 1);
    }

    /// <summary>Makes all bricks that the woman is carrying hop to their places in the row.</summary>
    void PutBricksDown()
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
