namespace Mobbi.UnderTheSea;

/// <summary>
/// Treasure hunt scene controller. Spawns the passengers on the pier, counts the coins that the player finds, and generates a new cave once
/// all coins have been found.
/// </summary>
public sealed class SubmarineActivityController : AbstractSceneController<SubmarineActivityController>
{
    /// <summary>Number of coins in each cave.</summary>
    public const int CoinsPerHunt = 10;

    public BaseSnapPeg[] pierPegs = [];
    public List<SceneObject> passengerPrefabsPool = [];

    /// <summary>Number of passengers waiting on the pier.</summary>
    public int passangerOptions = 4;

    public CoinPanel coinPanel = null!;
    public CoinCollectUISequence coinCollectUISequence = null!;
    public CaveGenerator caveGenerator = null!;
    public SoundSource aSource = null!;
    public SoundClip[] notesClips = SeaSounds.GetNotes(8);
    public SoundClip coinCollectClip = Sound.GetClip("collect_coin");

    readonly List<SubmarinePassenger> passengers = [];

    public int CoinCount { get; private set; }

    static SubmarineController Submarine => SubmarineController.Instance;

    IEnumerable<SubmarineHuman> HumansOnPier => pierPegs.Select(static peg => peg.AttachedItem).OfType<SubmarineHuman>();

    public void OnTransitionComplete()
    {
        SetPassengersDraggable(true);
        passengers[0].GreetAndBoard();
    }

    /// <summary>Enables or disables dragging of the passengers. It is disabled during a dive, because the camera leaves the pier.</summary>
    public void SetPassengersDraggable(bool isAllowed)
    {
        foreach (var passenger in passengers) passenger.Interactable = isAllowed;
    }

    public void SetUpPassengers()
    {
        foreach (var animal in passengers.Cast<Animal>()) animal.Object.Destroy();
        passengers.Clear();
        foreach (var peg in pierPegs.Concat(Submarine.snapPegs)) peg.Clear();

        foreach (var (template, peg) in PickPassengerTemplates().Zip(pierPegs))
        {
            var copy = template.Copy(position: peg.Transform.Position, isActive: true);
            copy.Require<Animal>().SitOn(peg);
            var passenger = copy.Require<SubmarinePassenger>();
            passengers.Add(passenger);
            passenger.Interactable = false;
        }
    }

    public void CollectCoin(Coin coin)
    {
        CoinCount++;
        coin.StopGlowEffect();
        aSource.PlayOneShot(coinCollectClip);
        coinCollectUISequence.ShowCoinCollectUISequence(CoinCount, coin);
        if (CoinCount == CoinsPerHunt) HumansOnPier.FirstOrDefault()?.WaveToSubmarine();
    }

    /// <summary>Plays a note of the scale shared by all fish in the treasure hunt.</summary>
    /// <param name="noteIndex">Index of the note, or a negative value for a random one.</param>
    public void PlayFishNote(int noteIndex) =>
        aSource.PlayOneShot(noteIndex < 0 ? GameRandom.Pick(notesClips) : notesClips[noteIndex % notesClips.Length]);

    public void SubmarineDived()
    {
        foreach (var human in HumansOnPier) human.SubmarineDived();
    }

    public void SubmarineDocked()
    {
        if (!Submarine.Crew.Any()) return;
        foreach (var human in HumansOnPier) human.SubmarineDocked();
        if (CoinCount >= CoinsPerHunt) StartCoinHunt();
        foreach (var human in Submarine.Crew.OfType<SubmarineHuman>()) human.HappyReaction();
    }

    /// <summary>Does nothing when the player has been idle, because the passengers have their own prompts.</summary>
    public override void HandleTimeOut() { }

    protected override void Prepare()
    {
        Submarine.ResetSubmarine();
        // Goldfish that were leaping out of the water when the player left would continue on the next visit.
        foreach (var fish in Scenes.FindAll<GoldFish>()) fish.Object.Destroy();
        SetUpPassengers();
        StartCoinHunt();
    }

    // Returns random passenger prefabs for the pier. The first passenger demonstrates how to board the submarine, which the dog cannot do.
    List<SceneObject> PickPassengerTemplates()
    {
        List<SceneObject> templates;
        do templates = passengerPrefabsPool.PickRandomItems(passangerOptions);
        while (IsDogFirst(templates));
        return templates;
    }

    static bool IsDogFirst(List<SceneObject> templates) => templates[0].Get<SubmarineDog>() is not null;

    void StartCoinHunt()
    {
        CoinCount = 0;
        coinCollectUISequence.Cancel();
        caveGenerator.GenerateNewCave();
        coinPanel.SetupCoinsUI(caveGenerator.Coins.Count);
    }
}
