namespace Mobbi.MarketFair;

/// <summary>Manages the kids who visit the scale one after another. Each kid leaves with a prize.</summary>
sealed class FairChildren(WATW_SceneController controller, WeightThrowing throwing)
{
    /// <summary>Delay before the next kid enters, in seconds.</summary>
    const float EntranceDelay = .5f;

    /// <summary>Time that the prize takes to drop into the kid's hands, in seconds.</summary>
    const float PrizeTime = .5f;

    int kidIndex;

    /// <summary>Whether the next kid still has to demonstrate how to throw a weight onto the scale.</summary>
    bool isFirstBrick = true;

    /// <summary>Kid who is currently visiting the scale, including the way there and back, or null.</summary>
    public WATW_Tottle? Current { get; private set; }

    /// <summary>Makes the next kid enter. A new vegetable drops onto the scale when the kid arrives.</summary>
    public void RespawnKid()
    {
        var kid = controller.kids[kidIndex];
        Current = kid;
        kidIndex = (kidIndex + 1) % controller.kids.Count;
        var entrance = controller.kidRespawnPoint;
        kid.Transform.SetPose(Camera.GetCameraOf(controller).GetRightEdge(entrance.Position, distance: 1), entrance.Rotation);
        kid.Object.IsActive = true;
        controller.HandleKidEntering();
        kid.IsTouchable = false;
        kid.StartTask(task => Arrive(task, kid));
    }

    IEnumerator<Wait> Arrive(FigureTask task, WATW_Tottle kid)
    {
        try
        {
            yield return Wait.Seconds(EntranceDelay);
            yield return task.Seek(controller.kidStandingPoint, stoppingDistance: 0, doRun: true);
            controller.RespawnVeggie();
            yield return task.PlayGesture(() => kid.WaveAt(GameRandom.Pick(controller.judges).Transform));
            controller.GreetKid(kid);
            yield return Wait.Seconds(1);
            if (isFirstBrick)
            {
                yield return Wait.For(throwing.Demonstrate(task, kid));
                isFirstBrick = false;
                yield return task.Seek(controller.kidStandingPoint, stoppingDistance: 0, doRun: true);
            }
            yield return task.TurnTo(Camera.GetCameraOf(controller).Transform);
        }
        finally
        {
            if (controller.IsActiveAndEnabled) controller.StartWeighing(kid);
        }
    }

    /// <summary>Coroutine that gives a kid the prize and makes the kid leave with it. The next kid enters afterwards.</summary>
    public IEnumerator<Wait> TakePrize(FigureTask task, WATW_Tottle kid)
    {
        var prize = controller.pricePrefab.Object.Copy(isActive: true).Require<BaseProp>();
        prize.Object.IsActive = false;
        try
        {
            // A kid who has been holding a weight still faces the scale.
            yield return task.TurnTo(Camera.GetCameraOf(controller).Transform);
            yield return task.PlayGesture(kid.Celebrate);
            yield return task.WaitUntilReady();
            prize.Object.IsActive = true;
            yield return DropFromSky(prize.Transform, kid.HoldPoint.Transform);
            yield return task.WaitUntilReady();
            kid.HoldPoint.Attach(prize);
            yield return Wait.Seconds(PrizeTime);
            var exit = controller.kidLeavePoint;
            exit.Position = Camera.GetCameraOf(controller).GetRightEdge(exit.Position, distance: 1);
            yield return task.TurnTo(exit);
            yield return task.Seek(exit, stoppingDistance: 0);
        }
        finally
        {
            prize.Object.Destroy();
            if (controller.IsActiveAndEnabled) controller.NextFrame(() => Leave(kid));
        }
    }

    Wait DropFromSky(Transform prize, Transform hands)
    {
        var start = Camera.GetCameraOf(controller).GetTopEdge(hands.Position, distance: .5f);
        return controller.Over(PrizeTime, progress => prize.SetPose(Vector3.Lerp(start, hands.Position, progress), hands.Rotation));
    }

    void Leave(WATW_Tottle kid)
    {
        kid.ResetToIdle();
        kid.Object.IsActive = false;
        Current = null;
        RespawnKid();
    }
}
