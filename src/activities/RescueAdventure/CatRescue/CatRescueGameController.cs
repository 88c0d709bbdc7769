namespace Mobbi.RescueAdventure;

/// <summary>
/// Cat rescue scene controller. The player builds a staircase of pillars for a cat stuck in a tree. When the cat is down, a dog chases it
/// up the tree again, the staircase sinks into the ground, and the next round begins.
/// </summary>
public sealed class CatRescueGameController : AbstractSceneController<CatRescueGameController>
{
    public GrowingTree growingTree = null!;

    public CloudMenuController cloudMenuController = null!;

    public CatRescueCat cat = null!;

    public CatRescueKid kid = null!;

    public CatRescueDog dog = null!;

    public SoundSource aSource = null!;

    public SoundClip correctClip = null!;
    public SoundClip incorrectClip = null!;
    public SoundClip correctSequence = null!;
    public SoundClip blockCreatedClip = null!;

    /// <summary>Prefab of the staircase bases and pillars, kept inactive in the scene.</summary>
    public SceneObject pillarTemplate = null!;

    /// <summary>Prefab of the marker on top of a staircase base, kept inactive in the scene.</summary>
    public SceneObject baseMarker = null!;

    /// <summary>Index of the first round in which staircase bases may already have bricks.</summary>
    public int maxRounds = 7;

    readonly StaircaseBuilder staircase;
    readonly StaircaseRemoval removal;
    Coroutine? roundConstruction;
    Coroutine? dogIntro;
    int lastBuiltRound = -1;

    public CatRescueGameController()
    {
        staircase = new(this);
        removal = new(this);
    }

    /// <summary>Staircase bases without a pillar from the player, from highest to lowest.</summary>
    public List<StackedBricksPillar> ActiveBases { get; } = [];

    /// <summary>Next staircase base for the player to build on, or null if the staircase is complete.</summary>
    public StackedBricksPillar? NextBase => ActiveBases.Count > 0 ? ActiveBases[0] : null;

    public List<StackedBricksPillar> AllBases { get; } = [];

    /// <summary>Pillars for the player to drag out of the cloud menu, including those already placed.</summary>
    public List<StackedBricksPillar> DraggablePillars { get; } = [];

    /// <summary>Index of the current round, or -1 before the first round.</summary>
    public int RoundNo { get; private set; } = -1;

    public bool IsRoundComplete => ActiveBases.Count == 0;

    /// <summary>Vertical plane in which the player drags pillars, one unit in front of the tree.</summary>
    public Plane DraggingPlane => DragPlane.CreateThrough(growingTree.Transform.Position.Add(z: -1));

    /// <summary>Whether the first round has not started yet, because the cat and the kid are still being introduced.</summary>
    public bool IsBeforeFirstRound => RoundNo < 0;

    /// <summary>Returns the number of staircase bases in a round.</summary>
    /// <param name="round">Index of the round.</param>
    public static int GetBasesCountPerRound(int round) => CatRescueRound.Get(round).Bases;

    public override void HandleTimeOut() { }

    /// <summary>Restores the current round with the cat in the tree, or starts the next one if the round was complete.</summary>
    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        if (IsBeforeFirstRound) return;
        // If the player left during a hug, the dog has come in the meantime.
        dog.Hide();
        cat.PlaceOnTree();
        kid.PlaceAtHome();
        growingTree.SetTier(GetBasesCountPerRound(RoundNo));
        if (!IsRoundComplete)
        {
            kid.StartWorrying();
            return;
        }
        RoundNo = lastBuiltRound + 1;
        cloudMenuController.Clear();
        ReplaceStaircase();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        cloudMenuController.HandleTransitionInComplete();
        if (IsBeforeFirstRound)
        {
            cat.WelcomeIntro();
            kid.WelcomeIntro();
        }
        Restart(ref dogIntro, DogDelay());
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
        dogIntro?.Stop();
        roundConstruction?.Stop();
    }

    /// <summary>Starts the next round with a new staircase to build. Called when the dog has chased the cat up the tree.</summary>
    public void NextRound()
    {
        RoundNo++;
        Restart(ref roundConstruction, SinkAndReplaceStaircase());
    }

    public void AddBase(StackedBricksPillar pillar)
    {
        ActiveBases.Add(pillar);
        AllBases.Add(pillar);
    }

    /// <summary>Reserves a base for a pillar that is flying there by itself, so that the player cannot build on it.</summary>
    public void ReserveBase(StackedBricksPillar pillar) => ActiveBases.Remove(pillar);

    /// <summary>Places a dragged pillar on a matching staircase base and rewards the player.</summary>
    public void CorrectDrag(StackedBricksPillar basePillar, StackedBricksPillar draggedPillar)
    {
        draggedPillar.Transform.Position = basePillar.Top;
        ActiveBases.Remove(basePillar);
        basePillar.AttachedPillar = draggedPillar;
        basePillar.Tier = basePillar.TargetTier;
        cat.CorrectDrag();
        aSource.PlayOneShot(correctClip);
        // Other pillars may still be flying to their bases.
        bool isStaircaseComplete = AllBases.TrueForAll(static pillar => pillar.AttachedPillar is not null);
        if (isStaircaseComplete) aSource.PlayOneShot(correctSequence);
    }

    public void IncorrectDrag()
    {
        cat.IncorrectDrag();
        aSource.PlayOneShot(incorrectClip);
    }

    public void BlockAudio() => aSource.PlayOneShot(blockCreatedClip);

    protected override void Prepare()
    {
        dog.Hide();
        // The introduction starts again, and the cat may have fled up the tree after the player has left.
        if (IsBeforeFirstRound)
        {
            cat.PlaceBesideKid();
            kid.ReleaseExpression();
        }
        // Stops the coroutine that builds the staircase, because a round may have begun just before the player left the sub-scene.
        roundConstruction?.Stop();
    }

    /// <summary>Coroutine that brings in the dog after a delay. Before the first round, the cat first gets a fright.</summary>
    IEnumerator<Wait> DogDelay()
    {
        yield return Wait.Seconds(1.5f);
        if (IsBeforeFirstRound) cat.FreakOut(Transform);
        yield return Wait.Seconds(.5f);
        dog.ChaseCatUpTheTree(isGreeting: !IsBeforeFirstRound);
    }

    IEnumerator<Wait> SinkAndReplaceStaircase()
    {
        cloudMenuController.Clear();
        // The kid already walks to its new position while the old staircase sinks.
        int basesCount = GetBasesCountPerRound(RoundNo);
        kid.ResetPosition(basesCount, growingTree.Transform);
        growingTree.SetTier(basesCount);
        if (AllBases.Count > 0)
        {
            float sinkTime = removal.GetDuration();
            removal.Begin();
            yield return Wait.Seconds(sinkTime);
        }
        ReplaceStaircase();
    }

    void ReplaceStaircase()
    {
        lastBuiltRound = RoundNo;
        DestroyPillars();
        staircase.Build(CatRescueRound.Get(RoundNo));
    }

    void DestroyPillars()
    {
        foreach (var pillar in AllBases.Concat(DraggablePillars)) pillar.Object.Destroy();
        AllBases.Clear();
        ActiveBases.Clear();
        DraggablePillars.Clear();
    }
}
