namespace Mobbi.FireRescue;

/// <summary>The pizzas that the guest carries. A finger draws one after the other out of it, and it never gets lower.</summary>
sealed class FR_PizzaStack : AbstractTouchable
{
    // Seconds between two throws.
    const float PizzaTossDelay = .025f;

    /// <summary>Sleeps, and is copied.</summary>
    public FR_Pizza pizzaPrefab = null!;

    public FR_CameoPizzaDude pizzaDude = null!;

    /// <summary>What is seen of the stack.</summary>
    public List<SceneObject> pizzas = [];

    Coroutine? shift;

    public void ResetPizzas() => Show(true);

    /// <summary>To the left in the picture, as far as it goes on one hand.</summary>
    public void HoldAside(float distance)
    {
        float from = pizzas[0].Transform.LocalPosition.X;
        Over(ref shift, .3f, progress =>
        {
            foreach (var pizza in pizzas)
                pizza.Transform.LocalPosition = pizza.Transform.LocalPosition with { X = Blend.Lerp(from, -distance, progress) };
        });
    }

    public void TossPizzas() => Run(Toss());

    /// <summary>Whoever holds it is meant as well.</summary>
    protected override void HandleTap()
    {
        pizzaDude.ResetTimeout();
        pizzaDude.WaveAt(null);
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        pizzaDude.ResetTimeout();
        var pizza = NewPizza();
        pizza.AddAttachPoints(pizzaDude.pizzaPoints);
        pizza.TransferTouch(eventData);
        CancelDrag();
    }

    void Show(bool isShown)
    {
        foreach (var pizza in pizzas) pizza.IsActive = isShown;
    }

    FR_Pizza NewPizza()
    {
        Scenes.Activate(Object.Scene);
        return pizzaPrefab.Object.Copy(at: Transform.Position, isActive: true).Require<FR_Pizza>();
    }

    IEnumerator<Wait> Toss()
    {
        Show(false);
        // One more than the stack has: there was one below.
        for (int i = 0; i <= pizzas.Count; i++)
        {
            NewPizza().AnimatePizzaThrow();
            yield return Wait.Seconds(PizzaTossDelay);
        }
    }
}
