namespace Mobbi.NumberTrain;

/// <summary>Task of a rider who demonstrates how to build, by putting a brick from the menu on the train.</summary>
public sealed class BuildingDemonstration(TrainKid kid) : BrickTask(kid)
{
    /// <summary>Index of the carriage that the rider puts the brick on.</summary>
    const int TargetCarriage = 1;

    /// <summary>Offset of the brick from the rider's hands. The rider carries it overhead, because it is as large as the rider.</summary>
    static readonly Vector3 brickOffset = new Vector3(0, 2.1f, -.8f) * Grid.PegSpacing;

    // Brick that the rider is lifting, carrying or putting down. Null if there is none.
    KiroBrick? pickupBuildingTutorialBrick;

    /// <summary>Makes the rider take a brick from the menu and put it on the train.</summary>
    /// <param name="menuButton">Menu button of the brick.</param>
    public void Start(BrickUIElement menuButton) => Kid.StartTask(task => Build(task, menuButton));

    protected override void PickUpBlockAnimationEvent() => PutInHands(pickupBuildingTutorialBrick, brickOffset);

    protected override void PutDownBlockAnimationEvent()
    {
        pickupBuildingTutorialBrick.AliveOrNull()?.Transform.Parent = null;
        pickupBuildingTutorialBrick = null;
    }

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
            if (Kid.IsAlive) LetGo(brick);
        }
        var camera = Camera.GetCameraOf(Kid).Transform;
        Kid.SetTemporaryObjectOfInterest(camera, timeOut: 3, overrideCurrent: true);
        yield return task.TurnTo(camera);
    }

    IEnumerator<Wait> LiftOverHead(KiroBrick brick)
    {
        var start = brick.Transform.Position;
        yield return Kid.Over(.6f, progress => MoveOverHead(brick, start, progress));
        RaiseArms(1);
        Kid.Say(Kid.oofClips);
        PickUpBlockAnimationEvent();
        yield return Wait.Seconds(.5f);
    }

    IEnumerator<Wait> CarryToCarriage(CharacterTask task)
    {
        var carriage = Train.carriages[TargetCarriage].Transform;
        yield return task.GoTo(GetPositionBeside(carriage.Position), Speed);
        Kid.Transform.Rotation = Angle.LookRotation(Vector3.UnitZ);
        Kid.Say(Kid.oofClips);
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

    // Raises both arms of the rider, by an amount from 0 to 1.
    void RaiseArms(float amount)
    {
        Kid.animator.SetFloat("rightArm", amount);
        Kid.animator.SetFloat("leftArm", amount);
    }

    void TakeFromMenu(KiroBrick brick)
    {
        Kid.Interactable = false;
        pickupBuildingTutorialBrick = brick;
        BrickBuilding.Instance.LooseBricks.Remove(brick);
        brick.Catch();
        Kid.SetTemporaryObjectOfInterest(brick.Transform, timeOut: 1, overrideCurrent: true);
    }

    // Releases a brick at a point that appears right above a carriage on the screen. The brick keeps its distance from the camera.
    void ReleaseAbove(KiroBrick brick, int carriageIndex)
    {
        var dropPosition = FindPositionAboveCarriage(carriageIndex);
        PutDownBlockAnimationEvent();
        var eye = Camera.GetCameraOf(Kid).Transform.Position;
        Ray sightLine = new(eye, (dropPosition - eye).Normalized());
        var brickPlane = DragPlane.CreateThrough(brick.Transform.Position);
        var position = GeometryClasses.FindIntersection(brickPlane, sightLine) ?? dropPosition;
        brick.Transform.SetPose(position, Quaternion.Identity);
    }

    // Moves a brick from its start to a point above the rider's head.
    void MoveOverHead(KiroBrick brick, Vector3 start, float progress)
    {
        var head = Kid.HeadTransform.PointToWorld(new(0, 0, .25f));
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
