namespace Mobbi.FoodFun;

/// <summary>
/// Chef behind the counter of the pizza stall. Takes new pizzas from under the counter, and tosses the pizza on the counter.
/// </summary>
public sealed class PizzaGuy : PizzaParkHuman
{
    /// <summary>Point that the chef faces while serving.</summary>
    public Transform lookForward = null!;

    public bool IsTossing { get; private set; }

    public override bool CanBeDragged => false;

    public void LookForward() => TurnTo(lookForward);

    public void ServeNewPizza() => RunCoroutine(ServeNewPizzaCoroutine());

    IEnumerator<Wait> ServeNewPizzaCoroutine()
    {
        var task = taskGeneration.StartNew();
        Utils.DestroyAllChildren(ItemHoldParent!);
        animator.SetTrigger(liftUpItemStateHash);
        yield return WaitUntilLiftBegins(task);
        if (!task.IsCurrent || !HasEmptyHands) yield break;
        var pizza = Park.NewPizza();
        AssignItem(pizza);
        yield return WaitForLift(progress: .9f, task);
        if (task.IsCurrent) PutOnCounter(pizza);
    }

    void PutOnCounter(Pizza pizza)
    {
        // The player or a customer may have taken the pizza in the meantime.
        if (HeldPizza != pizza) return;
        Utils.DestroyAllChildren(Park.stall.ItemRef);
        pizza.StartSteam();
        ReleaseItem();
        Park.PizzaOnCounter = pizza;
        Park.stall.AssignItem(pizza.Object);
    }

    public void TossPizza(Pizza pizza) => RunCoroutine(TossPizzaCoroutine(pizza));

    IEnumerator<Wait> TossPizzaCoroutine(Pizza pizza)
    {
        IsTossing = true;
        taskGeneration.Cancel();
        Utils.DestroyAllChildren(ItemHoldParent!);
        animator.SetTrigger("TossPizza");
        AssignItem(pizza);
        Park.PlayAudio(PizzaParkController.AudioId.Pizza_Chef_Humming);
        yield return Wait.Seconds(1.2f);
        if (HeldPizza == pizza) pizza.Toss();
        yield return Wait.Seconds(1.4f);
        PutOnCounter(pizza);
        IsTossing = false;
    }

    public override void PlayEffortBeginAudio() => Park.PlayAudio(PizzaParkController.AudioId.effort_start);

    public override void PlayEffortEndAudio() => Park.PlayAudio(PizzaParkController.AudioId.effort_end);

    public override void OnPointerClick(PointerEvent eventData)
    {
        if (!IsTossing) base.OnPointerClick(eventData);
    }

    /// <summary>Makes the chef wave. Has no effect while he is tossing or lifting a pizza, to avoid interrupting him.</summary>
    public override void WaveAt(Transform waveTarget)
    {
        if (!IsTossing && !IsLifting) base.WaveAt(waveTarget);
    }
}
