using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Scrubs the mud off whatever cart it is rubbed over.</summary>
public class Brush_TWSH : WashTool
{
    // Degrees that turn the bristles from the ground to the train.
    const float ScrubTilt = -90;

    const float bubbleSpawnChance = .05f;
    const float FigureScrubSeconds = 2.5f;
    const float RestSeconds = .15f;

    public SwingOnMove handle = null!;

    /// <summary>Foams around its head while a finger has it.</summary>
    public ParticleSystem sudsParticle = null!;

    /// <summary>Those that it lets fly.</summary>
    public PoppingBubble[] bubbles = [];

    Bounds[] scrubBounds = [];
    Vector3 prevDragPosition;
    Coroutine? silence;

    static TrainController_TSG Train => TrainController_TSG.Instance;

    /// <summary>Looks where the carts are, and how high they are built.</summary>
    public void RefreshScrubBounds() => scrubBounds = [.. Enumerable.Range(0, Train.cartAmount).Select(Train.GetBounds)];

    /// <summary>One good scrub by whoever holds it.</summary>
    public void CleanWithTottle(int cartIndex)
    {
        Train.MudControllers[cartIndex].TottleScrubCart();
        PlayScrubSound(FigureScrubSeconds);
    }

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
            // A finger that rests tells of no movement at all.
            PlayScrubSound(RestSeconds);
            Train.MudControllers[Train.GetClosestCart(Transform.Position)].HitByBrush();
            if (Chance.Happens(bubbleSpawnChance)) SpawnBubble();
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

    /// <summary>Whether a brush that has come there scrubs: it has moved, and is not beside or above the train.</summary>
    public bool IsInTrainBounds(Vector3 position) => Vector3.DistanceSquared(position, prevDragPosition) >= 1e-10f
        && Array.Exists(scrubBounds, cart => position.X > cart.Min.X && position.X < cart.Max.X && position.Y < cart.Max.Y);

    public void SpawnBubble()
    {
        if (Array.Find(bubbles, static bubble => !bubble.Object.IsActive) is not { } spare) return;
        spare.Spawn(Transform.Position.Add(y: .5f));
        PlaySoundOnTransform(SFX.tsg_bubble_spawn, Transform);
    }

    void PlayScrubSound(float seconds)
    {
        PlaySoundOnTransform(SFX.tsg_cleaning_brush_loop, Transform);
        After(ref silence, seconds, StopSound);
    }

    void StopSound() => StopSoundOnTransform(SFX.tsg_cleaning_brush_loop, Transform);
}
