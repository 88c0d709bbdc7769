namespace Mobbi.FireRescue;

/// <summary>Stack of pizzas in the baker's hand. Each drag takes a new pizza, and the stack never runs out.</summary>
sealed class FR_PizzaStack : AbstractTouchable
{
    // Delay between the throws of two pizzas, in seconds.
    const float PizzaTossDelay = .025f;

    /// <summary>Pizza prefab, which must be inactive. Instantiated each time a pizza leaves the stack.</summary>
    public FR_Pizza pizzaPrefab = null!;

    public FR_CameoPizzaDude pizzaDude = null!;

    /// <summary>Visible pizzas in the stack.</summary>
    public List<SceneObject> pizzas = [];

    Coroutine? shift;

    public void ResetPizzas() => SetVisible(true);

    /// <summary>Shifts the pizza stack to the left so that it does not hide the baker's face.</summary>
    /// <param name="distance">Distance in the stack's local units, or 0 to move the stack back onto the baker's hand.</param>
    public void ShiftAside(float distance)
    {
        float start = pizzas[0].Transform.LocalPosition.X;
        Over(ref shift, seconds: .3f, t =>
        {
            float x = Blend.Lerp(start, -distance, t);
            foreach (var pizza in pizzas) pizza.Transform.LocalPosition = pizza.Transform.LocalPosition with { X = x };
        });
    }

    public void TossPizzas() => RunCoroutine(Toss());

    /// <summary>Makes the baker wave, as if the player had tapped him.</summary>
    protected override void HandleTap()
    {
        pizzaDude.ResetTimeout();
        pizzaDude.WaveAtCamera();
    }

    protected override void HandleDragBegin(PointerEvent pointer)
    {
        pizzaDude.ResetTimeout();
        var pizza = CreatePizza();
        pizza.AddAttachPoints(pizzaDude.pizzaPoints);
        pizza.TransferTouch(pointer);
        CancelDrag();
    }

    void SetVisible(bool isVisible)
    {
        foreach (var pizza in pizzas) pizza.IsActive = isVisible;
    }

    FR_Pizza CreatePizza()
    {
        Scenes.Activate(Object.Scene);
        return pizzaPrefab.Object.Copy(position: Transform.Position, isActive: true).Require<FR_Pizza>();
    }

    IEnumerator<Wait> Toss()
    {
        SetVisible(false);
        // Throws one pizza more than the stack shows. It seems to come from the bottom of the stack.
        for (int i = 0; i <= pizzas.Count; i++)
        {
            CreatePizza().AnimatePizzaThrow();
            yield return Wait.Seconds(PizzaTossDelay);
        }
    }
}
