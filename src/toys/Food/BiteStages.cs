namespace Toybox.Toys;

/// <summary>Shows how much of a meal is left.</summary>
/// <example when="Cooks and feeds" seen="TrainSetGo/StationStop">`food.Add&lt;BiteStages&gt;(it => it.look = Toy.Burger)`</example>
public sealed class BiteStages : Component
{
    /// <summary>What it looks like after so many bites.</summary>
    public Func<int, Toy> look = null!;

    int shown;

    protected override void OnUpdate()
    {
        int taken = this.Require<Mobbi.Props.Food>().NumBitesTaken;
        if (taken == shown) return;
        shown = taken;
        this.GetBelow<ModelRenderer>()!.Model = look(taken).Model;
    }
}
