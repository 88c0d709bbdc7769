namespace Toybox.Toys;

/// <summary>Shows the model of a meal that matches the number of bites taken.</summary>
/// <example section="Food" seen="TrainSetGo/StationStop">`food.Add&lt;BiteStages&gt;(it => it.getToy = Toy.Burger)`</example>
public sealed class BiteStages : Component
{
    /// <summary>Returns the model of the meal after a number of bites.</summary>
    public Func<int, Toy> getToy = null!;

    int shownBites;

    protected override void OnUpdate()
    {
        int bitesTaken = this.Require<Mobbi.Props.Food>().NumBitesTaken;
        if (bitesTaken == shownBites) return;
        shownBites = bitesTaken;
        this.GetInChildren<ModelRenderer>()!.Model = getToy(bitesTaken).Model;
    }
}
