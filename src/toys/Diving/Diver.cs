using Mobbi;

namespace Toybox.Toys.Diving;

/// <summary>
/// Diver that the player can drag through the water. Waves, giggles or lets off bubbles when tapped. Add one with
/// <see cref="DiverSetup.AddDiver"/>.
/// </summary>
public class Diver : HumanBrick
{
    const float WaveSeconds = 1.6f;
    const float ReactionSeconds = 1.85f;

    public SoundClip fartClip = Sound.GetClip("fart_small");
    public ParticleSystem fartParticles = null!;
    public ParticleSystem tickleParticles = null!;

    protected DiverSwimming swimming = null!;

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        swimming.StopSwimming();
    }

    public override void OnTap(PointerEvent eventData)
    {
        swimming.StartBobbing();
        if (!interactionPlay) return;
        if (GameRandom.Happens(.5f))
        {
            IgnoreTapsFor(WaveSeconds);
            swimming.WaveAtViewer();
            return;
        }
        IgnoreTapsFor(ReactionSeconds);
        if (GameRandom.Happens(.5f)) React(laughClip, "Tickle", tickleParticles);
        else React(fartClip, "Startled", fartParticles);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        swimming.EndDrag();
    }

    public override void TurnTo(Transform targetTransform)
    {
        var generation = swimming.TurnGeneration.StartNew();
        RunCoroutine(swimming.TurnTo(targetTransform, generation, shouldLookAround: static () => true));
    }

    // Prevents divers from stepping aside for each other, which would move them out of the plane in which they are dragged.
    protected override bool IsFreeOnFloor => false;

    protected override void OnStarted()
    {
        base.OnStarted();
        swimming = this.Require<DiverSwimming>();
        IgnoreTapsFor(WaveSeconds);
        swimming.StartSwimming(static () => true);
    }

    protected override void SetInAirAnimationState() { }

    protected override void SetDraggedAnimationState() { }

    protected override IEnumerator<Wait> DragCoroutine(PointerEvent eventData)
    {
        var generation = dragGeneration.StartNew();
        IsDragged = true;
        swimming.BeginDrag(eventData, draggingPlane);
        while (generation.IsCurrent && IsHeldBy(eventData))
        {
            swimming.UpdateDrag(eventData, draggingPlane);
            yield return Wait.NextFrame;
        }
        animator.SetFloat("swimSpeed", 0);
        if (generation.IsCurrent) DragEnd(eventData);
    }

    void React(SoundClip? clip, string trigger, ParticleSystem particles)
    {
        PlayOnce(clip);
        animator.SetTrigger(trigger);
        particles.Play();
    }

    void IgnoreTapsFor(float seconds)
    {
        interactionPlay = false;
        RunCoroutine(InteractionDelay(seconds));
    }
}
