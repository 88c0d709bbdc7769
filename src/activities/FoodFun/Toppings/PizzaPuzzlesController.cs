namespace Mobbi.FoodFun;

/// <summary>
/// Pizza puzzle controller. A pizza with empty slots slides in, and the player fills the slots with matching toppings. The finished pizza
/// is eaten, and a harder one follows. All objects lie in the x-y plane of a board seen from above, so -z is up.
/// </summary>
public sealed class PizzaPuzzlesController : AbstractSceneController<PizzaPuzzlesController>
{
    /// <summary>Level of the demonstration before the player's first pizza.</summary>
    const int OnboardingLevel = -1;

    public enum AudioId
    {
        pizza_chomp, topping_drop_on_pizza, topping_return_to_board, Yum_Mix, Pizza_New, PizzaChefHumming, PizzaItems, MobbiPrompt,
        empty_slots_audio, toppings_vanish,
    }

    /// <summary>World units per canvas unit. The slots on the pizza are laid out in canvas units.</summary>
    public const float Unit = .0076f;

    /// <summary>Radius of a small topping slot, in canvas units.</summary>
    public const float SlotRadius = 122.5f;

    /// <summary>Distance below its final position from which the pizza slides in, in canvas units.</summary>
    public const float EntryOffset = 1525;

    /// <summary>Number of toppings on the pizza that makes the chef start humming.</summary>
    const int HummingToppingCount = 2;

    /// <summary>Current pizza and parent transform of its slots. Its own parent slides in and out.</summary>
    public Transform basePizza = null!;

    /// <summary>Radius of the cheese. All slots must lie within it.</summary>
    public float cheeseRadius;

    public Transform toppingsPanel = null!;

    /// <summary>X position of the toppings panel while it is on-screen.</summary>
    public float panelShownX;

    /// <summary>X position of the toppings panel while it is off-screen.</summary>
    public float panelHiddenX;

    /// <summary>Parent transform of toppings that are being dragged or flying.</summary>
    public Transform UICanvas = null!;

    public PizzaMask pizzaMask = null!;
    public ToppingData toppingData = null!;
    public ToppingContainer toppingContainer = null!;

    /// <summary>Objects that belong to the current pizza and are destroyed with it.</summary>
    readonly List<SceneObject> garbageTransforms = [];

    readonly List<PizzaTopping> toppingsOnPizza = [];

    static PizzaPuzzlesController() => World.Ended += static () => HasOnboarded = false;

    /// <summary>
    /// Whether the player has completed a pizza since launching the app. If not, the first topping flies to its slot as a demonstration.
    /// </summary>
    public static bool HasOnboarded { get; private set; }

    /// <summary>Whether a topping is moving. If so, the player cannot touch any others.</summary>
    public bool IsDragging { get; set; }

    public int Level { get; private set; }

    /// <summary>All topping slots on the pizza, both empty and filled.</summary>
    public IReadOnlyList<PizzaTopping> ToppingsOnPizza => toppingsOnPizza;

    /// <summary>Selected slot, which the next tapped topping flies to if it matches. Null if no slot is free.</summary>
    public PizzaTopping? SelectedTopping { get => field.AliveOrNull(); private set; }

    public bool IsPizzaComplete => toppingsOnPizza.TrueForAll(static topping => topping.IsOccupied);

    Transform Holder => basePizza.Parent!;

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        // Stops the coroutines that are left from the last time that the player was here. After a quick return, the last pizza may still be
        // sliding out.
        StopCoroutines();
        Level = HasOnboarded ? 0 : OnboardingLevel;
        ClearPreviousToppings();
        SlideToppingsPanelIntoPlace();
    }

    void ClearPreviousToppings()
    {
        toppingsOnPizza.Clear();
        toppingContainer.Clear();
        foreach (var sceneObject in garbageTransforms) sceneObject.AliveOrNull()?.DestroyNow();
        garbageTransforms.Clear();
        pizzaMask.ResetChomps();
        IsDragging = false;
        Holder.Object.IsActive = false;
    }

    void SlideToppingsPanelIntoPlace() => Over(.4f, progress =>
    {
        float x = float.Lerp(panelHiddenX, panelShownX, Easing.Back.Out(progress));
        toppingsPanel.LocalPosition = toppingsPanel.LocalPosition.With(x: x);
    }, onComplete: SetupNewPizza);

    void SetupNewPizza()
    {
        ClearPreviousToppings();
        Level++;
        var toppings = toppingData.GetToppingData(Level);
        AddSlots(toppings);
        AddToppingsToPanel(toppings);
        RunCoroutine(ServePizza());
    }

    void AddSlots(ToppingData.Toppings toppings)
    {
        foreach (var (i, place) in SlotPlace.Arrange(toppings.NumSlots, cheeseRadius).Index())
        {
            var slot = CreateTopping(toppings.EmptySlotPrefabs[i % toppings.NumToppings], basePizza);
            slot.Transform.SetLocalTransform(new(place.Position, 0), GetRandomRotation(), new(place.Scale));
            toppingsOnPizza.Add(slot);
        }
    }

    static Quaternion GetRandomRotation() => Angle.Euler(0, 0, GameRandom.Range(0, 360f));

    void AddToppingsToPanel(ToppingData.Toppings toppings)
    {
        foreach (var template in toppings.ToppingPrefabs)
        {
            var topping = CreateTopping(template, toppingContainer.Transform);
            topping.Transform.LocalRotation = GetRandomRotation();
            toppingContainer.AddTopping(topping);
        }
    }

    IEnumerator<Wait> ServePizza()
    {
        yield return SlidePizzaIntoPlace();
        yield return Wait.For(PopToppingsIntoPlace(toppingsOnPizza, AudioId.empty_slots_audio));
        yield return Wait.For(PopToppingsIntoPlace(toppingContainer.Toppings, AudioId.PizzaItems));
        SelectRandomFreeSlot();
        ResetTimeout();
        if (!HasOnboarded && !IsDragging) toppingContainer.RandomTopping?.HandleSpawnTap(durationMultiplier: .1f);
    }

    Coroutine SlidePizzaIntoPlace()
    {
        PlayAudio(AudioId.Pizza_New);
        basePizza.LocalRotation = GetRandomRotation();
        Holder.Object.IsActive = true;
        return Over(.75f, progress =>
        {
            float y = (Easing.Back.Out(progress) - 1) * EntryOffset * Unit;
            Holder.LocalPosition = Holder.LocalPosition.With(y: y);
        });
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

    void SelectRandomFreeSlot() => SetSelectedTopping(toppingsOnPizza.FindAll(static topping => !topping.IsOccupied).RandomElement());

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        toppingContainer.CancelSignal();
        StopCoroutines();
        SlideToppingsPanelAndPizzaOut();
    }

    void SlideToppingsPanelAndPizzaOut()
    {
        var panelStart = toppingsPanel.LocalPosition;
        var pizzaStart = Holder.LocalPosition;
        Over(.25f, progress =>
        {
            float eased = progress * progress;
            toppingsPanel.LocalPosition = Vector3.Lerp(panelStart, panelStart.With(x: panelHiddenX), eased);
            Holder.LocalPosition = Vector3.Lerp(pizzaStart, pizzaStart.With(y: -EntryOffset * Unit), eased);
        }, onComplete: ClearPreviousToppings);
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

    /// <summary>Creates a copy of a topping or slot that is destroyed along with the current pizza.</summary>
    public PizzaTopping CreateTopping(SceneObject template, Transform parent)
    {
        var copy = template.Copy(parent, isActive: false);
        AddToGarbage(copy);
        return copy.Require<PizzaTopping>();
    }

    void AddToGarbage(SceneObject sceneObject)
    {
        garbageTransforms.RemoveAll(static gone => !gone.IsAlive);
        garbageTransforms.Add(sceneObject);
    }

    /// <summary>Checks whether the pizza is complete after a topping has landed. If not, selects the next slot.</summary>
    public void CheckCompletion() => HandleToppingPlaced();

    void HandleToppingPlaced()
    {
        if (IsPizzaComplete && IsActiveScene) RunCoroutine(EatPizza());
        if (toppingsOnPizza.Count(static topping => topping.IsOccupied) == HummingToppingCount) PlayAudio(AudioId.PizzaChefHumming);
        SelectRandomFreeSlot();
    }

    IEnumerator<Wait> EatPizza()
    {
        toppingContainer.Disable();
        PlayAudio(AudioId.Yum_Mix);
        HasOnboarded = true;
        pizzaMask.Celebrate();
        yield return Wait.Seconds(1);
        yield return Wait.For(pizzaMask.Eat(seconds: 3));
        float removalSeconds = toppingContainer.RemoveToppings();
        yield return Wait.Seconds(removalSeconds);
        SetupNewPizza();
    }
}
