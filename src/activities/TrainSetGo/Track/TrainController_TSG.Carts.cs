namespace Mobbi.TrainSetGo;

// What it consists of, and who and what travels on it.
public partial class TrainController_TSG
{
    public int NumCarts => cartAmount;

    public bool AllCartsSpawned => cartAmount >= trainCarts.Count;

    /// <summary>The next cart waits until somebody has put something on the last one.</summary>
    public bool CanSpawnNewCart => !AllCartsSpawned && trainCarts[cartAmount - 1].HasAttachedBricksOrTottles();

    public List<BasePlate_MKTR> ActiveTrainCarts => [.. trainCarts.Where(static cart => cart.Object.IsActiveInHierarchy)];

    /// <summary>Lets the next cart drive in from the left.</summary>
    public void AddCart()
    {
        if (AllCartsSpawned) return;
        DriveInCart(trainCarts[cartAmount].Transform.Parent!);
        cartAmount++;
        ShowCarts();
    }

    /// <summary>The plate of that cart, or of the last one that there is.</summary>
    public Transform GetCartTransform(int index) => trainCarts[Math.Min(index, cartAmount - 1)].Transform;

    public void WobbleCarts()
    {
        foreach (var cart in ActiveTrainCarts) cart.Transform.Wobble();
    }

    public void AddTottleToTrain(TSG_Tottle tottle)
    {
        Log.Info($"[TrainController_TSG::AddTottleToTrain] Adding {tottle} to train");
        if (!tottlesOnTrain.Contains(tottle)) tottlesOnTrain.Add(tottle);
        Play?.LastTrainStation.OrNone()?.RemoveTottle(tottle);
    }

    public void RemoveTottleFromTrain(TSG_Tottle tottle)
    {
        Log.Info($"[TrainController_TSG::RemoveTottleFromTrain] Removing {tottle} from train");
        tottlesOnTrain.Remove(tottle);
        Play?.LastTrainStation.OrNone()?.AddTottle(tottle);
    }

    public List<TSG_Tottle> GetTottlesOnTrain() => tottlesOnTrain;

    public void AddMeshRenderer(int index, Renderer renderer) => mudControllers[index].AddMeshRenderer(renderer);

    public void RemoveMeshRenderer(Renderer renderer)
    {
        foreach (var mud in mudControllers) mud.RemoveMeshRenderer(renderer);
    }

    public void ClearMeshRenderers(int index) => mudControllers[index].ClearMeshRenderers();

    public void ClearAllMeshRenderers()
    {
        foreach (var mud in mudControllers) mud.ClearMeshRenderers();
    }

    public Bounds GetBounds(int index) => mudControllers[index].GetBounds();

    void ShowCarts()
    {
        for (int i = 0; i < trainCarts.Count; i++)
            trainCarts[i].Transform.Parent!.Object.IsActive = trainCartHitboxes[i].IsEnabled = i < cartAmount;
    }

    void DriveInCart(Transform cart)
    {
        const float Outside = 3;
        float home = cart.LocalPosition.X;
        Log.Info($"[TrainController_TSG::DriveInCart] Driving in cart: {cart.Name}");
        Log.Info($"[TrainController_TSG::DriveInCart] Destination X: {home}");
        if (mainCamera.OrNone() is { } camera)
            cart.Position = cart.Position with { X = camera.LeftEdge(cart.Position).X - Outside };
        cart.Object.IsActive = true;
        cart.GlideLocalTo(CartMoveSpeed, x: home).Eased(Ease.InOutQuad)
            .WhenDone(() => Audio_TrainSetGo.PlaySoundOnTransform(Audio_TrainSetGo.SFX.rem_brick_movement, cart));
        Sound.PlayAgain(Audio_TrainSetGo.SFX.tsg_train_part_drag, cart);
    }
}
