namespace Mobbi.UnderTheSea;

/// <summary>
/// The treasure hunt: puts a crew on the pier, counts the coins, and asks for a new cave when ten have been brought home.
/// </summary>
public sealed class SubmarineActivityController : AbstractSceneController<SubmarineActivityController>
{
    public const int CoinsPerHunt = 10;

    public BaseSnapPeg[] pierPegs = [];
    public List<SceneObject> passengerPrefabsPool = [];
    public int passangerOptions = 4;
    public CoinPanel coinPanel = null!;
    public CoinCollectUISequence coinCollectUISequence = null!;
    public CaveGenerator caveGenerator = null!;
    public SoundSource aSource = null!;
    public SoundClip[] notesClips = SeaSounds.Notes(8);
    public SoundClip coinCollectClip = Sound.Clip("collect_coin");

    readonly List<Animal> submarinePassengers = [];

    public int CoinCount { get; private set; }

    static SubmarineController Submarine => SubmarineController.Instance;

    IEnumerable<SubmarineHuman> HumansOnPier => pierPegs.Select(static peg => peg.AttachedItem).OfType<SubmarineHuman>();

    public void OnTransitionComplete()
    {
        SetPassengersDraggable(true);
        ((SubmarinePassenger)submarinePassengers[0]).GreetAndBoard();
    }

    /// <summary>Not during a dive: the view goes along with it, and whoever is held would end beside the pier's picture.</summary>
    public void SetPassengersDraggable(bool isAllowed)
    {
        foreach (var passenger in submarinePassengers.Cast<SubmarinePassenger>()) passenger.Interactable = isAllowed;
    }

    public void SetUpPassengers()
    {
        foreach (var passenger in submarinePassengers) passenger.Object.Destroy();
        submarinePassengers.Clear();
        foreach (var peg in pierPegs.Concat(Submarine.snapPegs)) peg.Clear();

        List<SceneObject> picked;
        do picked = passengerPrefabsPool.PickRandomItems(passangerOptions);
        while (picked[0].Get<SubmarineDog>() is not null);
        foreach (var (template, peg) in picked.Zip(pierPegs))
        {
            var passenger = template.Copy(at: peg.Transform.Position, isActive: true).Require<Animal>();
            passenger.SitOn(peg);
            ((SubmarinePassenger)passenger).Interactable = false;
            submarinePassengers.Add(passenger);
        }
    }

    public void CollectCoin(Coin coin)
    {
        CoinCount++;
        coin.StopGlowEffect();
        aSource.PlayOneShot(coinCollectClip);
        coinCollectUISequence.ShowCoinCollectUISequence(CoinCount, coin);
        if (CoinCount == CoinsPerHunt) HumansOnPier.FirstOrDefault()?.CallHome();
    }

    /// <param name="noteIndex">Below 0 for any note.</param>
    public void PlayFishNote(int noteIndex) =>
        aSource.PlayOneShot(noteIndex < 0 ? Chance.Pick(notesClips) : notesClips[noteIndex % notesClips.Length]);

    public void SubmarineDived()
    {
        foreach (var human in HumansOnPier) human.SubmarineDived();
    }

    public void SubmarineDocked()
    {
        if (!Submarine.Crew.Any()) return;
        foreach (var human in HumansOnPier) human.SubmarineDocked();
        if (CoinCount >= CoinsPerHunt) BeginHunt();
        foreach (var human in Submarine.Crew.OfType<SubmarineHuman>()) human.HappyReaction();
    }

    /// <summary>The pieces invite the child themselves.</summary>
    public override void HandleTimeOut() { }

    protected override void Prepare()
    {
        Submarine.ResetSubmarine();
        SetUpPassengers();
        BeginHunt();
    }

    void BeginHunt()
    {
        CoinCount = 0;
        coinCollectUISequence.Abandon();
        caveGenerator.GenerateNewCave();
        coinPanel.SetupCoinsUI(caveGenerator.Coins.Count);
    }
}
