namespace Mobbi.NumberTrain;

/// <summary>Task of a rider who carries wrong number bricks from the train back to their row.</summary>
public sealed class BrickCarrying(TrainKid kid) : BrickTask(kid)
{
    /// <summary>Number of bricks lifted between fart sounds, counted for all riders together.</summary>
    const int BricksPerFart = 15;

    /// <summary>Number of bricks lifted before the first fart sound, counted for all riders together.</summary>
    const int BricksBeforeFirstFart = 5;

    /// <summary>Maximum horizontal distance for the rider to count as standing beside a number brick, in units.</summary>
    const float ArrivalDistance = .1f;

    /// <summary>Offset of a number brick from the rider's hands, low enough for the rider to see over it.</summary>
    static readonly Vector3 numberBrickOffset = new(0, -Grid.LayerHeight, 0);

    // Number of bricks that riders lift until the next fart sound. Shared by all riders.
    static int countDownToFart = BricksBeforeFirstFart;

    // Number brick that the rider is lifting, carrying or putting down. Null if there is none.
    RowBrick? pickUpNumberBrick;

    static BrickCarrying() => World.Ended += () => countDownToFart = BricksBeforeFirstFart;

    /// <summary>Whether the rider is bringing back a wrong number brick.</summary>
    public bool IsUnloadingBrick => TargetBrickToUnload is not null;

    /// <summary>Wrong number brick that the rider is bringing back, or null.</summary>
    public NumberBrick? TargetBrickToUnload { get; private set; }

    /// <summary>Startles the rider, who then brings back a wrong number brick, unless another rider is already doing so.</summary>
    public void PanicAndUnloadNumberBrick(NumberBrick numberBrick) => Kid.StartTask(task => PanicAndUnload(task, numberBrick));

    /// <summary>Makes the rider bring back a wrong number brick if there is one on the train.</summary>
    public void CheckForBricksToUnload()
    {
        if (Array.Find(Train.NumberPegs, static peg => peg.HasWrongBrick) is { AttachedBrick: { } brick }) UnloadNumberBrick(brick);
    }

    /// <summary>
    /// Makes the rider bring back a number brick. Has no effect if another rider is already doing so, or if this rider is already bringing
    /// back a brick.
    /// </summary>
    public void UnloadNumberBrick(NumberBrick numberBrick)
    {
        if (!IsUnloadingBrick && !IsTaken(numberBrick)) Kid.StartTask(task => UnloadBrick(task, numberBrick));
    }

    protected override void PickUpBlockAnimationEvent() => PutInHands(pickUpNumberBrick, numberBrickOffset);

    protected override void PutDownBlockAnimationEvent()
    {
        if (pickUpNumberBrick is not { } brick) return;
        pickUpNumberBrick = null;
        brick.SnapBack();
    }

    // Whether another rider is already bringing the number brick back.
    bool IsTaken(NumberBrick brick) => Train.trainKids.Any(other => other != Kid && other.BrickCarrying.TargetBrickToUnload == brick);

    IEnumerator<Wait> PanicAndUnload(CharacterTask task, NumberBrick brick)
    {
        Kid.SetTriggerBriefly("Freak", resetAfter: .25f);
        Kid.Say(Kid.o_ohClips);
        yield return Wait.Seconds(.5f);
        if (!IsTaken(brick)) yield return Wait.For(UnloadBrick(task, brick));
    }

    IEnumerator<Wait> UnloadBrick(CharacterTask task, NumberBrick brick)
    {
        var peg = GetPeg(brick);
        // The player may have removed the brick while the rider was startled.
        if (peg is null) yield break;
        TargetBrickToUnload = brick;
        try
        {
            // The train may still be moving, so the rider may have to walk on.
            do yield return task.GoTo(GetPositionBeside(brick.Transform.Position), Speed);
            while (peg.AttachedBrick == brick && !IsBeside(brick));
            bool isTakenByPlayer = peg.AttachedBrick != brick || brick.IsInteractedWith;
            if (isTakenByPlayer)
            {
                // If the player has taken the brick, the rider makes the gesture with empty hands.
                Kid.Say(Kid.oofClips);
                yield return task.PlayAnimation("PutDownBlock");
                yield break;
            }
            yield return task.Run(CarryToRow(task, brick));
        }
        finally
        {
            StopUnloading();
        }
        CheckForBricksToUnload();
    }

    IEnumerator<Wait> CarryToRow(CharacterTask task, NumberBrick brick)
    {
        TakeOffPeg(brick);
        yield return task.PlayAnimation("PickUpBlock");
        PickUpBlockAnimationEvent();
        Kid.animator.SetBool("isHoldingBlock", true);
        yield return task.GoTo(GetPositionBeside(brick.InitPos), Speed);
        Kid.Transform.Rotation = Angle.LookRotation(-Vector3.UnitZ);
        Kid.Say(Kid.oofClips);
        yield return task.PlayAnimation("PutDownBlock");
    }

    bool IsBeside(NumberBrick brick) => MathF.Abs(Kid.Transform.Position.X - brick.Transform.Position.X) <= ArrivalDistance;

    void StopUnloading()
    {
        TargetBrickToUnload = null;
        if (!Kid.IsAlive) return;
        PutDownBlockAnimationEvent();
        FreeHands();
    }

    void TakeOffPeg(NumberBrick brick)
    {
        Kid.Transform.Rotation = Angle.LookRotation(Vector3.UnitZ);
        brick.Detach();
        brick.Interactable = false;
        pickUpNumberBrick = brick;
        Kid.Interactable = false;
        Kid.Say(Kid.frustratedClips);
        Kid.Say(Kid.brickUnclickAudio);
        CountLiftedBrick();
    }

    // Counts a lifted brick. From time to time, the rider farts with the effort.
    void CountLiftedBrick()
    {
        countDownToFart--;
        if (countDownToFart >= 0) return;
        countDownToFart = BricksPerFart;
        Kid.Say(Kid.fartClip);
    }

    static NumberPeg? GetPeg(NumberBrick brick) => Array.Find(Train.NumberPegs, peg => peg.AttachedBrick == brick);
}
