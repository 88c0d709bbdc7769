using Mobbi.AttachPoints;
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

    readonly List<Bounds> scrubBounds = [];
    readonly int[] scrubCounters = new int[3];
    TrainController_TSG? train;
    TrainMudController_TWSH[] mudControllers = [];
    Vector3 prevDragPosition;
    double strokedAt;

    public void HandleSceneEntered() => RefreshScrubBounds();

    /// <summary>Looks where the carts are, and how high they are built.</summary>
    public void RefreshScrubBounds()
    {
        scrubBounds.Clear();
        for (int i = 0; i < (train.OrNone()?.NumCarts ?? 0); i++) scrubBounds.Add(train!.GetBounds(i));
    }

    public void ResetSuds() => Array.Clear(scrubCounters);

    public void ResetSuds(int index) => scrubCounters[index] = 0;

    /// <summary>One good scrub by whoever holds it.</summary>
    public void CleanWithTottle(int cartIndex)
    {
        Lather(cartIndex, FigureScrubStrokes);
        mudControllers[cartIndex].TottleScrubCart();
        PlaySoundOnTransform(SFX.tsg_cleaning_brush_loop, Transform);
        CallAfter(FigureScrubSeconds, FallSilent);
    }

    /// <summary>Whether a brush that has come there scrubs: it has moved, and is not beside or above the train.</summary>
    public bool IsInTrainBounds(Vector3 position, out int boundsIndex)
    {
        boundsIndex = -1;
        if (!train.IsAlive() || Vector3.DistanceSquared(position, prevDragPosition) < 1e-10f) return false;
        foreach (var (low, high) in scrubBounds)
        {
            if (position.X <= low.X || position.X >= high.X || position.Y >= high.Y) continue;
            boundsIndex = GetClosestCart(position);
            return true;
        }
        return false;
    }

    public int GetClosestCart(Vector3 pos) => train!.trainCarts.NearestTo(pos);

    public void SpawnBubble()
    {
        if (Array.Find(bubbles, static bubble => !bubble.Object.IsActive) is not { } spare) return;
        spare.Spawn(Transform.Position.Add(y: .5f));
        PlaySoundOnTransform(SFX.tsg_bubble_spawn, Transform);
    }

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        PlaySoundOnTransform(SFX.rem_brick_click, Transform);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        train = TrainController_TSG.Instance;
        mudControllers = train?.MudControllers ?? [];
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
        if (cart < scrubCounters.Length && scrubCounters[cart] < scrubCounterMax) Lather(cart, 1);
        mudControllers[cart].HitByBrush();
        if (Chance.Happens(bubbleSpawnChance)) SpawnBubble();
    }

    void Lather(int cart, int strokes)
    {
        float share = MathF.Min((scrubCounters[cart] += strokes) / (float)scrubCounterMax, 1);
        mudControllers[cart].SetSudsMultiplier(float.Lerp(1, maxScrubParticleMultiplier, share));
    }

    void FallSilent() => StopSoundOnTransform(SFX.tsg_cleaning_brush_loop, Transform);
}
