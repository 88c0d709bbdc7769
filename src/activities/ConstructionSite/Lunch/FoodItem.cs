namespace Mobbi.ConstructionSite;

/// <summary>
/// Meal that is eaten in three bites. When tapped, it calls the nearest hungry worker. While left in its slot, it wobbles at intervals to
/// prompt the player.
/// </summary>
public sealed class FoodItem : DraggableFood
{
    public ParticleSystem sauceSplashParticles = null!;
    public ModelRenderer modelRenderer = null!;

    /// <summary>3D models of the meal after each bite, except the last one.</summary>
    public Model[] biteModels = [];

    /// <summary>Interval between the wobbles that prompt the player, in seconds.</summary>
    public float promptTimeOut = 8;

    Coroutine? promptCountdown;
    IFoodPlace[] places = [];

    public FoodItem() => servings = 3;

    protected override IReadOnlyList<ICanHoldItem> Holders => Controller.WorkersAtLunch;

    protected override IReadOnlyList<IFoodPlace> Places => places;

    static TimeForBreakActivityController Controller => TimeForBreakActivityController.Instance;

    protected override void OnCreated()
    {
        places = [.. Controller.table.foodRefParents, Controller.foodStall.foodServeParent];
        dragPlane = Controller.FoodDragPlane;
        Controller.foodStall.sauce.RegisterFoodItem(this);
    }

    protected override void OnDestroyed() => Controller.AliveOrNull()?.foodStall.sauce.UnregisterFoodItem(this);

    /// <summary>Returns the meal in a food slot or in a character's hands, or null if there is none.</summary>
    public static FoodItem? FindOn(Transform target) => target.Children is [var first, ..] ? first.Get<FoodItem>() : null;

    /// <summary>Attaches the meal to a slot or to hands. A visible meal glides there from its previous position.</summary>
    /// <inheritdoc/>
    public override void AttachTo(Transform parent, Transform? grip)
    {
        var model = modelRenderer.Transform.Parent!;
        var start = model.Position;
        base.AttachTo(parent, grip);
        if (!Object.IsActiveInHierarchy) return;
        Tweening.Kill(model);
        model.Position = start;
        model.MoveLocalTo(Vector3.Zero, seconds: .2f).WithEase(Ease.OutSine);
    }

    public void TakeBite()
    {
        servings--;
        if (servings > 0) modelRenderer.Model = biteModels[^servings];
    }

    /// <summary>Places the meal in a food slot, replacing any previous meal there.</summary>
    public void PlaceInSlot(Transform slot)
    {
        FindOn(slot)?.RemoveFromScene();
        AttachTo(slot, placementPoint);
        StartPromptCountdown();
    }

    void StartPromptCountdown() => Restart(ref promptCountdown, PromptCountdownCoroutine());

    /// <summary>Coroutine that wobbles the meal at regular intervals to prompt the player, for as long as it stays in its slot.</summary>
    IEnumerator<Wait> PromptCountdownCoroutine()
    {
        var slot = Transform.Parent;
        double nextPrompt = Time.Now + promptTimeOut;
        while (Transform.Parent == slot)
        {
            if (Time.Now >= nextPrompt)
            {
                nextPrompt += promptTimeOut;
                Prompt();
            }
            yield return Wait.NextFrame;
        }
    }

    void Prompt()
    {
        modelRenderer.Transform.Wobble();
        if (Controller.foodStall.ServedFood == this) Controller.foodStall.sauce.WobbleAsPrompt();
        Controller.PlayPropmtAudio();
    }

    /// <summary>Detaches the meal from its slot immediately, and destroys it at the end of the frame.</summary>
    public void RemoveFromScene()
    {
        Transform.Parent = null;
        Object.Destroy();
    }

    public void SpawnSauceParticles(int amount) => sauceSplashParticles.Emit(amount);

    protected override void HandlePickedUp() => Sound.Play("item_pickup", Transform);

    protected override void OnTap(PointerEvent pointer)
    {
        modelRenderer.Object.TriggerAnimation("Wobble");
        Sound.Play("food_tap", Transform);
        if (Controller.GetClosestHungryWorker(Transform.Position) is not { } worker) return;
        bool isOnCounter = Controller.foodStall.ServedFood == this;
        bool isOnTable = this.GetInParents<Table>() is not null;
        if (isOnCounter) worker.GrabFoodFromFoodStall();
        else if (isOnTable && worker.IsSittingBehindTable()) worker.Eat(this);
        else if (isOnTable) worker.SitBehindTable();
    }

    protected override void PlaceOn(IFoodPlace place)
    {
        base.PlaceOn(place);
        Sound.Play("plop", Transform);
        StartPromptCountdown();
    }
}
