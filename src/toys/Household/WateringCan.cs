using Mobbi;
using Mobbi.Props;

namespace Toybox.Toys.Household;

/// <summary>
/// Watering can that pours water while dragged. When tapped, it waters automatically along a path and returns to its place. Create it with
/// <see cref="HouseholdPrefabs.AddWateringCan"/>.
/// </summary>
public class WateringCan : RoomProp
{
    /// <summary>Rotation of the watering can's wobble to prompt an idle player, as Euler angles in degrees.</summary>
    static readonly Vector3 promptTurn = new(0, 35, 0);

    /// <summary>Duration of the wobble that prompts an idle player to use the watering can, in seconds.</summary>
    public float duration = .5f;

    public WaterStream waterStream = null!;

    /// <summary>Tip of the spout, from which the water flows along the local z axis.</summary>
    public Transform startStream = null!;

    /// <summary>Path of the watering can during automatic watering, as a sequence of poses. The can pauses at the last one.</summary>
    public Transform[] autoWaterPath = [];

    /// <summary>
    /// Time that the watering can takes from its resting place to the first pose of <see cref="autoWaterPath"/>, in seconds.
    /// </summary>
    public float startDuration = .5f;

    /// <summary>Time that the watering can takes from one pose of <see cref="autoWaterPath"/> to the next, in seconds.</summary>
    public float stepDuration = 3;

    /// <summary>Time that the watering can keeps pouring at the last pose of <see cref="autoWaterPath"/>, in seconds.</summary>
    public float finishAutoWetIn = 2.5f;

    /// <summary>
    /// Time that the watering can takes from the last pose of <see cref="autoWaterPath"/> back to its resting place, in seconds.
    /// </summary>
    public float returnDuration = .5f;

    /// <summary>
    /// Range of x positions in world space in which <see cref="depthOffset"/> applies to the dragged watering can, from X to Y. Empty by
    /// default.
    /// </summary>
    public Vector2 depthOffsetRange = new(float.PositiveInfinity, float.PositiveInfinity);

    /// <summary>
    /// Offset to the z position of the dragged watering can within <see cref="depthOffsetRange"/>, in units. For example, it keeps the can
    /// behind a row of pots.
    /// </summary>
    public float depthOffset = 1.5f;

    public string pickUpSound = "wateringcan_pickUp";
    public string wateringSound = "wateringcan_loop";

    float initialGroundLevel;
    (Vector3 Position, Quaternion Rotation) restPose;
    Coroutine? autoWatering;

    /// <summary>Raised in each frame in which water from the can hits an object. The argument is the transform of that object.</summary>
    public event Action<Transform>? OnWaterHit;

    public bool IsWatering => waterStream.IsActive;

    /// <summary>Whether the watering can is watering automatically. It cannot be dragged during this time.</summary>
    public bool IsAutoWatering => autoWatering is { IsRunning: true };

    public void AutoWater()
    {
        if (IsAutoWatering || IsDragging || autoWaterPath.Length == 0) return;
        CancelJump();
        Sound.Play(pickUpSound, Transform);
        Restart(ref autoWatering, WaterAlongPath());
    }

    /// <summary>Stops the water immediately. Ends automatic watering and puts the can back in its resting place.</summary>
    public void StopWatering()
    {
        if (IsAutoWatering) Transform.SetPose(restPose.Position, restPose.Rotation);
        autoWatering?.Stop();
        AllowDragging(true);
        SetWatering(false);
        waterStream.StopImmediately();
    }

    /// <summary>Prompts an idle player to use the watering can: it turns from side to side and hops.</summary>
    public void AttractAttention()
    {
        if (IsAutoWatering || IsDragging) return;
        Sound.PlayIfIdle(promptSound);
        Transform.PunchRotation(promptTurn, duration).WithEase(Ease.InOutSine);
        Transform.Wobble();
    }

    public void ChangeGroundLevel(float level) => groundLevel = level;

    public void ResetGroundLevel() => groundLevel = initialGroundLevel;

    protected override void OnStarted()
    {
        base.OnStarted();
        initialGroundLevel = groundLevel;
        restPose = (Transform.Position, Transform.Rotation);
        waterStream.OnStreamHit += HandleStreamHit;
    }

    protected override void OnLateUpdate() => waterStream.UpdateStream(startStream);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopWatering();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        waterStream.OnStreamHit -= HandleStreamHit;
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        base.HandleDragBegin(eventData);
        Sound.Play(pickUpSound, Transform);
        SetWatering(true);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        SetWatering(false);
    }

    protected override void HandleTap() => AutoWater();

    protected override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation)
    {
        (position, rotation) = base.ModifyDragPositionAndRotation(position, rotation);
        bool isInRange = position.X > depthOffsetRange.X && position.X <= depthOffsetRange.Y;
        return (isInRange ? position.Add(z: depthOffset) : position, rotation);
    }

    void HandleStreamHit(Transform other) => OnWaterHit?.Invoke(other);

    void SetWatering(bool active)
    {
        waterStream.SetActive(active);
        if (active) Sound.PlayIfIdle(wateringSound, Transform);
        else Sound.Stop(wateringSound, Transform);
    }

    void AllowDragging(bool isAllowed)
    {
        IsLongPressable = isAllowed;
        IsDraggable = isAllowed;
    }

    IEnumerator<Wait> WaterAlongPath()
    {
        AllowDragging(false);
        yield return MoveTo(autoWaterPath[0], startDuration);
        SetWatering(true);
        foreach (var place in autoWaterPath.Skip(1)) yield return MoveTo(place, stepDuration);
        yield return Wait.Seconds(finishAutoWetIn);
        SetWatering(false);
        yield return MoveTo(restPose.Position, restPose.Rotation, returnDuration);
        AllowDragging(true);
    }

    Wait MoveTo(Transform place, float seconds) => MoveTo(place.Position, place.Rotation, seconds);

    Wait MoveTo(Vector3 position, Quaternion rotation, float seconds)
    {
        var startPosition = Transform.Position;
        var startRotation = Transform.Rotation;
        return Over(seconds, progress =>
            Transform.SetPose(Blend.Lerp(startPosition, position, progress), Blend.Lerp(startRotation, rotation, progress)));
    }
}
