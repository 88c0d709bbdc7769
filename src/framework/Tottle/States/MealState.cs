namespace Mobbi.Tottle.States;

/// <summary>The base of eating and drinking: crumbs or drops fly now and then, and no finger interrupts it.</summary>
public abstract class MealState : AbstractPlayThroughState
{
    // Frames between two mouthfuls.
    const int BiteInterval = 25;

    int biteCounter;

    protected MealState(ITottleState? nextState) => this.nextState = nextState;

    /// <summary>How far the crumbs fly.</summary>
    protected abstract int Force { get; }

    protected override void HandleUpdate(float deltaTime)
    {
        if (++biteCounter % BiteInterval == 0) tottle.head.TakeBite(Force);
        base.HandleUpdate(deltaTime);
    }

    protected void Begin(Tint color1, Tint color2, int movement, Action start)
    {
        tottle.head.SetFoodColors(color1, color2);
        duration = DurationOf(movement);
        tottle.head.CanLookAround = false;
        start();
    }
}
