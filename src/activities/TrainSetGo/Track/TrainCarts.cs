using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Base class of the train controller that manages the train's carts and riders. The first cart is the engine; the player adds the others
/// while building.
/// </summary>
public abstract class TrainCarts : AbstractTouchable
{
    /// <summary>Time that a new cart takes to join the train, in seconds.</summary>
    public const float CartMoveSpeed = 2;

    /// <summary>
    /// Base plates of all train carts, from the engine to the last carriage. Only the first <see cref="cartAmount"/> carts are in use.
    /// </summary>
    public List<BasePlate_MKTR> trainCarts = [];

    /// <summary>Hitboxes of the train carts, for dragging the train.</summary>
    public BoxCollider[] trainCartHitboxes = [];

    /// <summary>Figures that are riding on the train.</summary>
    public List<TSG_Tottle> tottlesOnTrain = [];

    /// <summary>Number of train carts in use, including the engine.</summary>
    public int cartAmount = 1;

    /// <summary>Charging socket on the engine, where the charger can be attached.</summary>
    public AttachPoint ChargerAttachPoint { get; set; } = null!;

    /// <summary>Mud controllers of all train carts, from the engine to the last carriage.</summary>
    public TrainMudController_TWSH[] MudControllers { get; set; } = [];

    /// <summary>Target for thrown luggage on the train, or null.</summary>
    public Transform? LuggageThrowTarget { get; set; }

    public bool AllCartsSpawned => cartAmount >= trainCarts.Count;

    /// <summary>Whether another cart can join the train. The last cart needs a brick or a rider first.</summary>
    public bool CanSpawnNewCart => !AllCartsSpawned && trainCarts[cartAmount - 1].HasAttachedBricksOrTottles();

    public List<BasePlate_MKTR> ActiveTrainCarts => trainCarts.FindAll(static cart => cart.Object.IsActiveInHierarchy);

    protected static SceneController_TSG MainScene => SceneController_TSG.Instance;

    protected override void OnStarted() => ShowCarts();

    void ShowCarts()
    {
        for (int i = 0; i < trainCarts.Count; i++)
        {
            bool isInUse = i < cartAmount;
            trainCartHitboxes[i].IsEnabled = isInUse;
            trainCarts[i].Transform.Parent!.Object.IsActive = isInUse;
        }
    }

    /// <summary>Makes the next cart drive up from the left and join the train. Has no effect if all carts are in use.</summary>
    public void AddCart()
    {
        const float OffScreenDistance = 3;
        if (AllCartsSpawned) return;
        var cart = trainCarts[cartAmount].Transform.Parent!;
        cartAmount++;
        float targetX = cart.LocalPosition.X;
        cart.Position = Camera.GetCameraOf(this).GetLeftEdge(cart.Position, distance: OffScreenDistance);
        ShowCarts();
        cart.MoveLocalTo(CartMoveSpeed, x: targetX).WithEase(Ease.InOutQuad)
            .WhenDone(() => Audio_TrainSetGo.PlaySoundOnTransform(Audio_TrainSetGo.SFX.rem_brick_movement, cart));
        Sound.Restart(Audio_TrainSetGo.SFX.tsg_train_part_drag, cart);
    }

    /// <summary>Returns the transform of a cart's base plate. Indices beyond the last cart in use return that cart.</summary>
    /// <param name="index">Index of the cart, from 0 for the engine.</param>
    public Transform GetCartTransform(int index) => trainCarts[Math.Min(index, cartAmount - 1)].Transform;

    /// <summary>Returns the index of the train cart nearest to a point, or 0 if no cart is suitable.</summary>
    /// <param name="isSuitable">Returns whether to consider the cart with the given index. Null to consider all carts in use.</param>
    public int GetClosestCart(Vector3 point, Func<int, bool>? isSuitable = null)
    {
        var candidates = Enumerable.Range(0, cartAmount).Where(isSuitable ?? (static _ => true)).DefaultIfEmpty();
        return candidates.MinBy(cart => Vector3.DistanceSquared(trainCarts[cart].Transform.Position, point));
    }

    public Bounds GetCartBounds(int index) => MudControllers[index].GetBounds();

    public void AddTottleToTrain(TSG_Tottle tottle)
    {
        if (!tottlesOnTrain.Contains(tottle)) tottlesOnTrain.Add(tottle);
        MainScene.LastTrainStation.AliveOrNull()?.RemoveTottle(tottle);
    }

    public void RemoveTottleFromTrain(TSG_Tottle tottle)
    {
        tottlesOnTrain.Remove(tottle);
        MainScene.LastTrainStation.AliveOrNull()?.AddTottle(tottle);
    }

    public List<TSG_Tottle> GetTottlesOnTrain() => tottlesOnTrain;
}
