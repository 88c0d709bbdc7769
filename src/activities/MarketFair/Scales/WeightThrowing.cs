namespace Mobbi.MarketFair;

/// <summary>Makes a kid fetch weights and throw them onto the scale.</summary>
sealed class WeightThrowing(WATW_SceneController controller)
{
    /// <summary>Distance from a weight where the demonstrating kid stops to take it, in units.</summary>
    const float ThrowDistance = 1.5f;

    /// <summary>Time that the kid takes to catch a weight and look at it, in seconds.</summary>
    const float CatchSeconds = 1;

    /// <summary>Whether a kid is throwing a weight. In the meantime, the player cannot take weights off the scale.</summary>
    public bool IsThrowing { get; private set; }

    /// <summary>Coroutine that makes a kid demonstrate the game by fetching a weight and throwing it onto the scale.</summary>
    public IEnumerator<Wait> Demonstrate(FigureTask task, WATW_Tottle kid)
    {
        yield return Wait.Until(() => controller.brickRespawn.WaitingBrick is not null);
        var brick = controller.brickRespawn.WaitingBrick!;
        yield return task.TurnTo(brick.Transform);
        yield return task.Seek(brick.Transform, ThrowDistance, doRun: true);
        yield return Wait.For(Fetch(task, kid, brick));
        yield return Wait.For(Throw(task, kid, brick));
    }

    /// <summary>
    /// Coroutine that makes the kid take a weight and turn to the scale with it. Ends early if the player takes the weight first.
    /// </summary>
    public IEnumerator<Wait> Fetch(FigureTask task, WATW_Tottle kid, WATW_KiroBrick brick)
    {
        kid.IsTouchable = false;
        try
        {
            yield return task.TurnTo(brick.Transform);
            // The player may have taken the weight in the meantime.
            if (brick.IsDragging || brick.IsOnScale) yield break;
            brick.JumpAndAttachTo(kid.HoldPoint);
            yield return Wait.Seconds(CatchSeconds);
            // Turn the child to the scale, to show the player where the weight belongs.
            yield return task.TurnTo(controller.scale.Transform);
        }
        finally { kid.IsTouchable = controller.IsWeighing; }
    }

    /// <summary>Coroutine that makes the kid throw the held weight onto the scale.</summary>
    public IEnumerator<Wait> Throw(FigureTask task, WATW_Tottle kid, WATW_KiroBrick brick)
    {
        kid.IsTouchable = false;
        try
        {
            yield return task.TurnTo(controller.scale.Transform);
            // Prevent the player from taking the stack away while a weight flies onto it.
            IsThrowing = true;
            controller.UpdateTouch();
            yield return task.PlayGesture(() => kid.TrySetState(new ThrowingState(new IdleState(), () => LetGo(kid, brick))));
            yield return task.TurnTo(Camera.GetCameraOf(controller).Transform);
        }
        finally
        {
            IsThrowing = false;
            if (controller.IsActiveAndEnabled) controller.UpdateTouch();
            kid.IsTouchable = controller.IsWeighing;
        }
    }

    void LetGo(WATW_Tottle kid, WATW_KiroBrick brick)
    {
        if (kid.Held != brick) return;
        var place = controller.brickBuildingController.GetNextTapAttachpointAnchored(brick);
        if (place is not null)
        {
            brick.JumpAndAttachTo(place);
            return;
        }
        brick.Detach();
        brick.Drop();
    }
}
