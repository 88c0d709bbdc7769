using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Spouts as long as a finger has it, or whoever holds it. By itself it points its jet so that this comes down on a cart, if the pressure
/// carries that far.
/// </summary>
public class WaterGun_TWSH : WashTool
{
    /// <summary>The layer of all that stops water.</summary>
    public const int Wet = 21;

    const float slowStreamMultiplier = 2.5f, fastStreamMultiplier = 10, TurnRate = 7;

    public WaterStream waterStream = null!;

    /// <summary>The nozzle.</summary>
    public Transform waterStartPosition = null!;

    /// <summary>One for each cart. They stand in for all that is built on it.</summary>
    public BoxCollider[] targets = [];

    /// <summary>Turns it further after it has aimed.</summary>
    public Quaternion rotationOffset = Quaternion.Identity;

    int? meantCart;

    public WaterStream Stream => waterStream;

    static TrainController_TSG Train => TrainController_TSG.Instance;

    /// <summary>With all the pressure that there is, onto one cart.</summary>
    public void SetFastStream(int cart)
    {
        Spout(fastStreamMultiplier, cart);
        PlaySoundOnTransform(SFX.tsg_water_hose_spraycar_loop, Transform);
    }

    /// <summary>Onto the nearest cart.</summary>
    public void SetSlowStream() => Spout(slowStreamMultiplier, cart: null);

    public void StopStream()
    {
        Stream.SetActive(false);
        body.LocalRotation = Quaternion.Identity;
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

    protected override void OnLateUpdate()
    {
        if (Stream.IsActive)
        {
            for (int i = 0; i < targets.Length; i++) Cover(targets[i], i);
            var aim = GetDirectionToCar(targets[meantCart ?? Train.GetClosestCart(Transform.Position)].Transform) * rotationOffset;
            body.Rotation = Quaternion.Slerp(body.Rotation, aim, MathF.Min(Time.Delta * TurnRate, 1));
            waterStartPosition.Rotation = aim;
        }
        Stream.UpdateStream(waterStartPosition);
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        base.HandleDragBegin(eventData);
        SetSlowStream();
        PlayWaterStreamSFX(false);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        StopStream();
    }

    void Spout(float pressure, int? cart)
    {
        meantCart = cart;
        Stream.SetFlowSpeedMultiplier(pressure);
        Stream.SetActive(true);
    }

    // The flatter of the two arcs that end there; out of reach, the one that comes nearest.
    Quaternion GetDirectionToCar(Transform target)
    {
        var way = target.Position - waterStartPosition.Position;
        float speed = Stream.flowSpeed * Stream.flowSpeedMultiplier, reach = speed * speed / Stream.gravity, far = way.With(y: 0).Length();
        float spare = reach * reach - far * far - 2 * way.Y * reach;
        return Angle.LookAlong(way with { Y = spare > 0 ? reach - MathF.Sqrt(spare) : MathF.Min(reach, way.Y + way.Length()) });
    }

    static void Cover(BoxCollider target, int cart)
    {
        if (!(target.IsEnabled = cart < Train.NumCarts)) return;
        var bounds = Train.GetBounds(cart);
        target.Transform.Position = Train.MudControllers[cart].Transform.Position with { Y = bounds.Centre.Y };
        target.Size = new(3.2f, MathF.Round((bounds.High.Y - bounds.Low.Y) * .8f, 1), 1.6f);
    }
}
