namespace Mobbi.SpaceExplorers;

/// <summary>
/// Puffs now and then, and blows out dust, bubbles or something that smells when it is tapped. Whoever is put on it floats. In a
/// <see cref="GeyserController">row</see> it blows its boulder over to a free one.
/// </summary>
public sealed class Geyser : Component, IPointerClick
{
    /// <summary>How many things may hang in the air above it.</summary>
    const int EmissionLimit = 10;

    public PlanetMissionController game = null!;

    /// <summary>One for each <see cref="SpaceBubble.EmissionType"/>.</summary>
    public SceneObject[] bubbles = [];

    public ParticleSystem puff = null!;
    public ParticleSystem burst = null!;
    public ParticleSystem updraft = null!;
    public BaseSnapPeg snapPeg = null!;

    /// <summary>Those in a row have one.</summary>
    public GeyserController? row;

    SpaceBubble.EmissionType emission;
    Coroutine? emitting;
    Coroutine? puffing;
    bool isSnapped;

    /// <summary>While one lies on it, nobody else sits there.</summary>
    public Boulder? Boulder
    {
        get;
        set
        {
            field = value;
            snapPeg.SetAvailable(value is null);
        }
    }

    /// <summary>There is room for a boulder.</summary>
    public bool IsFree => Boulder is null && snapPeg.AttachedItem is null;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (row is not null && Boulder is not null) row.Blow(this);
        else EmitDust();
    }

    public void Burst() => burst.Play();

    protected override void OnCreated()
    {
        emission = Chance.Value switch
        {
            <= .2f => SpaceBubble.EmissionType.Fart,
            <= .4f => SpaceBubble.EmissionType.Bubble,
            _ => SpaceBubble.EmissionType.Dust,
        };
        // One sees what one is in for.
        if (emission == SpaceBubble.EmissionType.Fart) puff.StartColours = [new Colour(0x9ED45C), new Colour(0xC4E88C)];
    }

    protected override void OnEnabled() => Restart(ref puffing, RandomEmit());

    protected override void OnUpdate()
    {
        bool isTaken = snapPeg.AttachedItem is not null;
        if (isTaken == isSnapped) return;
        isSnapped = isTaken;
        if (isTaken) updraft.Play();
        else updraft.Stop();
    }

    IEnumerator<Wait> RandomEmit()
    {
        for (;; )
        {
            yield return Wait.Seconds(Chance.Range(5, 8));
            if (!game.IsActiveScene || Boulder is not null) continue;
            Puff();
        }
    }

    void EmitDust()
    {
        if (emission == SpaceBubble.EmissionType.Fart) game.Astronaut.CallSmellyReaction();
        Puff();
        if (emitting is not { IsRunning: true }) emitting = Run(Emit(Chance.Range(4, EmissionLimit + 1)));
    }

    void Puff()
    {
        puff.Play();
        Sound.Fire(emission switch
        {
            SpaceBubble.EmissionType.Fart => "Mobbi_Farts",
            SpaceBubble.EmissionType.Bubble => "Bubble_Spawn",
            _ => "Dust_Particles",
        }, Transform);
    }

    IEnumerator<Wait> Emit(int amount)
    {
        for (int i = 0; i < amount; i++)
        {
            bubbles[(int)emission].Copy(Transform, isActive: true);
            yield return Wait.Seconds(.2f);
        }
    }
}
