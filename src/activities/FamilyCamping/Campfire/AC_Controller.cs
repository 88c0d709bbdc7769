namespace Mobbi.FamilyCamping;

/// <summary>Controller of the campfire sub-scene. In the evening, the family eats fish, plays the guitar, sings and goes to bed.</summary>
public sealed class AC_Controller : CampingController<AC_Controller>
{
    /// <summary>Duration of the guitar song at the campfire, in seconds.</summary>
    public float songDurationTwinkleTwinkle = 38;

    public AC_Fisherman dad = null!;
    public AC_MobbiHuman mom = null!;
    public AC_MobbiHuman boy = null!;
    public AC_MobbiHuman girl = null!;
    public AC_Guitar guitar = null!;
    public AC_Campfire campfire = null!;
    public CampingTent tent = null!;
    public AC_Fish fishTemplate = null!;
    public AC_SnapPeg stool = null!;
    public AC_SnapPeg stump = null!;

    List<AC_MobbiHuman> humans = [];
    List<AC_MobbiHuman> guitarists = [];
    Cookout cookout = null!;
    Bedtime bedtime = null!;
    SingAlong singAlong = null!;

    public static class AudioId
    {
        public const string SquirrelSnore = "SquirrelSnore";
        public const string UkePrompt = "UkePrompt";
    }

    /// <summary>Whether the family is singing.</summary>
    public bool songTime => singAlong.IsInProgress;

    /// <summary>Figure that plays the guitar or is walking to it, or null.</summary>
    public AC_MobbiHuman? guitarist => singAlong.Guitarist;

    bool IsGuitarFree => stump.IsAvailableAndUnoccupied && guitar.IsOnStand && guitarist is null;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        foreach (var figure in guitarists.Where(IsFree)) figure.WaveAtWithDelay(MainCamera.Transform, delay: GameRandom.Range(0, 1f));
        campfire.HandleTimeOut();
        campfire.PlayCrackle();
    }

    public override void HandleTransitionAway()
    {
        guitarist?.StopGuitar();
        singAlong.CancelGuitarEvent();
        base.HandleTransitionAway();
        Sound.RaiseEvent("StopAllLoops", Transform);
    }

    public override void HandleTimeOut()
    {
        const float GuitarThreshold = .4f;
        const float FireThreshold = .75f;
        const float DadThreshold = .825f;
        float random = GameRandom.NextValue;
        if (random <= GuitarThreshold) guitar.HandleTimeOut();
        else if (random <= FireThreshold) PromptFireOrFish();
        else if (random <= DadThreshold && !dad.CastingOff && !dad.Fishing) dad.HandleTimeOut();
        else CharactersWave();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        guitarists = [boy, girl, mom];
        humans = [boy, girl, mom, dad];
        cookout = new(this, eaters: [boy, girl, mom]);
        bedtime = new(this);
        singAlong = new(this, guitarists);
        foreach (var figure in humans)
        {
            figure.OnBeginDragEvent += HandleHumanDragBegin;
            figure.OnDragEndEvent += HandleHumanDragEnd;
            figure.OnHandleTapEvent += HandleHumanTapEvent;
            figure.OnEatenEvent += HandleHumanEatenEvent;
            figure.OnPlayGuitarEvent += singAlong.HandlePlayGuitarEvent;
            figure.OnStopGuitarEvent += singAlong.HandleStopGuitarEvent;
        }
        guitar.OnHandleTapEvent += singAlong.HandleGuitarTap;
        guitar.OnBeginDragEvent += singAlong.HandleGuitarDragBegin;
        guitar.OnDragEndEvent += singAlong.HandleGuitarDragEnd;
        guitar.OnHandlePropDetach += _ => singAlong.CancelGuitarEvent();
        tent.OnTap += HandleTentTap;
        dad.OnPullCatchEvent += HandleFishPulledEvent;
        dad.OnKeepCatchEvent += HandleFishCaughtEvent;
    }

    protected override void OnStarted()
    {
        guitar.SetUp(guitarists);
        dad.SnapTo(stool);
        dad.DragLock = true;
        base.OnStarted();
    }

    /// <summary>Whether a figure has nothing to do, so that it can react to the player or to an event.</summary>
    internal bool IsFree(AC_MobbiHuman figure) => figure != guitarist && figure.IsIdle() && !figure.IsInTent && figure.HeldProp is null;

    void PromptFireOrFish()
    {
        if (cookout.Cooking is { } fish) fish.Signal();
        else campfire.HandleTimeOut();
    }

    void CharactersWave()
    {
        const float WaveProbability = .8f;
        foreach (var figure in humans.Where(static _ => GameRandom.Happens(WaveProbability)))
            After(GameRandom.Range(0, .3f), () =>
            {
                if (IsFree(figure)) figure.WaveAt(MainCamera.Transform);
            });
    }

    void HandleHumanTapEvent(AC_MobbiHuman figure)
    {
        ResetTimeout();
        bool isBusy = figure == dad || figure.IsEating || figure == guitarist;
        if (isBusy) figure.LookAtCameraBriefly();
        else if (figure == stump.Snapped && !songTime) singAlong.StartGuitarist(figure);
        else if (IsGuitarFree) singAlong.WalkGuitaristToStump(figure);
        else if (cookout.Cooking is { } fish && figure.ItemHoldParent is not null)
        {
            figure.Idle();
            cookout.GiveHumanFish(figure, fish);
        }
        else PlayRandomReaction(figure);
    }

    void PlayRandomReaction(AC_MobbiHuman figure)
    {
        const float BedThreshold = .5f;
        const float GreetThreshold = .7f;
        const float LaughThreshold = .9f;
        float random = GameRandom.NextValue;
        if (random < BedThreshold || songTime) bedtime.SendHumanToBed(figure);
        else if (random < GreetThreshold) figure.Greet();
        else if (random < LaughThreshold) figure.Laugh();
        else figure.Fart();
    }

    void HandleHumanDragBegin(AC_MobbiHuman figure)
    {
        CancelTimeout();
        if (figure == guitarist) singAlong.CancelGuitarEvent();
        figure.DetachProp();
    }

    void HandleHumanDragEnd(AC_MobbiHuman figure)
    {
        ResetTimeout();
        figure.DisableHolding = false;
        if (figure.SnappedPeg == tent.entrancePeg) bedtime.WalkIntoTent(figure);
        else if (songTime) figure.Sing();
    }

    static void HandleHumanEatenEvent(AC_MobbiHuman figure) => figure.FaceCamera(1);

    void HandleTentTap()
    {
        if (tent.IsOccupied)
        {
            ResetTimeout();
            bedtime.FetchFromBed(tent.Occupants[^1]);
        }
        else if (guitarists.Find(figure => figure != guitarist && !figure.IsEating && !figure.IsInTent) is { } sleeper)
            bedtime.SendHumanToBed(sleeper);
    }

    void HandleFishPulledEvent(AC_FishingCatch fishOnHook)
    {
        ResetTimeout();
        cookout.ClearFire();
    }

    void HandleFishCaughtEvent(AC_FishingCatch caughtFish)
    {
        ResetTimeout();
        cookout.CookNewFish();
    }
}
