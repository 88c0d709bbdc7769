namespace Mobbi.NumberTrain;

/// <summary>
/// Tasks of a rider that involve bricks: bringing wrong number bricks back from the train, and demonstrating how to build. If a task is
/// interrupted, the rider drops the brick.
/// </summary>
public sealed class BrickCarrying(TrainKid kid)
{
    /// <summary>Walking speed of a rider who carries or fetches a brick, as a multiple of the normal speed.</summary>
    const float HurrySpeedFactor = 1.5f;

    /// <summary>Index of the carriage onto which a rider puts a brick from the menu.</summary>
    const int TargetCarriage = 1;

    /// <summary>Number of bricks that riders lift between two rude noises.</summary>
    const int BricksPerFart = 15;

    /// <summary>Offset of a number brick from the rider's hands. Low enough for the rider to look over the brick.</summary>
    static readonly Vector3 numberBrickOffset = new(0, -Grid.LayerHeight, 0);

    /// <summary>Offset of a building brick from the rider's hands. The brick is as large as the rider, who carries it overhead.</summary>
    static readonly Vector3 buildingBrickOffset = new Vector3(0, 2.1f, -.8f) * Grid.PegSpacing;

    // Number of bricks that riders lift until the next rude noise. Shared by all riders.
    static int countDownToFart = 5;

    // Number brick that the rider is lifting, carrying or putting down. Null if there is none.
    RowBrick? pickUpNumberBrick;

    // Building brick that the rider is lifting, carrying or putting down. Null if there is none.
    KiroBrick? pickupBuildingTutorialBrick;

    static BrickCarrying() => World.Ended += () => countDownToFart = 5;

    /// <summary>Whether the rider is bringing a wrong number brick back from the train.</summary>
    public bool IsUnloadingBrick => TargetBrickToUnload is not null;

    /// <summary>Wrong number brick that the rider is bringing back, or null.</summary>
    public NumberBrick? TargetBrickToUnload { get; private set; }

    static Train Train => Train.Instance;

    Transform Transform => kid.Transform;

    /// <summary>
    /// Startles the rider, who then brings a wrong number brick back from the train, unless another rider is already doing so.
    /// </summary>
    public void FreakAndUnload(NumberBrick numberBrick) => kid.Do(task => PanicAndUnload(task, numberBrick));

    /// <summary>Makes the rider bring back the first wrong number brick on the train, if there is one.</summary>
    public void CheckForBricksToUnload()
    {
        if (Array.Find(Train.NumberPegs, static peg => peg.HasWrongBrick) is { AttachedBrick: { } brick }) UnloadNumberBrick(brick);
    }

    /// <summary>Makes the rider bring a number brick back from the train, unless another rider is already doing so.</summary>
    public void UnloadNumberBrick(NumberBrick numberBrick)
    {
        if (!IsUnloadingBrick && !IsTaken(numberBrick)) kid.Do(task => UnloadBrick(task, numberBrick));
    }

    /// <summary>Makes the rider demonstrate how to build, by putting a brick from the menu onto the train.</summary>
    public void StartTutorialBuilding(BrickUIElement brickUIElement) => kid.Do(task => Build(task, brickUIElement));

    internal void SubscribeToEvents() => kid.animator.EventReached += clipEvent =>
    {
        if (clipEvent == HandClips.Grab) PickUpBlockAnimationEvent();
        else if (clipEvent == HandClips.Release) PutDownBlockAnimationEvent();
    };

    // Whether another rider is already bringing the number brick back.
    bool IsTaken(NumberBrick brick) => Train.trainKids.Any(other => other != kid && other.BrickCarrying.TargetBrickToUnload == brick);

    // Puts the brick into the rider's hands. Called by an animation event when the hands close.
    void PickUpBlockAnimationEvent()
    {
        PutInHands(pickUpNumberBrick, numberBrickOffset);
        PutInHands(pickupBuildingTutorialBrick, buildingBrickOffset);
    }

    // Releases the brick. Called by an animation event when the hands open.
    void PutDownBlockAnimationEvent()
    {
        pickupBuildingTutorialBrick.AliveOrNull()?.Transform.Parent = null;
        pickupBuildingTutorialBrick = null;
        if (pickUpNumberBrick is not { } numberBrick) return;
        pickUpNumberBrick = null;
        numberBrick.SnapBack();
    }

    void PutInHands(Component? brick, Vector3 position)
    {
        if (brick is null || brick.Transform.Parent == kid.pickUpBrickParent) return;
        brick.Transform.SetParent(kid.pickUpBrickParent, keepWorld: false);
        brick.Transform.SetLocalTransform(position, Quaternion.Identity, Vector3.One);
    }

    IEnumerator<Wait> PanicAndUnload(CharacterTask task, NumberBrick brick)
    {
        kid.SetTriggerBriefly("Freak", resetAfter: .25f);
        kid.Say(kid.o_ohClips);
        yield return Wait.Seconds(.5f);
        if (!IsTaken(brick)) yield return Wait.For(UnloadBrick(task, brick));
    }

    IEnumerator<Wait> UnloadBrick(CharacterTask task, NumberBrick brick)
    {
        var peg = GetPeg(brick);
        // The player may have removed the brick while the rider was startled.
        if (peg is null) yield break;
        float speed = HurrySpeedFactor * kid.walkMaxSpeed;
        TargetBrickToUnload = brick;
        bool isBroughtBack = false;
        try
        {
            // The train may still be moving, so the rider may have to walk on.
            do
            {
                yield return task.GoTo(GetPositionBeside(brick.Transform.Position), speed);
            }
            while (peg.AttachedBrick == brick && MathF.Abs(Transform.Position.X - brick.Transform.Position.X) > .1f);
            bool isTakenByPlayer = peg.AttachedBrick != brick || brick.IsInteractedWith;
            if (isTakenByPlayer)
            {
                // If the player has taken the brick, the rider makes the gesture with empty hands.
                kid.Say(kid.oofClips);
                yield return task.PlayAnimation("PutDownBlock");
                yield break;
            }
            TakeOffPeg(brick);
            yield return task.PlayAnimation("PickUpBlock");
            PickUpBlockAnimationEvent();
            kid.animator.SetBool("isHoldingBlock", true);
            yield return task.GoTo(GetPositionBeside(brick.InitPos), speed);
            Transform.Rotation = Angle.LookRotation(-Vector3.UnitZ);
            kid.Say(kid.oofClips);
            yield return task.PlayAnimation("PutDownBlock");
            isBroughtBack = true;
        }
        finally
        {
            TargetBrickToUnload = null;
            if (kid.IsAlive)
            {
                PutDownBlockAnimationEvent();
                FreeHands();
            }
        }
        if (isBroughtBack) CheckForBricksToUnload();
    }

    // Returns the position on the rider's path with the same x coordinate as the given position.
    Vector3 GetPositionBeside(Vector3 position) => position with { Y = 0, Z = kid.zPos };

    void TakeOffPeg(NumberBrick brick)
    {
        Transform.Rotation = Angle.LookRotation(Vector3.UnitZ);
        brick.Detach();
        brick.Interactable = false;
        pickUpNumberBrick = brick;
        kid.Interactable = false;
        kid.Say(kid.frustratedClips);
        kid.Say(kid.brickUnclickAudio);
        countDownToFart--;
        if (countDownToFart >= 0) return;
        countDownToFart = BricksPerFart;
        kid.Say(kid.fartClip);
    }

    void FreeHands()
    {
        kid.animator.SetBool("isHoldingBlock", false);
        kid.Interactable = true;
    }

    // Raises both arms of the rider, by an amount from 0 to 1.
    void RaiseArms(float amount)
    {
        kid.animator.SetFloat("rightArm", amount);
        kid.animator.SetFloat("leftArm", amount);
    }

    static NumberPeg? GetPeg(NumberBrick brick) => Array.Find(Train.NumberPegs, peg => peg.AttachedBrick == brick);

    IEnumerator<Wait> Build(CharacterTask task, BrickUIElement element)
    {
        yield return task.WaitUntilReady();
        var brick = element.ItemDrop();
        if (brick is null) yield break;
        try
        {
            TakeFromMenu(brick);
            yield return Wait.For(LiftOverHead(brick));
            yield return Wait.For(CarryToCarriage(task));
            ReleaseAbove(brick, TargetCarriage);
        }
        finally
        {
            if (kid.IsAlive) LetGo(brick);
        }
        kid.QuickTurnToCamera();
        kid.SetTemporaryObjectOfInterest(Camera.GetCameraOf(kid).Transform, timeOut: 3, overrideCurrent: true);
    }

    IEnumerator<Wait> LiftOverHead(KiroBrick brick)
    {
        var start = brick.Transform.Position;
        yield return kid.Over(.6f, progress => MoveOverHead(brick, start, progress));
        RaiseArms(1);
        kid.Say(kid.oofClips);
        PickUpBlockAnimationEvent();
        yield return Wait.Seconds(.5f);
    }

    IEnumerator<Wait> CarryToCarriage(CharacterTask task)
    {
        var carriage = Train.carriages[TargetCarriage].Transform;
        yield return task.GoTo(GetPositionBeside(carriage.Position), HurrySpeedFactor * kid.walkMaxSpeed);
        Transform.Rotation = Angle.LookRotation(Vector3.UnitZ);
        kid.Say(kid.oofClips);
        yield return Wait.Seconds(.5f);
    }

    // Frees the rider's hands, also if the rider was interrupted while carrying the brick.
    void LetGo(KiroBrick brick)
    {
        PutDownBlockAnimationEvent();
        RaiseArms(0);
        FreeHands();
        if (!brick.IsAlive()) return;
        brick.Interactable = true;
        brick.OnPointerUp(null);
    }

    void TakeFromMenu(KiroBrick brick)
    {
        kid.Interactable = false;
        pickupBuildingTutorialBrick = brick;
        BrickBuilding.Instance.LooseBricks.Remove(brick);
        brick.Catch();
        kid.SetTemporaryObjectOfInterest(brick.Transform, timeOut: 1, overrideCurrent: true);
    }

    // Releases a brick at a point that appears right above a carriage on the screen. The brick keeps its distance from the camera.
    void ReleaseAbove(KiroBrick brick, int carriageIndex)
    {
        var dropPosition = FindPositionAboveCarriage(carriageIndex);
        PutDownBlockAnimationEvent();
        var eye = Camera.GetCameraOf(kid).Transform.Position;
        Ray sightLine = new(eye, (dropPosition - eye).Normalized());
        var brickPlane = DragPlane.CreateThrough(brick.Transform.Position);
        var position = GeometryClasses.FindPlaneAndRayIntersectionPoint(brickPlane, sightLine) ?? dropPosition;
        brick.Transform.SetPose(position, Quaternion.Identity);
    }

    // Moves a brick from its start to a point above the rider's head.
    void MoveOverHead(KiroBrick brick, Vector3 start, float progress)
    {
        var head = kid.HeadTransform.PointToWorld(new(0, 0, .25f));
        float y = Blend.Lerp(start.Y, head.Y, progress * progress);
        brick.Transform.Position = Vector3.Lerp(start, head, progress) with { Y = y };
    }

    // Returns a position above a carriage and above all bricks that the player has put on it.
    static Vector3 FindPositionAboveCarriage(int index)
    {
        var plate = Train.CarriageBricks[index].Transform.Position;
        float top = plate.Y;
        foreach (var brick in BrickBuilding.Instance.AnchoredKiroBricks)
        {
            var position = brick.Transform.Position;
            if (MathF.Abs(position.X - plate.X) < 1) top = MathF.Max(top, position.Y);
        }
        return Train.carriages[index].Transform.Position.Add(y: 1 + top - plate.Y);
    }
}
