using Mobbi.Tottle;
using Toybox.Toys.Effects;
using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;

namespace Mobbi.FireRescue;

/// <summary>
/// The hose below the helicopter. It aims at what a finger means, lends out jets for taps and drags, and tells whatever they hit.
/// </summary>
public sealed class HelicopterHighWaterController : SceneSingleton<HelicopterHighWaterController>
{
    const float SpritzSeconds = .3f;
    const float DropletSeconds = 1.5f;

    // How near to a water target one has to point.
    const float SnapDistance = 1.35f;

    // The last drops of a jet fall and fade.
    static readonly Wait retireDelay = Wait.Seconds(1);
    static readonly Wait spritzLength = Wait.Seconds(SpritzSeconds);

    public SceneObject extinguisherObject = null!;
    public List<HelicopterWaterStream> waterStreamRenderers = [];

    /// <summary>The jets leave it along its z axis.</summary>
    public Transform waterStartTransform = null!;

    /// <summary>Where the water is wanted.</summary>
    public Transform waterTarget = null!;

    public Transform waterGround = null!;

    /// <summary>The size of a drop over its flight, from 0 to 1.</summary>
    public KeyCurve waterDropletSpawnCurve = null!;

    public List<WaterDroplet> waterDroplets = [];

    /// <summary>Before the camera: water that hits it runs down the picture.</summary>
    public Transform screenSplashCollider = null!;

    public ScreenSplat screenSplash = null!;

    readonly List<HelicopterWaterStream> waterStreams = [];
    HelicopterWaterStream? newDragStream;
    Camera mainCam = null!;
    Plane backgroundPlane;
    bool isPlayingHose;

    public float Gravity { get; set; } = 20;

    /// <summary>What the water is on.</summary>
    public HelicopterMissionTarget? ActiveWaterTarget { get; private set; }

    public bool IsWaterStarted => waterStreams.Count > 0;

    public Vector3 WaterTargetPosition => waterTarget.Position;

    // After the helicopter and the nozzle.
    protected override int Order => -20;

    HelicopterHighSceneController Game => HelicopterHighSceneController.Instance!;

    public void SetWaterTargetPosition(Vector3 targetPosition) => waterTarget.Position = targetPosition;

    /// <summary>For want of a finger that points at something, it aims at what the mission is about.</summary>
    public void AimAtMission()
    {
        if (Game.ActiveMission is { waterTargets: [var first, ..] }) SetWaterTargetPosition(first.Position);
    }

    /// <summary>What a finger points at: a target of the mission, or the nearer of the ground and the depth of the helicopter.</summary>
    public Vector3 GetWaterTargetPosition(PointerEvent pointer)
    {
        var point = backgroundPlane.PointUnder(pointer, mainCam) ?? Vector3.Zero;
        var ground = new Plane(Vector3.UnitY, -waterGround.Position.Y);
        if (ground.PointUnder(pointer, mainCam) is { } low && low.Z < point.Z) point = low;
        Transform? nearest = null;
        float min = SnapDistance;
        foreach (var target in Game.ActiveMission?.waterTargets ?? [])
        {
            float distance = Vector2.Distance(target.Position.AsVector2(), point.AsVector2());
            if (distance < min)
            {
                nearest = target;
                min = distance;
            }
        }
        if (nearest is null) return point;
        if (nearest.Get<MobbiTottle>() is not { } figure) return nearest.Position;
        float nearness = (Math.Clamp(MathF.Abs(figure.Transform.Position.Z), 1.5f, 4) - 1.5f) / 2.5f;
        return nearest.Position.Add(y: (1 - nearness) * .5f + .15f);
    }

    public void StartTapWaterStream()
    {
        if (!Game.IsAtEvent() || !extinguisherObject.IsActive || StartWaterStream() is not { } stream) return;
        PlayHose();
        Run(Spritz(stream));
        Run(WaterStreamUpTime(stream));
    }

    public void StartWaterStreamDrag()
    {
        if (newDragStream is not null || !Game.IsAtEvent() || !extinguisherObject.IsActive) return;
        newDragStream = StartWaterStream();
        if (newDragStream is not null) PlayHose();
    }

    public void StopWaterStreamDrag()
    {
        if (newDragStream is not { } stream) return;
        stream.SetActive(false);
        Run(WaterStreamUpTime(stream));
        newDragStream = null;
    }

    /// <summary>Throws the last drops of a jet.</summary>
    public void SpawnStoppingSplashes(Vector3 spawnPosition, Vector3 spawnVelocity)
    {
        for (int i = Chance.Range(4, 6); i > 0; i--)
        {
            if (waterDroplets.Find(static drop => !drop.IsActive) is not { } droplet) return;
            droplet.Spawn(spawnPosition.Add(y: Chance.Range(-.25f, .25f), z: -.1f), Quaternion.Identity);
            DropletFlight(droplet, spawnVelocity);
        }
    }

    protected override void OnStarted()
    {
        mainCam = Camera.For(this);
        backgroundPlane = DragPlane.Through(HelicopterController.Instance.Transform.Position);
    }

    protected override void OnLateUpdate()
    {
        if (!IsWaterStarted) ActiveWaterTarget = null;
        else
        {
            Game.ResetTimeout();
            // Whoever is hit may end a jet.
            for (int i = 0; i < waterStreams.Count; i++) waterStreams[i].UpdateStream(waterStartTransform);
        }
        if (!Game.IsActiveScene) return;
        ShowExtinguisher();
        TurnNozzle();
    }

    void ShowExtinguisher()
    {
        bool isAtEvent = Game.IsAtEvent();
        if (isAtEvent && !extinguisherObject.IsActive && HelicopterController.Instance is { IsFlying: true, IsFlyingSlowly: true })
        {
            Sound.Fire(AudioId.HoseAppear, Transform);
            extinguisherObject.IsActive = true;
        }
        else if (!isAtEvent && extinguisherObject.IsActive) extinguisherObject.IsActive = false;
    }

    // Only its pitch is its own; the helicopter turns it to the side.
    void TurnNozzle()
    {
        var aim = waterTarget.Position.Add(y: .55f * MathF.Abs(waterTarget.Position.Z - Transform.Position.Z));
        Transform.Rotation =
            Quaternion.Lerp(Transform.Rotation, Angle.LookRotation(aim - Transform.Position), Math.Clamp(Time.Delta * 7, 0, 1));
        Transform.LocalAngles = new(Transform.LocalAngles.X, 90, 0);
    }

    HelicopterWaterStream? StartWaterStream()
    {
        if (!Game.IsAtEvent() || waterStreamRenderers.Find(static stream => !stream.Object.IsActive) is not { } free) return null;
        free.Spawn();
        waterStreams.Add(free);
        free.SetActive(true);
        free.OnStreamHit += HandleHitByHoseWater;
        return free;
    }

    void HandleHitByHoseWater(Transform hit)
    {
        ActiveWaterTarget = null;
        if (hit == screenSplashCollider)
        {
            if (screenSplash.Splat(ScreenSplat.WaterColor)) Game.ActiveMission?.TottlesLaugh();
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

    void PlayHose()
    {
        if (isPlayingHose) return;
        isPlayingHose = true;
        Sound.Fire(AudioId.HoseLoop, Transform);
    }

    void StopHose()
    {
        if (!isPlayingHose) return;
        isPlayingHose = false;
        Sound.Fire(AudioId.StopHoseLoop, Transform);
    }

    IEnumerator<Wait> Spritz(HelicopterWaterStream stream)
    {
        stream.SetActive(true);
        yield return spritzLength;
        stream.SetActive(false);
    }

    IEnumerator<Wait> WaterStreamUpTime(HelicopterWaterStream stream)
    {
        while (stream.IsActive) yield return Wait.Frame;
        yield return retireDelay;
        waterStreams.Remove(stream);
        if (!IsWaterStarted) StopHose();
        stream.Disable();
        stream.OnStreamHit -= HandleHitByHoseWater;
    }

    Coroutine DropletFlight(WaterDroplet droplet, Vector3 velocity)
    {
        float progress = Chance.Range(.5f, .8f);
        float gravity = progress * Gravity;
        velocity *= progress;
        return Over(DropletSeconds, t =>
        {
            droplet.Transform.Position += velocity * Time.Delta;
            velocity.Y -= gravity * Time.Delta;
            droplet.Transform.LocalScale = new(waterDropletSpawnCurve.Evaluate(t) * progress);
        }, onComplete: droplet.EndFlight);
    }
}
