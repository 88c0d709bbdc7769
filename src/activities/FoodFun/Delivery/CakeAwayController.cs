using Toybox.Toys.Thoughts;

namespace Mobbi.FoodFun;

/// <summary>
/// Runs the cake round: makes up who wants what, brings each customer to the van, lays out the cakes and judges the one given.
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

    /// <summary>Templates: as many customers as two rounds in a row have, and more cakes than any panel shows.</summary>
    public CakeAwayCustomer[] customers = [];

    /// <inheritdoc cref="customers"/>
    public CakeAwayOrder[] orders = [];

    /// <summary>The piece of roadside that carries the customer, and the customer's place on it.⧉2</summary>
    public Transform customerCollectionGroup = null!;
    public Transform spawnPoint = null!;

    /// <summary>Where that stops, and its trailing end.⧉2</summary>
    public Transform customerCollectionEndPoint = null!;
    public Transform customerCollectionGroupEndPoint = null!;

    readonly List<CakeAwayCustomer> activeCustomers = [];

    /// <summary>A customer comes, or waits for a cake.</summary>
    public bool IsNewCustomer { get; private set; }

    public bool IsCakeCollected { get; private set; }

    public CakeAwayOrder? CollectedCake { get; private set; }

    /// <summary>The round's customers are being entered on the order sheet.</summary>
    public bool IsDisplayingCustomers { get; private set; }

    public bool IsCustomersGenerated { get; private set; }

    /// <summary>The right cake is on its way to the customer.</summary>
    public bool IsCorrectCakeSpawned { get; private set; }

    public bool IsCakeUIVisible => cakeUI.IsVisible;

    public CakeAwayCustomer? ActiveCustomer { get => field.OrNull(); private set; }

    public int RoundCount { get; private set; }

    /// <summary>How many have come to the van in this round.</summary>
    public int CustomerCount { get; private set; }

    /// <summary>False from the last customer of a round until the next sheet is written.</summary>
    public bool HasCustomerLeft => !IsDisplayingCustomers && CustomerCount < activeCustomers.Count;

    int CustomersOfRound => cakeAwayLevelSelect.LevelCustomerCount[RoundCount];

    bool EarnsStar => RoundCount != 0 && CustomerCount != CustomersOfRound;

    public override void HandleTransitionInComplete()
    {
        base.HandleTransitionInComplete();
        // Only an active place is heard.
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

    /// <summary>Lady, customer and cakes prompt by timers of their own, but none of them from behind the large sheet.</summary>
    public override void HandleTimeOut() => cakeAwayUIController.PointAtCloseButton();

    public void NextRound() => Run(CreateCustomers(CustomersOfRound));

    public void NewCustomer()
    {
        IsCakeCollected = false;
        IsNewCustomer = true;
        // Left open, the sheet would hide whoever comes.
        cakeAwayUIController.MinimizeOrder();
        customerCollectionGroup.Object.IsActive = true;
        customerCollectionGroup.Position = customerCollectionGroup.Position.With(x: Camera.For(this).RightEdge(Transform.Position).X);
        ActiveCustomer = activeCustomers[CustomerCount++].Object.Copy(spawnPoint, spawnPoint.Position, spawnPoint.Rotation, isActive: true)
            .Get<CakeAwayCustomer>();
        Run(TransitionInCustomerCollectionGroup());
    }

    /// <summary>Whether a slot holds the right cake. If so, that cake now counts as being on its way.</summary>
    public bool CorrectCake(CakeAwayCakeSelection slot)
    {
        if (slot != cakeUI.CorrectCakeChoice) return false;
        return IsCorrectCakeSpawned = true;
    }

    public CakeAwayOrder SpawnCake(CakeAwayOrder assignedCake) => assignedCake.Object.Copy(isActive: true).Require<CakeAwayOrder>();

    public void CollectCake(CakeAwayCakeSelection slot, CakeAwayOrder cake)
    {
        if (!CorrectCake(slot) || !IsNewCustomer) return;
        IsNewCustomer = false;
        IsCorrectCakeSpawned = false;
        IsCakeCollected = true;
        CollectedCake = cake;
        cakeAwayUIController.StarTickCustomer(CustomerCount - 1);
        cakeUI.Hide();
        Run(TransitionOutCustomerCollectionGroup());
        ThoughtBubblePop();
        if (CustomerCount != CustomersOfRound) return;
        cakeAwayUIController.EndRound(CustomerCount);
        RoundCount = Math.Min(RoundCount + 1, cakeAwayLevelSelect.LevelCustomerCount.Length - 1);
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

    /// <summary>Nobody of the last round comes back in this one, and no two want the same cake.</summary>
    IEnumerator<Wait> CreateCustomers(int numCustomers)
    {
        var sheet = cakeAwayUIController;
        // Nobody is asked to close it while it is being written.
        CancelTimeout();
        sheet.MaximizeOrder();
        IsCustomersGenerated = true;
        yield return Wait.While(() => sheet.IsScaling);
        IsDisplayingCustomers = true;
        CustomerCount = 0;
        List<CakeAwayCustomer> people = [.. customers.Except(activeCustomers)];
        List<CakeAwayOrder> cakes = [.. orders];
        Chance.Shuffle(people);
        Chance.Shuffle(cakes);
        activeCustomers.Clear();
        sheet.MakeRoomFor(numCustomers);
        for (int i = 0; i < numCustomers; i++)
        {
            people[i].Order = cakes[i];
            activeCustomers.Add(people[i]);
            sheet.SetOrderSheetCustomers(i, people[i].CustomerSprite, cakes[i].OrderSprite);
            yield return Wait.Seconds(.5f);
        }
        IsDisplayingCustomers = false;
        ResetTimeout();
    }

    IEnumerator<Wait> TransitionInCustomerCollectionGroup()
    {
        while (IsActiveScene && customerCollectionGroup.Position.X > customerCollectionEndPoint.Position.X)
        {
            MoveGroup(.5f);
            yield return Wait.Frame;
        }
        cakeAwayVan.StopVan();
        ActiveCustomer!.Wave();
        PlayAudio(AudioId.MenuPanelSound);
        customerCollectionGroup.Position = customerCollectionEndPoint.Position;
        cakeUI.DisplayUI(cakeAwayLevelSelect.LevelCakeOptions[RoundCount], ActiveCustomer.Order, orders);
        cakeAwayLady.StartLookAtCamera();
    }

    IEnumerator<Wait> TransitionOutCustomerCollectionGroup()
    {
        float left = Camera.For(this).LeftEdge(customerCollectionGroup.Position).X;
        while (customerCollectionGroupEndPoint.Position.X > left)
        {
            MoveGroup(.55f);
            yield return Wait.Frame;
        }
        customerCollectionGroup.Object.IsActive = false;
        ActiveCustomer?.Object.Destroy();
        ActiveCustomer = null;
        IsCorrectCakeSpawned = false;
        cakeAwayVan.StartCustomerTimer();
    }

    void MoveGroup(float shareOfSpeed) =>
        customerCollectionGroup.Position = customerCollectionGroup.Position.Add(x: -shareOfSpeed * cakeAwayVan.VanSpeed * Time.Delta);
}
