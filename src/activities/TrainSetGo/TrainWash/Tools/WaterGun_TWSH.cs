using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Component for a water gun that sprays while a finger is on it or on the figure that holds it. It aims at the target cart automatically,
/// so that the jet hits the cart if the pressure is high enough.
/// </summary>
public class WaterGun_TWSH : WashTool
{
    /// <summary>Physics layer of all colliders that stop the jet of the water gun.</summary>
    public const int Wet = 21;

    const float slowStreamMultiplier = 2.5f;
    const float fastStreamMultiplier = 10;
    const float TurnRate = 7;

    public WaterStream waterStream = null!;

    /// <summary>Nozzle of the water gun, where the jet starts.</summary>
    public Transform waterStartPosition = null!;

    /// <summary>Colliders that the water jet hits, one around each train cart and its bricks.</summary>
    public BoxCollider[] targets = [];

    /// <summary>Rotation offset of the water gun from the direction to its target.</summary>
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

    /// <summary>Sprays a train cart with full pressure.</summary>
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

    /// <summary>Sprays the nearest train cart with low pressure.</summary>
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

    /// <summary>Plays the sound of the water gun's jet.</summary>
    /// <param name="isColliding">Whether the water hits a train cart.</param>
    public void PlayWaterStreamSFX(bool isColliding)
    {
        if (IsAttached) return;
        if (!IsDragging)
        {
            StopWaterStreamSFX();
            return;
        }
        var (startedLoop, stoppedLoop) = isColliding
            ? (SFX.tsg_water_hose_spraycar_loop, SFX.tsg_water_hose_spray_loop)
            : (SFX.tsg_water_hose_spray_loop, SFX.tsg_water_hose_spraycar_loop);
        StopSoundOnTransform(stoppedLoop, Transform);
        PlaySoundOnTransform(startedLoop, Transform);
    }

    /// <summary>Returns the water gun's rotation for this frame, one step closer to its target.</summary>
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
        for (int i = 0; i < targets.Length; i++) FitToCart(targets[i], i);
        var rotation = GetDirectionToCar(defaultDragRotation);
        DragRotation = rotation;
        Transform.Rotation = rotation;
        var jet = GetJetDirection(targets[TargetCart].Transform.Position - waterStartPosition.Position);
        var tilt = Angle.LookRotation(new(0, jet.Y, jet.With(y: 0).Length()));
        body.LocalRotation = Quaternion.Slerp(body.LocalRotation, tilt, TurnFraction);
        waterStartPosition.Rotation = Angle.LookRotation(jet);
    }

    static void FitToCart(BoxCollider target, int cart)
    {
        bool isCartInUse = cart < Train.cartAmount;
        target.IsEnabled = isCartInUse;
        if (!isCartInUse) return;
        var bounds = Train.GetCartBounds(cart);
        target.Transform.Position = Train.MudControllers[cart].Transform.Position with { Y = bounds.Centre.Y };
        target.Size = new(3.2f, MathF.Round((bounds.Max.Y - bounds.Min.Y) * .8f, 1), 1.6f);
    }

    // Returns the start direction of a water jet that hits the target on the flatter of the two possible trajectories. If the target is out
    // of reach, the jet comes as close as possible.
    Vector3 GetJetDirection(Vector3 targetOffset)
    {
        float speed = waterStream.flowSpeed * waterStream.flowSpeedMultiplier;
        float reach = speed * speed / waterStream.gravity;
        float distance = targetOffset.With(y: 0).Length();
        float discriminant = reach * reach - distance * distance - 2 * targetOffset.Y * reach;
        float height = discriminant > 0
            ? reach - MathF.Sqrt(discriminant)
            : MathF.Min(reach, targetOffset.Y + targetOffset.Length());
        return targetOffset with { Y = height };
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
