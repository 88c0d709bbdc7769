using static Mobbi.Farm.ScrumptiousStrawberriesController;

namespace Mobbi.Farm;

/// <summary>Customer's order in the strawberry patch: a number of strawberries, shown in a thought bubble.</summary>
sealed class StrawberryOrder(ScrumptiousStrawberriesController controller)
{
    const int MaxAmount = 5;

    bool isFirst = true;

    /// <summary>Number of strawberries ordered. 0 until the order is shown.</summary>
    public int Amount { get; private set; }

    /// <summary>Coroutine that shows the customer's thought bubble and, after a moment, the order in it.</summary>
    public IEnumerator<Wait> Reveal()
    {
        Amount = 0;
        var customer = controller.ActiveCustomer!;
        controller.thoughtBubble.SetThoughtBubblePosition(customer.thoughtBubblePosition.Position);
        yield return Wait.For(controller.thoughtBubble.RevealThoughtBubble());
        yield return Wait.Seconds(customer.PlayYumYum() + .3f);
        Amount = CalculateStrawberryOrder();
        Show();
        yield return Wait.Seconds(.2f);
    }

    /// <summary>Returns a random order size, limited by the strawberries left. The first customer always orders one.</summary>
    int CalculateStrawberryOrder()
    {
        if (!isFirst) return GameRandom.Range(1, Math.Min(controller.RemainingStrawberryCount, MaxAmount) + 1);
        isFirst = false;
        return 1;
    }

    void Show()
    {
        controller.thoughtBubble.SetThoughtBubbleStrawberries(Amount);
        controller.PlaySFX(AudioId.pop_01);
        controller.PlayVO(Amount);
    }
}
