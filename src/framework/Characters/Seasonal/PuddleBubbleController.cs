namespace Mobbi;

/// <summary>Lets bubbles out of the puddles of a scene, and lets them be heard.</summary>
public class PuddleBubbleController : Component
{
    static readonly OnePerWorld<PuddleBubbleController> instances = new();

    public GameObjectParticleBurstEmitter bubbleEmmiter = null!;

    public SoundSource? aSourceOneShot;

    public SoundClip? bubbleSpawn, bubblePop;

    /// <summary>The newest one. A scene has only one: it ends the one before.</summary>
    public static PuddleBubbleController? Instance => instances.Here;

    public void AnimateBubbles()
    {
        bubbleEmmiter.BurstEmit(Chance.Between(8, 12));
        aSourceOneShot.OrNone()?.PlayOneShot(bubbleSpawn);
    }

    public void PlayPopSound() => aSourceOneShot.OrNone()?.PlayOneShot(bubblePop);

    protected override void OnCreated()
    {
        Instance.OrNone()?.Remove();
        instances.Add(this);
    }

    protected override void OnDestroyed() => instances.Remove(this);
}
