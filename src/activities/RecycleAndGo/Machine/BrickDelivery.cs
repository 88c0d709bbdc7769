namespace Mobbi.RecycleAndGo;

/// <summary>Delivery of new bricks: a worker carries a stack into the workshop and drops it beside the recycling machine.</summary>
sealed class BrickDelivery(MNSceneController controller)
{
    const float EntranceDelay = .3f;

    MNBrickStack? currentStack;
    bool allowBrickFetch;
    bool isFetchingBricks;

    bool CanFetchBricks => allowBrickFetch && controller.IsActiveScene;

    MNTottle Guy => controller.guy;

    Transform StartPoint => controller.stackRespawnPoint;

    /// <summary>Returns the worker to his starting point with empty hands.</summary>
    public void Reset()
    {
        isFetchingBricks = false;
        Guy.ResetSceneState();
        Guy.ClearHoldingStack();
        Guy.Transform.SetPose(StartPoint.Position, StartPoint.Rotation);
    }

    public void Start()
    {
        Guy.Transform.Position = StartPoint.Position;
        allowBrickFetch = true;
        GoFetchMoreBricks();
    }

    public void Stop()
    {
        allowBrickFetch = false;
        Guy.ResetSceneState();
    }

    /// <summary>Destroys the stack that the worker was still carrying when the player left.</summary>
    public void RemoveStack()
    {
        if (currentStack.AliveOrNull() is { } stack) MNSceneController.DestroyProp(stack);
        currentStack = null;
    }

    /// <summary>Sends the worker into the workshop with a new stack of bricks. Does nothing if he is already on his way.</summary>
    public void GoFetchMoreBricks()
    {
        if (isFetchingBricks || !CanFetchBricks) return;
        controller.CancelTimeout();
        isFetchingBricks = true;
        var stack = CreateStack();
        currentStack = stack;
        Guy.StartTask(task => FetchBrickStack(task, stack));
    }

    MNBrickStack CreateStack()
    {
        var stack = controller.stackPrefab.Object.Copy(position: StartPoint.Position, rotation: StartPoint.Rotation, isActive: true)
            .Require<MNBrickStack>();
        stack.SetupBricksAttachPoints(controller.attachpointController.attachpoints);
        stack.AddZubyHoldPoint(controller.zuby.stackHoldPoint);
        foreach (var brick in stack.Bricks)
        {
            brick.SetRigidBodyKinematic(true);
            brick.IsTouchable = false;
        }
        return stack;
    }

    IEnumerator<Wait> FetchBrickStack(FigureTask task, MNBrickStack stack)
    {
        yield return task.Run(CarryIn(task, stack));
        yield return task.WaitUntilReady();
        yield return task.Seek(StartPoint);
    }

    // Coroutine in which the worker carries a stack of bricks into the workshop. If it is cancelled, he drops the stack where he is.
    IEnumerator<Wait> CarryIn(FigureTask task, MNBrickStack stack)
    {
        try
        {
            yield return Wait.Seconds(EntranceDelay);
            yield return task.WaitUntilReady();
            Guy.stackHoldPoint.Attach(stack);
            yield return task.Seek(controller.dropStackPoint, doRun: true);
        }
        finally
        {
            if (controller.IsActiveAndEnabled && CanFetchBricks && stack.IsAlive()) Drop(stack);
        }
    }

    void Drop(MNBrickStack stack)
    {
        stack.Detach();
        stack.ExtractAndAnimateBrickStacks(controller.blueStackPosition, controller.greenStackPosition, controller.yellowStackPosition,
            onComplete: () => ReleaseBricks(stack));
    }

    void ReleaseBricks(MNBrickStack stack)
    {
        foreach (var brick in stack.Bricks)
        {
            brick.IsTouchable = true;
            controller.AddDeliveredBrick(brick);
        }
        isFetchingBricks = false;
        controller.ResetTimeout();
        stack.Object.Destroy();
    }
}
