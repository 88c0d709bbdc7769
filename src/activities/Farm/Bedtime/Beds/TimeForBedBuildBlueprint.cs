using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>Bed that the player builds. Its door opens when the bed is finished, and closes when the animal goes to sleep.</summary>
public sealed class TimeForBedBuildBlueprint : BuildBlueprint
{
    /// <summary>Pegs in the bed that the player can drop the animal onto.</summary>
    public BaseSnapPeg[] buildSnapPegs = [];

    /// <summary>Landing position of the animal when it jumps into the bed.</summary>
    public Transform doorPosition = null!;

    public Transform buildDoor = null!;

    /// <summary>Euler angles of the open door, in degrees.</summary>
    public Vector3 openDoor;

    /// <summary>Euler angles of the closed door, in degrees.</summary>
    public Vector3 closedDoor;

    public KeyframeCurve wobbleCurve = new((0, 0), (.15f, 1), (.4f, -1), (.6f, .7f), (.8f, -.4f), (1, 0));

    // Bricks of the bed, in the order in which the tractor unloads them.
    List<TimeForBedBuildBrick> bricksToDeliver = [];

    public bool IsDoorOpen { get; private set; }

    static TimeForBedSceneController Bedtime => TimeForBedSceneController.Instance!;

    public override void Initialize(IFreeBuildController controller)
    {
        base.Initialize(controller);
        bricksToDeliver = [.. buildComponenets.Cast<TimeForBedBuildBrick>()];
        GameRandom.Shuffle(bricksToDeliver);
        MoveAwayFromStart(BedParts.Porch);
        Bedtime.tractor.load.SetBricks(bricksToDeliver.Select(brick => brick.part));
        Bedtime.NewVehicle();
    }

    // Makes sure that a shape is not delivered first. A porch would hide the animal that waits behind the first brick.
    void MoveAwayFromStart(BrickShape shape)
    {
        if (bricksToDeliver[0].part.Shape == shape) (bricksToDeliver[0], bricksToDeliver[2]) = (bricksToDeliver[2], bricksToDeliver[0]);
    }

    /// <summary>Coroutine that unloads the bricks of the bed one by one while the tractor keeps moving.</summary>
    protected override IEnumerator<Wait> ExplodeBlocksCoroutine()
    {
        if (isExploded) yield break;
        isExploded = true;
        foreach (var brick in bricksToDeliver)
        {
            Bedtime.PlaySFX(AudioSFX.Tractor_DepositBrick);
            Bedtime.tractor.load.RemoveTopmost();
            brick.Object.IsActive = true;
            brick.ExplodeBlock();
            yield return Wait.Seconds(Bedtime.tractor.deliveryDuration / bricksToDeliver.Count);
        }

        FullyExploded = true;
        Bedtime.tractor.SetDeliveringItems(false);
        ResetTimeout();
    }

    public void OpenDoor()
    {
        IsDoorOpen = true;
        buildDoor.Require<Collider>().IsEnabled = true;
        Bedtime.PlaySFX(AudioSFX.Door_Open);
        buildDoor.RotateLocalTo(openDoor, seconds: 2).WithEase(Ease.OutBounce);
        Bedtime.ResetTimeout();
    }

    public void SignalDoor()
    {
        if (!IsDoorOpen) return;
        Tweening.Kill(buildDoor);
        Bedtime.PlaySFX(AudioSFX.Brick_Prompt);
        Tweening.OverTime(buildDoor, seconds: 1, t => buildDoor.LocalEulerAngles = openDoor.Add(y: 13.5f * wobbleCurve.Evaluate(t)));
    }

    /// <summary>Closes the door of the bed and then starts the animal's dream.</summary>
    public void CloseDoor()
    {
        if (!IsDoorOpen) return;
        IsDoorOpen = false;
        Tweening.Kill(buildDoor);
        Bedtime.PlaySFX(AudioSFX.Door_Close);
        buildDoor.RotateLocalTo(closedDoor, seconds: 1).WithEase(Ease.OutBounce).WhenDone(Bedtime.StartDreamSequence);
        Bedtime.CancelTimeout();
    }
}
