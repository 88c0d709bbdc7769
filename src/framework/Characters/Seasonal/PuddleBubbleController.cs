namespace Mobbi;

/// <summary>Emits bubbles from the puddles of a scene and plays their sounds.</summary>
public class PuddleBubbleController : Component
{
    const int MinBubbleCount = 8;
    const int MaxBubbleCount = 11;

    static readonly WorldSingleton<PuddleBubbleController> instances = new();

    public GameObjectParticleBurstEmitter bubbleEmmiter = null!;

    public SoundSource? aSourceOneShot;

    public SoundClip? bubbleSpawn;
    public SoundClip? bubblePop;

    /// <summary>Current puddle controller, or null. A new instance replaces the previous one.</summary>
    public static PuddleBubbleController? Instance => instances.Current;

    protected override void OnCreated()
    {
        Instance.AliveOrNull()?.Remove();
        instances.Add(this);
    }

    public void AnimateBubbles()
    {
        bubbleEmmiter.BurstEmit(GameRandom.Range(MinBubbleCount, MaxBubbleCount + 1));
        aSourceOneShot.AliveOrNull()?.PlayOneShot(bubbleSpawn);
    }

    public void PlayPopSound() => aSourceOneShot.AliveOrNull()?.PlayOneShot(bubblePop);

    protected override void OnDestroyed() => instances.Remove(this);
}
