namespace Mobbi.SummerAdventure;

/// <summary>Conga line sub-scene controller. Starts the celebration when the dancers on the vine match the pattern on the panel.</summary>
sealed class CongaVineSceneController : AbstractSceneController<CongaVineSceneController>
{
    /// <summary>Delay between the start of the celebration and the first dancer's jump off the vine, in seconds.</summary>
    const float JumpOffVineDelay = 3;

    /// <summary>Delay between the last dancer's jump off the vine and the next pattern, in seconds.</summary>
    const float EndCelebrationDelay = 3;

    const float WobbleDelay = .3f;

    /// <summary>Interval between the dancers' jumps off the vine, in seconds.</summary>
    const float JumpOffDelay = .3f;

    /// <summary>Distance of <see cref="offScreenPosition"/> from the left edge of the screen, in units.</summary>
    const float OffscreenMargin = 2.5f;

    public CongaLine congaLine = null!;
    public CongaVineUIPanelController congaVineUIPanelController = null!;
    public VineController vineController = null!;
    public VineRenderer vineRenderer = null!;

    /// <summary>Off-screen target for dancers that have left the line or the vine.</summary>
    public Transform offScreenPosition = null!;

    public CelebrationConfetti confettiController = null!;
    public List<FishShoal> fishShoals = [];

    /// <summary>Attach points for dancers on the stump and at the top of the slide.</summary>
    public List<AttachPoint> sharedSceneAttachPoints = [];

    public bool IsCelebrating { get; private set; }

    /// <summary>Whether the camera has arrived at the sub-scene and has not left it again.</summary>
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

    /// <summary>Startles all dancers in the conga line when the crocodile bites.</summary>
    public void JumpScareAnimals()
    {
        foreach (var animal in congaLine.CongaLineAnimals) animal.Freak();
    }

    /// <summary>
    /// Returns the attach point on the vine for a tapped dancer to jump to, or null if the vine is full. A dancer that continues the
    /// pattern goes to the right of the others; any other dancer goes to the first free point.
    /// </summary>
    public VineAttachPoint? FindPointFor(CongaAnimal animal)
    {
        var points = vineController.attachPoints;
        var animalIds = vineController.GetAnimalIds();
        bool isNextInPattern = Pattern.IsInOrder(animalIds) && Pattern.GetNextAnimal(animalIds) == animal.animalID;
        if (isNextInPattern && points[^1].IsAvailable)
        {
            int lastOccupied = points.FindLastIndex(static point => point.Attached is not null);
            var nextPoint = points[lastOccupied + 1];
            if (nextPoint.IsAvailable) return nextPoint;
        }
        return points.Find(static point => point.IsAvailable);
    }

    public bool IsWellPlaced(VineAttachPoint point) =>
        Pattern.IsWellPlaced(vineController.GetAnimalIds(), vineController.attachPoints.IndexOf(point));

    public void CheckLevelComplete()
    {
        if (!IsCelebrating && IsVineComplete()) StartCelebration();
    }

    protected override void OnStarted()
    {
        congaVineUIPanelController.SetLevelSolution();
        congaLine.CreateAnimalsCongaLine();
        congaVineUIPanelController.CheckForOnBoarding();
        base.OnStarted();
    }

    bool IsVineComplete() =>
        !vineController.Animals.Any(static animal => animal.IsDragging) && Pattern.IsComplete(vineController.GetAnimalIds());

    void StartCelebration()
    {
        IsCelebrating = true;
        foreach (var animal in vineController.Animals) animal.IsTouchable = false;
        vineController.ReserveRemainingAttachPoints();
        RunCoroutine(Celebrate());
    }

    // Celebrates the completed pattern. The celebration continues even if the player leaves the sub-scene, so that there is a new pattern
    // when the player returns.
    IEnumerator<Wait> Celebrate()
    {
        confettiController.RevealConfetti();
        PlayAudio(AudioID.CE_KidsCheer);
        PlayAudio(AudioID.CE_Fireworks);
        foreach (var animal in congaLine.CongaLineAnimals)
        {
            animal.IsTouchable = false;
            After(GameRandom.Range(0, .4f), () => animal.TrySetState(new CongaAnimalCelebratingState()));
        }
        congaVineUIPanelController.RevealUI(.6f);
        RunCoroutine(WobbleVine());
        yield return Wait.Seconds(JumpOffVineDelay);
        congaVineUIPanelController.HideUI(.3f);
        foreach (var animal in Shuffle(vineController.Animals))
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
            foreach (var animal in Shuffle(vineController.Animals))
            {
                if (animal.AttachPoint is { } point) vineRenderer.InteractionPoint(point.Transform.Position);
                yield return Wait.Seconds(WobbleDelay);
            }
            yield return Wait.NextFrame;
        }
    }

    static List<CongaAnimal> Shuffle(IEnumerable<CongaAnimal> animals)
    {
        List<CongaAnimal> shuffled = [.. animals];
        GameRandom.Shuffle(shuffled);
        return shuffled;
    }
}
