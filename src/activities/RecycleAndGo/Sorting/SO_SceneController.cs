namespace Mobbi.RecycleAndGo;

/// <summary>
/// Controller of the sorting sub-scene. The player drags bags from the conveyor belts into the bins with the same colour. The player can
/// also tap a bag, and then the helpers who pass it on. When all bins are full, the next level begins, with up to three bins.
/// </summary>
public sealed class SO_SceneController : AbstractSceneController<SO_SceneController>
{
    const int MaxBins = 3;
    const float FirstLandingDelay = .5f;
    const float LandingInterval = .335f;
    const float OpenDelay = 1.2f;
    const float WinDelay = 3;
    const float NextLevelDelay = 6;

    public int binCapacity = 5;
    public int distractorCount = 5;

    /// <summary>Colour of the bin that is in use from the first level on.</summary>
    public Colour level1Colour;

    /// <summary>Colour of the bin that is in use from the second level on.</summary>
    public Colour level2Colour;

    /// <summary>Colour of the bin that is in use from the third level on.</summary>
    public Colour level3Colour;

    /// <summary>Colours of the distractors: bags that do not belong in any bin.</summary>
    public Colour[] distractorColours = [];

    public List<SO_Conveyer> conveyers = [];

    /// <summary>Bins of the sorting hall, in the order blue, green, yellow.</summary>
    public List<SO_Bin> bins = [];

    /// <summary>
    /// Object pool of all bags. Their number has to be sufficient for three full bins and the bags that do not belong in any bin.
    /// </summary>
    public List<SO_Bag> bags = [];

    /// <summary>All helpers in the sorting hall. If several of them are free, the last one in the list catches a bag.</summary>
    public List<SO_Fig> figs = [];

    /// <summary>Animal among the helpers, which cannot handle bags.</summary>
    public SO_Fig plimsa = null!;

    /// <summary>Helper who throws bags into the bins.</summary>
    public SO_Fig bexter = null!;

    /// <summary>Helper who passes bags on to other helpers.</summary>
    public SO_Fig varno = null!;

    public CelebrationConfetti confetti = null!;

    /// <summary>
    /// Interval at which new bags appear on the conveyor belts in the first level, in seconds. It decreases with each level.
    /// </summary>
    public float spawnRate = 4;

    /// <summary>Position above the screen to which the helpers throw bags that do not belong in any bin.</summary>
    public Transform emptyPoint = null!;

    /// <summary>Bags that the player sorts in the current level.</summary>
    readonly List<SO_Bag> activeBags = [];

    readonly SortingCrew crew;
    Coroutine? spawning;
    int levelsPlayed;
    bool hasWon;

    public SO_SceneController() => crew = new(this);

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

        /// <summary>Names of the sounds for a tap on each bin, indexed like <see cref="bins"/>.</summary>
        public static readonly string[] BinTap = ["bin_ontap_blue", "bin_ontap_green", "bin_ontap_yellow"];

        /// <summary>Names of the sounds for a tap on each bin's flag, indexed like <see cref="bins"/>.</summary>
        public static readonly string[] FlagTap = ["bin1_flag_ontap", "bin2_flag_ontap", "bin3_flag_ontap"];
    }

    /// <summary>
    /// Number of the current level, starting with 1. The first level has one bin, the second two, and all later levels three.
    /// </summary>
    public int Level { get; private set; } = 1;

    /// <summary>Colours of the bins in the current level, in the order in which they were added.</summary>
    Colour[] CorrectColours => [.. new[] { level1Colour, level2Colour, level3Colour }.Take(Level)];

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        levelsPlayed = 0;
        foreach (var belt in conveyers) belt.BeginAtScreenEdge();
        StartLevel();
    }

    /// <summary>
    /// Called when the player leaves the sub-scene: stops the game. When the player returns, the current level starts again.
    /// </summary>
    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        StopCoroutines();
        foreach (var helper in figs) helper.StopAllTasks();
    }

    public override void HandleTimeOut()
    {
        var wanted = CorrectColours;
        if (conveyers.Exists(belt => belt.SignalCorrectAnswerBag(wanted))) PlayAudio(AudioId.Signal);
        else figs.Find(helper => helper != plimsa && helper.IsIdle)?.WaveAtCamera();
    }

    public void HandleTapFlag(int binIndex)
    {
        ResetTimeout();
        PlayAudio(AudioId.FlagTap[binIndex]);
    }

    public void HandleBagLanding(SO_Bag bag) => PlayAudio(AudioId.BagDown);

    protected override void Prepare()
    {
        // Also stops bags that are still in the air, because they might be counted in the new level.
        StopCoroutines();
        foreach (var bin in bins) bin.Hide();
        foreach (var helper in figs) helper.Setup();
        SetupLevel();
    }

    protected override void OnStarted()
    {
        foreach (var (i, bin) in bins.Index()) bin.OnTap += _ => HandleBinTap(i);
        foreach (var bag in bags)
        {
            foreach (var belt in conveyers) bag.AddAttachPoints(belt.points);
            bag.OnTap += _ => HandleBagTap(bag);
            bag.OnDragBegin += (_, _) => HandleBagBeginDrag(bag);
            bag.OnDragEnd += (_, _) => HandleBagEndDrag(bag);
        }
        foreach (var helper in figs)
        {
            foreach (var belt in conveyers) helper.AddAttachPoints(belt.points);
            crew.SubscribeTo(helper);
        }
        base.OnStarted();
    }

    void HandleBinTap(int binIndex)
    {
        ResetTimeout();
        PlayAudio(AudioId.BinTap[binIndex]);
    }

    void SetupLevel()
    {
        hasWon = false;
        foreach (var bin in bins)
        {
            bin.Empty();
            bin.SetCapacity(CorrectColours.Contains(bin.colour) ? binCapacity : 0);
        }
        foreach (var bag in bags)
        {
            bag.Park();
            bag.AddAttachPoints(bins.Where(static bin => bin.IsUsedInLevel).Select(static bin => bin.putInBinPoint));
        }
        ChooseActiveBags();
    }

    /// <summary>Chooses random bags for the current level, and colours enough of them to fill the bins.</summary>
    void ChooseActiveBags()
    {
        List<Colour> colours = [.. CorrectColours.SelectMany(colour => Enumerable.Repeat(colour, binCapacity))];
        for (int i = 0; i < distractorCount; i++) colours.Add(GameRandom.Pick(distractorColours));
        GameRandom.Shuffle(bags);
        activeBags.Clear();
        activeBags.AddRange(bags.Take(colours.Count));
        foreach (var (bag, colour) in activeBags.Zip(colours)) bag.InitColour(colour);
    }

    void StartLevel()
    {
        levelsPlayed++;
        int binCount = Math.Min(Level, MaxBins);
        for (int i = 0; i < binCount; i++) After(FirstLandingDelay + i * LandingInterval, () => PlayAudio(AudioId.BinLand));
        foreach (var bin in bins) bin.Enter();
        After(OpenDelay, OpenBins);
        Restart(ref spawning, SpawnBags());
    }

    void OpenBins()
    {
        foreach (var bin in bins) bin.Open();
        crew.ClimbOutOfBins();
    }

    IEnumerator<Wait> SpawnBags()
    {
        while (true)
        {
            SO_Bag[] waiting = [.. activeBags.Where(static bag => !bag.InPlay)];
            if (waiting.Length > 0) GameRandom.Pick(conveyers).AddBag(GameRandom.Pick(waiting));
            yield return Wait.Seconds(spawnRate / levelsPlayed);
        }
    }

    void HandleBagTap(SO_Bag bag)
    {
        ResetTimeout();
        if (!crew.TryPassOn(bag)) PlayPickUpSound(bag);
    }

    void PlayPickUpSound(SO_Bag bag) => PlayAudio(bag.isBrick ? AudioId.BrickUp : AudioId.BagUp);

    void HandleBagBeginDrag(SO_Bag bag)
    {
        CancelTimeout();
        PlayPickUpSound(bag);
    }

    void HandleBagEndDrag(SO_Bag bag)
    {
        ResetTimeout();
        if (bins.Find(bin => bin.putInBinPoint.IsOccupiedBy(bag)) is { } bin) PutBagInBin(bag, bin);
    }

    /// <summary>Puts a bag into a bin. A bag of another colour returns to its conveyor belt.</summary>
    internal void PutBagInBin(SO_Bag bag, SO_Bin bin)
    {
        // From now on, only the bin controls the bag.
        bag.Detach();
        bag.Transform.Position = bin.putInBinPoint.Transform.Position;
        if (bag.Colour != bin.colour)
        {
            PlayAudio(AudioId.WrongBin);
            // The bag returns to its conveyor belt on its own.
            crew.CorrectAnswer(false);
            return;
        }
        crew.CorrectAnswer(true);
        PlayAudio(AudioId.RightBin);
        bool isBinFull = bin.AddBag(bag);
        if (isBinFull) CompleteBin(bin);
    }

    void CompleteBin(SO_Bin fullBin)
    {
        foreach (var bag in bags) bag.RemoveAttachPoint(fullBin.putInBinPoint);
        fullBin.Full();
        if (hasWon || !bins.TrueForAll(static bin => bin.IsFull())) return;
        hasWon = true;
        spawning?.Stop();
        After(WinDelay, CompleteLevel);
    }

    void CompleteLevel()
    {
        foreach (var bin in bins) bin.FlyOff();
        foreach (var belt in conveyers) belt.Empty();
        Level++;
        confetti.RevealConfetti();
        PlayAudio(AudioId.KidsCheer);
        PlayAudio(AudioId.Fireworks);
        crew.CorrectAnswer(true);
        After(NextLevelDelay, StartNextLevel);
    }

    void StartNextLevel()
    {
        foreach (var bin in bins) bin.Hide();
        SetupLevel();
        StartLevel();
    }
}
