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

    Routine? silence;

    static TrainController_TSG Train => TrainController_TSG.Instance;

    /// <summary>One good scrub by whoever holds it.</summary>
    public void CleanWithTottle(int cartIndex)
    {
        Train.MudControllers[cartIndex].TottleScrubCart();
        Scour(FigureScrubSeconds);
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        base.HandleDragBegin(eventData);
        sudsParticle.Play();
    }

    protected override void HandleDragUpdate(PointerEvent eventData)
    {
        base.HandleDragUpdate(eventData);
        if (!IsInTrainBounds(Transform.Position)) return;
        // A finger that rests tells of no movement at all.
        Scour(RestSeconds);
        Train.MudControllers[Train.GetClosestCart(Transform.Position)].HitByBrush();
        if (Chance.Happens(bubbleSpawnChance)) SpawnBubble();
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        sudsParticle.Stop();
    }

    /// <summary>Neither beside the train nor above all that is built on it.</summary>
    static bool IsInTrainBounds(Vector3 position) => Enumerable.Range(0, Train.NumCarts).Select(Train.GetBounds)
        .Any(cart => position.X > cart.Low.X && position.X < cart.High.X && position.Y < cart.High.Y);

    void SpawnBubble()
    {
        bubbles.EmitBubble(default, Transform.Position.Add(y: .5f));
        PlaySoundOnTransform(SFX.tsg_bubble_spawn, Transform);
    }

    void Scour(float seconds)
    {
        PlaySoundOnTransform(SFX.tsg_cleaning_brush_loop, Transform);
        After(ref silence, seconds, () => StopSoundOnTransform(SFX.tsg_cleaning_brush_loop, Transform));
    }
}
