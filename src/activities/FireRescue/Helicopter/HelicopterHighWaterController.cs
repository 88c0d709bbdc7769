using Toybox.Toys.Effects;
using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;

namespace Mobbi.FireRescue;

/// <summary>
/// Controls the helicopter's water hose. Aims it at the pointer, emits water streams from an object pool, and notifies any object that a
/// stream hits.
/// </summary>
public sealed class HelicopterHighWaterController : SceneSingleton<HelicopterHighWaterController>
{
    const float SpraySeconds = .3f;
    const float DropletSeconds = 1.5f;

    /// <summary>Delay before a finished water stream returns to the object pool, which gives its last drops time to fall.</summary>
    static readonly Wait streamDisableDelay = Wait.Seconds(1);

    public SceneObject extinguisherObject = null!;
    public List<HelicopterWaterStream> waterStreamRenderers = [];

    /// <summary>Transform at the hose's nozzle. Its z axis is the direction of the water streams.</summary>
    public Transform waterStartTransform = null!;

    /// <summary>Transform at the point that the hose is aimed at.</summary>
    public Transform waterTarget = null!;

    /// <summary>Object at ground level, where the water lands.</summary>
    public Transform waterGround = null!;

    /// <summary>Scale of a water drop in flight over normalised time (0 to 1).</summary>
    public KeyframeCurve waterDropletSpawnCurve = null!;

    public List<WaterDroplet> waterDroplets = [];

    /// <summary>Collider in front of the camera. Water that hits it splashes onto the screen.</summary>
    public Transform screenSplashCollider = null!;

    public ScreenSplat screenSplash = null!;

    readonly List<HelicopterWaterStream> waterStreams = [];
    HelicopterWaterStream? newDragStream;
    WaterAim aim = null!;
    bool isPlayingHose;

    public float Gravity { get; set; } = 20;

    /// <summary>Mission target that the water is currently hitting, or null.</summary>
    public HelicopterMissionTarget? ActiveWaterTarget { get; private set; }

    public bool IsWaterStarted => waterStreams.Count > 0;

    public Vector3 WaterTargetPosition => waterTarget.Position;

    // Ensures that the water hose is updated after the helicopter and the nozzle have moved.
    protected override int Order => -20;

    HelicopterHighSceneController Game => HelicopterHighSceneController.Instance!;

    bool CanSpray => Game.IsAtEvent() && extinguisherObject.IsActive;

    public void SetWaterTargetPosition(Vector3 targetPosition) => waterTarget.Position = targetPosition;

    /// <summary>Aims the hose at the first water target of the active mission. Called when a spray has no direction of its own.</summary>
    public void AimAtMission()
    {
        if (Game.ActiveMission is { waterTargets: [var first, ..] }) SetWaterTargetPosition(first.Position);
    }

    /// <summary>
    /// Returns the aiming point of the hose for a pointer: a water target near the pointer if there is one, otherwise the point in the
    /// scene under the pointer.
    /// </summary>
    public Vector3 GetWaterTargetPosition(PointerEvent pointer) => aim.GetPosition(pointer);

    public void StartTapWaterStream()
    {
        if (!CanSpray) return;
        if (StartWaterStream() is not { } stream) return;
        PlayHoseSound();
        RunCoroutine(SprayBriefly(stream));
        RunCoroutine(WaterStreamUpTime(stream));
    }

    public void StartWaterStreamDrag()
    {
        if (newDragStream is not null || !CanSpray) return;
        newDragStream = StartWaterStream();
        if (newDragStream is not null) PlayHoseSound();
    }

    public void StopWaterStreamDrag()
    {
        if (newDragStream is not { } stream) return;
        stream.SetActive(false);
        RunCoroutine(WaterStreamUpTime(stream));
        newDragStream = null;
    }

    /// <summary>Emits the last drops of a stopped water stream, which carry on at the stream's velocity.</summary>
    /// <param name="spawnPosition">Position of the newest drop in the stream.</param>
    /// <param name="spawnVelocity">Velocity of that drop, in units per second.</param>
    public void SpawnStoppingSplashes(Vector3 spawnPosition, Vector3 spawnVelocity)
    {
        for (int i = GameRandom.Range(4, 6); i > 0; i--)
        {
            if (waterDroplets.Find(static drop => !drop.IsActive) is not { } droplet) return;
            droplet.Spawn(spawnPosition.Add(y: GameRandom.Range(-.25f, .25f), z: -.1f), Quaternion.Identity);
            StartDropletFlight(droplet, spawnVelocity);
        }
    }

    protected override void OnStarted() => aim = new(Camera.GetCameraOf(this), waterGround);

    protected override void OnLateUpdate()
    {
        UpdateStreams();
        if (!Game.IsActiveScene) return;
        ShowExtinguisher();
        TurnNozzle();
    }

    void UpdateStreams()
    {
        if (!IsWaterStarted)
        {
            ActiveWaterTarget = null;
            return;
        }
        Game.ResetTimeout();
        // Not a foreach loop, because the list changes if the water hits an object that ends a stream.
        for (int i = 0; i < waterStreams.Count; i++) waterStreams[i].UpdateStream(waterStartTransform);
    }

    // Shows the helicopter's extinguisher when the helicopter arrives at a mission, and hides it when the helicopter leaves.
    void ShowExtinguisher()
    {
        bool isShown = extinguisherObject.IsActive;
        if (!Game.IsAtEvent())
        {
            if (isShown) extinguisherObject.IsActive = false;
            return;
        }
        if (isShown || HelicopterController.Instance is not { IsFlying: true, IsFlyingSlowly: true }) return;
        Sound.RaiseEvent(AudioId.HoseAppear, Transform);
        extinguisherObject.IsActive = true;
    }

    // Sets the pitch of the hose's nozzle. Its yaw is that of the helicopter.
    void TurnNozzle()
    {
        const float AimRisePerDistance = .55f;
        const float TurningSpeed = 7;
        // The aim is higher for distant targets, because the water falls during its flight.
        var target = waterTarget.Position;
        var raisedTarget = target.Add(y: AimRisePerDistance * MathF.Abs(target.Z - Transform.Position.Z));
        var rotation = Angle.LookRotation(raisedTarget - Transform.Position);
        Transform.Rotation = Quaternion.Lerp(Transform.Rotation, rotation, Math.Clamp(Time.Delta * TurningSpeed, 0, 1));
        Transform.LocalEulerAngles = new(Transform.LocalEulerAngles.X, 90, 0);
    }

    HelicopterWaterStream? StartWaterStream()
    {
        if (!Game.IsAtEvent()) return null;
        if (waterStreamRenderers.Find(static stream => !stream.Object.IsActive) is not { } stream) return null;
        stream.Spawn();
        waterStreams.Add(stream);
        stream.SetActive(true);
        stream.OnStreamHit += HandleHitByHoseWater;
        return stream;
    }

    void HandleHitByHoseWater(Transform hit)
    {
        ActiveWaterTarget = null;
        if (hit == screenSplashCollider)
        {
            if (screenSplash.TrySplat(ScreenSplat.WaterColor)) Game.ActiveMission?.TottlesLaugh();
            return;
        }
        if (hit.Get<HelicopterMissionTarget>() is { } target)
        {
            ActiveWaterTarget = target;
            return;
        }
        if (hit.Get<RelatedMissionTarget>() is { } related) ActiveWaterTarget = related.missionTarget;
        hit.Get<IHitByWaterHandler>()?.HandleHitByWater();
    }

    void PlayHoseSound()
    {
        if (isPlayingHose) return;
        isPlayingHose = true;
        Sound.RaiseEvent(AudioId.HoseLoop, Transform);
    }

    void StopHoseSound()
    {
        if (!isPlayingHose) return;
        isPlayingHose = false;
        Sound.RaiseEvent(AudioId.StopHoseLoop, Transform);
    }

    IEnumerator<Wait> SprayBriefly(HelicopterWaterStream stream)
    {
        stream.SetActive(true);
        yield return Wait.Seconds(SpraySeconds);
        stream.SetActive(false);
    }

    IEnumerator<Wait> WaterStreamUpTime(HelicopterWaterStream stream)
    {
        while (stream.IsActive) yield return Wait.NextFrame;
        yield return streamDisableDelay;
        waterStreams.Remove(stream);
        if (!IsWaterStarted) StopHoseSound();
        stream.Disable();
        stream.OnStreamHit -= HandleHitByHoseWater;
    }

    Coroutine StartDropletFlight(WaterDroplet droplet, Vector3 velocity)
    {
        float scale = GameRandom.Range(.5f, .8f);
        float gravity = scale * Gravity;
        velocity *= scale;
        return Over(DropletSeconds, t =>
        {
            droplet.Transform.Position += velocity * Time.Delta;
            velocity.Y -= gravity * Time.Delta;
            droplet.Transform.LocalScale = new(waterDropletSpawnCurve.Evaluate(t) * scale);
        }, onComplete: droplet.EndFlight);
    }
}
