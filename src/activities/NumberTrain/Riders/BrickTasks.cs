namespace Mobbi.NumberTrain;

/// <summary>
/// What riders do with bricks of their own accord: they bring wrong numbers back from the train, and show how to build. Whatever ends that
/// early, the brick is free again.
/// </summary>
public sealed class BrickTasks(TrainKid kid)
{
    /// <summary>Of his usual speed, when there is something to do.</summary>
    const float HurrySpeedFactor = 1.5f;

    /// <summary>
    /// From his hands to the underside of a brick: he looks over a number. Those to build with are as large as he is, so he carries them
    /// over his head.
    /// ⧉2</summary>
    static readonly Vector3 numberBrickOffset = new(0, -Grid.Layer, 0);
    static readonly Vector3 buildingBrickOffset = new Vector3(0, 2.1f, -.8f) * Grid.PegSpacing;

    // Lifts until the next mishap, whoever it happens to.
    static int countDownToFart = 5;

    // What he lifts, carries and puts down.
    RowBrick? pickUpNumberBrick;
    KiroBrick? pickupBuildingTutorialBrick;

    static BrickTasks() => World.Ended += () => countDownToFart = 5;

    /// <summary>He is bringing one back.</summary>
    public bool IsUnloadingBrick => TargetBrickToUnload is not null;

    public NumberBrick? TargetBrickToUnload { get; private set; }

    static Train Train => Train.Instance;

    Transform Transform => kid.Transform;

    /// <summary>A fright first, and then to work, unless somebody else goes already.</summary>
    public void FreakAndUnload(NumberBrick numberBrick) => kid.Do(task => Freak(task, numberBrick));

    /// <summary>Goes for the first wrong number, if there is one.</summary>
    public void CheckForBricksToUnload()
    {
        if (Array.Find(Train.NumberPegs, static peg => peg.IsWrong) is { AttachedBrick: { } brick }) UnloadNumberBrick(brick);
    }

    public void UnloadNumberBrick(NumberBrick numberBrick)
    {
        if (!IsUnloadingBrick && !IsTaken(numberBrick)) kid.Do(task => Unload(task, numberBrick));
    }

    /// <summary>Takes a brick of the menu and puts it on the train.</summary>
    public void TutorialBrickBuilding(BrickUIElement brickUIElement) => kid.Do(task => Build(task, brickUIElement));

    internal void SubscribeToEvents() => kid.animator.EventReached += mark =>
    {
        if (mark == HandClips.Grab) PickUpBlockAnimationEvent();
        else if (mark == HandClips.Release) PutDownBlockAnimationEvent();
    };

    bool IsTaken(NumberBrick brick) => Train.trainKids.Any(other => other != kid && other.Tasks.TargetBrickToUnload == brick);

    // The hands have closed on it.
    void PickUpBlockAnimationEvent()
    {
        Hold(pickUpNumberBrick, numberBrickOffset);
        Hold(pickupBuildingTutorialBrick, buildingBrickOffset);
    }

    // And they have opened.
    void PutDownBlockAnimationEvent()
    {
        pickupBuildingTutorialBrick.OrNull()?.Transform.Parent = null;
        pickupBuildingTutorialBrick = null;
        if (pickUpNumberBrick is not { } number) return;
        pickUpNumberBrick = null;
        number.SnapBack();
    }

    void Hold(Component? brick, Vector3 position)
    {
        if (brick is null || brick.Transform.Parent == kid.pickUpBrickParent) return;
        brick.Transform.SetParent(kid.pickUpBrickParent, keepWorld: false);
        brick.Transform.SetLocal(position, Quaternion.Identity, Vector3.One);
    }

    IEnumerator<Wait> Freak(CharacterTask task, NumberBrick brick)
    {
        kid.Trigger("Freak", .25f);
        kid.Say(kid.o_ohClips);
        yield return Wait.Seconds(.5f);
        if (!IsTaken(brick)) yield return Wait.For(Unload(task, brick));
    }

    IEnumerator<Wait> Unload(CharacterTask task, NumberBrick brick)
    {
        // It may have been taken off during the fright.
        if (PegOf(brick) is not { } peg) yield break;
        TargetBrickToUnload = brick;
        bool hasDone = false;
        try
        {
            // The train may still be rolling.
            do yield return task.GoTo(brick.Transform.Position with { Y = 0, Z = kid.zPos }, HurrySpeedFactor * kid.walkMaxSpeed);
            while (peg.AttachedBrick == brick && MathF.Abs(Transform.Position.X - brick.Transform.Position.X) > .1f);
            if (peg.AttachedBrick != brick || brick.IsInteractedWith)
            {
                // The child was quicker, and he stands there with empty hands.
                kid.Say(kid.oofClips);
                yield return task.PlayAnimation("PutDownBlock");
                yield break;
            }
            Transform.Rotation = Angle.LookRotation(Vector3.UnitZ);
            brick.Detach();
            brick.Interactable = false;
            pickUpNumberBrick = brick;
            kid.Interactable = false;
            kid.Say(kid.frustratedClips);
            kid.Say(kid.brickUnclickAudio);
            if (--countDownToFart < 0)
            {
                countDownToFart = 15;
                kid.Say(kid.fartClip);
            }
            yield return task.PlayAnimation("PickUpBlock");
            PickUpBlockAnimationEvent();
            kid.animator.SetBool("isHoldingBlock", true);
            yield return task.GoTo(brick.InitPos with { Y = 0, Z = kid.zPos }, HurrySpeedFactor * kid.walkMaxSpeed);
            Transform.Rotation = Angle.LookRotation(-Vector3.UnitZ);
            kid.Say(kid.oofClips);
            yield return task.PlayAnimation("PutDownBlock");
            hasDone = true;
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
        if (hasDone) CheckForBricksToUnload();
    }

    void FreeHands()
    {
        kid.animator.SetBool("isHoldingBlock", false);
        kid.Interactable = true;
    }

    void StretchArms(float by)
    {
        kid.animator.SetFloat("rightArm", by);
        kid.animator.SetFloat("leftArm", by);
    }

    static NumberPeg? PegOf(NumberBrick brick) => Array.Find(Train.NumberPegs, peg => peg.AttachedBrick == brick);

    IEnumerator<Wait> Build(CharacterTask task, BrickUIElement element)
    {
        var camera = Camera.For(kid);
        yield return task.Idle();
        if (element.ItemDrop() is not { } brick) yield break;
        try
        {
            kid.Interactable = false;
            pickupBuildingTutorialBrick = brick;
            BrickBuilding.Instance.LooseBricks.Remove(brick);
            brick.Catch();
            kid.SetTemporaryObjectOfInterest(brick.Transform, 1, true);
            var from = brick.Transform.Position;
            yield return kid.Over(.6f, progress =>
            {
                var head = kid.HeadTransform.PointToWorld(new(0, 0, .25f));
                brick.Transform.Position = Vector3.Lerp(from, head, progress) with { Y = Blend.Lerp(from.Y, head.Y, progress * progress) };
            });
            StretchArms(1);
            kid.Say(kid.oofClips);
            PickUpBlockAnimationEvent();
            yield return Wait.Seconds(.5f);
            var carriage = Train.carriages[1].Transform;
            yield return task.GoTo(carriage.Position with { Y = 0, Z = kid.zPos }, HurrySpeedFactor * kid.walkMaxSpeed);
            Transform.Rotation = Angle.LookRotation(Vector3.UnitZ);
            kid.Say(kid.oofClips);
            yield return Wait.Seconds(.5f);
            // Where it is seen right above the carriage, and above what the child has built there meanwhile.
            var plate = Train.CarriageBricks[1].Transform.Position;
            float top = BrickBuilding.Instance.AnchoredKiroBricks.Select(static built => built.Transform.Position)
                .Where(built => MathF.Abs(built.X - plate.X) < 1).Append(plate).Max(static built => built.Y);
            var position = carriage.Position.Add(y: 1 + top - plate.Y);
            PutDownBlockAnimationEvent();
            brick.Transform.SetPose(GeometryClasses.FindPlaneAndRayIntersectionPoint(DragPlane.Through(brick.Transform.Position),
                new(camera.Transform.Position, (position - camera.Transform.Position).Normalized())) ?? position, Quaternion.Identity);
        }
        finally
        {
            if (kid.IsAlive)
            {
                PutDownBlockAnimationEvent();
                StretchArms(0);
                FreeHands();
            }
            if (kid.IsAlive && brick.IsAlive())
            {
                brick.Interactable = true;
                brick.OnPointerUp(null);
            }
        }
        kid.QuickTurnToCamera();
        kid.SetTemporaryObjectOfInterest(camera.Transform, 3, true);
    }
}
