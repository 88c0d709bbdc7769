namespace Mobbi.RescueAdventure;

/// <summary>
/// A cat sits in a tree, and the child builds it a staircase of pillars. When it is down, a dog chases it up again, the staircase sinks
/// into the ground, and the next one may be longer.
/// </summary>
public sealed class CatRescueGameController : AbstractSceneController<CatRescueGameController>
{
    /// <summary>Of each round: how many bases, and how many pillars too many. All later ones are like the last.</summary>
    static readonly (int Bases, int Distractors)[] rounds = [(1, 0), (2, 0), (3, 0), (3, 1), (4, 0), (4, 1), (5, 0)];

    /// <summary>No pillar is higher.</summary>
    const int MaxPillarHeight = 5;

    /// <summary>How large pictures are in the cloud, when there is room.⧉2</summary>
    const float SingleIconSize = 1.3f;
    const float PairIconSize = 1.25f;

    /// <summary>Units a second in which old pillars sink, and how much deeper than they are high.⧉2</summary>
    const float SinkSpeed = 2.5f;
    const float ExtraSinkDepth = .25f;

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

    /// <summary>Asleep, to be copied: a pillar, and what shows where one is wanted.⧉2</summary>
    public SceneObject pillarTemplate = null!;
    public SceneObject baseMarker = null!;

    /// <summary>The first round whose bases stand on bricks of their own.</summary>
    public int maxRounds = 7;

    Coroutine? building;
    Coroutine? dogIntro;
    int builtRound = -1;

    /// <summary>Those that still wait for their pillar, the highest first.</summary>
    public List<StackedBricksPillar> ActiveBases { get; } = [];

    public List<StackedBricksPillar> AllBases { get; } = [];

    public List<StackedBricksPillar> DraggablePillars { get; } = [];

    /// <summary>Counted from 0; -1 before the first.</summary>
    public int RoundNo { get; private set; } = -1;

    public bool IsRoundComplete => ActiveBases.Count == 0;

    /// <summary>Where pillars are carried: one unit before the tree.</summary>
    public Plane DraggingPlane => DragPlane.Through(growingTree.Transform.Position.Add(z: -1));

    public static int GetBasesCountPerRound(int round) => rounds[Math.Clamp(round, 0, rounds.Length - 1)].Bases;

    public override void HandleTimeOut() { }

    /// <summary>Whoever comes back finds the round as it was, with the cat on the tree. One that was won makes room for the next.</summary>
    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        if (RoundNo < 0) return;
        cat.Rest();
        kid.Rest();
        growingTree.SetTier(GetBasesCountPerRound(RoundNo));
        if (!IsRoundComplete) return;
        RoundNo = builtRound + 1;
        Clear();
        BuildRound();
    }

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        cloudMenuController.wobbleControllerChangingMenu.OnTransitionComplete();
        if (RoundNo < 0)
        {
            cat.WelcomeIntro();
            kid.WelcomeIntro();
        }
        Restart(ref dogIntro, DogDelay());
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        CameraEffects.Instance.OrNull()?.ResetCamera();
        dogIntro?.Stop();
        building?.Stop();
    }

    /// <summary>The dog has chased the cat up.</summary>
    public void NextRound()
    {
        RoundNo++;
        Restart(ref building, SinkAndBuild());
    }

    public void CorrectDrag(StackedBricksPillar basePillar, StackedBricksPillar draggedPillar)
    {
        draggedPillar.Transform.Position = basePillar.Top;
        ActiveBases.Remove(basePillar);
        basePillar.AttachedPillar = draggedPillar;
        basePillar.Tier = basePillar.TargetTier;
        cat.CorrectDrag();
        aSource.PlayOneShot(correctClip);
        if (IsRoundComplete) aSource.PlayOneShot(correctSequence);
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
        // It may just have begun the next round.
        building?.Stop();
    }

    /// <summary>The cat had better look out.</summary>
    IEnumerator<Wait> DogDelay()
    {
        yield return Wait.Seconds(1.5f);
        if (RoundNo < 0) cat.FreakOut(Transform);
        yield return Wait.Seconds(.5f);
        dog.ChaseCatUpTheTree(isGreeting: RoundNo >= 0);
    }

    IEnumerator<Wait> SinkAndBuild()
    {
        cloudMenuController.Clear();
        kid.ResetPosition(GetBasesCountPerRound(RoundNo), growingTree.Transform);
        growingTree.SetTier(GetBasesCountPerRound(RoundNo));
        if (AllBases.Count > 0)
        {
            float longest = 0;
            foreach (var pillar in AllBases.Concat(AllBases.Select(static pillar => pillar.AttachedPillar).OfType<StackedBricksPillar>()))
            {
                float way = pillar.Top.Y - growingTree.Transform.Position.Y + ExtraSinkDepth;
                float seconds = way / SinkSpeed;
                var from = pillar.Transform.Position;
                longest = MathF.Max(longest, seconds);
                Over(seconds, progress => pillar.Transform.Position = from.Add(y: -way * progress));
            }
            yield return Wait.Seconds(longest);
        }
        Clear();
        BuildRound();
    }

    void Clear()
    {
        cloudMenuController.Clear();
        foreach (var pillar in AllBases.Concat(DraggablePillars)) pillar.Object.Destroy();
        AllBases.Clear();
        ActiveBases.Clear();
        DraggablePillars.Clear();
    }

    void BuildRound()
    {
        builtRound = RoundNo;
        var (basesCount, distractorsCount) = rounds[Math.Clamp(RoundNo, 0, rounds.Length - 1)];
        bool onBricks = RoundNo >= maxRounds;
        growingTree.SetTier(basesCount);
        kid.ResetPosition(basesCount, growingTree.Transform);
        var foot = growingTree.Transform.Position;
        for (int j = 0; j < basesCount; j++)
        {
            int target = basesCount - j;
            int own = onBricks ? Chance.Range(0, target) : 0;
            float sideOffset = Grid.PegSpacing * ((basesCount > 3 ? 5 : 4) * .5f + j * 1.2f);
            var pillar = Generate(own);
            pillar.Transform.Position = foot.Add(x: -sideOffset);
            pillar.TargetTier = target;
            pillar.Object.IsActive = true;
            pillar.Object.Animate("Appear");
            var marker = baseMarker.Copy(pillar.Transform, isActive: true);
            marker.Transform.SetLocal(new(0, own * Grid.Layer, 0), Quaternion.Identity, Vector3.One);
            marker.Require<BlockBaseController>().parentStack = pillar;
            ActiveBases.Add(pillar);
            AllBases.Add(pillar);
            AddMenuPillar(target - own);
        }
        for (int i = 1; i <= distractorsCount; i++) AddMenuPillar(Math.Min(basesCount + i, MaxPillarHeight));
        cloudMenuController.ShuffleMenuElements();
        cloudMenuController.IncreaseMenuElementsSize(basesCount == 1 ? SingleIconSize : basesCount == 2 ? PairIconSize : 1);
    }

    void AddMenuPillar(int height)
    {
        var pillar = Generate(height);
        DraggablePillars.Add(pillar);
        cloudMenuController.CreateNewMenuElement(pillar);
    }

    StackedBricksPillar Generate(int segmentsCount)
    {
        var pillar = pillarTemplate.Copy().Require<StackedBricksPillar>();
        pillar.Build(segmentsCount, Chance.Range(0, CatToys.Colours.Count));
        return pillar;
    }
}
