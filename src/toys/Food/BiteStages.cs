namespace Toybox.Toys;

/// <summary>Updates a food's model with each bite taken.</summary>
/// <example section="Food" seen="TrainSetGo/StationStop">`food.Add&lt;BiteStages&gt;(it => it.getToy = Toy.Burger)`</example>
public sealed class BiteStages : Component
{
    /// <summary>Returns the food with the given number of bites taken out.</summary>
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
