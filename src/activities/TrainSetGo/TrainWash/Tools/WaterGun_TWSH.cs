using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Water gun that sprays while the player touches it or the figure holding it. Aims at the target cart automatically, so that the jet hits
/// if the pressure is high enough.
/// </summary>
public class WaterGun_TWSH : WashTool
{
    /// <summary>Physics layer for all colliders that block the water jet.</summary>
    public const int Wet = 21;

    const float slowStreamMultiplier = 2.5f;
    const float fastStreamMultiplier = 10;

    // Rate at which the water gun turns to its target, as a fraction of the remaining angle per second.
    const float TurnRate = 7;

    public WaterStream waterStream = null!;

    /// <summary>Nozzle of the water gun, where the jet starts.</summary>
    public Transform waterStartPosition = null!;

    /// <summary>Colliders for the water jet, one around each train cart and its bricks.</summary>
    public BoxCollider[] targets = [];

    /// <summary>Rotation offset between the water gun and the direction to its target.</summary>
    public Quaternion rotationOffset = Quaternion.Identity;

    Quaternion defaultDragRotation;
    int? targetCart;

    static TrainController_TSG Train => TrainController_TSG.Instance;

    static float TurnFraction => MathF.Min(Time.Delta * TurnRate, 1);

    int TargetCart => targetCart ?? Train.GetClosestCart(Transform.Position);

    protected override void OnCreated()
    {
        base.OnCreated();
        defaultDragRotation = DragRotation;
    }

    /// <summary>Sprays a train cart at full pressure.</summary>
    public void SetFastStream(int cart)
    {
        StartStream(fastStreamMultiplier, cart);
        PlaySoundOnTransform(SFX.tsg_water_hose_spraycar_loop, Transform);
    }

    void StartStream(float pressure, int? cart)
    {
        targetCart = cart;
        waterStream.SetFlowSpeedMultiplier(pressure);
        waterStream.SetActive(true);
    }

    /// <summary>Sprays the nearest train cart at low pressure.</summary>
    public void SetSlowStream() => StartStream(slowStreamMultiplier, cart: null);

    public void StopStream()
    {
        waterStream.SetActive(false);
        body.LocalRotation = Quaternion.Identity;
        if (IsAttached) Transform.LocalRotation = Quaternion.Identity;
        StopWaterStreamSFX();
    }

    public void StopWaterStreamSFX()
    {
        StopSoundOnTransform(SFX.tsg_water_hose_spraycar_loop, Transform);
        StopSoundOnTransform(SFX.tsg_water_hose_spray_loop, Transform);
        PlaySoundOnTransform(SFX.tsg_water_hose_stop, Transform);
    }

    /// <summary>
    /// Plays the looping sound of the water jet while the player drags the water gun. Stops the sound when the drag has ended. Has no
    /// effect while a figure holds the gun.
    /// </summary>
    /// <param name="isColliding">Whether the water is hitting a train cart.</param>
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

    /// <summary>Returns the water gun's rotation for this frame, turned one step closer to the target cart.</summary>
    /// <param name="defaultRotation">Returned if there is no train.</param>
    public Quaternion GetDirectionToCar(Quaternion defaultRotation)
    {
        if (!Train.IsAlive()) return defaultRotation;
        var look = Angle.LookRotation((Train.GetCartTransform(TargetCart).Position - Transform.Position).With(y: 0));
        return Quaternion.Lerp(Transform.Rotation, look, TurnFraction) * rotationOffset;
    }

    protected override void OnLateUpdate()
    {
        if (waterStream.IsActive && Train.IsAlive()) AimAtCart();
        waterStream.UpdateStream(waterStartPosition);
    }

    // Aims the water gun at its target. Called in each frame, because a resting finger sends no events and the hand of a figure moves.
    void AimAtCart()
    {
        for (int cart = 0; cart < targets.Length; cart++) SprayTarget.FitToCart(targets[cart], cart);
        var rotation = GetDirectionToCar(defaultDragRotation);
        DragRotation = rotation;
        Transform.Rotation = rotation;
        var targetOffset = targets[TargetCart].Transform.Position - waterStartPosition.Position;
        var jet = JetTrajectory.GetDirection(targetOffset, waterStream.flowSpeed * waterStream.flowSpeedMultiplier, waterStream.gravity);
        var tilt = Angle.LookRotation(new(0, jet.Y, jet.With(y: 0).Length()));
        body.LocalRotation = Quaternion.Slerp(body.LocalRotation, tilt, TurnFraction);
        waterStartPosition.Rotation = Angle.LookRotation(jet);
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        DragRotation = GetDirectionToCar(defaultDragRotation);
        base.HandleDragBegin(eventData);
        SetSlowStream();
        PlayWaterStreamSFX(isColliding: false);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        StopStream();
    }
}
