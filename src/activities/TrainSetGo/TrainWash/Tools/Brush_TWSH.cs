using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Brush that scrubs the mud off a train cart when the player drags it across.</summary>
public class Brush_TWSH : WashTool
{
    // Rotation of the brush that turns its bristles from the ground to the train, in degrees.
    const float ScrubTilt = -90;

    const float bubbleSpawnChance = .05f;
    const float FigureScrubSeconds = 2.5f;
    const float RestSeconds = .15f;

    public SwingOnMove handle = null!;

    /// <summary>Particle system for the suds that the brush emits while it is dragged.</summary>
    public ParticleSystem sudsParticle = null!;

    /// <summary>Object pool for the soap bubbles that the brush releases.</summary>
    public PoppingBubble[] bubbles = [];

    Bounds[] scrubBounds = [];
    Vector3 prevDragPosition;
    Coroutine? silence;

    static TrainController_TSG Train => TrainController_TSG.Instance;

    /// <summary>Refreshes the cached bounds of the train carts. Call this when the bricks on the train may have changed.</summary>
    public void RefreshScrubBounds() => scrubBounds = [.. Enumerable.Range(0, Train.cartAmount).Select(Train.GetCartBounds)];

    /// <summary>Scrubs a train cart once. Called when a figure uses the brush.</summary>
    public void CleanWithTottle(int cartIndex)
    {
        Train.MudControllers[cartIndex].TottleScrubCart();
        PlayScrubSound(FigureScrubSeconds);
    }

    void PlayScrubSound(float seconds)
    {
        PlaySoundOnTransform(SFX.tsg_cleaning_brush_loop, Transform);
        After(ref silence, seconds, StopSound);
    }

    void StopSound() => StopSoundOnTransform(SFX.tsg_cleaning_brush_loop, Transform);

    protected override void OnUpdate()
    {
        base.OnUpdate();
        handle.tilt = Holder is { CurrentState: BrushingState_TWSH } ? ScrubTilt : 0;
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        base.HandleDragBegin(eventData);
        RefreshScrubBounds();
        sudsParticle.Play();
    }

    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        base.HandleDragUpdate(eventData);
        if (IsInTrainBounds(Transform.Position))
        {
            // Stops the scrubbing sound after a moment, because a resting finger sends no events.
            PlayScrubSound(RestSeconds);
            Train.MudControllers[Train.GetClosestCart(Transform.Position)].HitByBrush();
            if (GameRandom.Happens(bubbleSpawnChance)) SpawnBubble();
        }
        else StopSound();
        prevDragPosition = Transform.Position;
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        sudsParticle.Stop();
        StopSound();
    }

    /// <summary>Whether the brush scrubs the train at a position. The brush must be moving, and the position must be over a cart.</summary>
    public bool IsInTrainBounds(Vector3 position)
    {
        const float MinSquaredMovement = 1e-10f;
        bool hasMoved = Vector3.DistanceSquared(position, prevDragPosition) >= MinSquaredMovement;
        return hasMoved && Array.Exists(scrubBounds, IsInFrontOfCart);

        bool IsInFrontOfCart(Bounds cart) => position.X > cart.Min.X && position.X < cart.Max.X && position.Y < cart.Max.Y;
    }

    public void SpawnBubble()
    {
        if (Array.Find(bubbles, static bubble => !bubble.Object.IsActive) is not { } spare) return;
        spare.Spawn(Transform.Position.Add(y: .5f));
        PlaySoundOnTransform(SFX.tsg_bubble_spawn, Transform);
    }
}
