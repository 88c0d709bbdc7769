namespace Mobbi.SpaceExplorers;

/// <summary>
/// Geyser that puffs from time to time, and emits dust, bubbles or gas when tapped. Explorers can float above it. In a
/// <see cref="GeyserController">geyser group</see>, a tap blows its boulder over to a free geyser.
/// </summary>
public sealed class Geyser : Component, IPointerClick
{
    /// <summary>Maximum number of dust puffs, bubbles or gas clouds emitted per tap.</summary>
    const int EmissionLimit = 10;

    public PlanetMissionController game = null!;

    /// <summary>Prefabs of the bubble, dust puff and gas cloud, indexed by <see cref="SpaceBubble.EmissionType"/>.</summary>
    public SceneObject[] bubbles = [];

    public ParticleSystem puff = null!;
    public ParticleSystem burst = null!;
    public ParticleSystem updraft = null!;
    public BaseSnapPeg snapPeg = null!;

    /// <summary>Controller of the geyser's group, or null if the geyser stands alone.</summary>
    public GeyserController? controller;

    SpaceBubble.EmissionType emissionType;
    Coroutine? emitting;
    Coroutine? puffing;
    bool isSnapped;

    /// <summary>Boulder on the geyser, or null. A boulder keeps explorers off the geyser.</summary>
    public Boulder? Boulder
    {
        get;
        set
        {
            field = value;
            snapPeg.SetAvailable(value is null);
        }
    }

    /// <summary>Whether there is neither a boulder nor an explorer on the geyser.</summary>
    public bool IsFree => Boulder is null && snapPeg.AttachedItem is null;

    protected override void OnCreated()
    {
        emissionType = GameRandom.NextValue switch
        {
            <= .2f => SpaceBubble.EmissionType.Fart,
            <= .4f => SpaceBubble.EmissionType.Bubble,
            _ => SpaceBubble.EmissionType.Dust,
        };
        // Green puffs indicate a smelly geyser.
        if (emissionType == SpaceBubble.EmissionType.Fart) puff.StartColourChoices = [new Colour(0x9ED45C), new Colour(0xC4E88C)];
    }

    protected override void OnEnabled() => Restart(ref puffing, RandomEmit());

    IEnumerator<Wait> RandomEmit()
    {
        while (true)
        {
            yield return Wait.Seconds(GameRandom.Range(5, 8));
            if (game.IsActiveScene && Boulder is null) EmitPuff();
        }
    }

    void EmitPuff()
    {
        puff.Play();
        string sound = emissionType switch
        {
            SpaceBubble.EmissionType.Fart => "Mobbi_Farts",
            SpaceBubble.EmissionType.Bubble => "Bubble_Spawn",
            _ => "Dust_Particles",
        };
        Sound.RaiseEvent(sound, Transform);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (controller is not null && Boulder is not null) controller.BlowBoulder(this);
        else EmitDust();
    }

    void EmitDust()
    {
        if (emissionType == SpaceBubble.EmissionType.Fart) game.Astronaut.CallSmellyReaction();
        EmitPuff();
        if (emitting is not { IsRunning: true }) emitting = RunCoroutine(Emit(GameRandom.Range(4, EmissionLimit + 1)));
    }

    IEnumerator<Wait> Emit(int amount)
    {
        const float EmissionInterval = .2f;
        for (int i = 0; i < amount; i++)
        {
            bubbles[(int)emissionType].Copy(Transform, isActive: true);
            yield return Wait.Seconds(EmissionInterval);
        }
    }

    public void Burst() => burst.Play();

    protected override void OnUpdate()
    {
        bool isTaken = snapPeg.AttachedItem is not null;
        if (isTaken == isSnapped) return;
        isSnapped = isTaken;
        if (isTaken) updraft.Play();
        else updraft.Stop();
    }
}
