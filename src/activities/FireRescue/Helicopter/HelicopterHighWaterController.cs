using Toybox.Toys.Effects;
using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;

namespace Mobbi.FireRescue;

/// <summary>
/// Component that controls the helicopter's water hose. It aims at the pointer, emits pooled water streams, and notifies any object that a
/// stream hits.
/// </summary>
public sealed class HelicopterHighWaterController : SceneSingleton<HelicopterHighWaterController>
{
    const float SpraySeconds = .3f;
    const float DropletSeconds = 1.5f;

    /// <summary>Delay between the end of a water stream and its return to the object pool. It gives the last drops time to fall.</summary>
    static readonly Wait streamDisableDelay = Wait.Seconds(1);

    public SceneObject extinguisherObject = null!;
    public List<HelicopterWaterStream> waterStreamRenderers = [];

    /// <summary>Position of the water hose's nozzle. Its z axis is the direction of the water streams.</summary>
    public Transform waterStartTransform = null!;

    /// <summary>Position at which the water hose aims.</summary>
    public Transform waterTarget = null!;

    /// <summary>Object at the height of the ground, on which the water lands.</summary>
    public Transform waterGround = null!;

    /// <summary>Scale of a water drop during its flight, over normalised time.</summary>
    public KeyframeCurve waterDropletSpawnCurve = null!;

    public List<WaterDroplet> waterDroplets = [];

    /// <summary>Collider in front of the camera. When water hits it, drops splash onto the screen.</summary>
    public Transform screenSplashCollider = null!;

    public ScreenSplat screenSplash = null!;

    readonly List<HelicopterWaterStream> waterStreams = [];
    HelicopterWaterStream? newDragStream;
    WaterAim aim = null!;
    bool isPlayingHose;

    public float Gravity { get; set; } = 20;

    /// <summary>Mission target that the water currently hits, or null.</summary>
    public HelicopterMissionTarget? ActiveWaterTarget { get; private set; }

    public bool IsWaterStarted => waterStreams.Count > 0;

    public Vector3 WaterTargetPosition => waterTarget.Position;

    // Ensures that the water hose is updated after the helicopter and the nozzle have moved.
    protected override int Order => -20;

    HelicopterHighSceneController Game => HelicopterHighSceneController.Instance!;

    bool CanSpray => Game.IsAtEvent() && extinguisherObject.IsActive;

    public void SetWaterTargetPosition(Vector3 targetPosition) => waterTarget.Position = targetPosition;

    /// <summary>Aims the water hose at the first water target of the active mission. Called for taps that have no direction.</summary>
    public void AimAtMission()
    {
        if (Game.ActiveMission is { waterTargets: [var first, ..] }) SetWaterTargetPosition(first.Position);
    }

    /// <summary>
    /// Returns the position at which the hose aims for a pointer: a water target near the pointer if there is one, otherwise the point in
    /// the scene under the pointer.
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

    /// <summary>Emits the last drops of a stopped water stream, which continue with the stream's velocity.</summary>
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
