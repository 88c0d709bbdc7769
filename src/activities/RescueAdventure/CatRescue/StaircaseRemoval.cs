namespace Mobbi.RescueAdventure;

/// <summary>Sinks the staircase into the ground at the end of a round.</summary>
sealed class StaircaseRemoval(CatRescueGameController game)
{
    /// <summary>Speed at which the pillars sink, in units per second.</summary>
    const float SinkSpeed = 2.5f;

    /// <summary>Final depth of the pillar tops below the ground, in units.</summary>
    const float ExtraSinkDepth = .25f;

    /// <summary>All pillars of the staircase: the bases, followed by the pillars placed on them.</summary>
    IEnumerable<StackedBricksPillar> Pillars =>
        [.. game.AllBases, .. game.AllBases.Select(static pillar => pillar.AttachedPillar).OfType<StackedBricksPillar>()];

    /// <summary>Returns how long the staircase takes to sink, in seconds. This depends on the highest pillar.</summary>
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
