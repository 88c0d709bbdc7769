using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>What the train consists of, and who rides on it: an engine and the carts that the child adds to it.</summary>
public abstract class TrainCarts : AbstractTouchable
{
    /// <summary>Seconds that a new cart takes to drive in.</summary>
    public const float CartMoveSpeed = 2;

    /// <summary>What is built on, the engine's first.</summary>
    public List<BasePlate_MKTR> trainCarts = [];

    /// <summary>Let fingers hold the train by any of its carts, in the same order.</summary>
    public BoxCollider[] trainCartHitboxes = [];

    /// <summary>Who rides along.</summary>
    public List<TSG_Tottle> tottlesOnTrain = [];

    /// <summary>How many carts it has, with the engine's.</summary>
    public int cartAmount = 1;

    /// <summary>Where it is plugged in.</summary>
    public AttachPoint ChargerAttachPoint { get; set; } = null!;

    /// <summary>One for each cart.</summary>
    public TrainMudController_TWSH[] MudControllers { get; set; } = [];

    /// <summary>Where luggage is thrown to.</summary>
    public Transform? LuggageThrowTarget { get; set; }

    public bool AllCartsSpawned => cartAmount >= trainCarts.Count;

    /// <summary>The next cart waits until somebody has put something on the last one.</summary>
    public bool CanSpawnNewCart => !AllCartsSpawned && trainCarts[cartAmount - 1].HasAttachedBricksOrTottles();

    public List<BasePlate_MKTR> ActiveTrainCarts => trainCarts.FindAll(static cart => cart.Object.IsActiveInHierarchy);

    protected static SceneController_TSG Play => SceneController_TSG.Instance;

    /// <summary>Lets the next cart drive in from the left.</summary>
    public void AddCart()
    {
        const float Outside = 3;
        if (AllCartsSpawned) return;
        var cart = trainCarts[cartAmount++].Transform.Parent!;
        float home = cart.LocalPosition.X;
        cart.Position = Camera.For(this).LeftEdge(cart.Position, beyond: Outside);
        ShowCarts();
        cart.MoveLocalTo(CartMoveSpeed, x: home).Eased(Ease.InOutQuad)
            .WhenDone(() => Audio_TrainSetGo.PlaySoundOnTransform(Audio_TrainSetGo.SFX.rem_brick_movement, cart));
        Sound.Restart(Audio_TrainSetGo.SFX.tsg_train_part_drag, cart);
    }

    /// <summary>The plate of that cart, or of the last one that there is.</summary>
    public Transform GetCartTransform(int index) => trainCarts[Math.Min(index, cartAmount - 1)].Transform;

    /// <summary>The nearest cart that fits, or the engine's.</summary>
    public int GetClosestCart(Vector3 point, Func<int, bool>? fits = null) => Enumerable.Range(0, cartAmount)
        .Where(fits ?? (static _ => true)).DefaultIfEmpty()
        .MinBy(cart => Vector3.DistanceSquared(trainCarts[cart].Transform.Position, point));

    public Bounds GetBounds(int index) => MudControllers[index].GetBounds();

    public void AddTottleToTrain(TSG_Tottle tottle)
    {
        if (!tottlesOnTrain.Contains(tottle)) tottlesOnTrain.Add(tottle);
        Play.LastTrainStation.OrNull()?.RemoveTottle(tottle);
    }

    public void RemoveTottleFromTrain(TSG_Tottle tottle)
    {
        tottlesOnTrain.Remove(tottle);
        Play.LastTrainStation.OrNull()?.AddTottle(tottle);
    }

    public List<TSG_Tottle> GetTottlesOnTrain() => tottlesOnTrain;

    protected override void OnStarted() => ShowCarts();

    void ShowCarts()
    {
        for (int i = 0; i < trainCarts.Count; i++)
            trainCarts[i].Transform.Parent!.Object.IsActive = trainCartHitboxes[i].IsEnabled = i < cartAmount;
    }
}
