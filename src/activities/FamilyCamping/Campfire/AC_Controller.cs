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
    Coroutine? songRoutine;

    public static class AudioId
    {
        public const string SquirrelSnore = "SquirrelSnore";
        public const string UkePrompt = "UkePrompt";
    }

    /// <summary>Whether the family is singing.</summary>
    public bool songTime { get; private set; }

    /// <summary>Figure that plays the guitar or is walking to it, or null.</summary>
    public AC_MobbiHuman? guitarist { get; private set; }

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
        CancelGuitarEvent();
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
        foreach (var figure in humans)
        {
            figure.OnBeginDragEvent += HandleHumanDragBegin;
            figure.OnDragEndEvent += HandleHumanDragEnd;
            figure.OnHandleTapEvent += HandleHumanTapEvent;
            figure.OnEatenEvent += HandleHumanEatenEvent;
            figure.OnPlayGuitarEvent += HandlePlayGuitarEvent;
            figure.OnStopGuitarEvent += HandleStopGuitarEvent;
        }
        guitar.OnHandleTapEvent += HandleGuitarTap;
        guitar.OnBeginDragEvent += HandleGuitarDragBegin;
        guitar.OnDragEndEvent += HandleGuitarDragEnd;
        guitar.OnHandlePropDetach += HandlePropDetatch;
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
        else if (figure == stump.Snapped && !songTime) StartGuitarist(figure);
        else if (stump.IsAvailableAndUnoccupied && guitar.IsOnStand && guitarist is null) WalkGuitaristToStump(figure);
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
        if (figure == guitarist) CancelGuitarEvent();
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

    void HandleGuitarTap(AC_MobbiProp prop)
    {
        ResetTimeout();
        // If a figure is already playing the guitar, the song continues.
        if (!guitar.IsOnStand) guitar.Transform.Wobble();
        else if (stump.Snapped is { } seated) StrumAndCall(seated, StartGuitarist);
        else CallGuitarist();

        void CallGuitarist()
        {
            var player = guitarist ?? guitarists.Where(IsFree).RandomElement();
            if (player is null) guitar.Signal();
            else StrumAndCall(player, WalkGuitaristToStump);
        }

        void StrumAndCall(AC_MobbiHuman player, Action<AC_MobbiHuman> call)
        {
            Sound.RaiseEvent(AudioId.UkePrompt, guitar.Transform);
            call(player);
        }
    }

    void HandleGuitarDragBegin(AC_MobbiProp prop)
    {
        CancelTimeout();
        guitarist?.Idle();
        // The drag has stopped a guitarist who was still on the way to the guitar, so another one can be called.
        if (!songTime) guitarist = null;
    }

    void HandleGuitarDragEnd(AC_MobbiProp prop)
    {
        ResetTimeout();
        var holder = humans.Find(figure => figure.HeldProp == guitar);
        if (holder is not null && !songTime) StartSong(holder);
    }

    void HandlePropDetatch(AC_MobbiProp prop) => CancelGuitarEvent();

    void WalkGuitaristToStump(AC_MobbiHuman figure)
    {
        guitarist = figure;
        figure.WalkTo(stump.Transform.Position, stoppingDistance: 1, SitDown, alwaysDo: VerifyGuitarist);

        void SitDown()
        {
            if (figure != guitarist) return;
            bool isSeatFree = figure.HopTo(stump, GiveGuitaristGuitar);
            if (!isSeatFree) guitarist = null;
        }
    }

    // Clears <see cref="guitarist"/> if the figure has taken another object in the meantime.
    void VerifyGuitarist()
    {
        if (guitarist is { HeldProp: not (null or AC_Guitar) }) guitarist = null;
    }

    void StartGuitarist(AC_MobbiHuman player)
    {
        guitarist = player;
        GiveGuitaristGuitar();
    }

    void GiveGuitaristGuitar()
    {
        VerifyGuitarist();
        // Do not use ItemHoldParent here: it is null for a few seconds after a wave, and the guitarist would wait on the stump in vain.
        if (guitarist is not { HeldProp: null, holdProp: { } hand } player) return;
        guitar.SnapTo(hand.Position, hand.Rotation, StartPlaying);

        void StartPlaying()
        {
            if (player != guitarist || player.HeldProp is not null)
            {
                guitar.SnapToOriginalPosition();
                return;
            }
            player.AttachProp(guitar, hand);
            StartSong(player);
        }
    }

    void StartSong(AC_MobbiHuman player)
    {
        // The player may have left the campfire while dragging the guitar or a figure.
        if (IsActiveScene) Restart(ref songRoutine, PlayGuitarRoutine(player));
        else player.DetachProp();
    }

    IEnumerator<Wait> PlayGuitarRoutine(AC_MobbiHuman player)
    {
        player.PlayGuitar();
        yield return Wait.Seconds(songDurationTwinkleTwinkle);
        songRoutine = null;
        player.StopGuitar();
    }

    void HandlePlayGuitarEvent(AC_MobbiHuman player)
    {
        CancelTimeout();
        guitarist = player;
        songTime = true;
        CampingMusic.PlaySong(CampingSounds.FiresideSong);
        foreach (var singer in guitarists.Where(figure => figure == player || IsFree(figure)))
        {
            singer.Sing();
            singer.FaceCamera(1);
        }
    }

    void HandleStopGuitarEvent(AC_MobbiHuman player) => EndSong(static figure => figure.Celebrate());

    void CancelGuitarEvent() => EndSong(static figure => figure.Idle());

    // Ends the guitar song. Figures that sleep or eat do not react.
    void EndSong(Action<AC_MobbiHuman> reaction)
    {
        if (songTime) CampingMusic.EndSong();
        songTime = false;
        guitarist = null;
        songRoutine?.Stop();
        ResetTimeout();
        foreach (var figure in guitarists)
        {
            figure.StopSinging(allowHolding: !figure.IsInTent);
            if (!figure.IsInTent && !figure.IsEating) reaction(figure);
        }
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
