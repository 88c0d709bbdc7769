namespace Mobbi.RecycleAndGo;

/// <summary>
/// The sorting hall: bags ride by on belts, and each belongs into the bin of its colour. A child drags them there, or taps a bag and then
/// those who pass it on. Once all open bins are full, they fly off, and the next time there is one more.
/// </summary>
public sealed class SO_SceneController : AbstractSceneController<SO_SceneController>
{
    const int MaxBins = 3;
    const float FirstLanding = .5f;
    const float NextLanding = .335f;
    const float OpenDelay = 1.2f;
    const float WinDelay = 3;
    const float NextLevelDelay = 6;
    const float ReactionInterval = .2f;
    const float BinWidth = 1.9f;

    public int binCapacity = 5;
    public int distractorCount = 5;

    /// <summary>Of the bins, in the order in which they open.⧉3</summary>
    public Colour level1Colour;
    public Colour level2Colour;
    public Colour level3Colour;

    /// <summary>Of what belongs into no bin.</summary>
    public Colour[] distractorColours = [];

    public List<SO_Conveyer> conveyers = [];

    /// <summary>The blue, the green and the yellow one.</summary>
    public List<SO_Bin> bins = [];

    /// <summary>Enough for three full bins and what belongs into none.</summary>
    public List<SO_Bag> bags = [];

    /// <summary>The last one who has time catches.</summary>
    public List<SO_Fig> figs = [];

    /// <summary>An animal, which handles no bags; who throws into bins; and who passes on.⧉3</summary>
    public SO_Fig plimsa = null!;
    public SO_Fig bexter = null!;
    public SO_Fig varno = null!;

    public CelebrationConfetti confetti = null!;

    /// <summary>Seconds from one bag to the next in the first level; later ones bring them faster.</summary>
    public float spawnRate = 4;

    /// <summary>Above the picture: there goes what is thrown away.</summary>
    public Transform emptyPoint = null!;

    /// <summary>Those that take part in this level.</summary>
    readonly List<SO_Bag> activeBags = [];

    Coroutine? spawning;
    int levelsPlayed;
    bool isWon;

    public static class AudioId
    {
        public const string BagUp = "bin_bag_pickup";
        public const string BagDown = "drop_character";
        public const string BrickUp = "brick_click";
        public const string BinOpen = "sortitout_bin_open";
        public const string BinClose = "sortitout_bin_close";
        public const string FlagActive = "bin_full_flag_raise";
        public const string KidsCheer = "kids_cheer";
        public const string Fireworks = "fireworks_long";
        public const string WrongBin = "wrong_item_sting";
        public const string RightBin = "item_drop_in_bin";
        public const string Signal = "default_prompt";
        public const string BinLand = "sortitout_beginning_bins_drop";
        public const string Jump = "default_jump";

        /// <summary>One for each bin.⧉2</summary>
        public static readonly string[] BinTap = ["bin_ontap_blue", "bin_ontap_green", "bin_ontap_yellow"];
        public static readonly string[] FlagTap = ["bin1_flag_ontap", "bin2_flag_ontap", "bin3_flag_ontap"];
    }

    /// <summary>How many bins are open, three at most.</summary>
    public int Level { get; private set; } = 1;

    /// <summary>In the order in which they open.</summary>
    Colour[] CorrectColours => [.. new[] { level1Colour, level2Colour, level3Colour }.Take(Level)];

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        levelsPlayed = 0;
        foreach (var belt in conveyers) belt.BeginAtScreenEdge();
        StartLevel();
    }

    /// <summary>The level begins anew on the next visit.</summary>
    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        StopCoroutines();
        foreach (var figure in figs) figure.StopAllTasks();
    }

    public override void HandleTimeOut()
    {
        var wanted = CorrectColours;
        if (conveyers.Exists(belt => belt.SignalCorrectAnswerBag(wanted))) PlayAudio(AudioId.Signal);
        else figs.Find(figure => figure != plimsa && figure.IsIdle)?.WaveAt(null);
    }

    public void HandleTapFlag(int binIndex)
    {
        ResetTimeout();
        PlayAudio(AudioId.FlagTap[binIndex]);
    }

    public void HandleBagLanding(SO_Bag bag) => PlayAudio(AudioId.BagDown);

    protected override void Prepare()
    {
        // A bag that was still on its way may have been counted.
        StopCoroutines();
        foreach (var bin in bins) bin.Hide();
        foreach (var figure in figs) figure.Setup();
        SetupLevel();
    }

    protected override void OnStarted()
    {
        foreach (var (i, bin) in bins.Index())
            bin.OnTap += _ =>
            {
                ResetTimeout();
                PlayAudio(AudioId.BinTap[i]);
            };
        foreach (var bag in bags)
        {
            foreach (var belt in conveyers) bag.AddAttachPoints(belt.points);
            bag.OnTap += HandleBagTap;
            bag.OnDragBegin += HandleBagBeginDrag;
            bag.OnDragEnd += HandleBagEndDrag;
        }
        foreach (var figure in figs)
        {
            foreach (var belt in conveyers) figure.AddAttachPoints(belt.points);
            figure.OnTap += HandleFigTap;
            figure.OnDragBegin += (_, _) => CancelTimeout();
            figure.OnDragEnd += HandleFigEndDrag;
            figure.OnVisibilityChanged += HandleFigVisibilityChanged;
        }
        base.OnStarted();
    }

    void SetupLevel()
    {
        isWon = false;
        foreach (var bin in bins)
        {
            bin.Empty();
            bin.SetCapacity(CorrectColours.Contains(bin.colour) ? binCapacity : 0);
        }
        foreach (var bag in bags)
        {
            bag.Park();
            bag.AddAttachPoints(bins.Where(static bin => bin.IsWanted).Select(static bin => bin.putInBinPoint));
        }
        List<Colour> colours = [.. CorrectColours.SelectMany(colour => Enumerable.Repeat(colour, binCapacity))];
        for (int i = 0; i < distractorCount; i++) colours.Add(Chance.Pick(distractorColours));
        Chance.Shuffle(bags);
        activeBags.Clear();
        activeBags.AddRange(bags.Take(colours.Count));
        foreach (var (bag, colour) in activeBags.Zip(colours)) bag.InitColour(colour);
    }

    void StartLevel()
    {
        levelsPlayed++;
        for (int i = 0; i < Math.Min(Level, MaxBins); i++) After(FirstLanding + i * NextLanding, () => PlayAudio(AudioId.BinLand));
        foreach (var bin in bins) bin.Enter();
        After(OpenDelay, () =>
        {
            foreach (var bin in bins) bin.Open();
            foreach (var figure in figs) figure.WhenIdle(() => ClimbOut(figure));
        });
        Restart(ref spawning, SpawnBags());
    }

    IEnumerator<Wait> SpawnBags()
    {
        while (true)
        {
            SO_Bag[] waiting = [.. activeBags.Where(static bag => !bag.InPlay)];
            if (waiting.Length > 0) Chance.Pick(conveyers).AddBag(Chance.Pick(waiting));
            yield return Wait.Seconds(spawnRate / levelsPlayed);
        }
    }

    void CompleteLevel()
    {
        foreach (var bin in bins) bin.FlyOff();
        foreach (var belt in conveyers) belt.Empty();
        Level++;
        confetti.RevealConfetti();
        PlayAudio(AudioId.KidsCheer);
        PlayAudio(AudioId.Fireworks);
        CorrectAnswer(true);
        After(NextLevelDelay, () =>
        {
            foreach (var bin in bins) bin.Hide();
            SetupLevel();
            StartLevel();
        });
    }

    void HandleBagTap(ITouchable touchable)
    {
        var bag = (SO_Bag)touchable;
        ResetTimeout();
        if (figs.FindLast(figure => figure.Bag == bag) is { } holder)
        {
            HandleFigTap(holder);
            // No tap of its own follows.
            holder.IsTapHandled = false;
        }
        else if (bag.AttachPoint is BeltSlot
            && figs.FindLast(figure => figure != plimsa && figure.CanCatch) is { } catcher) catcher.Catch(bag);
        else PlayAudio(bag.isBrick ? AudioId.BrickUp : AudioId.BagUp);
    }

    void HandleFigTap(ITouchable touchable)
    {
        var figure = (SO_Fig)touchable;
        ResetTimeout();
        // Whoever has just gone out of the picture to come in again does that first.
        if (!figure.IsIdle || figure.IsBusy) return;
        if (figure == plimsa)
        {
            figure.JumpHome();
            return;
        }
        if (figure.Bag is not { BeingThrown: false } bag) return;
        var bin = bins.Find(bin => bin.colour == bag.Colour);
        var free = figs.Find(other => other != figure && other != plimsa && other.CanCatch);
        if (bin is not null && !bin.IsFull() && (figure == bexter || free is null))
        {
            // Another one is on its way there.
            if (!bin.putInBinPoint.IsAvailable) return;
            figure.Throw(bag, bin.putInBinPoint, () => PutBagInBin(bag, bin));
        }
        else if (free is not null) figure.Throw(bag, free.bagHoldPoint, () => free.Take(bag));
        else
        {
            figure.ThrowToOffscreen(bag, emptyPoint);
            return;
        }
        figure.IsTapHandled = true;
    }

    void HandleBagBeginDrag(ITouchable touchable, PointerEvent data)
    {
        CancelTimeout();
        PlayAudio(((SO_Bag)touchable).isBrick ? AudioId.BrickUp : AudioId.BagUp);
    }

    void HandleBagEndDrag(ITouchable touchable, PointerEvent data)
    {
        ResetTimeout();
        var bag = (SO_Bag)touchable;
        if (bins.Find(bin => bin.putInBinPoint.IsOccupiedBy(bag)) is { } bin) PutBagInBin(bag, bin);
    }

    void PutBagInBin(SO_Bag bag, SO_Bin bin)
    {
        // From now on the bin alone has it.
        bag.Detach();
        bag.Transform.Position = bin.putInBinPoint.Transform.Position;
        if (bag.Colour != bin.colour)
        {
            PlayAudio(AudioId.WrongBin);
            // It goes home by itself.
            CorrectAnswer(false);
            return;
        }
        CorrectAnswer(true);
        PlayAudio(AudioId.RightBin);
        if (!bin.AddBag(bag)) return;
        foreach (var other in bags) other.RemoveAttachPoint(bin.putInBinPoint);
        bin.Full();
        if (isWon || !bins.TrueForAll(static one => one.IsFull())) return;
        isWon = true;
        spawning?.Stop();
        After(WinDelay, CompleteLevel);
    }

    void HandleFigEndDrag(ITouchable touchable, PointerEvent data)
    {
        ResetTimeout();
        var figure = (SO_Fig)touchable;
        if (figure.AttachPoint is BeltSlot) figure.WhenIdle(() => figure.WaveAt(null));
        else figure.WhenIdle(() => ClimbOut(figure));
    }

    // Nobody can stay in a bin: there no finger would reach him.
    void ClimbOut(SO_Fig figure)
    {
        float x = figure.Transform.Position.X;
        if (figure.AttachPoint is not BeltSlot
            && bins.Exists(bin => bin.IsWanted && MathF.Abs(bin.Transform.Position.X - x) < BinWidth / 2))
            figure.ClimbOut();
    }

    // Whoever rides out of the picture walks in again.
    void HandleFigVisibilityChanged(MobbiTottle fig, bool visible)
    {
        if (!visible && IsActiveScene && fig.AttachPoint is BeltSlot) NextFrame(((SO_Fig)fig).WalkIn);
    }

    void CorrectAnswer(bool correct)
    {
        foreach (var (i, figure) in figs.Index()) After(i * ReactionInterval, () => _ = correct ? figure.Celebrate() : figure.Fret());
    }
}
