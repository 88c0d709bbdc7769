using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Scrubs the mud off whatever cart it is rubbed over. The longer that goes on, the thicker the suds.</summary>
public class Brush_TWSH : WashTool
{
    const float maxScrubParticleMultiplier = 7, bubbleSpawnChance = .05f, FigureScrubSeconds = 2.5f, RestSeconds = .15f;
    const int scrubCounterMax = 400, FigureScrubStrokes = 50;

    /// <summary>Foams around its head while a finger has it.</summary>
    public ParticleSystem sudsParticle = null!;

    /// <summary>Those that it lets fly.</summary>
    public PoppingBubble[] bubbles = [];

    readonly int[] scrubCounters = new int[3];
    Bounds[] scrubBounds = [];
    Vector3 prevDragPosition;
    double strokedAt;

    static TrainController_TSG Train => TrainController_TSG.Instance;

    /// <summary>Looks where the carts are, and how high they are built.</summary>
    public void RefreshScrubBounds() => scrubBounds = [.. Enumerable.Range(0, Train.OrNone()?.NumCarts ?? 0).Select(Train.GetBounds)];

    public void ResetSuds() => Array.Clear(scrubCounters);

    public void ResetSuds(int index) => scrubCounters[index] = 0;

    /// <summary>One good scrub by whoever holds it.</summary>
    public void CleanWithTottle(int cartIndex)
    {
        Lather(cartIndex, FigureScrubStrokes);
        Train.MudControllers[cartIndex].TottleScrubCart();
        PlaySoundOnTransform(SFX.tsg_cleaning_brush_loop, Transform);
        CallAfter(FigureScrubSeconds, FallSilent);
    }

    /// <summary>Whether a brush that has come there scrubs: it has moved, and is not beside or above the train.</summary>
    public bool IsInTrainBounds(Vector3 position, out int boundsIndex)
    {
        bool isOver = Vector3.DistanceSquared(position, prevDragPosition) >= 1e-10f
            && Array.Exists(scrubBounds, cart => position.X > cart.Low.X && position.X < cart.High.X && position.Y < cart.High.Y);
        boundsIndex = isOver ? GetClosestCart(position) : -1;
        return isOver;
    }

    public int GetClosestCart(Vector3 pos) => Train.trainCarts.NearestTo(pos);

    public void SpawnBubble()
    {
        if (Array.Find(bubbles, static bubble => !bubble.Object.IsActive) is not { } spare) return;
        spare.Spawn(Transform.Position.Add(y: .5f));
        PlaySoundOnTransform(SFX.tsg_bubble_spawn, Transform);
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
        if (IsInTrainBounds(Transform.Position, out int cart)) Stroke(cart);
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

    void Stroke(int cart)
    {
        strokedAt = Time.Now;
        PlaySoundOnTransform(SFX.tsg_cleaning_brush_loop, Transform);
        if (scrubCounters[cart] < scrubCounterMax) Lather(cart, 1);
        Train.MudControllers[cart].HitByBrush();
        if (Chance.Happens(bubbleSpawnChance)) SpawnBubble();
    }

    void Lather(int cart, int strokes)
    {
        float share = MathF.Min((scrubCounters[cart] += strokes) / (float)scrubCounterMax, 1);
        Train.MudControllers[cart].SetSudsMultiplier(float.Lerp(1, maxScrubParticleMultiplier, share));
    }

    void FallSilent() => StopSoundOnTransform(SFX.tsg_cleaning_brush_loop, Transform);
}
