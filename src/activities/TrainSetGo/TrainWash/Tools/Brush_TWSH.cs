using Toybox.Toys.Presents;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Scrubs the mud off whatever cart it is rubbed over.</summary>
public class Brush_TWSH : WashTool
{
    const float bubbleSpawnChance = .05f, FigureScrubSeconds = 2.5f, RestSeconds = .15f;

    /// <summary>Foams around its head while a finger has it.</summary>
    public ParticleSystem sudsParticle = null!;

    /// <summary>Those that it lets fly.</summary>
    public BubbleSquirter bubbles = null!;

    Bounds[] scrubBounds = [];
    Vector3 prevDragPosition;
    double strokedAt;

    static TrainController_TSG Train => TrainController_TSG.Instance;

    /// <summary>Looks where the carts are, and how high they are built.</summary>
    public void RefreshScrubBounds() => scrubBounds = [.. Enumerable.Range(0, Train.NumCarts).Select(Train.GetBounds)];

    /// <summary>One good scrub by whoever holds it.</summary>
    public void CleanWithTottle(int cartIndex)
    {
        Train.MudControllers[cartIndex].TottleScrubCart();
        PlaySoundOnTransform(SFX.tsg_cleaning_brush_loop, Transform);
        CallAfter(FigureScrubSeconds, FallSilent);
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
        if (IsInTrainBounds(Transform.Position)) Stroke(Train.MudControllers[Train.trainCarts.GetClosestCart(Transform.Position)]);
        else FallSilent();
        prevDragPosition = Transform.Position;
    }

    // A finger that rests tells of no movement at all.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsDragging && Time.Now - strokedAt > RestSeconds) FallSilent();
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        sudsParticle.Stop();
        FallSilent();
    }

    /// <summary>Whether a brush that has come there scrubs: it has moved, and is not beside or above the train.</summary>
    bool IsInTrainBounds(Vector3 position) => Vector3.DistanceSquared(position, prevDragPosition) >= 1e-10f
        && Array.Exists(scrubBounds, cart => position.X > cart.Low.X && position.X < cart.High.X && position.Y < cart.High.Y);

    void Stroke(TrainMudController_TWSH cart)
    {
        strokedAt = Time.Now;
        PlaySoundOnTransform(SFX.tsg_cleaning_brush_loop, Transform);
        cart.HitByBrush();
        if (Chance.Happens(bubbleSpawnChance)) SpawnBubble();
    }

    void SpawnBubble()
    {
        bubbles.EmitBubble(default, Transform.Position.Add(y: .5f));
        PlaySoundOnTransform(SFX.tsg_bubble_spawn, Transform);
    }

    void FallSilent() => StopSoundOnTransform(SFX.tsg_cleaning_brush_loop, Transform);
}
