using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Spouts as long as a finger has it, or whoever holds it. By itself it turns to a cart, and tilts so that its jet comes down there, if the
/// pressure carries that far.
/// </summary>
public class WaterGun_TWSH : WashTool
{
    /// <summary>The layer of all that stops water.</summary>
    public const int Wet = 21;

    const float slowStreamMultiplier = 2.5f;
    const float fastStreamMultiplier = 10;
    const float TurnRate = 7;

    public WaterStream waterStream = null!;

    /// <summary>The nozzle.</summary>
    public Transform waterStartPosition = null!;

    /// <summary>One for each cart. They stand in for all that is built on it.</summary>
    public BoxCollider[] targets = [];

    /// <summary>Turns it further after it has aimed.</summary>
    public Quaternion rotationOffset = Quaternion.Identity;

    Quaternion defaultDragRotation;
    int? targetCart;

    static TrainController_TSG Train => TrainController_TSG.Instance;

    static float TurnFraction => MathF.Min(Time.Delta * TurnRate, 1);

    int TargetCart => targetCart ?? Train.GetClosestCart(Transform.Position);

    /// <summary>With all the pressure that there is, onto one cart.</summary>
    public void SetFastStream(int cart)
    {
        StartStream(fastStreamMultiplier, cart);
        PlaySoundOnTransform(SFX.tsg_water_hose_spraycar_loop, Transform);
    }

    /// <summary>Onto the nearest cart.</summary>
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

    /// <summary>How it is turned after one more frame of turning to the cart that is meant.</summary>
    /// <param name="defaultRotation">How it stays if there is no train.</param>
    public Quaternion GetDirectionToCar(Quaternion defaultRotation)
    {
        if (!Train.IsAlive()) return defaultRotation;
        var look = Angle.LookRotation((Train.GetCartTransform(TargetCart).Position - Transform.Position).With(y: 0));
        return Quaternion.Lerp(Transform.Rotation, look, TurnFraction) * rotationOffset;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        defaultDragRotation = DragRotation;
    }

    protected override void OnLateUpdate()
    {
        if (waterStream.IsActive && Train.IsAlive()) Aim();
        waterStream.UpdateStream(waterStartPosition);
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        DragRotation = GetDirectionToCar(defaultDragRotation);
        base.HandleDragBegin(eventData);
        SetSlowStream();
        PlayWaterStreamSFX(false);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        StopStream();
    }

    void StartStream(float pressure, int? cart)
    {
        targetCart = cart;
        waterStream.SetFlowSpeedMultiplier(pressure);
        waterStream.SetActive(true);
    }

    // A finger that rests tells of no movement, and hands sway.
    void Aim()
    {
        for (int i = 0; i < targets.Length; i++) FitToCart(targets[i], i);
        Transform.Rotation = DragRotation = GetDirectionToCar(defaultDragRotation);
        var jet = ThrowTo(targets[TargetCart].Transform.Position - waterStartPosition.Position);
        var tilt = Angle.LookRotation(new(0, jet.Y, jet.With(y: 0).Length()));
        body.LocalRotation = Quaternion.Slerp(body.LocalRotation, tilt, TurnFraction);
        waterStartPosition.Rotation = Angle.LookRotation(jet);
    }

    // The flatter of the two arcs that end there; out of reach, the one that comes nearest.
    Vector3 ThrowTo(Vector3 direction)
    {
        float speed = waterStream.flowSpeed * waterStream.flowSpeedMultiplier;
        float reach = speed * speed / waterStream.gravity;
        float far = direction.With(y: 0).Length();
        float spare = reach * reach - far * far - 2 * direction.Y * reach;
        return direction with { Y = spare > 0 ? reach - MathF.Sqrt(spare) : MathF.Min(reach, direction.Y + direction.Length()) };
    }

    static void FitToCart(BoxCollider target, int cart)
    {
        if (!(target.IsEnabled = cart < Train.cartAmount)) return;
        var bounds = Train.GetBounds(cart);
        target.Transform.Position = Train.MudControllers[cart].Transform.Position with { Y = bounds.Centre.Y };
        target.Size = new(3.2f, MathF.Round((bounds.Max.Y - bounds.Min.Y) * .8f, 1), 1.6f);
    }
}
