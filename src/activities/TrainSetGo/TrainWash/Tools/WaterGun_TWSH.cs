using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Spouts as long as a finger has it, and turns to the nearest cart by itself.</summary>
public class WaterGun_TWSH : WashTool
{
    const float slowStreamMultiplier = 2.5f, fastStreamMultiplier = 10, TurnRate = 7;

    public WaterStream waterStream = null!;

    /// <summary>The nozzle.</summary>
    public Transform waterStartPosition = null!;

    /// <summary>Turns it further after it has aimed.</summary>
    public Quaternion rotationOffset = Quaternion.Identity;

    Quaternion defaultDragRotation = Quaternion.Identity;

    public WaterStream Stream => waterStream;

    public void SetFastStream() => Stream.SetFlowSpeedMultiplier(fastStreamMultiplier);

    public void SetSlowStream() => Stream.SetFlowSpeedMultiplier(slowStreamMultiplier);

    /// <param name="isColliding">The water drums on something, and does not just run onto the ground.</param>
    public void PlayWaterStreamSFX(bool isColliding)
    {
        if (IsAttached) return;
        if (!IsDragging)
        {
            StopWaterStreamSFX();
            return;
        }
        StopSoundOnTransform(isColliding ? SFX.tsg_water_hose_spray_loop : SFX.tsg_water_hose_spraycar_loop, Transform);
        PlaySoundOnTransform(isColliding ? SFX.tsg_water_hose_spraycar_loop : SFX.tsg_water_hose_spray_loop, Transform);
    }

    public void PlayShortWaterStreamSFX() => PlaySoundOnTransform(SFX.tsg_water_hose_spraycar_loop, Transform);

    public void StopWaterStreamSFX()
    {
        StopSoundOnTransform(SFX.tsg_water_hose_spraycar_loop, Transform);
        StopSoundOnTransform(SFX.tsg_water_hose_spray_loop, Transform);
        PlaySoundOnTransform(SFX.tsg_water_hose_stop, Transform);
    }

    /// <summary>How it is turned after one more frame of turning to the train.</summary>
    public Quaternion GetDirectionToCar(Quaternion defaultRotation)
    {
        if (TrainController_TSG.Instance.OrNone() is not { } train) return defaultRotation;
        var look = Angle.LookAlong((GetClosestCart(train.trainCarts, Transform.Position) - Transform.Position).With(y: 0));
        return Quaternion.Lerp(Transform.Rotation, look, MathF.Min(Time.Delta * TurnRate, 1)) * rotationOffset;
    }

    public static Vector3 GetClosestCart(List<BasePlate_MKTR> carts, Vector3 target) => carts[carts.NearestTo(target)].Transform.Position;

    protected override void OnCreated()
    {
        base.OnCreated();
        defaultDragRotation = DragRotation;
        Stream.SetActive(false);
    }

    protected override void OnLateUpdate() => Stream.UpdateStream(waterStartPosition);

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        DragRotation = GetDirectionToCar(defaultDragRotation);
        base.HandleDragBegin(eventData);
        Stream.SetActive(true);
        SetSlowStream();
        PlayWaterStreamSFX(false);
    }

    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        DragRotation = GetDirectionToCar(defaultDragRotation);
        base.HandleDragUpdate(eventData);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        Stream.SetActive(false);
        StopWaterStreamSFX();
    }
}
