namespace Mobbi.SpaceExplorers;

/// <summary>
/// Component for a geyser that emits puffs from time to time, and dust, bubbles or gas when tapped. An explorer can float above it. In a
/// <see cref="GeyserController">group of geysers</see>, a tap blows the boulder on the geyser over to a free one.
/// </summary>
public sealed class Geyser : Component, IPointerClick
{
    /// <summary>Maximum number of bubbles that the geyser emits per tap.</summary>
    const int EmissionLimit = 10;

    public PlanetMissionController game = null!;

    /// <summary>Prefabs of the bubbles, dust puffs and gas clouds, indexed by <see cref="SpaceBubble.EmissionType"/>.</summary>
    public SceneObject[] bubbles = [];

    public ParticleSystem puff = null!;
    public ParticleSystem burst = null!;
    public ParticleSystem updraft = null!;
    public BaseSnapPeg snapPeg = null!;

    /// <summary>Controller of the group of geysers that this geyser belongs to, or null.</summary>
    public GeyserController? controller;

    SpaceBubble.EmissionType emissionType;
    Coroutine? emitting;
    Coroutine? puffing;
    bool isSnapped;

    /// <summary>Boulder on the geyser, or null. While there is a boulder, no explorer can be placed on the geyser.</summary>
    public Boulder? Boulder
    {
        get;
        set
        {
            field = value;
            snapPeg.SetAvailable(value is null);
        }
    }

    /// <summary>Whether the geyser is free: there is neither a boulder nor an explorer on it.</summary>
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
