namespace Mobbi.AirplaneAdventures;

/// <summary>Flying scene controller. Notifies the components of the scene when the player enters or leaves.</summary>
public sealed class FH_SceneController : AirplaneSceneController<FH_SceneController>
{
    /// <summary>Horizontal distance from the screen centre within which clouds are always rendered, in units.</summary>
    public const float RenderLimit = 20;

    public enum AudioId
    {
        plane_engine_loop, plane_engine_idle_loop, plane_engine_start, plane_smoke_fart, propeller_whirring_loop, plane_tyre_bump_and_skid,
        star_collected, star_reward_sequence, kids_cheer, plane_engine_stall, plane_hits_top_boing, Hello_Generic, MVO_Celebrate,
        FVO_Celebrate, KidVO_Celebrate, MVO_Scream, FVO_Scream, KidVO_Scream, plane_engine_swoop, Rainbow, CloudPuff,
        Celebrate_Long_Generic, starPrompt, Celebration, Celebrate_Generic, Star_Transition, Explosion, Item_Transition, Item_Appear,
        PugBarkAudio, Null, MVO_Cheer, FVO_Cheer, KidVO_Cheer, MVO_Laugh, FVO_Laugh, KidVO_Laugh,
    }

    public interface ITransitionHandler
    {
        void OnTransitionAway();

        /// <summary>
        /// Resets the component while the flying scene is hidden. Called after the scene has been built, and each time the player has left.
        /// </summary>
        void Prepare() { }

        void OnTransitionIn() { }

        void OnTransitionInComplete() { }
    }

    public Airplane airplane = null!;
    public ParalaxingTarget paralaxingTarget = null!;
    public ParalaxingRunway paralaxingRunway = null!;
    public CameraFollow cameraFollow = null!;
    public StarController starController = null!;
    public FH_SelectionPanel selectionPanel = null!;

    /// <summary>Left end of the clouds' scroll area. Clouds that pass it wrap around to the right end.</summary>
    public Transform minCloudPoint = null!;

    /// <summary>Right end of the clouds' scroll area. Clouds that pass it wrap around to the left end.</summary>
    public Transform maxCloudPoint = null!;

    /// <summary>Centre of the clouds' scroll area.</summary>
    public Transform centerCloudPoint = null!;

    public ParticleSystem confettiParticleC = null!;

    readonly List<ITransitionHandler> listTransitionHandlers = [];

    /// <summary>Current pilot of the plane, or null before the player has chosen one.</summary>
    public Pilot? Pilot { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        listTransitionHandlers.AddRange([airplane, cameraFollow, paralaxingTarget, starController, selectionPanel]);
    }

    public void RegisterTransitionHandler(ITransitionHandler handler)
    {
        if (!listTransitionHandlers.Contains(handler)) listTransitionHandlers.Add(handler);
    }

    public void UnregisterTransitionHandler(ITransitionHandler handler) => listTransitionHandlers.Remove(handler);

    protected override void Prepare()
    {
        foreach (var handler in listTransitionHandlers) handler.Prepare();
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        foreach (var handler in listTransitionHandlers) handler.OnTransitionIn();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        // The plane and the selection panel handle the idle timeout instead.
        UnregisterTimeOutHandler(this);
        Pilot?.WaveAtCamera();
        foreach (var handler in listTransitionHandlers) handler.OnTransitionInComplete();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        foreach (var handler in listTransitionHandlers) handler.OnTransitionAway();
    }

    public void SetActivePilot(Pilot pilot) => Pilot = pilot;

    public void DestoryActivePilot()
    {
        Pilot?.Object.Destroy();
        Pilot = null;
    }

    public void ConfettiCelebration()
    {
        PlayVO(AudioId.Celebration);
        confettiParticleC.Play();
    }
}
