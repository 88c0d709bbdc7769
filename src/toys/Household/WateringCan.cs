using Mobbi;
using Mobbi.Props;

namespace Toybox.Toys.Household;

/// <summary>
/// Waters for as long as a finger carries it. Tapped, it goes round by itself and comes back. See <see cref="HouseholdPrefabs.WithWater"/>.
/// </summary>
public class WateringCan : RoomProp
{
    /// <summary>How it draws attention to itself: degrees and seconds.</summary>
    public Vector3 punch = new(0, 35, 0);

    /// <inheritdoc cref="punch"/>
    public float duration = .5f;

    public WaterStream waterStream = null!;

    /// <summary>The spout: water leaves along its z.</summary>
    public Transform startStream = null!;

    /// <summary>Where it waters after a tap, and how it is held there. Over the last of them it stays for a while.</summary>
    public Transform[] autoWaterPath = [];

    /// <summary>Seconds to the first place, from each to the next, over the last one, and back.⧉4</summary>
    public float startDuration = .5f;
    public float stepDuration = 3;
    public float finishAutoWetIn = 2.5f;
    public float returnDuration = .5f;

    /// <summary>Between these two x it is carried so much farther from the viewer, such as over a row of pots.</summary>
    public Vector2 bounds = new(float.PositiveInfinity, float.PositiveInfinity);

    /// <inheritdoc cref="bounds"/>
    public float offset = 1.5f;

    public string pickUpSound = "wateringcan_pickUp";
    public string wateringSound = "wateringcan_loop";

    float ogGroundLevel;
    (Vector3 Position, Quaternion Rotation) restPose;
    Coroutine? tour;

    /// <summary>The water meets something, for as long as it does.</summary>
    public event Action<Transform>? OnWaterHit;

    public bool IsWatering => waterStream.IsActive;

    /// <summary>It goes round by itself. Until it is back, nobody can take it.</summary>
    public bool IsWateringAlone => tour is { IsRunning: true };

    public void AutoWater()
    {
        if (IsWateringAlone || IsDragging || autoWaterPath.Length == 0) return;
        Sound.Play(pickUpSound, Transform);
        Restart(ref tour, WaterAlongPath());
    }

    public void WaterEffect(bool active)
    {
        waterStream.SetActive(active);
        if (active) Sound.PlayIfIdle(wateringSound, Transform);
        else Sound.Stop(wateringSound, Transform);
    }

    /// <summary>It offers itself to a child who does nothing.</summary>
    public void Signal()
    {
        if (IsWateringAlone || IsDragging) return;
        Sound.PlayIfIdle(promptSound);
        Transform.PunchRotation(punch, duration).Eased(Ease.InOutSine);
        Transform.Wobble();
    }

    public void ChangeGroundLevel(float level) => groundLevel = level;

    public void ResetGroundLevel() => groundLevel = ogGroundLevel;

    protected override void OnStarted()
    {
        base.OnStarted();
        ogGroundLevel = groundLevel;
        restPose = (Transform.Position, Transform.Rotation);
        waterStream.OnStreamHit += HandleStreamHit;
    }

    protected override void OnLateUpdate() => waterStream.UpdateStream(startStream);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Nobody would bring it back.
        if (IsWateringAlone) Transform.SetPose(restPose.Position, restPose.Rotation);
        IsLongPressable = true;
        IsDraggable = true;
        WaterEffect(false);
        waterStream.StopImmediately();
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
        WaterEffect(true);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        WaterEffect(false);
    }

    protected override void HandleTap() => AutoWater();

    protected override (Vector3 Position, Quaternion Rotation) ModifyDragPositionAndRotation(Vector3 position, Quaternion rotation)
    {
        (position, rotation) = base.ModifyDragPositionAndRotation(position, rotation);
        return (position.X > bounds.X && position.X <= bounds.Y ? position.Add(z: offset) : position, rotation);
    }

    void HandleStreamHit(Transform other) => OnWaterHit?.Invoke(other);

    IEnumerator<Wait> WaterAlongPath()
    {
        IsLongPressable = false;
        IsDraggable = false;
        for (int i = 0; i < autoWaterPath.Length; i++)
        {
            yield return MoveTo(autoWaterPath[i].Position, autoWaterPath[i].Rotation, i == 0 ? startDuration : stepDuration);
            if (i == 0) WaterEffect(true);
        }
        yield return Wait.Seconds(finishAutoWetIn);
        WaterEffect(false);
        yield return MoveTo(restPose.Position, restPose.Rotation, returnDuration);
        IsLongPressable = true;
        IsDraggable = true;
    }

    Wait MoveTo(Vector3 position, Quaternion rotation, float seconds)
    {
        var from = Transform.Position;
        var facing = Transform.Rotation;
        return Over(seconds, progress => Transform.SetPose(Blend.Lerp(from, position, progress), Blend.Lerp(facing, rotation, progress)));
    }
}
