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

    /// <summary>Character who is playing the guitar or walking to it, or null.</summary>
    public AC_MobbiHuman? guitarist => singAlong.Guitarist;

    bool IsGuitarFree => stump.IsAvailableAndUnoccupied && guitar.IsOnStand && guitarist is null;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        foreach (var human in guitarists.Where(IsFree)) human.WaveAtWithDelay(MainCamera.Transform, delay: GameRandom.Range(0, 1f));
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
        foreach (var human in humans)
        {
            human.OnBeginDragEvent += HandleHumanDragBegin;
            human.OnDragEndEvent += HandleHumanDragEnd;
            human.OnHandleTapEvent += HandleHumanTapEvent;
            human.OnEatenEvent += HandleHumanEatenEvent;
            human.OnPlayGuitarEvent += singAlong.HandlePlayGuitarEvent;
            human.OnStopGuitarEvent += singAlong.HandleStopGuitarEvent;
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

    /// <summary>Returns whether a character has nothing to do, and so can react to the player or to an event.</summary>
    internal bool IsFree(AC_MobbiHuman human) => human != guitarist && human.IsIdle() && !human.IsInTent && human.HeldProp is null;

    void PromptFireOrFish()
    {
        if (cookout.Cooking is { } fish) fish.Signal();
        else campfire.HandleTimeOut();
    }

    void CharactersWave()
    {
        const float WaveProbability = .8f;
        foreach (var human in humans.Where(static _ => GameRandom.Happens(WaveProbability)))
            After(GameRandom.Range(0, .3f), () =>
            {
                if (IsFree(human)) human.WaveAt(MainCamera.Transform);
            });
    }

    void HandleHumanTapEvent(AC_MobbiHuman human)
    {
        ResetTimeout();
        bool isBusy = human == dad || human.IsEating || human == guitarist;
        if (isBusy) human.LookAtCameraBriefly();
        else if (human == stump.Snapped && !songTime) singAlong.StartGuitarist(human);
        else if (IsGuitarFree) singAlong.WalkGuitaristToStump(human);
        else if (cookout.Cooking is { } fish && human.ItemHoldParent is not null)
        {
            human.Idle();
            cookout.GiveHumanFish(human, fish);
        }
        else PlayRandomReaction(human);
    }

    void PlayRandomReaction(AC_MobbiHuman human)
    {
        const float BedThreshold = .5f;
        const float GreetThreshold = .7f;
        const float LaughThreshold = .9f;
        float random = GameRandom.NextValue;
        if (random < BedThreshold || songTime) bedtime.SendHumanToBed(human);
        else if (random < GreetThreshold) human.Greet();
        else if (random < LaughThreshold) human.Laugh();
        else human.Fart();
    }

    void HandleHumanDragBegin(AC_MobbiHuman human)
    {
        CancelTimeout();
        if (human == guitarist) singAlong.CancelGuitarEvent();
        human.DetachProp();
    }

    void HandleHumanDragEnd(AC_MobbiHuman human)
    {
        ResetTimeout();
        human.DisableHolding = false;
        if (human.SnappedPeg == tent.entrancePeg) bedtime.WalkIntoTent(human);
        else if (songTime) human.Sing();
    }

    static void HandleHumanEatenEvent(AC_MobbiHuman human) => human.FaceCamera(1);

    void HandleTentTap()
    {
        if (tent.IsOccupied)
        {
            ResetTimeout();
            bedtime.FetchFromBed(tent.Occupants[^1]);
        }
        else if (guitarists.Find(human => human != guitarist && !human.IsEating && !human.IsInTent) is { } sleeper)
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
