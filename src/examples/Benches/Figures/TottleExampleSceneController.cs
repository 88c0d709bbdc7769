using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using static Mobbi.ColorLog.Color;

namespace Mobbi.WIP;

/// <summary>
/// Scene controller of the figure sandbox. Logs figure and prop events, supplies food, and runs a behaviour test on each tapped figure.
/// </summary>
public sealed class TottleExampleSceneController : AbstractSceneController<TottleExampleSceneController>
{
    public enum BehaviorTestState { None, TestSeekAndFlee, TestWander, TestJumpTo, TestFollowPath }

    const float FoodInterval = 5;
    const float SafeDistance = 5;

    public List<MobbiTottle> adultSteer = [];
    public List<MobbiTottle> adultNavMesh = [];
    public List<MobbiTottle> pugSteer = [];
    public List<MobbiTottle> pugNavMesh = [];

    public AttachPoint stoolAttachPoint = null!;
    public AttachPoint foodSpawnPoint = null!;

    public BaseProp[] foodPrefabs = [];

    /// <summary>Hand attach points of all figures, for held props.</summary>
    public AttachPoint[] tottlePropHoldPoints = [];

    public BaseProp teapotProp = null!;

    public BehaviorTestState testState;

    public KeyframeCurve jumpCurve = Utils.JumpCurve;

    public bool ShouldSpawnFood = true;

    BaseProp? currentFood;
    DelayedCall? spawning;

    public IEnumerable<MobbiTottle> Figures => [.. adultNavMesh, .. adultSteer, .. pugNavMesh, .. pugSteer];

    public override void HandleTimeOut() { }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        TottleEventLog.Subscribe(this);
        foreach (var figure in Figures) figure.OnTap += HandleTottleTap;
        foreach (var figure in adultNavMesh) figure.OnLongPressEnd += HandleLongPress;
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        if (ShouldSpawnFood) spawning = CallEvery(FoodInterval, SpawnFood, first: 0);
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        TottleEventLog.Unsubscribe(this);
        foreach (var figure in Figures) figure.OnTap -= HandleTottleTap;
        foreach (var figure in adultNavMesh) figure.OnLongPressEnd -= HandleLongPress;
        spawning?.Cancel();
    }

    public void SpawnFood()
    {
        if (currentFood.IsAlive()) return;
        currentFood = GameRandom.Pick(foodPrefabs).Object.Copy(Transform, isActive: true).Get<BaseProp>()!;
        currentFood.AttachToPoint(foodSpawnPoint);
        currentFood.AddAttachPoints([foodSpawnPoint, .. tottlePropHoldPoints]);
    }

    void HandleLongPress(ITouchable touchable, float duration)
    {
        var figure = (MobbiTottle)touchable;
        TottleEventLog.Write(nameof(HandleLongPress), $"({figure.Name}) was long pressed for ({duration})", Lime);
        figure.Laugh();
    }

    void HandleTottleTap(ITouchable touchable)
    {
        var figure = (MobbiTottle)touchable;
        TottleEventLog.Write(nameof(HandleTottleTap), $"({figure.Name}) was tapped", Lime);
        switch (testState)
        {
            // The first pug is the target of the others, so it cannot seek or flee.
            case BehaviorTestState.TestSeekAndFlee when figure != pugNavMesh[0]:
                TestSeekAndFlee(figure);
                break;
            case BehaviorTestState.TestWander:
                TestWander(figure);
                break;
            case BehaviorTestState.TestJumpTo when stoolAttachPoint.CanAttach(figure):
                figure.JumpToAttachPoint(stoolAttachPoint, duration: .65f, jumpCurve, curveMultiplier: 2);
                break;
            case BehaviorTestState.TestFollowPath:
                figure.FollowPath(loop: false, stoppingDistance: 1);
                break;
        }
    }

    void TestSeekAndFlee(MobbiTottle seeker)
    {
        Log.Info("> ADULT Seek");
        seeker.Seek(pugNavMesh[0].Transform, stoppingDistance: 1.5f, doOnComplete: () => FleeFrom(seeker),
            doAlways: static () => Log.Info("ALWAYS"));
    }

    void FleeFrom(MobbiTottle seeker)
    {
        var steeredPug = pugSteer[0];
        Log.Info(">> PUG Flee");
        pugNavMesh[0].Flee(seeker.Transform, SafeDistance);
        if (steeredPug != seeker) steeredPug.Flee(seeker.Transform, SafeDistance, doOnComplete: () => BringBack(seeker, steeredPug));
    }

    void BringBack(MobbiTottle seeker, MobbiTottle pug)
    {
        ComeBackIfUnseen(seeker, stoppingDistance: 1.5f, ">>> ADULT Seek");
        ComeBackIfUnseen(pug, stoppingDistance: 2, ">>> PUG Seek");
    }

    void ComeBackIfUnseen(MobbiTottle figure, float stoppingDistance, string message)
    {
        if (figure.IsVisible) return;
        Log.Info(message);
        figure.WhenIdle(() => figure.Seek(stoolAttachPoint.Transform, stoppingDistance));
    }

    void TestWander(MobbiTottle figure) => figure.Wander(duration: 100, doOnComplete: () => figure.WhenIdle(() =>
    {
        if (figure.IsVisible) figure.TurnTo(Camera.Main!.Transform);
        else figure.Seek(stoolAttachPoint.Transform, stoppingDistance: 1.5f);
    }));
}
