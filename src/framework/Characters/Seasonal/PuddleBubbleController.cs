namespace Mobbi;

/// <summary>Lets bubbles out of the puddles of a scene, and lets them be heard.</summary>
public class PuddleBubbleController : Component
{
    static readonly WorldSingleton<PuddleBubbleController> instances = new();

    public GameObjectParticleBurstEmitter bubbleEmmiter = null!;

    public SoundSource? aSourceOneShot;

    public SoundClip? bubbleSpawn;
    public SoundClip? bubblePop;

    /// <summary>The newest one. A scene has only one: it ends the one before.</summary>
    public static PuddleBubbleController? Instance => instances.Current;

    public void AnimateBubbles()
    {
        bubbleEmmiter.BurstEmit(Chance.Range(8, 12));
        aSourceOneShot.OrNull()?.PlayOneShot(bubbleSpawn);
    }

    public void PlayPopSound() => aSourceOneShot.OrNull()?.PlayOneShot(bubblePop);

    protected override void OnCreated()
    {
        Instance.OrNull()?.Remove();
        instances.Add(this);
    }

    protected override void OnDestroyed() => instances.Remove(this);
}
