namespace Mobbi.RescueAdventure;

/// <summary>Removes the staircase of a completed round by making it sink into the ground.</summary>
sealed class StaircaseRemoval(CatRescueGameController game)
{
    /// <summary>Speed at which the pillars sink, in units per second.</summary>
    const float SinkSpeed = 2.5f;

    /// <summary>Final depth of a pillar's top below the ground, in units.</summary>
    const float ExtraSinkDepth = .25f;

    /// <summary>All pillars of the staircase: its bases, followed by the pillars that the player has placed on them.</summary>
    IEnumerable<StackedBricksPillar> Pillars =>
        [.. game.AllBases, .. game.AllBases.Select(static pillar => pillar.AttachedPillar).OfType<StackedBricksPillar>()];

    /// <summary>Returns the duration of the whole animation, in seconds. The highest pillar takes the longest to sink.</summary>
    public float GetDuration() => Pillars.Max(GetSinkTime);

    public void Begin()
    {
        foreach (var pillar in Pillars) Sink(pillar);
    }

    void Sink(StackedBricksPillar pillar)
    {
        float depth = GetSinkDepth(pillar);
        var startPosition = pillar.Transform.Position;
        game.Over(GetSinkTime(pillar), progress => pillar.Transform.Position = startPosition.Add(y: -depth * progress));
    }

    float GetSinkTime(StackedBricksPillar pillar) => GetSinkDepth(pillar) / SinkSpeed;

    float GetSinkDepth(StackedBricksPillar pillar) => pillar.Top.Y - game.growingTree.Transform.Position.Y + ExtraSinkDepth;
}
