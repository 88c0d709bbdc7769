namespace Mobbi.FamilyCamping;

/// <summary>Runs the night by the fire: who eats the fish, who plays the guitar while the others sing, and who goes to bed.</summary>
public sealed class AC_Controller : CampingController<AC_Controller>
{
    /// <summary>Seconds that the song lasts.</summary>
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
    List<AC_MobbiHuman> eaters = [];
    List<AC_MobbiHuman> guitarists = [];
    Coroutine? song;

    public static class AudioId
    {
        public const string SquirrelSnore = "SquirrelSnore";
        public const string UkePrompt = "UkePrompt";
    }

    public bool songTime { get; private set; }

    /// <summary>Who has been chosen to play: on the way to the stump, on it, or playing.</summary>
    public AC_MobbiHuman? guitarist { get; private set; }

    /// <summary>The fish over the fire.</summary>
    AC_Fish? Cooking => campfire.Cooking.OrNull()?.Get<AC_Fish>();

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        foreach (var figure in guitarists.Where(IsFree)) figure.WaveAtWithDelay(MainCamera.Transform, Chance.Range(0, 1f));
        campfire.HandleTimeOut();
        campfire.Crackle();
    }

    public override void HandleTransitionAway()
    {
        guitarist?.StopGuitar();
        CancelGuitarEvent();
        base.HandleTransitionAway();
        Sound.Fire("StopAllLoops", Transform);
    }

    public override void HandleTimeOut()
    {
        float lot = Chance.Value;
        if (lot <= .4f) guitar.HandleTimeOut();
        else if (lot <= .75f && Cooking is { } fish) fish.Signal();
        else if (lot <= .75f) campfire.HandleTimeOut();
        else if (lot <= .825f && !dad.CastingOff && !dad.Fishing) dad.HandleTimeOut();
        else CharactersWave();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        guitarists = [boy, girl, mom];
        eaters = [boy, girl, mom];
        humans = [boy, girl, mom, dad];
        foreach (var figure in humans)
        {
            figure.OnBeginDragEvent += HandleHumanDragBegin;
            figure.OnDragEndEvent += HandleHumanDragEnd;
            figure.OnHandleTapEvent += HandleHumanTapEvent;
            figure.OnEatenEvent += HandleHumanEatenEvent;
            figure.OnPlayGuitarEvent += HandlePlayGuitarEvent;
            figure.OnStopGuitarEvent += HandleStopGuitarEvent;
        }
        SubscribeTo(guitar);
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

    void SubscribeTo(AC_MobbiProp prop)
    {
        prop.OnHandleTapEvent += HandlePropTap;
        prop.OnBeginDragEvent += HandlePropDragBegin;
        prop.OnDragEndEvent += HandlePropDragEnd;
    }

    bool IsFree(AC_MobbiHuman figure) => figure != guitarist && figure.IsIdle() && !figure.IsInTent && figure.HeldProp is null;

    void CharactersWave()
    {
        foreach (var figure in humans.Where(static _ => Chance.Happens(.8f)))
            After(Chance.Range(0, .3f), () =>
            {
                if (IsFree(figure)) figure.WaveAt(MainCamera.Transform);
            });
    }

    void HandleHumanTapEvent(AC_MobbiHuman figure)
    {
        ResetTimeout();
        if (figure == dad || figure.IsEating || figure == guitarist) figure.Notice();
        else if (figure == stump.Snapped && !songTime) Seat(figure);
        else if (stump.IsAvailableAndUnoccupied && guitar.IsAtItsPlace && guitarist is null) WalkGuitaristToStump(figure);
        else if (Cooking is { } fish && figure.ItemHoldParent is not null)
        {
            figure.Idle();
            GiveHumanFish(figure, fish);
        }
        else
        {
            float lot = Chance.Value;
            if (lot < .5f || songTime) SendHumanToBed(figure);
            else if (lot < .7f) figure.Greet();
            else if (lot < .9f) figure.Laugh();
            else figure.Fart();
        }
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
        if (figure.SnappedPeg == tent.entrancePeg) WalkIntoTent(figure);
        else if (songTime) figure.Sing();
    }

    static void HandleHumanEatenEvent(AC_MobbiHuman figure) => figure.FaceCamera(1);

    void HandleTentTap()
    {
        if (tent.IsOccupied) FetchFromBed(tent.Occupants[^1]);
        else if (guitarists.Find(figure => figure != guitarist && !figure.IsEating && !figure.IsInTent) is { } sleeper)
            SendHumanToBed(sleeper);
    }

    void SendHumanToBed(AC_MobbiHuman figure)
    {
        figure.ClearActions();
        figure.DisableHolding = true;
        figure.WalkTo(tent.entrancePeg.Transform.Position, 1, () => WalkIntoTent(figure), () => figure.DisableHolding = figure.IsInTent);
    }

    void WalkIntoTent(AC_MobbiHuman figure)
    {
        figure.IsInTent = true;
        figure.DisableHolding = true;
        figure.WalkTo(tent.sleepingPeg.Transform.Position, .3f, () =>
        {
            tent.AddOccupant(figure);
            figure.Sleep();
            figure.Transform.LocalScale = new(.05f);
            // Or it would stand in the way of the next one.
            figure.Require<Walker>().IsEnabled = false;
        }, () => figure.DisableHolding = figure.IsInTent = tent.IsOccupant(figure));
    }

    void FetchFromBed(AC_MobbiHuman figure)
    {
        ResetTimeout();
        figure.Idle();
        figure.Transform.LocalScale = Vector3.One;
        tent.RemoveOccupant(figure);
        bool isOut = false;
        figure.WalkTo(tent.entrancePeg.Transform.Position, 1, () => isOut = true, () =>
        {
            if (isOut) figure.WalkTo(figure.singMark.Position, .5f, songTime ? SingIfStillTime : figure.Greet, WakeUp);
            else WakeUp();
        });

        void SingIfStillTime()
        {
            if (songTime) figure.Sing();
        }

        void WakeUp()
        {
            figure.IsInTent = false;
            figure.DisableHolding = figure.IsSinging;
        }
    }

    void HandlePropTap(AC_MobbiProp prop)
    {
        ResetTimeout();
        if (prop is AC_Fish fish)
        {
            if (!ServeFishToEat(fish)) fish.Signal();
        }
        // Whoever has it in his hands goes on playing.
        else if (!guitar.IsAtItsPlace) guitar.Transform.Wobble();
        else if (stump.Snapped is { } seated) Call(seated, Seat);
        else if ((guitarist ?? guitarists.Where(IsFree).RandomElement()) is { } player) Call(player, WalkGuitaristToStump);
        else guitar.Signal();

        // The strings are heard before anybody is there to play them.
        void Call(AC_MobbiHuman player, Action<AC_MobbiHuman> send)
        {
            Sound.Fire(AudioId.UkePrompt, guitar.Transform);
            send(player);
        }
    }

    void HandlePropDragBegin(AC_MobbiProp prop)
    {
        CancelTimeout();
        if (prop == Cooking) campfire.RemoveFoodFromFire();
        if (prop != guitar) return;
        guitarist?.Idle();
        // Whoever was only on the way to it can be sent anew.
        if (!songTime) guitarist = null;
    }

    void HandlePropDragEnd(AC_MobbiProp prop)
    {
        ResetTimeout();
        var holder = humans.Find(figure => figure.HeldProp == prop);
        if (prop is not AC_Fish fish)
        {
            if (holder is not null && !songTime) StartSong(holder);
        }
        else if (holder is null) ReturnToFire(fish);
        else if (!fish.Food.IsGettingEaten) Feed(holder, fish);
    }

    void HandlePropDetatch(AC_MobbiProp prop) => CancelGuitarEvent();

    void WalkGuitaristToStump(AC_MobbiHuman figure)
    {
        guitarist = figure;
        figure.WalkTo(stump.Transform.Position, 1, () =>
        {
            if (figure == guitarist && !figure.HopTo(stump, GiveGuitaristGuitar)) guitarist = null;
        }, VerifyGuitarist);
    }

    /// <summary>Whoever has got something else into the hands meanwhile does not play.</summary>
    void VerifyGuitarist()
    {
        if (guitarist is { HeldProp: not (null or AC_Guitar) }) guitarist = null;
    }

    void Seat(AC_MobbiHuman player)
    {
        guitarist = player;
        GiveGuitaristGuitar();
    }

    void GiveGuitaristGuitar()
    {
        VerifyGuitarist();
        // A wave hides the hand for three seconds, which would leave the player on the stump without the guitar.
        if (guitarist is not { HeldProp: null, holdProp: { } hand } player) return;
        guitar.SnapTo(hand.Position, hand.Rotation, () =>
        {
            if (player != guitarist || player.HeldProp is not null) guitar.SnapToOriginalPosition();
            else
            {
                player.AttachProp(guitar, hand);
                StartSong(player);
            }
        });
    }

    void StartSong(AC_MobbiHuman player)
    {
        // A finger may have been on the guitar, or on a player, as the view left.
        if (IsActiveScene) Restart(ref song, PlayGuitarRoutine(player));
        else player.DetachProp();
    }

    IEnumerator<Wait> PlayGuitarRoutine(AC_MobbiHuman player)
    {
        player.PlayGuitar();
        yield return Wait.Seconds(songDurationTwinkleTwinkle);
        song = null;
        player.StopGuitar();
    }

    void HandlePlayGuitarEvent(AC_MobbiHuman player)
    {
        CancelTimeout();
        guitarist = player;
        songTime = true;
        CampingMusic.Sing(CampingSounds.FiresideSong);
        foreach (var singer in guitarists.Where(figure => figure == player || IsFree(figure)))
        {
            singer.Sing();
            singer.FaceCamera(1);
        }
    }

    void HandleStopGuitarEvent(AC_MobbiHuman player) => EndSong(static figure => figure.Celebrate());

    void CancelGuitarEvent() => EndSong(static figure => figure.Idle());

    // Those who sleep or eat are left to it.
    void EndSong(Action<AC_MobbiHuman> then)
    {
        if (songTime) CampingMusic.EndSong();
        songTime = false;
        guitarist = null;
        song?.Stop();
        ResetTimeout();
        foreach (var figure in guitarists)
        {
            figure.StopSinging(allowHolding: !figure.IsInTent);
            if (!figure.IsInTent && !figure.IsEating) then(figure);
        }
    }

    void HandleFishPulledEvent(AC_FishingCatch caught)
    {
        ResetTimeout();
        ClearFire();
    }

    void HandleFishCaughtEvent(AC_FishingCatch caught)
    {
        ResetTimeout();
        ClearFire();
        var fish = NewFish();
        Cook(fish);
        fish.ResetOrigin();
    }

    AC_Fish NewFish()
    {
        var fish = fishTemplate.Object.Copy(isActive: true).Require<AC_Fish>();
        fish.SetUp(eaters);
        SubscribeTo(fish);
        fish.Food.OnEatenEvent += HandleFoodEatenEvent;
        return fish;
    }

    /// <summary>There is room for one fish: the old one is served, or else is gone.</summary>
    void ClearFire()
    {
        if (Cooking is not { } fish || ServeFishToEat(fish)) return;
        campfire.RemoveFoodFromFire();
        fish.Food.Eaten();
    }

    void Cook(AC_Fish fish)
    {
        campfire.AddFoodToCook(fish.Food);
        fish.Cook(true);
        fish.CanTap = true;
        fish.CanDrag = true;
    }

    void ReturnToFire(AC_Fish fish) => fish.SnapToOriginalPosition(() =>
    {
        if (Cooking is { } other && other != fish) fish.Food.Eaten();
        else Cook(fish);
    });

    bool ServeFishToEat(AC_Fish fish)
    {
        Chance.Shuffle(eaters);
        if (eaters.Find(figure => IsFree(figure) && figure.ItemHoldParent is not null) is not { } eater) return false;
        GiveHumanFish(eater, fish);
        return true;
    }

    void GiveHumanFish(AC_MobbiHuman eater, AC_Fish fish)
    {
        var hand = eater.holdProp!;
        if (fish == Cooking) campfire.RemoveFoodFromFire();
        fish.CanTap = false;
        fish.CanDrag = false;
        fish.Cook(false);
        fish.SnapTo(hand.Position, hand.Rotation, () =>
        {
            if (eater.HeldProp is not null || eater.IsInTent || eater.IsDragged) ReturnToFire(fish);
            else
            {
                eater.AttachProp(fish, hand);
                Feed(eater, fish);
            }
        });
    }

    static void Feed(AC_MobbiHuman eater, AC_Fish fish)
    {
        fish.CanTap = false;
        fish.CanDrag = false;
        eater.Eat(fish.Food);
    }

    void HandleFoodEatenEvent(AC_Food food)
    {
        ResetTimeout();
        food.Object.Destroy();
    }
}
