using Toybox.Toys.Thoughts;

namespace Mobbi.FoodFun;

/// <summary>
/// Cake delivery game controller. In each round, it creates the orders, brings customers to the van one at a time, offers cakes, and checks
/// the player's choice.
/// </summary>
public sealed class CakeAwayController : AbstractSceneController<CakeAwayController>
{
    public enum AudioId
    {
        MenuPanelSound, CollectCheerSound, CakeTransitionSound, CustomerHiSound, CustomerWoohooSound, MunchSound, CustomerUnhappy,
        CustomerAttentionCall, CakeLadyWoohooSound,
    }

    public CakeAwayUIController cakeAwayUIController = null!;
    public CakeAwayLevelSelect cakeAwayLevelSelect = null!;
    public CakeAwayVan cakeAwayVan = null!;
    public CakeAwayCakeLady cakeAwayLady = null!;
    public CakeChoicePanel cakeUI = null!;
    public PictureBubble bubbleGroup = null!;

    /// <summary>
    /// Customer prefabs. There must be enough for two successive rounds, because customers never appear in two rounds in a row.
    /// </summary>
    public CakeAwayCustomer[] customers = [];

    /// <summary>Prefabs of the cakes that customers can order. There are more of them than the tray can hold.</summary>
    public CakeAwayOrder[] orders = [];

    /// <summary>Section of roadside that the customer arrives on.</summary>
    public Transform customerCollectionGroup = null!;

    /// <summary>Position of the waiting customer on the roadside.</summary>
    public Transform spawnPoint = null!;

    /// <summary>Position where the customer's section of roadside stops.</summary>
    public Transform customerCollectionEndPoint = null!;

    /// <summary>Right end of <see cref="customerCollectionGroup"/>. The section is deactivated once this point is off-screen.</summary>
    public Transform customerCollectionGroupEndPoint = null!;

    readonly List<CakeAwayCustomer> activeCustomers = [];
    readonly Roadside roadside;

    public CakeAwayController() => roadside = new(this);

    /// <summary>Whether a customer is arriving or waiting for a cake.</summary>
    public bool IsNewCustomer { get; private set; }

    public bool IsCakeCollected => CollectedCake is not null;

    /// <summary>Cake delivered to the last customer. Reset to null when the next customer arrives.</summary>
    public CakeAwayOrder? CollectedCake { get; private set; }

    /// <summary>Whether the order sheet is being filled in with the current round's customers.</summary>
    public bool IsDisplayingCustomers { get; private set; }

    public bool IsCustomersGenerated { get; private set; }

    /// <summary>Whether the ordered cake is on its way to the customer.</summary>
    public bool IsCorrectCakeSpawned { get; private set; }

    public bool IsCakeUIVisible => cakeUI.IsVisible;

    public CakeAwayCustomer? ActiveCustomer { get => field.AliveOrNull(); private set; }

    public int RoundIndex { get; private set; }

    /// <summary>Number of customers who have come to the van this round.</summary>
    public int CustomerCount { get; private set; }

    /// <summary>Whether there are more customers to come this round. False while the order sheet is being filled in.</summary>
    public bool HasMoreCustomers => !IsDisplayingCustomers && CustomerCount < activeCustomers.Count;

    int CustomersInRound => cakeAwayLevelSelect.LevelCustomerCount[RoundIndex];

    /// <summary>Whether the current customer awards a star. False in the first round and for the last customer of a round.</summary>
    bool EarnsStar => RoundIndex != 0 && CustomerCount != CustomersInRound;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        // Runs after the base class, because sounds are only audible in the active sub-scene.
        cakeAwayVan.HandleTransitionIn();
        if (IsCustomersGenerated) cakeAwayUIController.OnTransitionComplete();
        else
        {
            cakeAwayUIController.InitializeOrderSheet();
            NextRound();
        }
        cakeAwayLady.HandleTransitionComplete();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        CameraEffects.Instance?.ResetCamera();
        cakeAwayVan.HandleTransitionAway();
        cakeAwayUIController.OnTransitionAway();
    }

    /// <summary>
    /// Prompts an idle player to close the enlarged order sheet. The driver, the customers and the cakes have their own prompts.
    /// </summary>
    public override void HandleTimeOut() => cakeAwayUIController.HighlightCloseButton();

    public void NextRound() => RunCoroutine(CreateCustomers(CustomersInRound));

    /// <summary>
    /// Coroutine that picks the customers and cakes for a round, and adds them to the order sheet. Customers from the previous round are
    /// excluded, and all cakes are different.
    /// </summary>
    IEnumerator<Wait> CreateCustomers(int numCustomers)
    {
        var sheet = cakeAwayUIController;
        // Prevents the prompt to close the order sheet while it is still being written.
        CancelTimeout();
        sheet.MaximizeOrder();
        IsCustomersGenerated = true;
        yield return Wait.While(() => sheet.IsScaling);
        IsDisplayingCustomers = true;
        CustomerCount = 0;
        var people = Shuffle(customers.Except(activeCustomers));
        var cakes = Shuffle(orders);
        activeCustomers.Clear();
        sheet.LayOutOrders(numCustomers);
        for (int i = 0; i < numCustomers; i++)
        {
            ShowCustomer(i, people[i], cakes[i]);
            yield return Wait.Seconds(.5f);
        }
        IsDisplayingCustomers = false;
        ResetTimeout();
    }

    static List<T> Shuffle<T>(IEnumerable<T> items)
    {
        List<T> shuffled = [.. items];
        GameRandom.Shuffle(shuffled);
        return shuffled;
    }

    void ShowCustomer(int index, CakeAwayCustomer customer, CakeAwayOrder cake)
    {
        customer.Order = cake;
        activeCustomers.Add(customer);
        cakeAwayUIController.SetOrderSheetCustomers(index, customer.CustomerSprite, cake.OrderSprite);
    }

    public void NewCustomer()
    {
        CollectedCake = null;
        IsNewCustomer = true;
        // Shrinks the order sheet, which would cover the customer.
        cakeAwayUIController.MinimizeOrder();
        roadside.AppearAtRightEdge();
        var template = activeCustomers[CustomerCount].Object;
        CustomerCount++;
        ActiveCustomer = template.Copy(spawnPoint, spawnPoint.Position, spawnPoint.Rotation, isActive: true).Get<CakeAwayCustomer>();
        RunCoroutine(TransitionInCustomerCollectionGroup());
    }

    IEnumerator<Wait> TransitionInCustomerCollectionGroup()
    {
        yield return Wait.For(roadside.ScrollToVan());
        cakeAwayVan.StopVan();
        ActiveCustomer!.Wave();
        PlayAudio(AudioId.MenuPanelSound);
        roadside.StopAtVan();
        cakeUI.ShowOptions(cakeAwayLevelSelect.LevelCakeOptions[RoundIndex], ActiveCustomer.Order, orders);
        cakeAwayLady.StartLookAtCamera();
    }

    /// <summary>Returns whether a slot on the tray holds the ordered cake. If so, marks the cake as on its way to the customer.</summary>
    public bool CorrectCake(CakeAwayCakeSelection slot) => TryStartServing(slot);

    internal bool TryStartServing(CakeAwayCakeSelection slot)
    {
        if (!IsCorrect(slot)) return false;
        IsCorrectCakeSpawned = true;
        return true;
    }

    bool IsCorrect(CakeAwayCakeSelection slot) => slot == cakeUI.CorrectCakeChoice;

    public CakeAwayOrder SpawnCake(CakeAwayOrder assignedCake) => assignedCake.Object.Copy(isActive: true).Require<CakeAwayOrder>();

    public void CollectCake(CakeAwayCakeSelection slot, CakeAwayOrder cake)
    {
        if (!IsCorrect(slot) || !IsNewCustomer) return;
        IsNewCustomer = false;
        IsCorrectCakeSpawned = false;
        CollectedCake = cake;
        cakeAwayUIController.StarTickCustomer(CustomerCount - 1);
        cakeUI.Hide();
        RunCoroutine(MoveCustomerGroupOut());
        ThoughtBubblePop();
        if (CustomerCount != CustomersInRound) return;
        cakeAwayUIController.EndRound(CustomerCount);
        RoundIndex = Math.Min(RoundIndex + 1, cakeAwayLevelSelect.LevelCustomerCount.Length - 1);
    }

    IEnumerator<Wait> MoveCustomerGroupOut()
    {
        yield return Wait.For(roadside.ScrollOffScreen());
        ActiveCustomer?.Object.Destroy();
        ActiveCustomer = null;
        IsCorrectCakeSpawned = false;
        cakeAwayVan.StartCustomerTimer();
    }

    public void CollectCustomerStar(Vector3 starSpawnWorldPosition)
    {
        if (EarnsStar) cakeAwayUIController.CollectCustomerStar(starSpawnWorldPosition);
    }

    public void ZoomOnCustomer(Vector3 zoomPosition)
    {
        if (EarnsStar && IsActiveScene) CameraEffects.Instance?.ZoomFocus(zoomPosition, distance: 15, duration: 4, smoothTime: 2);
    }

    public void ShowThoughtBubble()
    {
        if (bubbleGroup.IsShown || ActiveCustomer is not { } customer) return;
        bubbleGroup.followTarget = customer.thinkingPoint;
        bubbleGroup.Show(customer.Order.OrderSprite);
        customer.Wave();
    }

    public void ThoughtBubblePop() => bubbleGroup.Pop();
}
