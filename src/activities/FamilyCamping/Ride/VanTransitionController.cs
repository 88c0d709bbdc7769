using R3;

namespace Mobbi.FamilyCamping;

/// <summary>
/// Controller of the sub-scene where the family drives to the camp. Once the van is off-screen, the camera moves on to the next sub-scene.
/// </summary>
public sealed class VanTransitionController : CampingController<VanTransitionController>
{
    /// <summary>Time until the van leaves by itself if the player has not swiped, in seconds.</summary>
    const float AutomaticTransitionDelay = 12;

    public CampingVan van = null!;

    bool hasInitialized;

    public static class AudioId
    {
        public const string StopAllLoops = "StopAllLoops";
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        InitScene();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        CleanScene();
    }

    public override void HandleTimeOut() => van.GoOffscreen();

    protected override void Prepare() => van.Transform.Position = van.startPosition.Position;

    protected override void OnCreated()
    {
        base.OnCreated();
        van.OnDrivingOffScreen.Where(static hasLeft => hasLeft).Subscribe(_ => OnVanGoingOffScreen()).RegisterTo(this.GetDestroyToken());
    }

    void InitScene()
    {
        if (hasInitialized) return;
        hasInitialized = true;
        van.Init();
        Routines.Add(AutomaticVanTransition());
    }

    Coroutine AutomaticVanTransition() => After(AutomaticTransitionDelay, van.GoOffscreen);

    void OnVanGoingOffScreen()
    {
        if (!van.IsDrivingOnScreen && IsActiveScene) SubSceneSession.FindFor(this).GoToNeighbour(direction: 1);
    }

    void CleanScene()
    {
        Sound.RaiseEvent(AudioId.StopAllLoops, van.Transform);
        van.CleanVan();
        hasInitialized = false;
    }
}
