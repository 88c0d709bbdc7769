namespace Mobbi.FoodFun;

/// <summary>
/// Runs the pizza puzzle: a pizza slides in with outlines on it, one of them is the target, and when all are filled it is eaten and a
/// fuller one comes. Everything lies in the x-y plane of a board, whose -z is up.
/// </summary>
public sealed class PizzaPuzzlesController : AbstractSceneController<PizzaPuzzlesController>
{
    public enum AudioId
    {
        pizza_chomp, topping_drop_on_pizza, topping_return_to_board, Yum_Mix, Pizza_New, PizzaChefHumming, PizzaItems, MobbiPrompt,
        empty_slots_audio, toppings_vanish,
    }

    /// <summary>The length on the board of one of the units in which slots are packed.</summary>
    public const float Unit = .0076f;

    /// <summary>In those units: the radius of a small slot, and how far below its place the pizza sets out.⧉2</summary>
    public const float SlotRadius = 122.5f;
    public const float EntryOffset = 1525;

    static readonly float[] toppingSizes = [1.35f, 1];

    /// <summary>The pizza, which carries the slots. What it hangs on slides.</summary>
    public Transform basePizza = null!;

    /// <summary>How far from its middle slots may reach.</summary>
    public float cheeseRadius;

    public Transform toppingsPanel = null!;

    /// <summary>The panel's x in the picture, and beside it.⧉2</summary>
    public float panelShownX;
    public float panelHiddenX;

    /// <summary>What dragged and flying pieces hang on.</summary>
    public Transform UICanvas = null!;

    public PizzaMask pizzaMask = null!;
    public ToppingData toppingData = null!;
    public ToppingContainer toppingContainer = null!;

    readonly List<SceneObject> garbageTransforms = [];
    readonly List<PizzaTopping> toppingsOnPizza = [];

    static PizzaPuzzlesController() => World.Ended += static () => HasOnboarded = false;

    /// <summary>A pizza has been eaten since the app was started: nobody needs to be shown how any more.</summary>
    public static bool HasOnboarded { get; private set; }

    /// <summary>Only one topping moves at a time, and meanwhile the others take no touch.</summary>
    public bool IsDragging { get; set; }

    public int Level { get; private set; }

    /// <summary>The slots, filled or not.</summary>
    public IReadOnlyList<PizzaTopping> ToppingsOnPizza => toppingsOnPizza;

    /// <summary>The slot that a tapped topping flies into.</summary>
    public PizzaTopping? SelectedTopping { get => field.OrNull(); private set; }

    public bool IsPizzaComplete => toppingsOnPizza.TrueForAll(static slot => slot.IsOccupied);

    Transform Holder => basePizza.Parent!;

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        // After a quick return the last pizza is still on its way out.
        StopCoroutines();
        Level = HasOnboarded ? 0 : -1;
        ClearPreviousToppings();
        SlideToppingsPanelIntoPlace();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        toppingContainer.CancelSignal();
        StopCoroutines();
        SlideToppingsPanelAndPizzaOut();
    }

    public override void HandleTimeOut()
    {
        if (SelectedTopping is not null) toppingContainer.Signal();
    }

    public void SetSelectedTopping(PizzaTopping? slot)
    {
        SelectedTopping?.SetSelected(false);
        SelectedTopping = slot;
        slot?.SetSelected(true);
    }

    /// <summary>A copy that lasts no longer than this pizza.</summary>
    public PizzaTopping Create(SceneObject template, Transform parent)
    {
        var copy = template.Copy(parent, isActive: false);
        AddToGarbage(copy);
        return copy.Require<PizzaTopping>();
    }

    /// <summary>After each landing.</summary>
    public void CheckCompletion()
    {
        if (IsPizzaComplete && IsActiveScene) Run(EatPizza());
        if (toppingsOnPizza.Count(static slot => slot.IsOccupied) == 2) PlayAudio(AudioId.PizzaChefHumming);
        SelectRandomFreeSlot();
    }

    void AddToGarbage(SceneObject sceneObject)
    {
        garbageTransforms.RemoveAll(static gone => !gone.IsAlive);
        garbageTransforms.Add(sceneObject);
    }

    void SelectRandomFreeSlot() => SetSelectedTopping(toppingsOnPizza.FindAll(static slot => !slot.IsOccupied).RandomElement());

    void ClearPreviousToppings()
    {
        toppingsOnPizza.Clear();
        toppingContainer.Clear();
        foreach (var sceneObject in garbageTransforms) sceneObject.OrNull()?.DestroyNow();
        garbageTransforms.Clear();
        pizzaMask.ResetChomps();
        IsDragging = false;
        Holder.Object.IsActive = false;
    }

    void SetupNewPizza()
    {
        ClearPreviousToppings();
        var toppings = toppingData.GetToppingData(++Level);
        List<Circle> circles = [.. Enumerable.Range(0, toppings.NumSlots).Select(static _ => RandomCircle())];
        CirclePacker.Pack(circles, 100);
        Chance.Shuffle(circles);
        float zoom = ZoomFor(circles);
        foreach (var (i, circle) in circles.Index())
        {
            var slot = Create(toppings.EmptySlotPrefabs[i % toppings.NumToppings], basePizza);
            slot.Transform.SetLocal(new(circle.Center * Unit * zoom, 0), RandomRotation(), new(circle.Scale * zoom));
            toppingsOnPizza.Add(slot);
        }
        foreach (var template in toppings.ToppingPrefabs)
        {
            var topping = Create(template, toppingContainer.Transform);
            topping.Transform.LocalRotation = RandomRotation();
            toppingContainer.AddTopping(topping);
        }
        Run(ServePizza());
    }

    /// <summary>A few slots are shown larger and many smaller, so that they always fill the cheese and never lie on the crust.</summary>
    float ZoomFor(List<Circle> circles) => cheeseRadius / (Unit * circles.Max(static circle => circle.Center.Length() + circle.Radius));

    static Circle RandomCircle()
    {
        float size = Chance.Pick(toppingSizes);
        return new(new(Chance.Range(-SlotRadius, SlotRadius), Chance.Range(-SlotRadius, SlotRadius)), size * SlotRadius, size);
    }

    static Quaternion RandomRotation() => Angle.Euler(0, 0, Chance.Range(0, 360f));

    Coroutine SlideToppingsPanelIntoPlace() => Over(.4f,
        progress => toppingsPanel.LocalPosition =
        toppingsPanel.LocalPosition.With(x: float.Lerp(panelHiddenX, panelShownX, Easing.Back.Out(progress))),
            onComplete: SetupNewPizza);

    Coroutine SlideToppingsPanelAndPizzaOut()
    {
        var panel = toppingsPanel.LocalPosition;
        var pizza = Holder.LocalPosition;
        return Over(.25f, progress =>
        {
            toppingsPanel.LocalPosition = Vector3.Lerp(panel, panel.With(x: panelHiddenX), progress * progress);
            Holder.LocalPosition = Vector3.Lerp(pizza, pizza.With(y: -EntryOffset * Unit), progress * progress);
        }, onComplete: ClearPreviousToppings);
    }

    Coroutine SlidePizzaIntoPlace()
    {
        PlayAudio(AudioId.Pizza_New);
        basePizza.LocalRotation = RandomRotation();
        Holder.Object.IsActive = true;
        return Over(.75f,
            progress => Holder.LocalPosition = Holder.LocalPosition.With(y: (Easing.Back.Out(progress) - 1) * EntryOffset * Unit));
    }

    IEnumerator<Wait> ServePizza()
    {
        yield return SlidePizzaIntoPlace();
        yield return Wait.For(PopToppingsIntoPlace(toppingsOnPizza, AudioId.empty_slots_audio));
        yield return Wait.For(PopToppingsIntoPlace(toppingContainer.Toppings, AudioId.PizzaItems));
        SelectRandomFreeSlot();
        ResetTimeout();
        if (!HasOnboarded && !IsDragging) toppingContainer.RandomTopping?.HandleSpawnTap(.1f);
    }

    IEnumerator<Wait> PopToppingsIntoPlace(IReadOnlyList<PizzaTopping> toppings, AudioId audioId)
    {
        ResetAudio(audioId);
        yield return Wait.Seconds(.25f);
        foreach (var topping in toppings)
        {
            topping.PopIntoPlace();
            PlayAudio(audioId);
            yield return Wait.Seconds(.25f);
        }
    }

    IEnumerator<Wait> EatPizza()
    {
        toppingContainer.Disable();
        PlayAudio(AudioId.Yum_Mix);
        HasOnboarded = true;
        pizzaMask.Celebrate();
        yield return Wait.Seconds(1);
        yield return Wait.For(pizzaMask.Eat(seconds: 3));
        yield return Wait.Seconds(toppingContainer.RemoveToppings());
        SetupNewPizza();
    }
}
