namespace Mobbi.FoodFun;

/// <summary>Panel with one topping of each type needed for the current pizza.</summary>
public sealed class ToppingContainer : Component
{
    /// <summary>Scale of the toppings when they fit in a single column.</summary>
    const float SingleColumnScale = 1.3f;

    /// <summary>Interval between disappearing toppings, in seconds.</summary>
    const float HideInterval = .15f;

    /// <summary>Pause before the next pizza per removed topping, in seconds.</summary>
    const float PausePerTopping = .5f;

    public PizzaToppingsCustomLayoutGroup layout = null!;

    readonly List<PizzaTopping> toppings = [];

    public IReadOnlyList<PizzaTopping> Toppings => toppings;

    public PizzaTopping? RandomTopping => toppings.RandomElement();

    public void AddTopping(PizzaTopping topping)
    {
        topping.IsSpawner = true;
        toppings.Add(topping);
        ArrangeToppings();
    }

    void ArrangeToppings()
    {
        foreach (var (i, item) in toppings.Index()) item.Transform.LocalPosition = new(layout.GetPosition(i, toppings.Count), 0);
        // Centres the toppings vertically by their actual positions, because the last column can be shorter than the others.
        float size = toppings.Count > layout.Rows ? 1 : SingleColumnScale;
        float top = toppings.Max(static item => item.Transform.LocalPosition.Y);
        float bottom = toppings.Min(static item => item.Transform.LocalPosition.Y);
        Transform.LocalScale = new(size);
        Transform.LocalPosition = Transform.LocalPosition.With(y: -size * (top + bottom) / 2);
    }

    public void Clear()
    {
        StopCoroutines();
        toppings.Clear();
    }

    public void Signal()
    {
        PizzaPuzzlesController.Instance.PlayAudio(PizzaPuzzlesController.AudioId.MobbiPrompt);
        foreach (var topping in toppings) topping.Wiggle();
    }

    public void CancelSignal()
    {
        StopCoroutines();
        foreach (var topping in toppings) topping.ResetRotation();
    }

    public void Disable()
    {
        foreach (var topping in toppings) topping.IsDisabled = true;
    }

    /// <summary>Makes the toppings on the panel disappear one by one. Returns the pause before the next pizza, in seconds.</summary>
    public float RemoveToppings()
    {
        RunCoroutine(HideOneByOne());
        return toppings.Count * PausePerTopping;
    }

    IEnumerator<Wait> HideOneByOne()
    {
        foreach (var topping in toppings)
        {
            topping.Vanish();
            yield return Wait.Seconds(HideInterval);
        }
    }
}
