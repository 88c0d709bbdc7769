namespace Mobbi.RecycleAndGo;

/// <summary>Brings kids into the workshop for a gift, one after another. The worker at the machine welcomes them.</summary>
sealed class KidVisits(MNSceneController controller)
{
    const float GreetTime = 2;

    static int kidIndex = -1;

    static KidVisits() => World.Ended += static () => kidIndex = -1;

    public MNTottle? CurrentKid { get; private set; }

    MNTottle Zuby => controller.zuby;

    public void EnterNewKidOnScene()
    {
        var kids = controller.kids;
        int nextIndex = kidIndex < 0 ? GameRandom.Range(0, kids.Count) : kidIndex + 1;
        kidIndex = nextIndex % kids.Count;
        var kid = kids[kidIndex];
        CurrentKid = kid;
        kid.Transform.SetPose(controller.kidRespawn.Position, controller.kidRespawn.Rotation);
        kid.Object.IsActive = true;
        kid.EnterScene(controller.kidIdlePosition);
    }

    public void RemoveKid()
    {
        CurrentKid?.Object.IsActive = false;
        CurrentKid = null;
    }

    /// <summary>Makes the worker at the machine welcome a kid who comes into view.</summary>
    public void HandleKidVisibility(MobbiTottle kid, bool isVisible)
    {
        bool isEntering = kid == CurrentKid && CurrentKid.CurrentSceneState == MNTottle.SceneState.Entering;
        if (!isVisible || !isEntering) return;
        bool isZubyFree = Zuby is { IsBusy: false, IsHoldingProp: false, IsWaitingForBrick: false, IsDragging: false };
        if (isZubyFree) Zuby.StartTask(task => Greet(task, kid));
    }

    IEnumerator<Wait> Greet(FigureTask task, MobbiTottle kid)
    {
        yield return task.TurnTo(kid.Transform);
        yield return task.PlayGesture(() => Zuby.WaveAt(kid.Transform));
        yield return Wait.Seconds(GreetTime);
        yield return task.TurnTo(Camera.GetCameraOf(controller).Transform);
    }
}
