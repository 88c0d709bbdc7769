namespace Mobbi.SummerAdventure;

/// <summary>Knows when the dancers on the vine are those of the panel, and celebrates it.</summary>
sealed class CongaVineSceneController : AbstractSceneController<CongaVineSceneController>
{
    const float JumpOffVineDelay = 3;
    const float EndCelebrationDelay = 3;
    const float WobbleDelay = .3f;
    const float JumpOffDelay = .3f;

    // Units beyond the left edge of the picture.
    const float OffscreenMargin = 2.5f;

    public CongaLine congaLine = null!;
    public CongaVineUIPanelController congaVineUIPanelController = null!;
    public VineController vineController = null!;
    public VineRenderer vineRenderer = null!;

    /// <summary>Where those run who are not needed.</summary>
    public Transform offScreenPosition = null!;

    public CelebrationConfetti confettiController = null!;
    public List<FishShoal> fishShoals = [];

    /// <summary>A stump and the top of the slide: dancers may be put there.</summary>
    public List<AttachPoint> sharedSceneAttachPoints = [];

    public bool IsCelebrating { get; private set; }

    /// <summary>The view has arrived, and has not left since.</summary>
    public bool IsTransitionComplete { get; private set; }

    public static class AudioID
    {
        public const string CE_KidsCheer = "kids_cheer";
        public const string CE_Fireworks = "fireworks_short_01";
        public const string CE_VineBounce = "vine_bounce";
        public const string CE_SlideDown = "sa_slide_down";
        public const string SG_SlideBoing = "sfx_sa_boing";
        public const string CE_UIAppear = "item_appear";
        public const string CE_UIDisappear = "default_jump";
    }

    CongaPattern Pattern => congaVineUIPanelController.Pattern;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        IsTransitionComplete = true;
        congaVineUIPanelController.RevealUI(.75f);
        OffscreenMarker.PlaceLeft(offScreenPosition, OffscreenMargin);
        foreach (var shoal in fishShoals) shoal.StartFading();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        IsTransitionComplete = false;
        vineRenderer.ResetVine();
        congaVineUIPanelController.HideUI(.3f);
    }

    public override void HandleTimeOut() => congaVineUIPanelController.HandleTimeout();

    public void PlaySoundGroup(string name)
    {
        if (IsActiveScene) Sound.Play(name);
    }

    /// <summary>Everybody in the line gets a fright.</summary>
    public void JumpScareAnimals()
    {
        foreach (var animal in congaLine.CongaLineAnimals) animal.Freak();
    }

    /// <summary>
    /// Where somebody belongs who is tapped: behind the last one if he is the next of the pattern, else at the first free point.
    /// </summary>
    public VineAttachPoint? FindPointFor(CongaAnimal animal)
    {
        var points = vineController.attachPoints;
        var vine = vineController.Ids;
        if (points[^1].IsAvailable && Pattern.IsInOrder(vine) && Pattern.NextAfter(vine) == animal.animalID
            && points[points.FindLastIndex(static point => point.Attached is not null) + 1] is { IsAvailable: true } next) return next;
        return points.Find(static point => point.IsAvailable);
    }

    public bool IsWellPlaced(VineAttachPoint point) => Pattern.IsWellPlaced(vineController.Ids, vineController.attachPoints.IndexOf(point));

    public void CheckLevelComplete()
    {
        if (IsCelebrating || vineController.Animals.Any(static animal => animal.IsDragging) || !Pattern.IsComplete(vineController.Ids))
            return;
        IsCelebrating = true;
        foreach (var animal in vineController.Animals) animal.IsTouchable = false;
        vineController.ReserveRemainingAttachPoints();
        Run(Celebrate());
    }

    protected override void OnStarted()
    {
        congaVineUIPanelController.SetLevelSolution();
        congaLine.CreateAnimalsCongaLine();
        congaVineUIPanelController.CheckForOnBoarding();
        base.OnStarted();
    }

    // It goes on to its end also if the child leaves, and whoever comes back finds the next pattern.
    IEnumerator<Wait> Celebrate()
    {
        confettiController.RevealConfetti();
        PlayAudio(AudioID.CE_KidsCheer);
        PlayAudio(AudioID.CE_Fireworks);
        foreach (var animal in congaLine.CongaLineAnimals)
        {
            animal.IsTouchable = false;
            After(Chance.Range(0, .4f), () => animal.TrySetState(new CongaMoves.CongaAnimalCelebratingState()));
        }
        congaVineUIPanelController.RevealUI(.6f);
        Run(WobbleVine());
        yield return Wait.Seconds(JumpOffVineDelay);
        congaVineUIPanelController.HideUI(.3f);
        foreach (var animal in Shuffled(vineController.Animals))
        {
            var point = animal.AttachPoint!;
            animal.JumpOffVine();
            point.ReserveFor(animal);
            yield return Wait.Seconds(JumpOffDelay);
        }
        yield return Wait.Seconds(EndCelebrationDelay);
        IsCelebrating = false;
        congaVineUIPanelController.NewLevelSolution();
    }

    IEnumerator<Wait> WobbleVine()
    {
        while (vineController.Animals.Any())
        {
            foreach (var animal in Shuffled(vineController.Animals))
            {
                if (animal.AttachPoint is { } point) vineRenderer.InteractionPoint(point.Transform.Position);
                yield return Wait.Seconds(WobbleDelay);
            }
            yield return Wait.Frame;
        }
    }

    static List<CongaAnimal> Shuffled(IEnumerable<CongaAnimal> animals)
    {
        List<CongaAnimal> all = [.. animals];
        Chance.Shuffle(all);
        return all;
    }
}
