namespace Mobbi.RecycleAndGo;

/// <summary>
/// Sorting hall scene controller. The player drags bags from the conveyor belts into the bins of the same colour, or taps bags and helpers
/// to pass the bags on. When all bins are full, the next level begins, with up to three bins.
/// </summary>
public sealed class SO_SceneController : AbstractSceneController<SO_SceneController>
{
    public int binCapacity = 5;
    public int distractorCount = 5;

    /// <summary>Colour of the bin used from the first level onwards.</summary>
    public Colour level1Colour;

    /// <summary>Colour of the bin added in the second level.</summary>
    public Colour level2Colour;

    /// <summary>Colour of the bin added in the third level.</summary>
    public Colour level3Colour;

    /// <summary>Colours of the distractors, which are bags that do not belong in any bin.</summary>
    public Colour[] distractorColours = [];

    public List<SO_Conveyer> conveyers = [];

    /// <summary>Bins in the order blue, green, yellow.</summary>
    public List<SO_Bin> bins = [];

    /// <summary>Object pool of bags. Must be large enough to fill three bins and supply the distractors.</summary>
    public List<SO_Bag> bags = [];

    /// <summary>All helpers in the sorting hall. If several are free, the last one in the list catches a bag.</summary>
    public List<SO_Fig> figs = [];

    /// <summary>Cat among the helpers, which does not handle bags.</summary>
    public SO_Fig plimsa = null!;

    /// <summary>Helper who throws bags into the bins.</summary>
    public SO_Fig bexter = null!;

    /// <summary>Helper who passes bags on to other helpers.</summary>
    public SO_Fig varno = null!;

    public CelebrationConfetti confetti = null!;

    /// <summary>Interval between new bags on the conveyor belts in the first level, in seconds. Decreases with each level.</summary>
    public float spawnRate = 4;

    /// <summary>Off-screen position above the hall, where helpers throw bags that do not belong in any bin.</summary>
    public Transform emptyPoint = null!;

    readonly SortingFigures sortingFigures;
    readonly SortingLevel level;

    public SO_SceneController()
    {
        sortingFigures = new(this);
        level = new(this, sortingFigures);
    }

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

        /// <summary>Names of the tap sounds of the bins, in the order of <see cref="bins"/>.</summary>
        public static readonly string[] BinTap = ["bin_ontap_blue", "bin_ontap_green", "bin_ontap_yellow"];

        /// <summary>Names of the tap sounds of the bins' flags, in the order of <see cref="bins"/>.</summary>
        public static readonly string[] FlagTap = ["bin1_flag_ontap", "bin2_flag_ontap", "bin3_flag_ontap"];
    }

    /// <summary>Number of the current level, starting at 1.</summary>
    public int Level => level.Number;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        foreach (var belt in conveyers) belt.BeginAtScreenEdge();
        level.Begin();
    }

    /// <summary>Stops the game when the player leaves the sub-scene. The current level restarts when the player returns.</summary>
    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        StopCoroutines();
        foreach (var figure in figs) figure.StopAllTasks();
    }

    public override void HandleTimeOut()
    {
        var wanted = level.CorrectColours;
        if (conveyers.Exists(belt => belt.SignalCorrectAnswerBag(wanted))) PlayAudio(AudioId.Signal);
        else figs.Find(figure => figure != plimsa && figure.IsIdle)?.WaveAtCamera();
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
        foreach (var figure in figs) figure.Setup();
        level.SetupLevel();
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
        foreach (var figure in figs)
        {
            foreach (var belt in conveyers) figure.AddAttachPoints(belt.points);
            sortingFigures.SubscribeTo(figure);
        }
        base.OnStarted();
    }

    void HandleBinTap(int binIndex)
    {
        ResetTimeout();
        PlayAudio(AudioId.BinTap[binIndex]);
    }

    void HandleBagTap(SO_Bag bag)
    {
        ResetTimeout();
        if (!sortingFigures.TryPassOn(bag)) PlayPickUpSound(bag);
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

    /// <summary>Puts a bag into a bin. If the colours do not match, the bag returns to its conveyor belt.</summary>
    internal void PutBagInBin(SO_Bag bag, SO_Bin bin)
    {
        // From now on, only the bin controls the bag.
        bag.Detach();
        bag.Transform.Position = bin.putInBinPoint.Transform.Position;
        if (bag.Colour == bin.colour) Accept(bag, bin);
        else Refuse();
    }

    void Accept(SO_Bag bag, SO_Bin bin)
    {
        sortingFigures.CorrectAnswer(true);
        PlayAudio(AudioId.RightBin);
        bool isBinFull = bin.AddBag(bag);
        if (isBinFull) level.CompleteBin(bin);
    }

    // The bag returns to its conveyor belt on its own.
    void Refuse()
    {
        PlayAudio(AudioId.WrongBin);
        sortingFigures.CorrectAnswer(false);
    }
}
