namespace Mobbi.ConstructionSite;

/// <summary>A meal of three bites. Tapped, it calls the nearest hungry worker; left alone, it bounces.</summary>
public sealed class FoodItem : DraggableFood
{
    public ParticleSystem sauceSplashParticles = null!;
    public ModelRenderer look = null!;

    /// <summary>What it looks like after one bite, after two …</summary>
    public Model[] biteModels = [];

    public float promptTimeOut = 8;

    Coroutine? countdown;
    IFoodPlace[] places = [];

    public FoodItem() => Servings = 3;

    protected override IReadOnlyList<ICanHoldItem> Holders => Lunch.WorkersAtLunch;

    protected override IReadOnlyList<IFoodPlace> Places => places;

    static TimeForBreakActivityController Lunch => TimeForBreakActivityController.Instance;

    /// <summary>What lies on a slot or in a pair of hands.</summary>
    public static FoodItem? On(Transform target) => target.Children is [var first, ..] ? first.Get<FoodItem>() : null;

    public void TakeBite()
    {
        if (--Servings > 0) look.Model = biteModels[^Servings];
    }

    /// <summary>Lies down on a slot in place of whatever lay there.</summary>
    public void Replace(Transform slot)
    {
        On(slot)?.Discard();
        LayOn(slot, placeRef);
        StartPromptCountdown();
    }

    /// <summary>Frees its spot at once, and is gone at the end of the frame.</summary>
    public void Discard()
    {
        Transform.Parent = null;
        Object.Destroy();
    }

    public void SpawnSauceParticles(int amount) => sauceSplashParticles.Emit(amount);

    protected override void OnCreated()
    {
        places = [.. Lunch.table.foodRefParents, Lunch.foodStall.foodServeParent];
        dragPlane = Lunch.FoodDragPlane;
        Lunch.foodStall.sauce.RegisterFoodItem(this);
    }

    protected override void OnDestroyed() => Lunch.OrNull()?.foodStall.sauce.UnregisterFoodItem(this);

    protected override void HandlePickedUp() => Sound.Play("item_pickup", Transform);

    protected override void OnTap(PointerEvent pointer)
    {
        look.Object.Animate("Wobble");
        Sound.Play("food_tap", Transform);
        if (Lunch.GetClosestHungryWorker(Transform.Position) is not { } worker) return;
        if (Lunch.foodStall.ServedFood == this) worker.GrabFoodFromFoodStall();
        else if (this.GetAbove<Table>() is null) return;
        else if (worker.IsSittingBehindTable()) worker.Eat(this);
        else worker.SitBehindTable();
    }

    protected override void PutOn(IFoodPlace place)
    {
        base.PutOn(place);
        Sound.Play("plop", Transform);
        StartPromptCountdown();
    }

    void StartPromptCountdown()
    {
        Restart(ref countdown, PromptCountdownCoroutine());
    }

    IEnumerator<Wait> PromptCountdownCoroutine()
    {
        var target = Transform.Parent;
        for (double due = Time.Now + promptTimeOut; Transform.Parent == target;)
        {
            if (Time.Now >= due)
            {
                due += promptTimeOut;
                look.Transform.Wobble();
                if (Lunch.foodStall.ServedFood == this) Lunch.foodStall.sauce.HopForAttention();
                Lunch.PlayPropmtAudio();
            }
            yield return Wait.Frame;
        }
    }
}
