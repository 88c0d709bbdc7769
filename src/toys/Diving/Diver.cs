using Mobbi;

namespace Toybox.Toys.Diving;

/// <summary>
/// Diver that the player drags through the water. When tapped, the diver waves, giggles or lets off bubbles. See <see
/// cref="DiverMoves.WithDiver"/>.
/// </summary>
public class Diver : HumanBrick
{
    const float WaveSeconds = 1.6f;
    const float ReactionSeconds = 1.85f;

    public SoundClip fartClip = Sound.Clip("fart_small");
    public ParticleSystem fartPSystem = null!;
    public ParticleSystem ticklePSystem = null!;

    protected DiverSwimming swimming = null!;

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        swimming.Halt();
    }

    public override void OnTap(PointerEvent eventData)
    {
        swimming.Bob();
        if (!interactionPlay) return;
        if (Chance.Happens(.5f))
        {
            Rest(WaveSeconds);
            swimming.WaveAtViewer();
            return;
        }
        Rest(ReactionSeconds);
        bool isTickled = Chance.Happens(.5f);
        PlayOnce(isTickled ? laughClip : fartClip);
        animator.SetTrigger(isTickled ? "Tickle" : "Startled");
        (isTickled ? ticklePSystem : fartPSystem).Play();
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        swimming.Release();
    }

    public override void TurnTo(Transform targetTransform) =>
        Run(swimming.TurnTo(targetTransform, swimming.TurnToken.Next(), static () => true));

    // Divers do not avoid each other, because that would move them out of the plane in which they are dragged.
    protected override bool IsOnFloor => false;

    protected override void OnStarted()
    {
        base.OnStarted();
        swimming = this.Require<DiverSwimming>();
        Rest(WaveSeconds);
        swimming.Begin(static () => true);
    }

    protected override void SetInAirAnimationState() { }

    protected override void SetDraggedAnimationState() { }

    protected override IEnumerator<Wait> DragCoroutine(PointerEvent eventData)
    {
        var run = drags.Next();
        IsDragged = true;
        swimming.BeginDrag(eventData, draggingPlane);
        while (run.IsNewest && IsHeldBy(eventData))
        {
            swimming.Follow(eventData, draggingPlane);
            yield return Wait.Frame;
        }
        animator.SetFloat("swimSpeed", 0);
        if (run.IsNewest) DragEnd(eventData);
    }

    void Rest(float seconds)
    {
        interactionPlay = false;
        Run(InteractionDelay(seconds));
    }
}
