using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;

namespace Mobbi.FireRescue;

/// <summary>
/// Hot-dog stand with a smoking grill, as a helicopter mission target. Once the grill is extinguished, the server hands out hot dogs.
/// </summary>
public sealed class HelicopterHotDogController : HelicopterMissionTarget, IVisibilityChangeHandler
{
    const string FireExtinguisher = "sfx_fr_fire_extinguisher_loop";

    public Renderer hotDogStandRenderer = null!;
    public ParticleSystem smokeParticles = null!;

    /// <summary>Prefab for the hot dogs that the server hands out.</summary>
    public HotDogProp hotdogPrefab = null!;

    public HotDogStandRespawnAttachPoint respawnAttachPoint = null!;

    /// <summary>The server's attach point behind the hot-dog stand.</summary>
    public AttachPoint hotdogStandAttachPoint = null!;

    public HotDogServer server = null!;
    public HotDogParasol parasol = null!;

    /// <summary>Puff of smoke from the hot-dog stand that prompts an idle player.</summary>
    public ParticleSystem standTimeoutSmoke = null!;

    readonly List<BaseProp> activeHotDogs = [];
    MobbiTouchInput touchInput = null!;
    Coroutine? smoking;
    bool puzzleSolved;
    bool stopUpdateSmoke;

    public void AddHotDog(BaseProp hotDog)
    {
        if (!activeHotDogs.Contains(hotDog)) activeHotDogs.Add(hotDog);
    }

    public void RemoveHotDog(BaseProp hotDog) => activeHotDogs.Remove(hotDog);

    /// <summary>Spawns a hot dog on the stand, unless there already is one.</summary>
    public void SpawnProp()
    {
        var attachPoint = respawnAttachPoint.RespawnAttachPoint;
        if (!attachPoint.IsAvailable) return;
        var hotDog = hotdogPrefab.Object.Copy(Transform, isActive: true).Require<HotDogProp>();
        hotDog.returnToOrigin = false;
        hotDog.AttachToPoint(attachPoint);
    }

    public override void HandleTimeout()
    {
        if (IsProgressComplete) return;
        standTimeoutSmoke.Object.IsActive = true;
        standTimeoutSmoke.Play();
        parasol.SpinParasol();
    }

    public override void StartHittingTarget()
    {
        base.StartHittingTarget();
        StartLoop(FireExtinguisher, AudioId.ExtinguisherLoop);
    }

    public override void StopHittingTarget()
    {
        base.StopHittingTarget();
        StopExtinguisherSound();
    }

    public void HandleVisibilityChanged(bool isVisible)
    {
        smoking?.Stop();
        stopUpdateSmoke = !isVisible;
        if (isVisible) smoking = RunCoroutine(UpdateSmoke());
    }

    protected override void OnCreated()
    {
        touchInput = this.Require<MobbiTouchInput>();
        VisibilityChanger.AddTo(hotDogStandRenderer, this);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        touchInput.OnTouch += HandleTouch;
        standTimeoutSmoke.Object.IsActive = false;
    }

    protected override void OnStarted()
    {
        respawnAttachPoint.IsRespawnActive = true;
        OnProgressComplete += SendServerToStand;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        touchInput.OnTouch -= HandleTouch;
        StopExtinguisherSound();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        bool isJustSolved = IsProgressComplete && !puzzleSolved;
        if (!isJustSolved || stopUpdateSmoke) return;
        puzzleSolved = true;
        if (IsAudible) StopFireSounds();
    }

    void StopFireSounds()
    {
        StopExtinguisherSound();
        Sound.RaiseEvent(AudioId.SmokeBillowingLoopStop, Transform);
    }

    void SendServerToStand()
    {
        respawnAttachPoint.IsRespawnActive = false;
        server.AddAttachPoint(hotdogStandAttachPoint);
        if (server.AttachPoint is { } attachPoint) respawnAttachPoint.RemoveSceneAttachPoints(attachPoint);
        foreach (var hotDog in activeHotDogs) hotDog.RemoveAttachPoint(server.sellerHoldingPoint);
    }

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type == MobbiTouchInputType.Tap && IsProgressComplete) server.SpawnHotDog();
        else HelicopterPointerNavigationController.Steer(pointer, value, type);
    }

    void StopExtinguisherSound() => StopLoop(FireExtinguisher, AudioId.StopExtinguisherLoop);

    IEnumerator<Wait> UpdateSmoke()
    {
        const float MaxRate = 10;
        const float MaxSizeFactor = 1.5f;
        while (true)
        {
            float strength = 1 - MissionProgress;
            smokeParticles.Rate = strength * MaxRate;
            smokeParticles.SizeFactor = Math.Clamp(strength * MaxSizeFactor, 0, MaxSizeFactor);
            yield return Wait.NextFrame;
        }
    }
}
